#include "ui/fleet/BattleFleetInfoWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTag.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const char* const LockHint = "总督府<color=#F8B000>{0}</color>级后可解锁该队列";
static const char* const RecoverInfoStr = "整备{0}天";
static const char* const StayNormalInfo = "<color=#00B0E9>驻扎中可以进行舰队修整</color>";
static const char* const StayBesiegedInfo =
    "<color=#FF0000>警告：当前驻扎的港口处于围城中，还剩{0}天</color>";
static const char* const ProtectBesiegedInfo = "<color=#FF0000>警告：当前保护中的港口处于围城中</color>";
static const char* const ProtectSafeinfo = "<color=#00B0E9>当前保护中的港口暂无围城的舰队</color>";
static const char* const StayArrived = "<color=#34FF00>已抵达驻扎地点，请点击确认完成驻扎</color>";
static const char* const BattleArrived = "<color=#FF0000>已抵达攻击地点，请点击攻击开始指令</color>";
static constexpr float Height = 348, LockedHeight = 118;
static const MadeFrom<BattleFleetInfoWidget> madeBattleFleetInfoWidget{BattleFleetInfoWidget::ResPath};

struct Order {
  std::string label, sprite;
};
static const Dic<std::string, Order> LeftBtns = {
    {"Dispatch", {"派遣", "Btn_MainButton_Sky"}},   {"Stop", {"终止任务", "Btn_MainButton_Red"}},
    {"Attack", {"指挥", "Btn_MainButton_Red"}},     {"Protect", {"指挥", "Btn_MainButton_Red"}},
    {"Stay", {"确认驻扎", "Btn_MainButton_Green"}}, {"RecruitComplete", {"征召完成", "Btn_MainButton_Green"}},
    {"Defend", {"防御", "Btn_MainButton_Purple"}}};

static bool IsBesieged(const KeldPortData& port) {
  return port.WarState == PortWarState::Besieged;
}

BattleFleetInfoWidget* BattleFleetInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<BattleFleetInfoWidget>(ResPath, parent);
}

void BattleFleetInfoWidget::Init() {
  btn_Editor0->SetClick({this, &BattleFleetInfoWidget::OnEditor_});
  btn_Editor1->SetClick({this, &BattleFleetInfoWidget::OnEditor_});
  btn_FleetRepair->SetClick({this, &BattleFleetInfoWidget::OnRepair_});
  btn_Recruit->SetClick({this, &BattleFleetInfoWidget::OnRecruit_});
  btn_Defend->SetClick({this, &BattleFleetInfoWidget::OnDefend_});
  btn_Left->SetClick({this, &BattleFleetInfoWidget::OnLeftBtn_});
  RepairRedDot =
      RedDotControl::CreatMe(btn_FleetRepair->object(), {this, &BattleFleetInfoWidget::NeedsRepair_}, true);
}

bool BattleFleetInfoWidget::NeedsRepair_() {
  return BattleTeam && KeldBattleFleetTools::CanBattleTeamRepair(*BattleTeam) &&
         KeldGameUtils::CheckBFleetNeedRepair(*BattleTeam);
}

void BattleFleetInfoWidget::SetData(int idx, const Team& team) {
  FleetIdx = idx;
  img_Lock->SetSprite(Icons::ClosedQuay + ToText((idx + 1) % 5));
  BattleTeam = team;
  Show();
}

void BattleFleetInfoWidget::RegisterCb(BattleFleetMgrUI* handle) {
  EditorCb = {handle, &BattleFleetMgrUI::OnEditorFleet};
  FleetRepairCb = {handle, &BattleFleetMgrUI::OnRepairFleet};
  RecruitCb = {handle, &BattleFleetMgrUI::OnRecruit};
  LeftBtnCbDic.Set("Stop", {handle, &BattleFleetMgrUI::OnStopTask});
  LeftBtnCbDic.Set("Stay", {handle, &BattleFleetMgrUI::OnStay});
  LeftBtnCbDic.Set("RecruitComplete", {handle, &BattleFleetMgrUI::OnRecruitOver});
  LeftBtnCbDic.Set("Dispatch", {handle, &BattleFleetMgrUI::OnDispatch});
  LeftBtnCbDic.Set("Attack", {handle, &BattleFleetMgrUI::OnAttack});
  LeftBtnCbDic.Set("Protect", {handle, &BattleFleetMgrUI::OnProtect});

  DefendCb = {handle, &BattleFleetMgrUI::OnDefend};
  LeftBtnCbDic.Set("Defend", DefendCb);
}

// --- What it shows

void BattleFleetInfoWidget::Show() {
  bool open = FleetIdx < KeldPlayerGameData::Me->BattleFleet->MaxBattleCount;
  object()->Find<Element>("")->SetHeight(open ? Height : LockedHeight);
  go_Lock->SetActive(!open);
  go_NoShip->SetActive(open && !BattleTeam);
  go_Normal->SetActive(open && BattleTeam);
  if (!open)
    txt_LockInfo->SetText(Format(LockHint, KeldBattleFleetTools::GetBattleTeamUnlockLv(FleetIdx + 1)));
  else if (BattleTeam)
    ShowNormal_();
  RepairRedDot->RefreshShow();
}

