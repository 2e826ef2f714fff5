#include "game/sea/scene/SeaEventDialog.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/map/controls/MapEventControlWidget.h"

namespace KeldSea {

using Tools = KeldSeaEventsTools;

static SeaEventDialog* Make(Object* parent, const Shared<KXEventData>& eventData) {
  auto* dialog = Object::Make("SeaEventDialog", parent)->Add<SeaEventDialog>();
  dialog->EventData = eventData;
  return dialog;
}

SeaEventDialog* SeaEventDialog::CreatMe(Object* parent, const Shared<KXEventData>& eventData,
                                        SimpleCallback exitCb) {
  auto* dialog = Make(parent, eventData);
  dialog->ExitCallback = std::move(exitCb);
  dialog->Talk_();
  return dialog;
}

SeaEventDialog* SeaEventDialog::CreatOfficeDialog(Object* parent, const Shared<KXEventData>& eventData,
                                                  SimpleCallback enterEventCb) {
  auto* dialog = Make(parent, eventData);
  dialog->office_ = true;
  dialog->EnterEventCallback = std::move(enterEventCb);
  dialog->Talk_();
  return dialog;
}

// How strong the opponent looks beside the fleet.
static std::string PowerHint(const KXEventData& event) {
  int mine = KeldFleetCaculator::CalculateFleetPower(*KeldPlayerGameData::Me->FleetData), theirs = 0;
  if (event.ID == KeldConfig::SailEvent_Monster) {
    int level = ParseInt(Tools::GetEventSeaBattleDiff(event));
    theirs = static_cast<int>(
        KeldBattleCalculator::GetMonsterAllPower(KeldConfig::EventMonster, event.ObjId, level));
  } else if (auto fleet = Tools::GetKXEventBattleFleet(event)) {
    theirs = KeldBattleCalculator::GetBattleFleetPow(*fleet);
  }
  return KeldSeaBattleTools::GetBattlePowerHint(mine, theirs);
}

static KeldNpcTalkStruct Line(const KXEventData& event, const std::string& talkId) {
  KeldNpcTalkStruct line = KeldGameUtils::GetKXNpcTalk(talkId);
  if (event.ID == KeldConfig::SailEvent_MRock || event.ID == KeldConfig::SailEvent_TRock)
    return line.GetMessageFormat(
        LandExploreTools::GetAdvice(Tools::GetEventLandTeamCount(event), Tools::GetEventLandDiff(event)));
  if (event.ID == KeldConfig::SailEvent_Pirate || event.ID == KeldConfig::SailEvent_Monster)
    return line.GetMessageFormat({PowerHint(event)});
  return line;
}

void SeaEventDialog::Talk_() {
  const std::string& talkId = KeldConfig::KXEventCfg[EventData->ID].Str("findtalk");
  if (talkId == "0") return Refuse_();  // nothing to say: the event stays free
  NpcChat = KeldUIManager::CreatNpcChat(Line(*EventData, talkId), {}, {this, &SeaEventDialog::Choice_});
  if (NpcChat) NpcChat->object()->SetParent(object(), false);
}

void SeaEventDialog::Choice_() {
  if (!NpcChat) return Refuse_();  // nobody looks: the first answer
  MapEventControl = MapEventControlWidget::CreatMe(NpcChat->GetWidgetSpot());
  MapEventControl->SetData(EventData);
  const Row& cfg = KeldConfig::KXEventCfg[EventData->ID];
  auto answers = Split(cfg.Str("choice"), '/'), cost = Split(cfg.Str("cost"), ',');
  if (answers.size() < 2 || cost.size() < 2) {
    tLog::LogError("未配置对应事件信息");
    KeldTalkChoice_One::CreateMe(MapEventControl->GetWidgetSpot(), {this, &SeaEventDialog::Refuse_},
                                 KeldStrConfig::Leave, true);
    return;
  }
  auto* choice = KeldTalkChoice_Cost::CreateMe(
      MapEventControl->GetWidgetSpot(), {this, &SeaEventDialog::Refuse_},
      {this, office_ ? &SeaEventDialog::ConfirmOffice_ : &SeaEventDialog::Confirm_}, answers[0], answers[1],
      true);
  choice->SetCost(cost[0], -ParseInt(cost[1]));
  choice->SetRightBtnInteractable(!EventData->CheckIsDone());
}

void SeaEventDialog::Refuse_() {
  Kill();
  EventData->SetOccupy(false);
}

// The cost is only looked at here: it is paid where the event begins.
void SeaEventDialog::Confirm_() {
  int cost = ParseInt(Split(KeldConfig::KXEventCfg[EventData->ID].Str("cost"), ',')[1]);
  if (KeldPlayerRoleData::me->Wallet < cost) return Shortage_(LackWalletTalk);
  Kill();
  EnterEventCallback();
  KeldGameEvent::EnterSeaEvent(EventData);
}

void SeaEventDialog::ConfirmOffice_() {
  if (EventData->ID == KeldConfig::SailEvent_StormIsland &&
      KeldBattleFleetTools::SelectOfficeBattleTeams().empty())
    return Shortage_(LackBattleTeamTalk);
  auto cost = Tools::GetKXEventCost(EventData->ID);
  if (!KeldGameUtils::CheckMats(cost))
    return Shortage_(cost.Has(KeldConfig::PolicyBookId) ? LackPoliceTalk : LackWalletTalk);
  Kill();
  EnterEventCallback();
  KeldGameEvent::EnterOfficeEvent(EventData);
}

void SeaEventDialog::Shortage_(const std::string& talkId) {
  MapEventControl->object()->SetActive(false);
  NpcChat->Reload(talkId, {this, &SeaEventDialog::Refuse_});
}

void SeaEventDialog::Kill() {
  if (NpcChat) NpcChat->Kill();
  std::exchange(ExitCallback, {})();
  KillSelf();
}

}  // namespace KeldSea
