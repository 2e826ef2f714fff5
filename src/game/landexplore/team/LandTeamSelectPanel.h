// The captains who could lead a team ashore. One is always marked, at first the first.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "game/landexplore/team/LandTeamSheet.h"

namespace KeldSea {

class KeldSailorData;
class LandTeamSelectBtn;

class LandTeamSelectPanel : public LandTeamSheet {
 public:
  using Sailor = Shared<KeldSailorData>;

  void InitSailors(const std::vector<Sailor>& sailors);
  void SetSelectNew(bool isNew) { isNewTeam = isNew; }
  bool IsSelectNew() const { return isNewTeam; }

  std::vector<Ref<LandTeamSelectBtn>> LandTeams;
  bool isNewTeam = false;  // else a team changes its captain
  SimpleCallback ExitCb;
  SimpleCallbackOf<const Sailor&> SelectCb;

 protected:
  void Init() override;

 private:
  void OnTeamSelect(int index);
  void OnSelectClick();

  Child<Object> SailorsFather{this, "root/Select/FleetBoard/PanelScroll/PanelMask/TeamArea"};
  Child<Button> btn_Cancel{this, "root/Btn_Return"}, btn_Select{this, "root/Btn_Ok"};
  int CurSelect = 0;
};

}  // namespace KeldSea
