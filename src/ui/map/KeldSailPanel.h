// The sailing scene's main panel: the sea's name, how long the food lasts, the place, wind and weather, two alerts.
#pragma once

#include <string>

#include "engine/base/Vector2.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class KeldSailPanel : public KeldMainUIObj {
 public:
  SimpleCallback ObserveCb, HelpCb;
  std::string curWeather;

  Object* HeadInfoSpot() const;
  Object* BotInfoSpot() const;
  Object* NavInfoSpot() const;
  void SetSeaInfo(const std::string& info);
  void SetSailInfo(int day, Vector2 pos);
  void SetWindInfo(int wind, Vector2 dir);
  void SetWeatherInfo(const std::string& weather);
  void SetWarningTag(bool isActive);
  void SetFoundPortTag(bool isActive);
  void SetTopActive(bool isActive);
  void SetBotActive(bool isActive);
  void SetSeaActive(bool isActive);
  void SetTopExceptHead(bool isActive);
};

}  // namespace KeldSea
