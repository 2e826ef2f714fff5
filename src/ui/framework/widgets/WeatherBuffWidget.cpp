#include "ui/framework/widgets/WeatherBuffWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const char* const WeatherBuffWidgetIcons = "Sprite/KeldSea/SeaWeather/WeatherBuff/";
static const MadeFrom<WeatherBuffWidget> madeWeatherBuffWidget{WeatherBuffWidget::ResPath};

WeatherBuffWidget* WeatherBuffWidget::CreatMe(Object* parent, const std::string& weatherBuffer) {
  const Row& row = KeldConfig::KXWeatherBuffCfg[weatherBuffer];
  auto* sign = StagioUtils::CreateObjBinding<WeatherBuffWidget>(ResPath, parent);
  sign->BufferType = weatherBuffer;
  bool up = weatherBuffer == "WindUp";
  sign->img_ArrowUp->object()->SetActive(up);
  sign->img_ArrowDown->object()->SetActive(!up);
  sign->img_Icon->SetSprite(WeatherBuffWidgetIcons + row.Str("icon"));
  sign->Info = KeldConfig::KXPopUp.Get(row.Str("hint"));
  sign->Watch(sign->object(), sign->HelpInfoPos.Get(),
              {sign->img_BG.Get(), sign->img_ArrowUp.Get(), sign->img_ArrowDown.Get(), sign->img_Icon.Get()});
  return sign;
}

}  // namespace KeldSea
