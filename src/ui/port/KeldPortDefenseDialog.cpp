#include "ui/port/KeldPortDefenseDialog.h"

#include "battle/sea/KeldSeaBattleTools.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

static const MadeFrom<KeldPortDefenseWidget> madeKeldPortDefenseWidget{KeldPortDefenseWidget::Res};

KeldPortDefenseWidget* KeldPortDefenseWidget::CreatMe(Object* parent, Shared<KeldPortData> pData) {
  auto* widget = StagioUtils::CreateObjBinding<KeldPortDefenseWidget>(Res, parent);
  widget->PortData = std::move(pData);
  KeldTalkChoice_One::CreateMe(widget->object()->Find("root/Choice"),
                               {widget, &KeldPortDefenseWidget::OnCancelClick}, "离开");
  widget->RefreshInfo();
  KeldSeaDate::Me->RegisterRefreshCb({widget, &KeldPortDefenseWidget::RefreshInfo});
  return widget;
}

void KeldPortDefenseWidget::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldPortDefenseWidget::RefreshInfo});
}

void KeldPortDefenseWidget::RefreshInfo() {
  auto set = [this](const char* fact, const std::string& text) {
    object()->Find<Text>(std::string("root/") + fact)->SetText(text);
  };
  const PairDataInt& wall = PortData->PortDefence->Sta;
  set("Wall/num", wall.ToString());
  object()
      ->Find<Image>("root/Wall/bar/fill")
      ->SetFill(wall.Max > 0 ? static_cast<float>(wall.Cur) / static_cast<float>(wall.Max) : 0);
  set("Facts/Level/num", KeldSeaBattleTools::GetPortDefLv(PortData->PortId) + "级");
  set("Facts/Recover/num",
      PortData->CheckDefRecover() ? ToText(PortData->GetRecoverDay()) + KeldStrConfig::Day : "无");
  auto guards = KeldBattleFleetTools::GetMyBfleetInPort(PortData->PortId);
  set("Facts/Fleet/num", guards.empty() ? "无" : KeldBattleFleetTools::GetBattleTeamName(*guards.front()));
  set("Facts/Power/num",
      guards.empty() ? "无" : ToText(KeldBattleFleetTools::GetBattleTeamPower(*guards.front())));
}

KeldPortDefenseDialog* KeldPortDefenseDialog::CreatMe(Object* parent, Shared<KeldPortData> pData,
                                                      SimpleCallback exitCb) {
  auto* dialog = Make_<KeldPortDefenseDialog>("PortDefenseDialog", parent, std::move(exitCb));
  dialog->PortData = std::move(pData);
  dialog->Say_(DefaultTalk, {dialog, &KeldPortDefenseDialog::ShowInfo_});
  return dialog;
}

void KeldPortDefenseDialog::ShowInfo_() {
  if (!Spot_()) return;
  InfoWidget = KeldPortDefenseWidget::CreatMe(Spot_(), PortData);
  InfoWidget->CloseCb = {this, &KeldPortDefenseDialog::Quit};
}

void KeldPortDefenseDialog::OnFleet() {
  npcChat->object()->SetActive(false);
  KeldFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), {this, &KeldPortDefenseDialog::FleetPanelClose_})
      ->OnlyOpenBattleFleetpanel();
}

}  // namespace KeldSea
