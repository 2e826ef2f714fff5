#include "ui/map/hud/KeldSailPanel.h"

#include <cmath>
#include <numbers>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/widgets/WeatherBuffWidget.h"

namespace KeldSea {

static const MadeFrom<KeldSailPanel> madeKeldSailPanel{"Prefab/KeldSeaMod/UI/SailMainUI"};
static const char* const WeatherIcons = "Sprite/KeldSea/SeaWeather/";

void KeldSailPanel::Init() {
  SetSortingOrder(UIOrderLayer::WindowFrame);
  windTag = StagioUtils::LoadAsset<Sprite>("Sprite/UI/MainPanel/WindDirection");
  windStopTag = StagioUtils::LoadAsset<Sprite>("Sprite/UI/MainPanel/WhiteDot");
  btn_Observe->OnClick({this, [this] { ObserveCb(); }});
  SetWarningTag(false);
  SetFoundPortTag(false);
}

void KeldSailPanel::SetSeaActive(bool isActive) {
  SetTopActive(isActive);
  SetBotActive(isActive);
}

void KeldSailPanel::SetSailInfo(int day, Vector2 pos) {
  std::string days = Format("{0}航海时", day);
  if (day <= 10)
    days = KeldGameUtils::GetColorStr(days, day > 5 ? KeldConfig::YellowCol : KeldConfig::NegativeCol);
  txt_Days->SetText(days);
  txt_Pos->SetText(Format("{0},{1}", static_cast<int>(pos.x / GridSize), static_cast<int>(pos.y / GridSize)));
}

// The arrow points up at rest and turns to where the wind blows.
void KeldSailPanel::SetWindInfo(int wind, Vector2 dir) {
  txt_Wind->SetText(ToText(wind));
  bool isCalm = wind == 0 || dir.SqrLength() < 1e-10f;
  img_Wind->SetSprite(isCalm ? windStopTag : windTag);
  img_Wind->object()->SetLocalTurn(isCalm ? 0 : std::atan2(-dir.x, dir.y) * 180 / std::numbers::pi_v<float>);
}

void KeldSailPanel::SetWeatherInfo(const std::string& weather) {
  if (weather == curWeather) return;
  curWeather = weather;
  auto& row = KeldConfig::KXWeatherCfg[weather];
  img_Weather->SetSprite(WeatherIcons + row.Str("icon"));
  for (auto& buff : weatherBuffs) buff->KillSelf();
  weatherBuffs.clear();
  if (row.Str("buff") == "null") return;
  for (const std::string& id : Split(row.Str("buff"), ','))
    weatherBuffs.push_back(WeatherBuffWidget::CreatMe(buffs_.Get(), id));
}

}  // namespace KeldSea
