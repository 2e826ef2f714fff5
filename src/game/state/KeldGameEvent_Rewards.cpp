// Fame for deeds.
#include <algorithm>

#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldSideTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

// --- Found

void KeldGameEvent::OnDiscoverNewPort(KeldPortViewObj& port, bool isShow) {
  Sound_(SoundKey::KXFindPort);
  tLog::Log("发现新港口");
  port.data->SetVisited();
  Fame_("1004", isShow);
  KeldAchieveTools::AchieveCount("findport", 1);
  port.SetShow(true);
  if (!isShow) return;
  auto talk = KeldGameUtils::GetKXTalks(FindPortTalk);
  if (!talk.empty()) talk[0] = talk[0].GetMessageFormat({port.data->Name});
  KeldUIManager::CreatKeldDialog(talk);
}

void KeldGameEvent::OnDiscoverNewRegion(KeldMapData& region) {
  region.Visited();
  Fame_("1005");
  KeldAchieveTools::AchieveCount("findsea", 1);
  // Where the story begins a battle on arrival, the remark would be cut off by it.
  auto fights = [&region](const auto& task) {
    return task->GetTriggerInfo() == "6," + region.MapId && task->GetGiftsInfo().starts_with("5,");
  };
  const auto& tasks = *KeldTaskMgr::me;
  if (fights(tasks.MainTask) || std::ranges::any_of(tasks.penSideTasksO, fights)) return;
  KeldUIManager::CreatKeldDialog(FindNewSeaTalk);
}

void KeldGameEvent::OnPickFloating() {
  Fame_("1002");
  KeldAchieveTools::AchieveCount("floating", 1);
}

void KeldGameEvent::OnBuildPort() {
  Fame_("1003");
  KeldAchieveTools::AchieveCount("buildvillage", 1);
}

// --- Beaten

void KeldGameEvent::OnTRockDone(const Event& eventData) {
  Fame_("1007");
  KeldWorldData::me->SetRecordCopy(*eventData);
  KeldAchieveTools::AchieveCount("trock", 1);
}

void KeldGameEvent::OnMRockDone(const Event& eventData) {
  Fame_("1008");
  KeldWorldData::me->SetRecordCopy(*eventData);
  KeldAchieveTools::AchieveCount("mermaid", 1);
}

void KeldGameEvent::OnDefeatMonster(const Event& eventData) {
  Fame_("1009");
  KeldAchieveTools::AchieveCount("monster", 1);
  KeldWorldData::me->SetRecordCopy(*eventData);
}

void KeldGameEvent::OnEventPirateDone(const Event& eventData) {
  Fame_("1010");
  KeldAchieveTools::AchieveCount("rob", 1);
  KeldWorldData::me->SetRecordCopy(*eventData);
}

}  // namespace KeldSea
