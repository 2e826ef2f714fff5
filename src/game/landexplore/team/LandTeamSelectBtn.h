// A wide card in the choice of teams: a captain with his values and those of his troop, a free slot, or one
// that a higher governor's office would open.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorData;
class LandExploreBattleTeam;

class LandTeamSelectBtn : public ViewObjBase {
 public:
  static LandTeamSelectBtn* CreatMe(Object* parent, int idx);
  void ShowDetail(const LandExploreBattleTeam& team, bool isShowTroopNum);
  void ShowAdd() { ShowPart_(EmptyPart); }
  void ShowLock(int lv);
  void ShowSelect(bool isSelect) { go_Select->SetActive(isSelect); }

  int Idx = 0;
  std::string CapId;
  SimpleCallback_Int ClickCb;

 private:
  void ShowPart_(const Child<Object>& part);
  void ShowCaptain_(const KeldSailorData& captain);
  void ShowTroop_(const KeldSailorData& captain);
  void ShowHeadCount_(const LandExploreBattleTeam& team);

  Child<Object> DetailPart{this, "root/Detail"}, EmptyPart{this, "root/Empty"}, LockPart{this, "root/Lock"};
  Child<Object> go_Select{this, "root/Choised"}, role_{this, "root/Detail/Role"};
  Child<Button> btn_Main{this, "root/BG"};
  Child<Text> txt_Lock{this, "root/Lock/Mark/Name"};
  Child<Text> txt_Fight{this, "root/Detail/Attribute/Normal/Info/Fight/text"};
  Child<Text> txt_HP{this, "root/Detail/Attribute/Normal/Info/HP/text"};
  Child<Text> txt_Skill{this, "root/Detail/Attribute/Normal/Info/Skill/text"};
  Child<Text> txt_SkillLv{this, "root/Detail/Attribute/Normal/Info/SkillLv/text"};
  Child<Text> txt_TroopName{this, "root/Detail/Attribute/Normal/Info/Troopname/text"};
  Child<Text> txt_TroopCost{this, "root/Detail/Attribute/Normal/Info/Troopcount/text"};
  Child<Text> txt_SoldierFight{this, "root/Detail/Attribute/Normal/Info/Soldierfight/text"};
  Child<Text> txt_SoldierHP{this, "root/Detail/Attribute/Normal/Info/SoldierHP/text"};
  Child<Text> txt_SoldierArm{this, "root/Detail/Attribute/Normal/Info/SoldierArm/text"};
  Child<Object> go_SoldierNum{this, "root/Detail/Attribute/Normal/Info/SoldierNum"};
  Child<Text> txt_SoldierNum{this, "root/Detail/Attribute/Normal/Info/SoldierNum/num"};
};

// A card of its own that only adds a team, or shows that none can be added yet.
class AddLandTeamWidget : public ViewObjBase {
 public:
  static AddLandTeamWidget* CreatMe(Object* parent, SimpleCallback callback);
  void Init(SimpleCallback clickCb, bool isLock);
  void Show(bool isLock);

 protected:
  using ViewObjBase::Init;

 private:
  Child<Button> btn_Main{this, "Button"};
  Child<Object> LockObj{this, "Lock"};
};

}  // namespace KeldSea
