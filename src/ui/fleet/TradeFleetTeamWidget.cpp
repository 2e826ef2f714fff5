/*
 * Draws the card of one trade slot in one of three modes: locked, waiting to be set up, or
 * managed. CreatMe leaves the mode open, so the caller must follow it with one of the Init
 * methods. A managed card keeps its team and redraws in RefreshStateInfo, where the team's state
 * picks a layer and the Show methods fill it. The other two modes have no team and ignore
 * refreshes.
 */
#include "ui/fleet/TradeFleetTeamWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const char* const LockCondStr = "总督府<color=#F8B000>{0}</color>级后可解锁该队列";
static const char* const BackStr = "目的地：{0}";
static const char* const FinStr = "<color=#00DB00>已完成</color>";
static constexpr float LockedCaravanHeight = 118;
static const MadeFrom<TradeFleetTeamWidget> madeTradeFleetTeamWidget{TradeFleetTeamWidget::Res};

TradeFleetTeamWidget* TradeFleetTeamWidget::CreatMe(Object* parent, TradeFleetMgrUI* handle, int slot) {
  auto* card = StagioUtils::CreateObjBinding<TradeFleetTeamWidget>(Res, parent);
  card->Handle = handle;
  card->Slot = slot;
  card->CapBtn = KeldSailorImageWidget::CreatMe(card->capSpot_.Get(), "");
  card->btn_Edit->SetClick({card, &TradeFleetTeamWidget::OnEditClick_});
  return card;
}

void TradeFleetTeamWidget::OnEditClick_() {
  Handle->OnEditTeam(Slot);
}

void TradeFleetTeamWidget::InitLockMod() {
  // Makes RefreshStateInfo return early, which it must because TeamData is not set in this mode.
  isLock = true;
  lock_->SetActive(true);
  object()->Find<Element>("")->SetHeight(LockedCaravanHeight);
  btn_Edit->object()->SetActive(false);
  // The pictures repeat after five slots: slot 6 uses the one numbered 1.
  img_Lock->SetSprite(Icons::ClosedQuay + ToText(Slot % 5));
  // Slots count from 0 but the unlock level is looked up from 1, so slot 3 asks for team 4.
  txt_Lock->SetText(Format(LockCondStr, TradeTools::GetTradeTeamUnlockLv(Slot + 1)));
}

void TradeFleetTeamWidget::InitToBeEditMod() {
  // The slot is open, yet the flag is set for the same reason as on a locked card: there is no
  // team to read. The edit button is left alone, so the slot can still be set up.
  isLock = true;
  toBeEdit_->SetActive(true);
}

void TradeFleetTeamWidget::InitManagerMod(const Team& team) {
  // Must be set before the refresh below, which reads the team straight away.
  TeamData = team;
  normal_->SetActive(true);
  RefreshStateInfo();
}

void TradeFleetTeamWidget::Show_(const Object* layer, bool edit) {
  // The given layer is matched by address, so exactly that one of the four stays on and the others
  // go off.
  for (Object* one : {&*empty_, &*bizing_, &*return_, &*sailOut_}) one->SetActive(one == layer);
  btn_Edit->object()->SetActive(edit);
  bgEmpty_->SetActive(edit);
  bgBusy_->SetActive(!edit);
  // Always switched off here. ShowDispatch_ and ShowBack_ turn it on again, so they have to run
  // after this method.
  local_->SetActive(false);
}

void TradeFleetTeamWidget::RefreshStateInfo() {
  if (isLock) return;
  const TradeTeamData& team = *TeamData;
  txt_Name->SetText(team.CapId.empty() ? "空闲舰队"
                                       : KeldConfig::KXSailorCfg[team.CapId].Str("name") + "舰队");
  CapBtn->Show(team.CapId);
  txt_Count->SetText(Format("({0}/{1})", team.GetShipCount(), team.MaxShipCount));
  // Cargo counts only on a trade trip that has a line; otherwise it is 0. With 50 goods and a
  // capacity of 200 the card reads 50/200 while trading and 0/200 while idle.
  int carried = team.TeamState == TradeTeamState::DispatchTrade && team.TradeLine ? team.TradeLine->Count : 0;
  txt_Cargo->SetText(Format("{0}/{1}", carried, KeldTradeCalculator::CalculatorTeamCapacity(team)));
  txt_Power->SetText(ToText(KeldTradeCalculator::GetTraderPower(team)));
  switch (team.TeamState) {
    case TradeTeamState::Stay:
      txt_State->SetText("闲置中");
      // The idle state needs no DispatchData and is the only one that offers the edit button.
      return Show_(empty_.Get(), true);
    case TradeTeamState::DispatchStaty:
      ShowBusy_(sailOut_.Get(), "远洋派遣中", "派遣完成");
      return ShowDispatch_();
    case TradeTeamState::DispatchTrade:
      ShowBusy_(bizing_.Get(), "贸易中", "贸易完成");
      return ShowTrade_();
    case TradeTeamState::Back:
      ShowBusy_(return_.Get(), "返航中", "返航结束");
      return ShowBack_();
  }
  // A state not handled above is only logged: name, cargo and power are already updated, but the
  // layer and state text stay as they were.
  tLog::Log("没有处理当前状态：" + ToText(team.TeamState));
}

