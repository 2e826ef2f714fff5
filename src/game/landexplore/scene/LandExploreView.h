// The landing party on its way: the captains, and behind them a few figures of each troop, running on the
// spot while the land passes.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Object.h"

namespace KeldSea {

class LandExploreBG;
class LandExploreBattleTeam;
class LandExploreTeamData;
class LandRoleView;

class LandExploreView {
 public:
  LandExploreView(Object* parent, const std::string& exploreType);

  void InitTeams(const LandExploreTeamData& teamData);
  void SetViewMove(bool isMove);
  void SetBGMove(bool isMove);  // the land alone
  void SetSpeedRate(float ratio);
  void GenerateEventText(const std::string& type, const std::string& eventId, SimpleCallback endCb);
  void OnDestory() { ViewRootObj->Destroy(); }
  Vector2 GetTeamPos(int index) const;
  static int ShowTroopCount(int headCount);  // one figure stands for four soldiers

  Ref<Object> ViewRootObj;
  Ref<LandExploreBG> landExploreBG;
  std::vector<Ref<LandRoleView>> LandRoles;

 private:
  void InitTeam_(int index, const LandExploreBattleTeam& team);
  void AddRole_(LandRoleView* role, float scale);
  void March_();
};

}  // namespace KeldSea
