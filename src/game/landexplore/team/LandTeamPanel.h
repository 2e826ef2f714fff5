// The board of the teams that go ashore: a card for every slot, and one more that tells how the next is
// opened.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "game/landexplore/team/LandTeamSheet.h"

namespace KeldSea {

class ExploreFleetData;
class LandExploreBattleTeam;
class LandTeamSelectBtn;

class LandTeamPanel : public LandTeamSheet {
 public:
  void ShowTeamInfos(const ExploreFleetData& fleetData,
                     const std::vector<Shared<LandExploreBattleTeam>>& teams);
  void Show(const ExploreFleetData& fleetData, const std::vector<Shared<LandExploreBattleTeam>>& teams) {
    ShowTeamInfos(fleetData, teams);
  }
  void SetDeployBtnActive(bool isActive) { btn_DeployAll->SetInteractable(isActive); }

  std::vector<Ref<LandTeamSelectBtn>> Infos;
  SimpleCallback_Int TeamInfoCb;
  SimpleCallback ExitCb, StartCb, DeployCb;

 protected:
  void Init() override;

 private:
  void TeamInfoClick(int idx);

  Child<Object> InfosFather{this, "root/Select/FleetBoard/PanelScroll/PanelMask/TeamArea"};
  Child<Button> btn_Exit{this, "root/Btn_Cancel"}, btn_Start{this, "root/Btn_Ok"};
  Child<Button> btn_DeployAll{this, "root/Btn_Deploy"};
};

}  // namespace KeldSea
