#include "ui/fleet/TreasureIconWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/trade/TreasureData.h"

namespace KeldSea {

static const MadeFrom<TreasureIconWidget> madeTreasureIconWidget{TreasureIconWidget::Res};

TreasureIconWidget* TreasureIconWidget::CreatMe(Object* parent) {
  auto* icon = StagioUtils::CreateObjBinding<TreasureIconWidget>(Res, parent);
  icon->btn_->SetClick({icon, &TreasureIconWidget::OnClick});
  return icon;
}

void TreasureIconWidget::Show_(bool icon, bool none) {
  img_Icon->object()->SetActive(icon);
  none_->SetActive(none);
  btn_->SetEnabled(icon);
  if (!icon) SetSelectShow(false);
}

void TreasureIconWidget::SetTreasureData(const Treasure& treasure) {
  TreasureData = treasure;
  Show_(true, false);
  ShowInfo();
}

void TreasureIconWidget::ShowInfo() {
  img_Icon->SetSprite(IconRes + KeldConfig::KXTreasureCfg[TreasureData->ID].Str("icon"));
}

}  // namespace KeldSea
