#include "ui/fleet/KeldFleetMgrPanel.h"

#include "core/tLog.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const MadeFrom<KeldFleetMgrPanel> madeKeldFleetMgrPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/FleetManagePanel"};

void KeldFleetMgrPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  IsWarLock = !NewFTUEMgr::me->CheckUIOpenState(UIOpenState::WarshipOpen);
  btn_Quit->SetClick({this, &KeldFleetMgrPanel::OnQuit});
  btn_Explore->SetClick({this, &KeldFleetMgrPanel::OnExplore});
  btn_Trade->SetClick({this, &KeldFleetMgrPanel::OnTrade});
  btn_War->SetClick({this, &KeldFleetMgrPanel::OnWar});
  tLog::Log("创建红点");
  auto dot = [](const Child<Button>& tab, bool (*check)()) {
    return RedDotControl::CreatMe(tab->object()->Find("RedDotPos"), BoolSimpleCallback(check), true);
  };
  ExploreRedDot = dot(btn_Explore, &KeldGameUtils::CheckExploreNeedRepair);
  TradeRedDot = dot(btn_Trade, [] { return false; });
  BattleRedot = dot(btn_War, &KeldGameUtils::CheckAllBattleTeamNeedRepair);
  go_WarLock->SetActive(IsWarLock);
  RefreshShow();
}

void KeldFleetMgrPanel::RefreshShow() {
  for (auto& dot : {BattleRedot, ExploreRedDot, TradeRedDot}) dot->RefreshShow();
}

void KeldFleetMgrPanel::ShowBtnTxt_() {
  for (auto* label : {&txt_Explore, &txt_Trade, &txt_War}) Light_(*label, false);
}

void KeldFleetMgrPanel::Light_(const Child<Text>& label, bool on) {
  label->SetColor(on ? SelectCol : NormalCol);
  label->object()->Parent()->Find("Choiced")->SetActive(on);
}

void KeldFleetMgrPanel::Choose_(const SimpleCallback& open, const Child<Text>& label) {
  open();
  ShowBtnTxt_();
  Light_(label, true);
}

void KeldFleetMgrPanel::OnWar() {
  if (IsWarLock)
    WarCb();
  else
    Choose_(WarCb, txt_War);
}

}  // namespace KeldSea
