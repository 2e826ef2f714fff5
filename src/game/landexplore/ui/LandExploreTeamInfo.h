// The card of a team ashore: who leads it, what kind of troop it is, and how many of them are left.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandExploreBattleTeam;

class LandExploreTeamInfo : public ViewObjBase {
 public:
  static LandExploreTeamInfo* CreatMe(Object* parent, const LandExploreBattleTeam& team);

 private:
  void ShowCaptain_(const LandExploreBattleTeam& team);
  void ShowLeaderless_(const LandExploreBattleTeam& team);

  Child<Image> img_Cap{this, "Cap/MaskArea/icon"}, img_CapBG{this, "Cap"},
      img_FrontMask{this, "Cap/frontMask"};
  Child<Image> img_SoldierC{this, "Fill"}, img_Solider{this, "SailorIcon"};
  Child<Text> txt_CapName{this, "Name"}, txt_CapLv{this, "Level"};
  Child<Text> txt_Solider{this, "SailorNum"}, txt_TroopType{this, "SailorType"};
};

}  // namespace KeldSea
