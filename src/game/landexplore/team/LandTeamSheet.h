// What the three panels of the teams' choice share: the fleet's morale, its free sailors and the number of
// teams. They only show and hand on; LandTeamUI decides.
#pragma once

#include "core/values/PairDataInt.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class LandTeamSheet : public KeldPanelBase {
 public:
  void ShowHeadInfo(const PairDataInt& moral, const PairDataInt& team, int curSailor, int maxSailor);

 protected:
  void Forward(const Child<Button>& button,
               const SimpleCallback& field);  // to whatever that field then holds

 private:
  Child<Text> txt_ResSailor{this, "root/FleetInfo/Sailor/text"};
  Child<Text> txt_Morale{this, "root/FleetInfo/Moral/text"};
  Child<Text> txt_TeamNum{this, "root/FleetInfo/Team/text"};
};

}  // namespace KeldSea
