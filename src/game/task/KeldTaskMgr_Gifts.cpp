// What a task does once its talk has ended. Each gift is a code and what belongs to it: "2,6601,500",
// "5,b01", "11".
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandBattleScene.h"
#include "core/tLog.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldShipData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldScene.h"
#include "game/task/KeldSideTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// Names a gift type for the error message of GetGift_; a type without a case here shows as its
// bare number.
static std::string GiftName(TaskGiftType type) {
  switch (type) {
    case TaskGiftType::GetEquip:
      return "GetEquip";
    case TaskGiftType::GetMapMark:
      return "GetMapMark";
    default:
      return ToText(static_cast<int>(type));
  }
}

// The text is cut at the first comma only, so "2,6601,500" becomes type 2 with "6601,500" as its
// info, and "11" becomes type 11 with no info. Cases that return pass endCb on to something that
// finishes later. Cases that break are done at once and reach the endCb() at the bottom. A new
// gift that is paid on the spot has to break, since GetTaskGifts gives the following gifts only
// from that callback.
void KeldTaskMgr::GetGift_(const Task& task, Text giftInfo, SimpleCallback endCb) {
  size_t end = giftInfo.find(',');
  auto type = static_cast<TaskGiftType>(ParseInt(giftInfo.substr(0, end)));
  // Without the test for npos, end + 1 would wrap round to 0 and a gift like "11" would get its
  // own code as info.
  std::string info = end == std::string::npos ? "" : giftInfo.substr(end + 1);
  switch (type) {
    // These call back themselves, or end the story's turn.
    case TaskGiftType::GetSailor:
      return GetSailors_(task, info, endCb);
    case TaskGiftType::EnterSeaBattle:
      return KeldGameEvent::EnterTaskBattle(info, endCb, {});
    case TaskGiftType::EnterLandBattle:
      return GetLandBattle_(info, endCb);
    case TaskGiftType::AcceptTalk:
      return AcceptTalk_(task, endCb);
    case TaskGiftType::StoryTalk:
      return StoryTalk_(info, endCb);
    case TaskGiftType::TaskEndPanel:
      return SideTaskEndPanel_(task, endCb);
    case TaskGiftType::GetEquip:
      return tLog::LogError("未处理获得装备");

    case TaskGiftType::GetMat:
      tLog::Log("获取材料");
      KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(info), true);
      break;
    case TaskGiftType::CostMat:
      tLog::Log("扣除材料");
      KeldGameUtils::UseMats(KeldGameUtils::GetMatsDic(info), true);
      break;
    case TaskGiftType::GetShip:
      for (auto& id : Split(info, ';')) GetShip_(id);
      break;
    case TaskGiftType::OpenFTUE:
      for (auto& id : Split(info, ';')) OpenFtue_(id);
      break;
    case TaskGiftType::NationFriend:
      for (auto& entry : Split(info, ';')) NationFriendChange_(entry);
      break;
    case TaskGiftType::OpenFaction:
      // An id the manager does not have is passed over, and the rest of the list still opens.
      for (auto& id : Split(info, ';'))
        if (FactionManager::me->CheckHasFaction(id)) FactionManager::me->OpenFactionAction(id);
      break;
    case TaskGiftType::AIFactionDev:
      KeldFactionTools::ChangeAIFactionDev(ParseInt(info), false);
      break;
    case TaskGiftType::FactionRoundLimt:
      KeldFactionTools::ChangeFationsRoundLitmit(ParseInt(info));
      break;
    default:
      return tLog::LogError(Format("类型错误{0}--{1}", GiftName(type), info));
  }
  endCb();
}

// One card after the other; the gift after the last sailor does not wait for its card.
void KeldTaskMgr::GetSailors_(const Task& task, Text sailorIds, SimpleCallback endCb) {
  // Takes the first id and leaves the others to a later call. With "a;b;c", this call handles "a"
  // and next starts again with "b;c"; with a single id, next is simply endCb.
  size_t end = sailorIds.find(';');
  std::string id = sailorIds.substr(0, end);
  SimpleCallback next = endCb;
  if (end != std::string::npos) {
    // The code is put back in front because the rest goes through GetGift_ again, which cuts it
    // off before coming back here. The lambda holds its own copy of rest, as the card may close
    // long after this call has returned.
    std::string rest = "1," + sailorIds.substr(end + 1);
    next = {this, [this, task, rest, endCb] { GetGift_(task, rest, endCb); }};
  }
  // A sailor whose fragments are already full is neither gained nor shown, but the chain goes on,
  // so the sailors and gifts after him are not lost.
  if (KeldPlayerGameData::Me->PlayerRoleData->CheckSailorFragFull(id)) return next();
  KeldPlayerGameData::Me->GainCap(id);
  bool isLast = end == std::string::npos;
  // next must run exactly once. A card in the middle of the list gets it and calls it on closing;
  // the last card gets an empty callback because next is called right below. The same call steps
  // in when no card could be shown, or the chain would stop there.
  bool isShown = TaskScreens::ShowNewSailor(id, isLast ? SimpleCallback() : next);
  if (isLast || !isShown) next();
}

void KeldTaskMgr::GetShip_(Text shipId) {
  KeldPlayerGameData::Me->AddShip(std::make_shared<KeldShipData>(shipId));
}

