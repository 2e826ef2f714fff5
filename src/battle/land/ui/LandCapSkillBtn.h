// A captain's skill in a land battle. It glows when the skill is ready and can be paid for, says why when it
// cannot be used, and goes dark for good when he falls.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class LandBattleMain;
class LandNpcCaptain;

class LandCapSkillBtn : public ViewObjBase {
 public:
  enum class SkillIconState { NotReady = 0, Ready = 1, Disable = 2, NotActive = 3 };

  static LandCapSkillBtn* CreateMe(LandBattleMain* host, LandNpcCaptain* Cap, Object* parent);
  void Update() override;

  LandNpcCaptain* CapObj = nullptr;
  SkillIconState State = SkillIconState::NotReady;

 private:
  void OnClickSkill_();
  void ActiveSkill_();
  void DisableMe();

  LandBattleMain* Host = nullptr;
  Child<Button> Btn{this, ""};
  Child<Image> Icon{this, "SkillButton/Hero"}, CDMask{this, "SkillButton/SkillCDFill"};
  Child<Text> Pow{this, "Mana/Text"}, Name{this, "SkillName/Name"};
  Child<Object> FireObj{this, "FireAnim"}, DisableObj{this, "SkillButton/Disable"};
};

}  // namespace KeldSea
