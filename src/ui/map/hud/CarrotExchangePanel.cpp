#include "ui/map/hud/CarrotExchangePanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldStoreMgr.h"

namespace KeldSea {

static const MadeFrom<CarrotExchangePanel> madeCarrotExchangePanel{
    "Prefab/KeldSeaMod/UI/IAPurchas/ExchangeCarrot"};

void CarrotExchangePanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  std::string count = ToText(KeldStoreMgr::GetGoldCarrort());
  txt_Gold->SetText(count);
  txt_Carrot->SetText(count);
  txt_Total->SetText(Format(TotalStr, KeldGameUtils::GetMatCount(KeldConfig::CarrotId)));
  btn_Cancel->SetClick({this, [this] { Kill(); }});
  btn_Confirm->SetClick({this, [this] {
                           ConfirmCb();
                           Kill();
                         }});
}

}  // namespace KeldSea
