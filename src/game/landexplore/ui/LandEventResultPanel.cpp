/*
 * Shows how a fight ended, then its loot, and calls back once the player leaves. The confirm
 * button serves both steps, and RewardArea's visibility tells which one is due.
 */
#include "game/landexplore/ui/LandEventResultPanel.h"

#include "core/tLog.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/ui/LandMatsView.h"

namespace KeldSea {

static const char* const FightResultRes = "Prefab/KeldSeaMod/UI/LandExplore/LandEventsResult";
static const MadeFrom<LandEventResultPanel> fightResultMade{FightResultRes};

LandEventResultPanel* LandEventResultPanel::CreateMe(Id type, Id eventId, Id drop, SimpleCallback cb) {
  auto* me = CreateObjBinding<LandEventResultPanel>(FightResultRes);
  me->Begin(type, eventId, drop);
  me->EventCallback = std::move(cb);
  tLog::Log(drop, "dropInfo");
  me->Info->SetText(me->Say("endb"));
  return me;
}

// RewardArea must start hidden, or the first press would close the sheet without showing any loot.
void LandEventResultPanel::OnClickConfirm_() {
  if (!RewardArea->ActiveSelf()) return ShowReward_();
  KillSelf();
  EventCallback();
}

void LandEventResultPanel::ShowReward_() {
  ConfirmBtnText->SetText("退出");
  RewardArea->SetActive(true);
  // For an event that is no fight this logs the type and returns, so no loot is filled in.
  if (!LandExploreTools::IsFight(Say("etype"))) return tLog::Log("未处理该类型：" + Say("etype"));
  LandMatsView::ShowDrop(dropInfo, mats_.Get());
  // A drop of "0" means no loot: the list gives way to the default text, and exactly one of them
  // shows.
  mats_->SetActive(dropInfo != "0");
  txt_Empty->SetActive(dropInfo == "0");
}

}  // namespace KeldSea
