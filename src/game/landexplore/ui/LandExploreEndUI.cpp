#include "game/landexplore/ui/LandExploreEndUI.h"

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/scene/LandExploreBG.h"
#include "game/state/TheGame.h"
#include "ui/framework/widgets/KeldRewardItem.h"

namespace KeldSea {

static const char* const ExploreEndRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreResult";
static const MadeFrom<LandExploreEndUI> exploreEndMade{ExploreEndRes};

LandExploreEndUI* LandExploreEndUI::CreateMe(bool win, SimpleCallback_Bool endCb, SimpleCallback againCb) {
  auto* me = CreateObjBinding<LandExploreEndUI>(ExploreEndRes);
  me->IsWin = win;
  SimpleCallback end = [endCb, win] { endCb(win); };
  me->ConfirmBtn->SetClick({me, &LandExploreEndUI::Answer_, end});
  me->LossBtn->SetClick({me, &LandExploreEndUI::Answer_, end});
  me->AgainBtn->SetClick({me, &LandExploreEndUI::Answer_, againCb});
  me->ShowOutcome_();
  me->ShowRewards_();
  return me;
}

void LandExploreEndUI::ShowLand(const std::string& exploreType) {
  auto* land = scenery_->GetOrAdd<LandExploreBG>();
  land->ShowLand(exploreType);
  land->SetMove(false);
}

void LandExploreEndUI::ShowOutcome_() {
  int loss = MyFleet().LandTeamLoss(), food = loss * KeldConfig::LandLossFoodComp;
  txt_Sailor->SetText("-" + ToText(loss));
  sailorLoss_->SetActive(loss > 0);
  unhurt_->SetActive(loss == 0);
  txt_Food->SetText("+" + ToText(food));
  txt_Result->SetText(Format(txt_Result->GetText(), food));
  const bool emptyHanded = MyFleet().LandTeam->Mats.Empty();
  scene_->SetSprite(Format("Sprite/KeldSea/Ending/{0}", !IsWin        ? "soaked"
                                                        : emptyHanded ? "strolled"
                                                                      : "laden"));
  for (Object* part : {&*ts_Complete, &*txt_Win, ConfirmBtn->object()}) part->SetActive(IsWin);
  for (Object* part : {&*ts_Lose, &*gloom_, &*txt_Lose, &*go_Food, AgainBtn->object(), LossBtn->object()})
    part->SetActive(!IsWin);
}

void LandExploreEndUI::ShowRewards_() {
  const auto& mats = MyFleet().LandTeam->Mats;
  noReward_->SetActive(mats.Empty());
  ts_Reward->SetActive(!mats.Empty());
  for (auto& [id, count] : mats) {
    auto* item = KeldRewardItem::CreatMe(ts_Reward.Get(), id, count);
    item->SetKLoseMarkActive(!IsWin);
    item->SetParticleActive(IsWin);
  }
  const Object* sheet = ts_Reward->Parent();
  const float edge = sheet->LocalPos().y + sheet->element()->OwnRect().yMax();
  for (Object* title : {&*ts_Complete, &*ts_Lose}) title->SetLocalPos({0, edge + 12});
  txt_Result->object()->SetLocalPos({0, AgainBtn->object()->LocalPos().y + 66 - edge - 12});
}

void LandExploreEndUI::Answer_(SimpleCallback answer) {
  for (auto* button : {&ConfirmBtn, &AgainBtn, &LossBtn}) (*button)->SetEnabled(false);
  answer();
}

}  // namespace KeldSea
