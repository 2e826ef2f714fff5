// What the weather takes from the fleet at the end of a sailing day.
#include "core/tLog.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldSeaFleet.h"

namespace KeldSea {

static constexpr float WeatherLossRate = 0.01f;

void KeldWeatherTools::WeatherLossSailor(const std::string&, KeldSeaFleet& fleet) {
  fleet.FleetLossSailor(WeatherLossRate);
}

void KeldWeatherTools::WeatherLossSta(const std::string&, KeldSeaFleet& fleet) {
  fleet.FleetLossSta(WeatherLossRate);
}

void KeldWeatherTools::WeatherFleetEffect(const std::string& code, KeldSeaFleet& fleet) {
  using Cfg = KeldSeaWeatherCfg;
  static constexpr std::string_view harmless[] = {Cfg::Sunny, Cfg::SRain, Cfg::HRain,
                                                  Cfg::Wind,  Cfg::Snow,  Cfg::Dry};
  if (code == Cfg::TStorm || code == Cfg::LStorm)
    WeatherLossSta(code, fleet);
  else if (code == Cfg::Blizz)
    WeatherLossSailor(code, fleet);
  else if (std::find(std::begin(harmless), std::end(harmless), code) == std::end(harmless))
    tLog::LogError("未处理该类型：" + code);
}

}  // namespace KeldSea