// SkippedTutorial hears of the step only when Trigger_Task returns false, so a lesson is not
// handled in both places.
void KeldTaskMgr::OpenFtue_(Text stepId) {
  if (!NewFTUEMgr::me->Trigger_Task(stepId)) SkippedTutorial::OnLessonDue(stepId);
}

// Handles one entry of the list: info "3,10;5,-20" arrives as "3,10" and then "5,-20", the second
// field being added to the relation, so a negative one lowers it. An unknown faction is only
// logged; the other entries and the gifts after them still go ahead.
void KeldTaskMgr::NationFriendChange_(Text info) {
  auto fields = Split(info, ',');
  int change = ParseInt(fields.size() > 1 ? fields[1] : "");
  if (auto faction = FactionManager::me->GetFactionObj(fields[0]))
    faction->AddRelationNum(change);
  else
    tLog::LogError("不存在该势力:" + info);
}

// --- Questions and talks

void KeldTaskMgr::AcceptTalk_(const Task& task, SimpleCallback cb) {
  KeldUIManager::MessageBoxChoice(task->GetAcceptHint(),
                                  {this, [this, task, cb] { CheckAccept_(task, cb); }});
}

// When a side task would open a new story but the limit is reached, the dialog replaces cb. The
// remaining gifts are then not given and GetGiftsSuccess_ is not reached, so the task is not
// completed. A main task fails the cast and goes straight on.
void KeldTaskMgr::CheckAccept_(const Task& task, SimpleCallback cb) {
  auto* sideTask = dynamic_cast<KeldSideTaskObj*>(task.get());
  if (sideTask && sideTask->CheckStartTask() && CheckSideTaskMax())
    KeldUIManager::CreatKeldDialog(SideTaskMaxTalk);
  else
    cb();
}

void KeldTaskMgr::StoryTalk_(Text talkInfo, SimpleCallback endCb) {
  auto fields = Split(talkInfo, ',');
  // Makes sure fields[1] exists when the row gives only the type; it is then an empty text.
  fields.resize(2);
  switch (static_cast<TaskTalkType>(ParseInt(fields[0]))) {
    case TaskTalkType::MainTaskTalk:
      return KeldUIManager::CreatTaskTalk(fields[1], endCb);
    case TaskTalkType::SideTaskTalk:
      return KeldUIManager::CreatSideTaskDialog(fields[1], endCb);
  }
  tLog::LogError("未处理该类型：" + fields[0]);
}

// The cast serves only as a check here: the panel needs no more than the id, but it belongs to
// side tasks alone.
void KeldTaskMgr::SideTaskEndPanel_(const Task& task, SimpleCallback endCb) {
  if (!dynamic_cast<KeldSideTaskObj*>(task.get()))
    return tLog::LogError("配置错误，该任务不是支线任务：" + task->Id);
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXSideTask_Complete);
  // As with the sailor cards, false means no panel took the callback, so it is called here; on
  // true the panel calls it, and a second call would give the following gifts twice.
  if (!TaskScreens::ShowStoryComplete(task->Id, endCb)) endCb();
}

// --- A land battle of the story: the player chooses the teams first.

void KeldTaskMgr::GetLandBattle_(Text battleStr, SimpleCallback onSuccess) {
  // Only the text before the first comma is used as the battle id.
  std::string battleId = Split(battleStr, ',')[0];
  // Cleared before the choice, so that teams left from an earlier landing do not go into this
  // battle.
  KeldPlayerGameData::Me->FleetData->LandTeam->ClearData();
  SimpleCallback start{this, [this, battleId, onSuccess] { StartTaskLandBattle_(battleId, onSuccess); }};
  // If the choice of teams cannot be shown, the battle starts without it and the story is not held
  // up.
  if (!TaskScreens::ChooseLandTeam(start, {})) start();
}

// The scene arrives later, so the lambda keeps id and onWin by value; the references passed in may
// be gone by then.
void KeldTaskMgr::StartTaskLandBattle_(Text battleId, SimpleCallback onWin) {
  std::string id = battleId;
  Global::Main->LoadLandBattleScene(
      {this, [this, id, onWin](GameSceneBase* scene) { EnterTaskLandBattleScene_(scene, id, onWin); }}, {});
}

void KeldTaskMgr::EnterTaskLandBattleScene_(GameSceneBase* scene, Text battleId, SimpleCallback onWin) {
  // The cast yields null for any other kind of scene, and then no battle is entered.
  if (auto* battle = dynamic_cast<LandBattleScene*>(scene))
    battle->EnterTaskLandBattle(battleId, {this, [this, onWin] { TaskLandBattleWin_(onWin); }},
                                {this, &KeldTaskMgr::TaskLandBattleLose_});
}

// onWin carries the rest of the gift chain. It is handed to the scene change instead of being
// called here, while the battle scene is still the current one.
void KeldTaskMgr::TaskLandBattleWin_(SimpleCallback onWin) {
  KeldSceneTools::LoadingLastScene(std::move(onWin));
}

// The empty callback cuts the chain: after a defeat the later gifts and the completion of the task
// do not follow, so the task stays open for another try.
void KeldTaskMgr::TaskLandBattleLose_() {
  KeldSceneTools::LoadingLastScene(SimpleCallback());
}

}  // namespace KeldSea
