// The sailing scene's main panel: the sea's name, how long the food lasts, the place, wind and weather, two
// alerts.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector2.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class WeatherBuffWidget;

class KeldSailPanel : public KeldMainUIObj {
 public:
  static constexpr float GridSize = 0.71f;  // side of a cell of the sea map, as players count places

  SimpleCallback ObserveCb, HelpCb;
  std::string curWeather;

  Object* HeadInfoSpot() const { return head_.Get(); }
  Object* BotInfoSpot() const { return botSpot_.Get(); }
  Object* NavInfoSpot() const { return navSpot_.Get(); }
  void SetSeaInfo(const std::string& info) { txt_Sea->SetText(info); }
  void SetSailInfo(int day, Vector2 pos);
  void SetWindInfo(int wind, Vector2 dir);
  void SetWeatherInfo(const std::string& weather);
  void SetWarningTag(bool isActive) { WaringTag->SetActive(isActive); }
  void SetFoundPortTag(bool isActive) { PortFoundTag->SetActive(isActive); }
  void SetTopActive(bool isActive) { top_->SetActive(isActive); }
  void SetBotActive(bool isActive) { bot_->SetActive(isActive); }
  void SetSeaActive(bool isActive);
  void SetTopExceptHead(bool isActive) { topOther_->SetActive(isActive); }

 protected:
  void Init() override;

 private:
  Child<Object> top_{this, "Top"};
  Child<Object> head_{this, "Top/HeadInfoSpot"};
  Child<Object> topOther_{this, "Top/TopOther"};
  Child<Object> navSpot_{this, "Top/TopOther/NavigatorSpot"};
  Child<Object> bot_{this, "Bot"};
  Child<Object> botSpot_{this, "Bot/BotSpot"};
  Child<Text> txt_Sea{this, "Top/TopOther/Info/Sea"};
  Child<Text> txt_Pos{this, "Top/TopOther/Info/Pos"};
  Child<Text> txt_Days{this, "Top/TopOther/Info/Days"};
  Child<Text> txt_Wind{this, "Top/TopOther/Weather/Wind"};
  Child<Image> img_Wind{this, "Top/TopOther/Weather/WindDir"};
  Child<Image> img_Weather{this, "Top/TopOther/Weather/Icon"};
  Child<Object> buffs_{this, "Top/TopOther/Weather/Buffs"};
  Child<Object> WaringTag{this, "Top/TopOther/Alerts/Warning"};
  Child<Object> PortFoundTag{this, "Top/TopOther/Alerts/PortFound"};
  Child<Button> btn_Observe{this, "Bot/ObserveBtn"};
  const Sprite *windTag = nullptr, *windStopTag = nullptr;
  std::vector<Ref<WeatherBuffWidget>> weatherBuffs;
};

}  // namespace KeldSea
