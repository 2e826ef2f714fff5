// What the player reads during a land battle: both sides' strength and health, the small map, his energy, the
// speed, and a button for each captain whose skill waits for him.
#pragma once

#include <string>
#include <vector>

#include "core/values/PairDataInt.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

class BattleHintWidget;

namespace KeldSea {

class LandBattleMain;
class LandBattleMap;
class LandCapSkillBtn;
class LandNpcBase;

class LandBattlePanel : public ViewObjBase {
 public:
  using Army = std::vector<LandNpcBase*>;
  struct Side {
    std::string name, power;
    PairDataInt morale;
  };

  static LandBattlePanel* CreateMe(LandBattleMain* host, Object* parent, const std::string& leftIcon,
                                   const Side& left, const Side& right);
  void SetBattleNpcs(const Rect& map, const Army& npcs);
  void RefreshUI(const Army& leftArmy, const Army& rightArmy);
  void OnBattleStart() { ShowSkills_(true); }
  void OnBattleEnd() { buttons_->SetActive(false); }
  void ShowHint(const std::string& info);
  void SwitchSpeed();

  Ref<LandBattleMap> BattleMap;
  std::vector<Ref<LandCapSkillBtn>> capSkillBtns;

 private:
  void SetCapSkillIcons(const Army& npcs);
  void ShowSkills_(bool on);
  void ShowSpeed();

  Child<Text> LeftSideNum{this, "root/TopUI/OurHp/BG/HP/num"};
  Child<Text> LeftSideName{this, "root/TopUI/OurHp/BG/Name"};
  Child<Text> LeftSidePow{this, "root/TopUI/OurHp/BG/Power1/Num"};
  Child<Text> LeftMorale{this, "root/TopUI/OurHp/BG/Power1/Morale/Number"};
  Child<Text> LeftAtkRat{this, "root/TopUI/OurHp/BG/Power1/Attack/Number"};
  Child<Image> LeftBar{this, "root/TopUI/OurHp/BG/HP"};
  Child<Image> LeftSideIcon{this, "root/TopUI/OurHp/BG/IconBG/icon"};
  Child<Text> RightSideNum{this, "root/TopUI/EnemyHp/BG/HP/num"};
  Child<Text> RightSideName{this, "root/TopUI/EnemyHp/BG/Name"};
  Child<Text> RightSidePow{this, "root/TopUI/EnemyHp/BG/Power1/Num"};
  Child<Text> RightMorale{this, "root/TopUI/EnemyHp/BG/Power1/Morale/Number"};
  Child<Text> RightAtkRat{this, "root/TopUI/EnemyHp/BG/Power1/Attack/Number"};
  Child<Image> RightBar{this, "root/TopUI/EnemyHp/BG/HP"};
  Child<Object> buttons_{this, "root/BtnUI"};
  Child<Object> map_{this, "root/BtnUI/Map"};
  Child<Button> btn_Speed{this, "root/BtnUI/TimeScaleBtn"};
  Child<Text> txt_Speed{this, "root/BtnUI/TimeScaleBtn/Text"};
  Child<Object> SkillRoot{this, "root/BtnUI/SkillUI"};
  Child<Object> HintPos{this, "root/BtnUI/HintPos"};
  Child<Object> ManaBar{this, "root/BtnUI/Mana"};
  Child<Image> ManaProgressBar{this, "root/BtnUI/Mana/Frame/Progress/FillAmount"};
  Child<Text> ManaNumText{this, "root/BtnUI/Mana/Frame/Progress/Icon/NumText"};

  LandBattleMain* Host = nullptr;  // destroys this before it goes
  Ref<BattleHintWidget> Hint;
  int MaxLeft = 0, MaxRight = 0;  // as at the start: the fallen still count
};

}  // namespace KeldSea
