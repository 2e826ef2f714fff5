#include "ui/sailor/KeldDrawItemInfoPanel.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldDrawRewardBtn.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"

namespace KeldSea {

static const char* const HeldStr = "持有数量：";
static const MadeFrom<KeldDrawItemInfoPanel> madeKeldDrawItemInfoPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/ItemInfoPanel"};

void KeldDrawItemInfoPanel::Init(const GachaSailorData& result, const std::string& costMat, int cost) {
  CostMatId = costMat;
  CostCount = cost;
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Return->SetClick({this, &KeldDrawItemInfoPanel::OnReturnClick});
  btn_Redraw->SetClick({this, &KeldDrawItemInfoPanel::OnRedrawClick});
  btn_Redraw->SetSingle(true);
  SetSailorInfo_(result);
  OnSecondRefresh();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldDrawItemInfoPanel::OnSecondRefresh});
}

void KeldDrawItemInfoPanel::Reset(const GachaSailorData& result) {
  if (btn_Icon) btn_Icon->KillSelf();
  SetSailorInfo_(result);
  OnSecondRefresh();
}

void KeldDrawItemInfoPanel::SetSailorInfo_(const GachaSailorData& result) {
  txt_Info->SetText(KeldConfig::KXSailorCfg[result.ID].Str("info"));
  btn_Icon = KeldDrawRewardBtn::CreatMe(spot_.Get(), result);
  btn_Icon->SetCallback({this, &KeldDrawItemInfoPanel::OnIconClick});
  ConvertSpare(*btn_Icon, result);
  if (!KeldGameUtils::CheckDrawSailorShowFlash(result)) return;
  if (auto* card = KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>()) card->InitGetRole(result.ID);
}

// Only what this draw brought, and as much as there is room for.
void KeldDrawItemInfoPanel::ConvertSpare(KeldDrawRewardBtn& card, const GachaSailorData& result) {
  if (result.Spare == 0 ||
      !KeldGameUtils::CheckSailorFragConvert(result.ID, KeldPlayerGameData::Me->PolicyData->GetConvertStr()))
    return;
  int count = std::min({result.Spare, KeldPlayerRoleData::me->SailorMatCount(result.ID),
                        KeldGameUtils::GetEssConvertMax(KeldConfig::KXSailorCfg[result.ID].Str("rare"))});
  if (count < 1) return;
  KeldGameUtils::ConvertSailorFrag(result.ID, count);
  card.SetConvert();
}

void KeldDrawItemInfoPanel::OnSecondRefresh() {
  int held = KeldGameUtils::GetMatCount(CostMatId);
  std::string cost = KeldGameUtils::GetSimpleNumStr(CostCount);
  txt_Extra->SetText(GetExtraInfoCb ? GetExtraInfoCb() : "");
  txt_Held->SetText(HeldStr + KeldGameUtils::GetSimpleNumStr(held));
  for (auto* icon : {&img_Held, &img_Cost})
    (*icon)->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[CostMatId].Str("icon"));
  txt_Cost->SetText(held < CostCount ? KeldGameUtils::GetColorStr(cost, "FF0000") : cost);
}

void KeldDrawItemInfoPanel::SetCallback(SimpleCallback onReturn, SimpleCallback onRedraw) {
  ReturnCallback = std::move(onReturn);
  RedrawCallback = std::move(onRedraw);
}
void KeldDrawItemInfoPanel::SetExtraInfo(StringSimpleCallback info) {
  GetExtraInfoCb = std::move(info);
  OnSecondRefresh();
}

void KeldDrawItemInfoPanel::OnIconClick(const GachaSailorData& result) {
  RoleInfoPanel = KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>();
  if (!RoleInfoPanel) return;
  object()->SetActive(false);
  RoleInfoPanel->InitNormal(result.ID, result.UltraMax);
  RoleInfoPanel->SetCallback({this, &KeldDrawItemInfoPanel::OnRoleInfoClose});
}

void KeldDrawItemInfoPanel::OnReturnClick() {
  ReturnCallback();
  Kill();
}

void KeldDrawItemInfoPanel::Kill(SimpleCallback) {
  KeldPanelBase::Kill();
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldDrawItemInfoPanel::OnSecondRefresh});
}

}  // namespace KeldSea
