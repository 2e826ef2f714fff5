/*
 * Tells an event without a choice in steps of the confirm button: the meeting, what happens, and
 * then a reward page or a fight. Each press decides the step from the event's type and from which
 * areas are visible. The callback receives Fight or Closed, so the caller knows whether a battle
 * follows.
 */
#include "game/landexplore/ui/LandEventSimplePanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/landexplore/LandExploreEffectBase.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/ui/LandMatsView.h"

namespace KeldSea {

static const char* const SimpleEventRes = "Prefab/KeldSeaMod/UI/LandExplore/LandEventsSimple";
static const MadeFrom<LandEventSimplePanel> simpleEventMade{SimpleEventRes};

LandEventSimplePanel* LandEventSimplePanel::CreateMe(Id type, Id eventId, Id drop, SimpleCallback_Int cb) {
  auto* me = CreateObjBinding<LandEventSimplePanel>(SimpleEventRes);
  me->Begin(type, eventId, drop);
  me->EventCallback = std::move(cb);
  me->Title->SetText("探索事件");
  me->Info1->SetText(me->Say("info1"));
  me->Info2->SetText(me->Say("enda"));
  return me;
}

void LandEventSimplePanel::OnClickConfirm_() {
  bool isFight = LandExploreTools::IsFight(Say("etype"));
  // Area2 and Area3 must start hidden. A fight skips the reward page, so its second press already
  // closes the sheet; other events need a third.
  if (!Area2->ActiveSelf()) {
    Area2->SetActive(true);
    if (isFight) ConfirmBtnText->SetText("战斗");
  } else if (!isFight && !Area3->ActiveSelf()) {
    ShowReward_();
  } else {
    KillSelf();
    EventCallback(isFight ? LandExploreMain::Fight : LandExploreMain::Closed);
  }
}

void LandEventSimplePanel::ShowReward_() {
  ConfirmBtnText->SetText("退出");
  Area3->SetActive(true);
  RsTitle->SetText(Say("rstitle"));
  const std::string& kind = Say("etype");
  if (kind == KeldConfig::EventGood)
    LandMatsView::ShowDrop(dropInfo, mats_.Get());
  else if (kind != KeldConfig::EventBad)
    tLog::Log("未处理该类型：" + kind);
  // Asking for the children covers both a bad event and a drop that produced nothing.
  mats_->SetActive(mats_->ChildCount() > 0);
}

void LandEventSimplePanel::ShowBuff(const std::string& buff) {
  RsTitle->SetText("获得Buff");
  RewardBuff->SetActive(true);
  LandExploreBuffToos::Show(buff, *img_Buff, *txt_BuffInfo);
}

}  // namespace KeldSea