void BattleFleetInfoWidget::ShowNormal_() {
  using Tools = KeldBattleFleetTools;
  txt_CapName->SetText(Tools::GetBattleTeamName(*BattleTeam));
  txt_FleetC->SetText(BattleTeam->GetTeamScale().ToString());
  PairDataInt sta = Tools::GetStaNum(*BattleTeam), sailors = Tools::GetSailorNum(*BattleTeam);
  txt_Sta->SetText(sta.ToString());
  sld_Sta->SetFill(sta.GetRealRat());
  txt_Sailor->SetText(sailors.ToString());
  sld_Sailor->SetFill(sailors.GetRealRat());
  btn_Defend->object()->SetActive(false);
  btn_Editor1->SetInteractable(Tools::CanBattleTeamEditor(*BattleTeam));
  btn_FleetRepair->SetInteractable(Tools::CanBattleTeamRepair(*BattleTeam));
  ShowRecover_();
  ShowState_();
}

void BattleFleetInfoWidget::ShowRecover_() {
  bool refits = BattleTeam->TeamState == BattleTeamState::Recover && BattleTeam->RecoverData;
  go_Recover->SetActive(refits);
  if (refits) txt_Recover->SetText(Format(RecoverInfoStr, BattleTeam->RecoverData->GetRemainDays()));
}

void BattleFleetInfoWidget::ShowState_() {
  SetIdle_(false);
  txt_SPort->object()->SetActive(true);
  txt_Task->SetText(KeldConfig::StateInfoDic.Get(BattleTeam->TeamAction));
  if (auto& trip = BattleTeam->DispatchData) {
    txt_SPort->SetText(KeldBattleFleetTools::GetStartPosName(*trip) + "  →");
    txt_EPort->SetText(KeldBattleFleetTools::GetEndPosName(*trip));
  }
  switch (BattleTeam->TeamAction) {
    case BattleTeamAction::Stay:
      return ShowStay_();
    case BattleTeamAction::DispatchStaty:
      return ShowTrip_(StayArrived, "Stay");
    case BattleTeamAction::DispatchBattle:
      return ShowTrip_(BattleArrived, "Attack");
    case BattleTeamAction::DispatchProtect:
      return ShowProtect_();
    case BattleTeamAction::Back:
      txt_SPort->object()->SetActive(false);
      txt_EPort->SetText("目的地：" + txt_EPort->GetText());
      if (BattleTeam->DispatchData->CheckComplete()) {
        tLog::LogError("此状态不存在");
        go_Trip->SetActive(false);
      } else {
        ShowTrip_("", "");
      }
      return btn_Left->object()->SetActive(false);
    case BattleTeamAction::Siege:
      return;
  }
}

void BattleFleetInfoWidget::SetIdle_(bool on) {
  go_Idle->SetActive(on);
  go_Trip->SetActive(!on);
}

void BattleFleetInfoWidget::ShowStay_() {
  SetIdle_(true);
  txt_SPort->object()->SetActive(false);
  auto port = KeldWorldData::me->GetPortData(BattleTeam->HomePort);
  txt_EPort->SetText(port->Name);
  btn_Recruit->object()->SetActive(!KeldBattleFleetTools::CheckFullSailor(*BattleTeam));
  bubble_->SetActive(KeldBattleFleetTools::GetSailorNum(*BattleTeam).Cur <
                     KeldBattleFleetTools::GetNecessarySailor(*BattleTeam));
  bool besieged = IsBesieged(*port) && port->BesiegeData;
  txt_StayInfo->SetText(besieged ? Format(StayBesiegedInfo, port->BesiegeData->GetRemainDays())
                                 : StayNormalInfo);
  btn_Defend->object()->SetActive(besieged && DefendCb);
  SetLeftBtn_("Dispatch");
}

void BattleFleetInfoWidget::ShowTrip_(const char* arrived, const char* order) {
  auto& trip = *BattleTeam->DispatchData;
  bool there = trip.CheckComplete();
  sld_Value->SetFill(there ? 1 : trip.GetProcess());
  txt_SldInfo->SetText(there ? arrived : Format("行军中 剩余{0}天", trip.GetRemainDays()));
  SetLeftBtn_(there ? order : "Stop");
}

void BattleFleetInfoWidget::ShowProtect_() {
  ShowTrip_("", "Protect");
  btn_Recruit->object()->SetActive(false);
  if (!BattleTeam->DispatchData->CheckComplete()) return;
  SetIdle_(true);
  auto port = KeldWorldData::me->GetPortData(BattleTeam->DispatchData->EPort);
  txt_StayInfo->SetText(IsBesieged(*port) ? ProtectBesiegedInfo : ProtectSafeinfo);
}

void BattleFleetInfoWidget::SetLeftBtn_(const std::string& key) {
  LeftBtnKey = key;
  go_AttackTag->SetActive(key == "Attack");  // the word by which the line above names this button
  btn_Left->object()->SetActive(static_cast<bool>(LeftBtnCbDic.Get(key)));
  const Order* order = LeftBtns.Find(key);
  if (!order) return;
  btn_Left->SetLabel(order->label);
  btn_Left->SetLook(Button::Look::Normal, StagioUtils::LoadAsset<Sprite>(Icons::Common + order->sprite));
}

}  // namespace KeldSea
