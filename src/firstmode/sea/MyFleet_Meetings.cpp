// The player's fleet and the others: who is in sight, who chases it, and what it does when it is caught.
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MecNpcFleet.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/world/GameEventManager.h"
#include "ui/framework/talks/QuestDialog.h"
#include "ui/framework/talks/TalkChoice_Two.h"

static constexpr const char *CatchTalk = "25169", *EscapeTalk = "25170", *FightTalk = "25171",
                            *PirateNpcTalk = "25100";

std::vector<Shared<NpcFleet>> MyFleet::ObserveFleet() const {
  std::vector<Shared<NpcFleet>> inSight;
  for (auto* fleets : {&Global::exploreMain->MecFleets, &Global::exploreMain->WarFleets})
    for (auto& fleet : *fleets)
      if (Distance(fleet->GetPos(), GetPos()) < ObserveDis) inSight.push_back(fleet);
  return inSight;
}

bool MyFleet::CanFight(const NpcFleet& npcFleet) const {
  return Distance(npcFleet.GetPos(), GetPos()) < CanFightDis;
}

void MyFleet::Chase() {
  ++follower;
  Global::exploreMain->exploreUI->ShowTalk(PirateNpcTalk);
  Global::exploreMain->exploreUI->TeamInfoUI->SetWarningHint(true);
}

void MyFleet::UnChase() {
  if (--follower == 0) Global::exploreMain->exploreUI->TeamInfoUI->SetWarningHint(false);
}

bool MyFleet::MeetPirate(Id pid) {
  if (isMeetPirate) return false;
  PirateId = pid;
  questDialog = QuestDialog::CreateMe(CatchTalk, false, {this, &MyFleet::CatchTalkEnd});
  Global::exploreMain->exploreUI->AddDeepth();
  return isMeetPirate = true;
}

void MyFleet::CatchTalkEnd() {
  TalkChoice_Two::CreateMe(questDialog->GetBottomSpot(), {this, &MyFleet::OnEscape}, {this, &MyFleet::Fight},
                           "逃跑", "战斗");
}

void MyFleet::OnEscape() {
  questDialog->KillSelf();
  Utils::RandomRealBool(GameConfig::EscapeRat) ? EscapeSucceed() : EscapeFailed();
}

void MyFleet::EscapeSucceed() {
  QuestDialog::CreateMe(EscapeTalk, true,
                        {Global::exploreMain->exploreUI.get(), &SeaSceneUIBase::ReduceDeepth});
  isMeetPirate = false;
}

void MyFleet::EscapeFailed() {
  QuestDialog::CreateMe(FightTalk, true, {this, &MyFleet::Fight});
}

void MyFleet::Fight() {
  Global::Main->GameEvent->EnterFleetBattle(PirateId, GameConfig::Piratefleet, {}, {});
}
