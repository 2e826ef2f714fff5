#include "battle/land/ui/LandBattleEndPanel.h"

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/TheGame.h"
#include "ui/framework/widgets/KeldTroopItem.h"

namespace KeldSea {

static const char* const EndPanelRes = "Prefab/KeldSeaMod/UI/LandExplore/LandBattleEnd";
static const char *const EndOpenClip = "VictoryPop", *const EndCloseClip = "LosePop";
static const MadeFrom<LandBattleEndPanel> endPanelMade{EndPanelRes, {EndOpenClip, EndCloseClip}};

LandBattleEndPanel* LandBattleEndPanel::CreateMe(bool win, const Losses& self, const Kills& enemy,
                                                 SimpleCallback cb) {
  auto* me = CreateObjBinding<LandBattleEndPanel>(EndPanelRes);
  me->OnExitCb = std::move(cb);
  me->btn_Return->SetClick({me, &LandBattleEndPanel::OnExit_});
  me->Play_(EndOpenClip, {me, [me] { me->btn_Return->SetEnabled(true); }});
  me->ts_Win->SetActive(win);
  me->ts_Lose->SetActive(!win);
  me->ShowFallen_(self, enemy);
  PairDataInt sailors = MyFleet().LandTeam->GetSailorAmount();
  me->img_Sailor->SetFill(sailors.GetRat());
  me->txt_Sailor->SetText(sailors.ToString());
  me->ShowNoneText();
  return me;
}

void LandBattleEndPanel::ShowFallen_(const Losses& self, const Kills& enemy) {
  for (auto& [team, fallen] : self)
    if (fallen != 0)
      KeldTroopItem::CreatMe(ts_SelfLose.Get(), team->TeamType == KeldConfig::LandMonster, team->SoliderId,
                             fallen);
  for (auto& [troop, fallen] : enemy)
    if (fallen != 0) KeldTroopItem::CreatMe(ts_EnemyLose.Get(), true, troop, fallen);
}

void LandBattleEndPanel::ShowNoneText() {
  for (auto [list, none] : {std::pair{&ts_SelfLose, &ts_SelfLoseNone}, {&ts_EnemyLose, &ts_EnemyLoseNone}}) {
    bool isEmpty = (*list)->ChildCount() == 0;
    (*list)->SetActive(!isEmpty);
    (*none)->SetActive(isEmpty);
  }
}

// Opening and closing take equally long, and no tap counts meanwhile.
void LandBattleEndPanel::Play_(const char* clip, SimpleCallback then) {
  btn_Return->SetEnabled(false);
  Anim->Play(clip);
  ActionOnAnimEnd(Anim.Get(), EndOpenClip, std::move(then));
}

void LandBattleEndPanel::OnExit_() {
  Play_(EndCloseClip, {this, [this] {
                         KillSelf();
                         OnExitCb();
                       }});
}

}  // namespace KeldSea
