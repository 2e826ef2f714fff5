#include "game/landexplore/scene/LandExploreView.h"

#include <algorithm>

#include "battle/land/fighters/LandNpcManager.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/scene/LandEventTextWidget.h"
#include "game/landexplore/scene/LandExploreBG.h"

namespace KeldSea {

LandExploreView::LandExploreView(Object* parent, const std::string& exploreType)
    : ViewRootObj(Object::Make("ExploreView", parent)),
      landExploreBG(LandExploreBG::CreateMe(parent, exploreType)) {
  ViewRootObj->SetLocalScale(1.4f);  // seen from nearer than in a battle
}

int LandExploreView::ShowTroopCount(int headCount) {
  return headCount == 0 ? 0 : std::max(1, headCount / 4);
}

Vector2 LandExploreView::GetTeamPos(int index) const {
  return landExploreBG->object()->Find("Pos/Cap" + ToText(index))->Pos();
}

void LandExploreView::InitTeams(const LandExploreTeamData& teamData) {
  for (auto& role : std::exchange(LandRoles, {})) role->KillSelf();
  auto teams = teamData.GetTeamLs();
  std::stable_partition(teams.begin(), teams.end(), [](auto& team) { return team->CapId != "0"; });
  for (int i = 0; i < std::ssize(teams); ++i) InitTeam_(i, *teams[i]);
  March_();
}

// All soldiers are seen in one column behind the last captain, two abreast or a few more; who walks nearer to
// us is larger.
void LandExploreView::March_() {
  constexpr float Horizon = 2.1f, Nearer = 0.2f, SoldierSize = 1.48f;  // beside the 0.7 of their own
  constexpr Vector2 Rank{-0.86f, 0}, Room{1.05f, 0};
  std::vector<LandRoleView*> soldiers;
  float last = GetTeamPos(0).x;
  for (auto& role : LandRoles) {
    if (role->IsLeader())
      last = std::min(last, role->GetPos().x), role->SeeLarger(1 - Nearer * (role->GetPos().y + Horizon));
    else
      soldiers.push_back(role.Get());
  }
  const int count = static_cast<int>(soldiers.size()), files = count <= 8 ? 2 : count <= 18 ? 3 : 4;
  for (int i = 0; i < count; ++i) {
    const float file = static_cast<float>(i % files) - static_cast<float>(files - 1) / 2;
    const float step = static_cast<float>(i * 5 % 7 - 3) * 0.03f;  // nobody has ever drilled them
    const Vector2 place = Vector2{last, GetTeamPos(0).y} - Room + Rank * static_cast<float>(i / files) +
                          Vector2{file * 0.26f + step, file * -0.56f + step};
    soldiers[i]->Anim->Advance(static_cast<float>(i * 5 % 7) * 0.06f);
    soldiers[i]->SeeAt(place);
    soldiers[i]->SeeLarger(SoldierSize * (1 - Nearer * (place.y + Horizon)));
  }
}

void LandExploreView::InitTeam_(int index, const LandExploreBattleTeam& team) {
  constexpr Vector2 behind{-2, 0};
  Vector2 anchor = GetTeamPos(index);
  if (team.CapId != "0")
    AddRole_(LandRoleView::CreateMe(LandRoleType::Avartar, team.CapId, anchor, nullptr), 1);
  int figures = ShowTroopCount(team.HeadCount.Cur);
  for (const TroopPosData& place : KeldConfig::TroopFormCfg.GetTroopForm(figures)) {
    if (place.Index >= figures) continue;
    std::string model = LandNpcManager::GetTroopRes(team.SoliderId);
    AddRole_(LandRoleView::CreateMe(LandRoleType::Simple, model, anchor + place.Pos + behind, nullptr), 0.7f);
  }
}

void LandExploreView::AddRole_(LandRoleView* role, float scale) {
  if (!role) return;
  role->PlayAnim("run");
  role->Flip();
  role->object()->SetParent(ViewRootObj.Get());
  role->SetLocalScale(scale, scale);
  LandRoles.emplace_back(role);
}

void LandExploreView::SetBGMove(bool isMove) {
  landExploreBG->SetMove(isMove);
}

void LandExploreView::SetSpeedRate(float ratio) {
  landExploreBG->SetSpeedRate(ratio);
}

void LandExploreView::SetViewMove(bool isMove) {
  SetBGMove(isMove);
  for (auto& role : LandRoles) role->Anim->SetSpeed(isMove ? 1 : 0);
}

void LandExploreView::GenerateEventText(const std::string& type, const std::string& eventId,
                                        SimpleCallback endCb) {
  LandEventTextWidget::CreateMe(landExploreBG->GetSFXSpot(), type, eventId, std::move(endCb));
}

}  // namespace KeldSea
