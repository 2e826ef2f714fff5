#include "ui/port/KeldPortInvestDialog.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/PortInvesCosttWidget.h"

namespace KeldSea {

static const MadeFrom<KeldPortInvestWidget> madeKeldPortInvestWidget{KeldPortInvestWidget::Res};

// --- The sheet

KeldPortInvestWidget* KeldPortInvestWidget::CreatMe(Object* parent, Shared<KeldPortData> pData) {
  auto* widget = StagioUtils::CreateObjBinding<KeldPortInvestWidget>(Res, parent);
  widget->PortData = std::move(pData);
  widget->RefreshInfo();
  KeldSeaDate::Me->RegisterRefreshCb_Real({widget, &KeldPortInvestWidget::RefreshInfo});
  return widget;
}

void KeldPortInvestWidget::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldPortInvestWidget::RefreshInfo});
}

void KeldPortInvestWidget::Set_(const char* fact, const std::string& text) {
  object()->Find<Text>(std::string("root/") + fact)->SetText(text);
}

void KeldPortInvestWidget::RefreshInfo() {
  const KeldPortData& port = *PortData;
  bool isMine = port.Nation == KeldForceData::Me->Nation;
  auto& bases = KeldConfig::AIFactionBastPorts;
  auto owner = !isMine && std::find(bases.begin(), bases.end(), port.PortId) != bases.end()
                   ? KeldWorldData::me->FactionMgr->WorldNpcFactions.Get(port.Nation)
                   : nullptr;  // nor in a capital that was given up
  int mine = KeldForceTools::GetMyNationPort(), most = KeldForceTools::GetMaxNationPort();
  Set_("Facts/Ports/num",
       owner ? ToText(static_cast<int>(owner->OwnPorts.size())) : Format(ForcePortStr, mine, most));
  // This port is among those that were paid for, or would be.
  const bool isFull = KeldForceTools::GetFreePlaces() < (port.CheckPortHasInvesed() ? 0 : 1);
  object()->Find("root/Full")->SetActive(!owner && !isMine && isFull);
  object()->Find("root/Facts/Owner/icon")->SetActive(port.Nation != "0");
  if (port.Nation != "0")
    object()
        ->Find<Image>("root/Facts/Owner/icon")
        ->SetSprite(ForceIconRes + KeldFactionTools::GetFactoinIcon(port.Nation));
  Set_("Facts/Owner/num", KeldStrUtils::GetNationName(port.Nation));
  Set_("Facts/Relation/num", KeldStrUtils::GetFriendStr(port));
  Set_("Facts/Tax/num", KeldGameUtils::GetSimpleNumStr(
                            static_cast<int>(KeldBuildingCalculator::GetGoldProduct(port.PortClass))) +
                            "/5分钟");
  int ore = port.Mine == "null"
                ? 0
                : static_cast<int>(KeldBuildingCalculator::GetMineProduct(port.MineClass, port.Mine));
  object()->Find("root/Facts/Mine/icon")->SetActive(port.Mine != "null");
  if (port.Mine != "null")
    object()
        ->Find<Image>("root/Facts/Mine/icon")
        ->SetSprite(MineIconRes +
                    KeldConfig::KXMatesCfg[KeldConfig::KXMineCfg[port.Mine].Str("mate")].Str("icon"));
  Set_("Facts/Mine/num", ore == 0 ? "无" : ToText(ore) + "/5分钟");
  RefreshStateInfo();
}

void KeldPortInvestWidget::OnCancelClick() {
  CloseCb();
  tLog::Log("OnCancelClick");
}

void KeldPortInvestWidget::Answers_(const char* state, const char* label,
                                    void (KeldPortInvestWidget::*click)()) {
  if (state_ == state) return;
  state_ = state;
  Object* place = object()->Find("root/Choice");
  for (Object* old : place->Children()) old->Destroy();
  if (label)
    KeldTalkChoice_Two::CreateMe(place, {this, &KeldPortInvestWidget::OnCancelClick}, {this, click},
                                 CancelStr, label, false);
  else
    KeldTalkChoice_One::CreateMe(place, {this, &KeldPortInvestWidget::OnCancelClick}, CancelStr);
}

void KeldPortInvestWidget::RefreshStateInfo() {
  const KeldPortData& port = *PortData;
  bool isInvesting = !port.CheckPortHasInvesed() && port.CheckPortIsInvesting();
  object()->Find("root/Investing")->SetActive(isInvesting);
  if (isInvesting) {
    object()->Find("root/Full")->SetActive(false);
    Set_("Investing/Days", LongExtend::ToHM_CN(port.GetInvestDay()));
    object()->Find<Image>("root/Investing/bar/fill")->SetFill(port.GetInvestProgress());
  }
  if (port.IsMainPort())
    Answers_("home", nullptr, nullptr);
  else if (port.Nation == KeldForceData::Me->Nation)
    Answers_("ally", CancelAlly, &KeldPortInvestWidget::OnCancelAllyClick);
  else if (port.Nation != "0" || isInvesting)
    Answers_("closed", nullptr, nullptr);
  else if (port.CheckPortHasInvesed())
    Answers_("invested", InviteStr, &KeldPortInvestWidget::OnInviteClick);
  else
    Answers_("free", InvestStr, &KeldPortInvestWidget::OnInvestClick);
}

