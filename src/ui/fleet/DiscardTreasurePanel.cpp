#include "ui/fleet/DiscardTreasurePanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TreasureData.h"
#include "ui/fleet/TreasureIconWidget.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const DiscardHint = "确认要丢弃{0}来腾出一个珍宝格子吗？";
static const MadeFrom<DiscardTreasurePanel> madeDiscardTreasurePanel{
    "Prefab/KeldSeaMod/UI/Treasure/TreasureFleet"};

void DiscardTreasurePanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Discard->SetClick({this, &DiscardTreasurePanel::OnDiscard_});
  btn_Close->SetClick({this, &DiscardTreasurePanel::OnConfirm_});
}

void DiscardTreasurePanel::RefreshData(const Treasure& treasure) {
  MyData = treasure;
  const Row& cfg = KeldConfig::KXTreasureCfg[treasure->ID];
  txt_Name->SetText(cfg.Str("name"));
  txt_Dec->SetText(cfg.Str("des"));
  txt_Price->SetText(KeldGameUtils::GetSimpleNumStr(treasure->Price));
  img_Icon->SetSprite(TreasureIconWidget::IconRes + cfg.Str("icon"));
}

void DiscardTreasurePanel::OnDiscard_() {
  KeldUIManager::MessageBoxChoice(Format(DiscardHint, txt_Name->GetText()),
                                  {this, &DiscardTreasurePanel::Discard_});
}

void DiscardTreasurePanel::Discard_() {
  DiscardCb(MyData);
  Kill();
}

}  // namespace KeldSea
