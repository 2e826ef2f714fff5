#include "ui/map/hud/CarrotExchangeHintPanel.h"

namespace KeldSea {

static const MadeFrom<CarrotExchangeHintPanel> madeCarrotExchangeHintPanel{
    "Prefab/KeldSeaMod/UI/IAPurchas/NotEnoughCarrot"};

void CarrotExchangeHintPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, [this] { Kill(); }});
  btn_Confirm->SetClick({this, [this] {
                           Kill();
                           ConfirmCb();
                         }});
}

}  // namespace KeldSea
