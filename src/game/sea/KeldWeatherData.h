// The world's one weather: a wind, a weather code and the days it lasts. When they are over, the sea that the
// player is in decides what comes next; after anything but clear weather it clears up.
#pragma once

#include <algorithm>
#include <string>

#include "core/values/DataSaveBase.h"
#include "core/values/WindDirTag.h"

namespace KeldSea {

class KeldSeaFleet;

struct KeldSeaWeatherCfg {
  static constexpr const char *Sunny = "0", *SRain = "SRAIN", *HRain = "HRAIN", *Wind = "WIND",
                              *Snow = "SNOW", *TStorm = "TSTORM", *LStorm = "LSTORM", *Blizz = "BLIZZ",
                              *Dry = "DRY";
  static constexpr const char *WeatherType_Normal = "0", *WeatherType_Extreme = "1";
  static constexpr float NormalWeatherRat = 0.3f, ExtremeWeatherRat = 0.05f;
  static constexpr const char *LossSailor = "LossSailor", *LossSta = "LossSta", *LossFood = "LossFood",
                              *LossSpeed = "LossSpeed", *WindUp = "WindUp", *WindDown = "WindDown";
};

class KeldWeatherData : public DataSaveBase, public ITimeRefresh {
 public:
  KeldWeatherData();
  explicit KeldWeatherData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override { CheckRefresh(gameday); }
  void RefreshRealTimeData(long long) override {}

  int WeatherDays = 0;
  WindDirTag WindDir = WindDirTag::Null;
  int WindPow = 0;
  std::string SeaWeather;
  int RefreshTimeTag = 0;

  void CheckRefresh(int gameday);
  bool CheckExtremeWeather() const;
  void SetWind(WindDirTag dir, int power) { WindDir = dir, WindPow = power; }
  void ChangeWindPow(int delta) { WindPow = std::max(0, WindPow + delta); }
  void SetWeather(const std::string& code) { SeaWeather = code; }
  void SetDays(int days) { WeatherDays = days; }
  void SynRefreshTimeTag();
};

class KeldWeatherTools {
 public:
  static void RefreshWeather(KeldWeatherData& data);
  static void RefreshWindData(const std::string& mapId, KeldWeatherData& data);
  static void RefreshWeatherData(const std::string& mapId, KeldWeatherData& data);
  static void WeatherWindEffect(const std::string& code, KeldWeatherData& data);
  static int GetFleetSpeedEffect(const std::string& code);
  static float GetFoodRatEffect(const std::string& code) {
    return code == KeldSeaWeatherCfg::Dry ? 2.0f : 1.0f;
  }
  static void WeatherLossSailor(const std::string& code, KeldSeaFleet& fleet);
  static void WeatherLossSta(const std::string& code, KeldSeaFleet& fleet);
  static void WeatherFleetEffect(const std::string& code,
                                 KeldSeaFleet& fleet);  // all three: scene/KeldWeatherTools_Losses.cpp
};

}  // namespace KeldSea
