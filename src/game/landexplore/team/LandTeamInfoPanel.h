// One team before it goes ashore: its captain, its troop, and a slider that sets the number of its soldiers
// at once. A team that is on the board already can also be taken off, or given to another captain.
#pragma once

#include "engine/base/Shared.h"
#include "game/landexplore/team/LandTeamSheet.h"

namespace KeldSea {

class LandExploreBattleTeam;

// The slider runs from none to as many as the team has when it is shown.
class LandTeamSoldierInfo : public ViewObjBase {
 public:
  static LandTeamSoldierInfo* CreatMe(Object* parent);
  void InitShow(const LandExploreBattleTeam& team);
  void RefreshShow(const LandExploreBattleTeam& team);

  SimpleCallback_Int ChangeCb;

 private:
  void OnValueChange(float value);

  Child<Text> txt_Lv{this, "Icon/Lv/text"}, txt_Info{this, "Des/BG/Des"}, txt_Spec{this, "Skill/BG/Des"};
  Child<Text> txt_Num{this, "TroopNum/num"};
  Child<Image> img_Icon{this, "Icon/icon"};
  Child<Slider> sld_Num{this, "TroopNum/Slider"};
  PairDataInt SailorNum;
};

class LandTeamInfoPanel : public LandTeamSheet {
 public:
  void Show(Shared<LandExploreBattleTeam> teamData);
  void SetExchange(bool isShow);
  bool IsNewTeam() const { return SetNewTeam; }

  bool SetNewTeam = true;
  SimpleCallback OKCb, DownCb, ChangeCb, ReturnCb;

 protected:
  void Init() override;

 private:
  void OnTroopNumChange(int num);

  Child<Object> ts_TeamRoot{this, "root/ExploreLeaderBtn"}, ts_TroopRoot{this, "root/Troop"};
  Child<Button> btn_Ok{this, "root/Buttons/Btn_Ok"}, btn_Down{this, "root/Buttons/Btn_Down"};
  Child<Button> btn_Change{this, "root/Buttons/Btn_Change"}, btn_Return{this, "root/Btn_Return"};
  Ref<LandTeamSoldierInfo> soldierInfo;
  Shared<LandExploreBattleTeam> TeamData;
};

}  // namespace KeldSea
