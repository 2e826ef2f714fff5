#include "game/sea/KeldWeatherData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/state/KeldWorldData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

using W = KeldSeaWeatherCfg;

KeldWeatherData::KeldWeatherData() : RefreshTimeTag(TimeTagTools::GetGameDay()) {}

void KeldWeatherData::InitFromJson(const Json& data) {
  WeatherDays = data["day"].AsInt();
  WindDir = static_cast<WindDirTag>(std::clamp(data["wdir"].AsInt(), 0, 8));
  WindPow = data["wpow"].AsInt();
  SeaWeather = SavedId(data["weather"], KeldConfig::KXWeatherCfg);
  RefreshTimeTag = data.Int("time", TimeTagTools::GetGameDay());
}

Json KeldWeatherData::SaveToJson() {
  return Json::Object({{"day", WeatherDays},
                       {"wdir", static_cast<int>(WindDir)},
                       {"wpow", WindPow},
                       {"weather", SeaWeather},
                       {"time", RefreshTimeTag}});
}

void KeldWeatherData::SynRefreshTimeTag() {
  RefreshTimeTag = TimeTagTools::GetGameDay();
}

void KeldWeatherData::CheckRefresh(int gameday) {
  if (gameday < RefreshTimeTag + WeatherDays) return;
  KeldWeatherTools::RefreshWeather(*this);
  if (CheckExtremeWeather()) KeldGameLogsTools::AddLog_ExtremeWeather(*this);
}

bool KeldWeatherData::CheckExtremeWeather() const {
  return KeldConfig::KXWeatherCfg[SeaWeather].Str("type") == W::WeatherType_Extreme;
}

void KeldWeatherTools::RefreshWeather(KeldWeatherData& data) {
  std::string map = KeldWorldData::me->CurSeaId;
  RefreshWindData(map, data);
  RefreshWeatherData(map, data);
  WeatherWindEffect(data.SeaWeather, data);
}

static int OneNumber(const std::string& list) {
  auto numbers = Split(list, ',');
  return ParseInt(Random::Game().OneOf(numbers));
}

void KeldWeatherTools::RefreshWindData(const std::string& mapId, KeldWeatherData& data) {
  auto& map = KeldConfig::KXMapCfg[mapId];
  data.WindDir = static_cast<WindDirTag>(OneNumber(map.Str("windd")));
  data.WindPow = OneNumber(map.Str("windp"));
}

void KeldWeatherTools::RefreshWeatherData(const std::string& mapId, KeldWeatherData& data) {
  auto& map = KeldConfig::KXMapCfg[mapId];
  std::string special = map.Str("sweather"), normal = map.Str("nweather"), next = W::Sunny;
  if (data.SeaWeather == W::Sunny) {
    if (special != "0" && Utils::RandomRealBool(W::ExtremeWeatherRat))
      next = special;
    else if (normal != "0" && Utils::RandomRealBool(W::NormalWeatherRat))
      next = normal;
  }
  data.SeaWeather = next;
  auto days = Split(KeldConfig::KXWeatherCfg[next].Str("time"), ',');
  data.WeatherDays = Utils::RandomRange(ParseInt(days.at(0)), ParseInt(days.at(1)));
  data.RefreshTimeTag = TimeTagTools::GetGameDay();
  tLog::Log(Format("weatherDay:{0} - SeaWeather:{1}", data.WeatherDays, next), "刷新了天气", 3);
}

void KeldWeatherTools::WeatherWindEffect(const std::string& code, KeldWeatherData& data) {
  static const Dic<std::string, int> change = {{W::Sunny, 0},  {W::SRain, 0},  {W::Blizz, 0},
                                               {W::Wind, 1},   {W::HRain, 1},  {W::Snow, -1},
                                               {W::TStorm, 2}, {W::LStorm, 2}, {W::Dry, -1000}};
  if (auto* by = change.Find(code))
    data.WindPow = std::max(0, data.WindPow + *by);
  else
    tLog::LogError("未处理该类型：" + code);
}

int KeldWeatherTools::GetFleetSpeedEffect(const std::string& code) {
  static const Dic<std::string, int> change = {{W::Sunny, 0},  {W::SRain, 0},  {W::HRain, 0},
                                               {W::Wind, 0},   {W::Snow, 0},   {W::Dry, -1},
                                               {W::TStorm, 0}, {W::LStorm, 0}, {W::Blizz, -1}};
  if (!change.Has(code)) tLog::LogError("未处理该类型：" + code);
  return change.Get(code);
}

}  // namespace KeldSea
