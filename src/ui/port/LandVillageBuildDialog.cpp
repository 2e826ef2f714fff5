#include "ui/port/LandVillageBuildDialog.h"

#include "battle/sea/KeldDropManager.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/port/VillageRewardPanels.h"

namespace KeldSea {

static const MadeFrom<LandVillageBuildWidget> madeLandVillageBuildWidget{LandVillageBuildWidget::Res};
static const MadeFrom<PortBuildWidget> madeCost{PortBuildWidget::Res};

// --- What the place has

LandVillageBuildWidget* LandVillageBuildWidget::CreatMe(Object* parent, const KeldPortData& port) {
  auto* widget = StagioUtils::CreateObjBinding<LandVillageBuildWidget>(Res, parent);
  auto set = [&](const char* fact, const std::string& text) {
    widget->object()->Find<Text>(std::string("root/Facts/") + fact + "/num")->SetText(text);
  };
  set("Name", port.Name);
  set("Mine", KeldStrUtils::GetPortMineStr(port));
  set("Goods", KeldStrUtils::GetPortGoodsStr(port));
  set("Relation", KeldStrUtils::GetFriendStr(port));
  widget->Choice = KeldTalkChoice_Two::CreateMe(
      widget->object()->Find("root/Choice"), {widget, &LandVillageBuildWidget::OnCancelClick},
      {widget, &LandVillageBuildWidget::OnBuildClick}, "取消", "建设", false);
  return widget;
}

void LandVillageBuildWidget::OnCancelClick() {
  CancelCallback();
  KillSelf();
}
void LandVillageBuildWidget::OnBuildClick() {
  BuildCallback();
  object()->SetActive(false);
}
Object* LandVillageBuildWidget::GetBuildBtn() const {
  return Choice->GetRightBtnPos();
}

// --- What it costs

PortBuildWidget* PortBuildWidget::CreatMe(Object* parent, long long seconds, const std::string& needInfo) {
  auto* widget = StagioUtils::CreateObjBinding<PortBuildWidget>(Res, parent);
  widget->NeedInfo = needInfo;
  widget->object()->Find<Text>("root/Time")->SetText(Format(TimeStr, LongExtend::ToHM_CN(seconds)));
  widget->Choice = KeldTalkChoice_Two::CreateMe(widget->object()->Find("root/Choice"),
                                                {widget, &PortBuildWidget::OnCancel},
                                                {widget, &PortBuildWidget::OnBuild}, "取消", "确认", false);
  widget->RefreshInfo();
  return widget;
}

void PortBuildWidget::RefreshInfo() {
  const bool isFull = KeldForceTools::GetFreePlaces() <= 0;
  object()->Find("root/Full")->SetActive(isFull);
  object()->Find("root/Risk")->SetActive(!isFull && !isFreeView);
  Object* costs = object()->Find("root/Costs");
  for (Object* old : costs->Children()) old->Destroy();
  auto need = KeldGameUtils::GetMatsDic(NeedInfo);
  for (auto& [mat, count] : need) KeldCostItem::CreatMe(costs, mat, isFreeView ? 0 : count)->ShowEnough();
  Choice->SetRightInteractable(isFreeView || KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(need)));
}

void PortBuildWidget::SetFreeView() {
  isFreeView = true;
  RefreshInfo();
}
void PortBuildWidget::OnCancel() {
  CancelCallback();
  KillSelf();
}
void PortBuildWidget::OnBuild() {
  BuildCallback();
  KillSelf();
}
Object* PortBuildWidget::GetBuildBtn() const {
  return Choice->GetRightBtnPos();
}

// --- The conversation

LandVillageBuildDialog* LandVillageBuildDialog::CreatMe(Object* parent, Shared<KeldPortData> port,
                                                        SimpleCallback exitCb) {
  auto* dialog = Make_<LandVillageBuildDialog>("LandVillageBuildDialog", parent, std::move(exitCb));
  dialog->PortData = std::move(port);
  dialog->Say_(DefaultTalk, {dialog, &LandVillageBuildDialog::ShowSupplyWidget});
  return dialog;
}

void LandVillageBuildDialog::ShowSupplyWidget() {
  if (!Spot_()) return;
  VillageBuild = LandVillageBuildWidget::CreatMe(Spot_(), *PortData);
  VillageBuild->CancelCallback = {this, &LandVillageBuildDialog::OnCancelDialog};
  VillageBuild->BuildCallback = {this, &LandVillageBuildDialog::OnBuildVillage};
  TalkEndCb();
}

KeldNpcTalkStruct LandVillageBuildDialog::ReadyTalk_() const {
  return KeldGameUtils::GetKXNpcTalk(BuildReadyTalk)
      .GetMessageFormat({LongExtend::ToHM_CN(PortData->GetBuildDayNeed())});
}

void LandVillageBuildDialog::OnBuildVillage() {
  if (PortData->CheckOpenBuild()) return SayAndQuit_(OpenBuildTalk);
  if (KeldFactionTools::CheckNpcFaction(PortData->Nation))
    return SayAndQuit_(KeldGameUtils::GetKXNpcTalk(FactionInvestTalk)
                           .GetMessageFormat({KeldStrUtils::GetNationName(PortData->Nation)}));
  Say_(ReadyTalk_(), {this, &LandVillageBuildDialog::ShowBuildWidget});
}

void LandVillageBuildDialog::ShowBuildWidget() {
  if (!Spot_()) return;
  buildWidget = PortBuildWidget::CreatMe(Spot_(), PortData->GetBuildDayNeed(),
                                         KeldPortCalculator::GetVillageBuildNeed(*PortData));
  buildWidget->CancelCallback = {this, &LandVillageBuildDialog::OnCancelDialog};
  buildWidget->BuildCallback = {this, &LandVillageBuildDialog::BuildVillage};
}

// Paid at once, so that nothing is built for free when the game ends during the talk.
void LandVillageBuildDialog::BuildVillage() {
  if (!KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(
          KeldGameUtils::GetMatsDic(KeldPortCalculator::GetVillageBuildNeed(*PortData)))))
    return;
  KeldPortCalculator::UseVillageBuildNeed(*PortData);
  PortData->OpenBuild();
  Say_(KeldForceTools::GetFreePlaces() > 0 ? BuildSucTalk : NoForceTalk,
       {this, &LandVillageBuildDialog::OnBuildSuccess});
}

void LandVillageBuildDialog::OnBuildSuccess() {
  Quit();
  KeldGameEvent::OnBuildPort();
  auto reward = KeldDropManager::GetVillageBuildDrop(PortData->PortId);
  auto* panel = KeldUIManager::CreatePanel<KeldVillageBuildGiftPanel>();
  if (!panel) return KeldGameUtils::GetMats(reward, true);
  panel->ShowInfo(PortData->PortId, reward);
  panel->exitCb = [reward] { KeldGameUtils::GetMats(reward, true); };
}

// --- The first one, with the tutorial's finger on the buttons

void LandVillageBuildDialog::FTUEShowBuildWidget() {
  VillageBuild->object()->SetActive(false);
  Say_(ReadyTalk_(), {});
  ShowBuildWidget();
  buildWidget->SetFreeView();
}

void LandVillageBuildDialog::FTUEBuildVillage(SimpleCallback cb) {
  PortData->OpenBuild();
  buildWidget->object()->SetActive(false);
  Say_(BuildSucTalk, {this, [this, cb] {
                        Quit();
                        KeldGameEvent::OnBuildPort();
                        cb();
                      }});
}

}  // namespace KeldSea
