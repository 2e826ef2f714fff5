// Forming the teams that go ashore: each is a captain of the fleet with his own kind of troop, paid for with
// the fleet's sailors. It holds the work in progress and all rules, and leads from the board to the captains
// and on to the troop; the fleet's landing party is written only when the player starts.
#pragma once

#include <vector>

#include "core/values/PairDataInt.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class ExploreFleetData;
class KeldSailorData;
class LandExploreBattleTeam;
class LandTeamInfoPanel;
class LandTeamPanel;
class LandTeamSelectPanel;
class LandTeamSheet;

class LandTeamUI : public ViewObjBase {
 public:
  using Team = Shared<LandExploreBattleTeam>;

  static LandTeamUI* CreatMe(Object* parent, Shared<ExploreFleetData> fleetData, SimpleCallback starCb,
                             SimpleCallback exitCb = {});
  void Kill();

  PairDataInt GetBattleTeamNum() const;  // filled slots of all
  PairDataInt GetTeamSailorNum() const;  // what the teams take
  bool CheckDeploy() const { return GetBattleTeamNum().Cur > 0; }

  std::vector<Team> teamList;  // free slots are empty
  Ref<LandTeamPanel> teamPanel;
  Ref<LandTeamSelectPanel> teamSelect;
  Ref<LandTeamInfoPanel> soldierDeploy;

 private:
  void ShowHead_(LandTeamSheet& sheet) const;

  // --- The board
  void CreatTeamPanel();
  void RefreshTeamPanel();
  void OnLandTeamSelect(int idx);
  void OnDeployTeam();
  void OnStart();
  void StartLandExplore();
  void OnExit();

  // --- The captains
  bool OpenTeamSelectPanel(bool isNewTeam);
  void OnSailorClick(const Shared<KeldSailorData>& sailorData);
  void SelectTeamReturn();
  void ReturnTeamPanel_();

  // --- The troop
  bool OpenLandSoldierDeploy(bool isNewTeam);
  void SetSlot_(Team team);
  void SailorExchange();
  void SoldierDeployReturn();

  Shared<ExploreFleetData> FleetData;
  Team tempBattleTeam;  // being edited, for the slot CurIdx
  int CurIdx = -1;
  SimpleCallback StartCb, ExitCb;
};

}  // namespace KeldSea
