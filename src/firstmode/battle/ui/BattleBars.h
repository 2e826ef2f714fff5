// The bars at the head and the foot of the first mode's battle, and its clock. They only show; the battle's
// screen tells them what, and hears their buttons.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "firstmode/battle/units/BattleNpcBase.h"
#include "ui/framework/PanelBase.h"

class BattleHead : public PanelBase {
 public:
  // Sailors and durability of those that live, out of what all could have.
  struct Side {
    void Setup(const std::string& name, BattleNpcBase::Units units);
    void Refresh();

    Child<Text> NameText, SailorText, EdcText;
    Child<Image> SailorBar, EdcBar;
    BattleNpcBase::Units Units = {};
    int SailorNum = -1, EdcNum = -1;  // as shown
  };

  Side Left{{this, "root/Name_l"},
            {this, "root/SailorNum_l"},
            {this, "root/EdcNum_l"},
            {this, "root/SailorBar_l"},
            {this, "root/EdcBar_l"}};
  Side Right{{this, "root/Name_r"},
             {this, "root/SailorNum_r"},
             {this, "root/EdcNum_r"},
             {this, "root/SailorBar_r"},
             {this, "root/EdcBar_r"}};
  Child<Button> HelpBtn{this, "root/HelpBtn"};
  Child<Object> CountDownBarPos{this, "root/CountDownBarPos"};
};

class BattleDown : public PanelBase {
 public:
  void SetHelm(SimpleCallback left, SimpleCallback right, SimpleCallback release);
  void RefreshDegree(float rudder, Vector2 heading);

  Child<Object> OpArea{this, "root/OpArea"}, SkillSpot{this, "root/SkillSpot"},
      HintSpot{this, "root/SkillTipsPos"};
  Child<Button> BattleTimeScaleBtn{this, "root/TimeScaleBtn"}, ModSwitchBtn{this, "root/AIToggleBtn"};

 private:
  Child<Object> TurnLeftBtn{this, "root/OpArea/TurnLeft"}, TurnRightBtn{this, "root/OpArea/TurnRight"},
      DegreeObj{this, "root/OpArea/DegreeObj"}, Rudder{this, "root/OpArea/Rudder/RudderObj"},
      Boat{this, "root/OpArea/Rudder/Boat"};
  Child<Text> DegreeText{this, "root/OpArea/DegreeObj/DegreeText"};
};

// The time that is left, as a bar and in figures. It warns in the last quarter.
class CountDown : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/UI/Panel/Battle/CountDownBar";
  static constexpr float startWidth = 561.4f;
  static CountDown* CreatMe(float time, Object* parent);

  void ShowTime(float timer);

 private:
  Child<Animator> animator{this, ""};
  Child<Element> Bar{this, "Bar"};
  Child<Text> txt_Time{this, "TimeData"};
  float FullTime = 1;
};
