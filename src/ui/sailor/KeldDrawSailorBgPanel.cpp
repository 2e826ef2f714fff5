#include "ui/sailor/KeldDrawSailorBgPanel.h"

#include "game/fleet/GachaMgr.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/sailor/KeldDrawSailorMgr.h"

namespace KeldSea {

static const MadeFrom<KeldDrawSailorBgPanel> madeKeldDrawSailorBgPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/PickDrawBGPanel"};

void KeldDrawSailorBgPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  btn_Exit->SetClick({this, &KeldDrawSailorBgPanel::OnExit});
  btn_DrawSailor->SetClick({this, &KeldDrawSailorBgPanel::OnDrawSailor});
  btn_GoldDrawSailor->SetClick({this, &KeldDrawSailorBgPanel::OnGoldDrawSailor});
  btn_FragStore->SetClick({this, &KeldDrawSailorBgPanel::OnFragStore});
  ButtonDic = {{KeldDrawSailorMgr::FragStore, btn_FragStore->object()},
               {KeldDrawSailorMgr::DrawSailor, btn_DrawSailor->object()},
               {KeldDrawSailorMgr::GoldDraw, btn_GoldDrawSailor->object()}};
  auto dot = [](Object* tab, BoolSimpleCallback test) {
    return RedDotControl::CreatMe(tab->Find("RedDot"), std::move(test), true);
  };
  reddot_Draw = dot(btn_DrawSailor->object(), [] { return KeldPlayerGameData::Me->Gacha->CheckFree(); });
  reddot_GoldDraw =
      dot(btn_GoldDrawSailor->object(), [] { return KeldPlayerGameData::Me->Gacha->CheckHaskGoldDraw(); });
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldDrawSailorBgPanel::OnSecondRefresh});
}

void KeldDrawSailorBgPanel::ShowSelect(const std::string& key) {
  for (auto& [tab, button] : ButtonDic) button->Find("Choiced")->SetActive(tab == key);
}

void KeldDrawSailorBgPanel::OnDrawSailor() {
  Handle->OpenDrawSailorPanel();
}
void KeldDrawSailorBgPanel::OnGoldDrawSailor() {
  Handle->OpenGoldDrawPanel();
}
void KeldDrawSailorBgPanel::OnFragStore() {
  Handle->OpenFragStorePanel();
}
void KeldDrawSailorBgPanel::OnExit() {
  Handle->Kill();
}

void KeldDrawSailorBgPanel::OnSecondRefresh() {
  if (!object()->Visible()) return;
  reddot_Draw->RefreshShow();
  reddot_GoldDraw->RefreshShow();
}

void KeldDrawSailorBgPanel::Kill(SimpleCallback cb) {
  KeldPanelBase::Kill(std::move(cb));
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldDrawSailorBgPanel::OnSecondRefresh});
}

}  // namespace KeldSea
