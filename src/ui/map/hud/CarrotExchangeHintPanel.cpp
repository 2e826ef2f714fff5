#include "ui/map/hud/CarrotExchangeHintPanel.h"

#include "game/state/KeldStoreMgr.h"

namespace KeldSea {

static const MadeFrom<CarrotExchangeHintPanel> madeCarrotExchangeHintPanel{
    "Prefab/KeldSeaMod/UI/IAPurchas/NotEnoughCarrot"};

void CarrotExchangeHintPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  if (KeldStoreMgr::GetGoldCarrort() == 0) {
    btn_Confirm->SetInteractable(false);
    txt_Info->SetText("金胡萝卜也一根没有。\n普通的，声望官和海盗老窝都有。");
  }
  btn_Cancel->SetClick({this, [this] { Kill(); }});
  btn_Confirm->SetClick({this, [this] {
                           Kill();
                           ConfirmCb();
                         }});
}

}  // namespace KeldSea