// --- The conversation

KeldPortInvestDialog* KeldPortInvestDialog::CreatMe(const std::string& icon, const std::string& npcName,
                                                    Shared<KeldPortData> pData, SimpleCallback exitCb,
                                                    Object* parent) {
  auto* dialog = Make_<KeldPortInvestDialog>("KeldPortInvestDialog", parent, std::move(exitCb));
  dialog->PortData = std::move(pData);
  const std::string& nation = KeldForceData::Me->Nation;
  KeldNpcTalkStruct talk =
      dialog->PortData->Nation == nation
          ? KeldGameUtils::GetKXNpcTalk(dialog->PortData->IsMainPort() ? CmdDefalutTalk : GovDefaultTalk)
          : KeldNpcTalkStruct(KeldGameUtils::GetKXNpcTalk(InvestTalk)
                                  .GetMessageFormat({KeldStrUtils::GetNationName(nation)})
                                  .ChangeNameIcon(icon, npcName));
  dialog->Say_(talk, {dialog, &KeldPortInvestDialog::ShowInvestWidget_});
  return dialog;
}

void KeldPortInvestDialog::ShowInvestWidget_() {
  if (!Spot_()) return;
  InvestWidget = KeldPortInvestWidget::CreatMe(Spot_(), PortData);
  InvestWidget->CloseCb = {this, &KeldPortInvestDialog::OnClose};
  InvestWidget->InvestCb = {this, &KeldPortInvestDialog::OnInvest};
  InvestWidget->InviteCb = {this, &KeldPortInvestDialog::OnInvite};
  InvestWidget->CancelAllyCb = {this, &KeldPortInvestDialog::OnCancelAlly};
}

void KeldPortInvestDialog::OnInvest() {
  InvestWidget->object()->SetActive(false);
  if (KeldFactionTools::CheckNpcFaction(PortData->Nation))
    return SayAndQuit_(KeldGameUtils::GetKXNpcTalk(FactionInvestTalk)
                           .GetMessageFormat({KeldStrUtils::GetNationName(PortData->Nation)}));
  costWidget = PortInvesCosttWidget::CreatMe(Spot_(), PortData->GetInvestTimeNeed(), "港口",
                                             KeldPortCalculator::GetPortInvestNeed(*PortData));
  costWidget->CancelCallback = {this, &KeldPortInvestDialog::OnClose};
  costWidget->BuildCallback = {this, &KeldPortInvestDialog::InvestPort_};
}

void KeldPortInvestDialog::InvestPort_() {
  auto costs = KeldGameUtils::ChangeUseMat(
      KeldGameUtils::GetMatsDic(KeldPortCalculator::GetPortInvestNeed(*PortData)));
  if (!KeldGameUtils::CheckMats(costs)) return Say_(InvestFailTalk, {});
  KeldPortCalculator::UsePortInvestNeed(*PortData);
  PortData->SetInvestDay();
  costWidget->KillSelf();
  InvestWidget->KillSelf();
  SayAndQuit_(KeldGameUtils::GetKXNpcTalk(InvestOverTalk)
                  .GetMessageFormat({LongExtend::ToHM_CN(PortData->GetInvestTimeNeed())}));
}

void KeldPortInvestDialog::OnInvite() {
  if (!KeldForceTools::CheckAddNation()) return void(KeldUIManager::MessageBox(MaxNationHint));
  KeldForceTools::ChangeMyNationPort(*PortData);
  KeldForceData::Me->BuildData();
  InvestWidget->KillSelf();
  SayAndQuit_(KeldGameUtils::GetKXNpcTalk(InviteTalk)
                  .GetMessageFormat({KeldStrUtils::GetNationName(KeldForceData::Me->Nation)}));
}

void KeldPortInvestDialog::OnCancelAlly() {
  if (KeldBattleFleetTools::CheckPortHasBFleet(PortData->PortId) ||
      TradeTools::CheckPortHasTradeTeam(PortData->PortId))
    return Say_(FleetStayTalk, {});
  KeldUIManager::MessageBoxChoice(CancelAllyHint, {this, &KeldPortInvestDialog::CancelAlly});
}

void KeldPortInvestDialog::CancelAlly() {
  KeldForceTools::RevmoveMyNationPort(*PortData);
  InvestWidget->KillSelf();
  SayAndQuit_(CancelAllyTalk);
}

void KeldPortInvestDialog::OnClose() {
  tLog::Log("OnClose");
  Quit();
}

}  // namespace KeldSea
