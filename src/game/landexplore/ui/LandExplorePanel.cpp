#include "game/landexplore/ui/LandExplorePanel.h"

#include <algorithm>

#include "config/Table.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/LandExploreEffectBase.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/LandSprites.h"
#include "game/landexplore/ui/LandExploreTeamInfo.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const char* const WayDotRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/Dot";
static const char* const TeamBuffRes = "Prefab/KeldSeaMod/UI/LandExplore/LandTeamBuff";
static const MadeFrom<LandExploreDot> wayDotMade{WayDotRes};
static const MadeFrom<LandExploreTeamBuffWidget> teamBuffMade{TeamBuffRes};
static const MadeFrom<LandExplorePanel> walkPanelMade{
    "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/LandExplorePanel"};

LandExploreDot* LandExploreDot::CreatMe(Object* parent, const std::string& type, const std::string& eventId) {
  auto* me = CreateObjBinding<LandExploreDot>(WayDotRes, parent);
  me->isEvent_ = eventId != LandEventNode::None;
  if (me->isEvent_) {
    me->icon_->SetSprite(LandSprites::Event + LandExploreTools::GetEvent(type, eventId).Str("icon"));
    parent->MoveToLast();  // over the dots beside it
  } else {
    me->SetLocalScale(0.4f, 0.4f);
  }
  return me;
}

LandExploreTeamBuffWidget* LandExploreTeamBuffWidget::CreatMe(const LandExploreEffectBase& effect,
                                                              Object* parent) {
  auto* me = CreateObjBinding<LandExploreTeamBuffWidget>(TeamBuffRes, parent);
  me->img_Icon->SetSprite(LandExploreBuffToos::GetIcon(effect.EffectType));
  return me;
}

// Where a slot lies on the track.
static float TrackValue(int index) {
  return static_cast<float>(index) * 0.04731f + 0.04f;
}

void LandExplorePanel::Init(Shared<LandExploreTeamData> teamData) {
  TeamData = std::move(teamData);
  ShowTeamLeader();
}

void LandExplorePanel::ShowTeamLeader() {
  auto teams = TeamData->GetTeamLs();
  auto led = std::ranges::find_if(teams, [](auto& team) { return team->CapId != "0"; });
  LandSprites::ShowFace(*img_TeamLeader, led == teams.end() ? "" : (*led)->CapId);
}

void LandExplorePanel::ShowTitle(const Row& cfg) {
  txt_Title->SetText(cfg.Str("info"));
}

void LandExplorePanel::ShowDots(const LandExploreData& exploreData) {
  for (const LandEventNode& slot : exploreData.LandEvents)
    if (Object* place = EventDotsPos->Find(ToText(static_cast<int>(Dots.size()) + 1)))
      Dots.emplace_back(LandExploreDot::CreatMe(place, exploreData.ExploreType, slot.landEvent));
}

void LandExplorePanel::RefreshShow() {
  txt_Moral->SetText(KeldStrUtils::GetFleetMoralStr(*TeamData->TeamMorale));
  txt_Soldier->SetText(TeamData->TotalSailorCount.ToString());
  txt_Power->SetText(ToText(KeldLandCalculator::GetLandTeamsPower(*TeamData)));
  for (auto& card : std::exchange(TeamInfos, {})) card->KillSelf();
  for (auto& team : TeamData->GetTeamLs())
    TeamInfos.emplace_back(
        LandExploreTeamInfo::CreatMe((team->CapId == "0" ? MonsterTeam : CapTeam).Get(), *team));
}

void LandExplorePanel::ShowValue_(float value) {
  sld_Process->SetValue(value);
  handle_->SetAnchor({value, 0.5f});
}

void LandExplorePanel::ShowProcess(int index) {
  ShowValue_(TrackValue(index));
  for (int i = 0; i <= index && i < std::ssize(Dots); ++i) Dots[i]->SetComplete();
}

void LandExplorePanel::PlayProcess(int index, float seconds, SimpleCallback cb) {
  Tween::Value(object(), sld_Process->Value(), TrackValue(index), seconds,
               {this, &LandExplorePanel::ShowValue_})
      .SetEase(Ease::Linear)
      .OnEnd(std::move(cb));
}

void LandExplorePanel::SetBtnActive(bool active) {
  for (auto* button : {&btn_GiveUp, &btn_GoStep, &btn_BagPack}) (*button)->SetInteractable(active);
  for (auto* round : {&btn_GiveUp, &btn_BagPack})  // the button greys only what has a picture of its own
    (*round)->object()->GetOrAdd<AlphaGroup>()->SetAlpha(active ? 1 : 0.45f);
}

}  // namespace KeldSea