void TradeFleetTeamWidget::ShowBusy_(const Object* layer, const char* state, const char* done) {
  Show_(layer, false);
  // Each busy state needs DispatchData. A finished trip keeps its layer and changes only the
  // wording.
  txt_State->SetText(TeamData->DispatchData->CheckComplete() ? done : state);
}

void TradeFleetTeamWidget::ShowTime_(Text& time, Image& bar, const std::string& done) {
  auto& trip = *TeamData->DispatchData;
  time.SetText(trip.CheckComplete() ? done : LongExtend::ToHMS(trip.GetRemainTime()));
  // A finished trip fills the bar outright and does not rely on the reported progress.
  bar.SetFill(trip.CheckComplete() ? 1 : trip.GetProcess());
}

void TradeFleetTeamWidget::ShowTrade_() {
  const TradeLineData& line = *TeamData->TradeLine;
  txt_BuyPort->SetText(KeldGameUtils::GetPortName(line.BuyPort));
  txt_SellPort->SetText(KeldGameUtils::GetPortName(line.SellPort));
  txt_BuyPrice->SetText(KeldGameUtils::GetSimpleNumStr(line.BuyPrice));
  txt_SellPrice->SetText(KeldGameUtils::GetSimpleNumStr(line.SellPrice));
  txt_Profit->SetText(KeldGameUtils::GetColorNumber(line.GetProfit(), false));
  txt_Risk->SetText(line.GetRiskStr());
  txt_Goods->SetText(KeldConfig::KXGoodsCfg[line.Goods].Str("good"));
  bool done = TeamData->DispatchData->CheckComplete();
  txt_TradeTime->object()->SetActive(!done);
  tradeFin_->SetActive(done);
  // The done text can be blank because the label is hidden once the trip is complete and tradeFin_
  // stands in its place.
  ShowTime_(*txt_TradeTime, *sld_Trade, "");
}

void TradeFleetTeamWidget::ShowDispatch_() {
  auto& trip = *TeamData->DispatchData;
  auto port = KeldWorldData::me->GetPortData(trip.EPort);
  // Two lookups: the port's speciality gives the goods row, and that row's goodtype gives the name
  // of its kind further down.
  const Row& goods = KeldConfig::KXGoodsCfg[port->Speciality];
  local_->SetActive(true);
  txt_Local->SetText(KeldGameUtils::GetPortName(TeamData->HomePort));
  txt_SPort->SetText(KeldGameUtils::GetPortName(trip.SPort));
  txt_EPort->SetText(KeldGameUtils::GetPortName(trip.EPort));
  txt_TradeLv->SetText(Format("{0}级", port->TradeLv));
  txt_Special->SetText(goods.Str("good"));
  txt_SpecialType->SetText(KeldConfig::KXGoodsTypeCfg[goods.Str("goodtype")].Str("good"));
  txt_SpecialPrice->SetText(ToText(KeldTradeCalculator::GetSpeciatyBuyUnitPricel(*port)));
  txt_SpecialCount->SetText(port->Support.ToString());
  ShowTime_(*txt_SailTime, *sld_Sail, FinStr);
}

void TradeFleetTeamWidget::ShowBack_() {
  // Show_ has just hidden this node through ShowBusy_, so it is switched on afterwards.
  local_->SetActive(true);
  txt_Local->SetText(KeldGameUtils::GetPortName(TeamData->HomePort));
  txt_BackPort->SetText(Format(BackStr, KeldGameUtils::GetPortName(TeamData->DispatchData->EPort)));
  ShowTime_(*txt_BackTime, *sld_Back, FinStr);
}

}  // namespace KeldSea
