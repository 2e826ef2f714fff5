// The bars of the battle's screen: both sides at the top, the controls at the foot. KeldBattleUI fills them.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class PairDataInt;
class KeldBattleHead : public KeldMainUIObj {
 public:
  void ShowNames(const std::string& us, const std::string& enemy);
  // Sailors and durability as they are, of what they were at first; and morale with what it does to the guns.
  void ShowMine(int sailor, int allSailors, int edc, int allEdc, const PairDataInt& morale);
  void ShowEnemy(int sailor, int allSailors, int edc, int allEdc, const PairDataInt& morale);

  Child<Object> CountDownPos{this, "root/CountDownBarPos"}, PortStaBarPos{this, "root/PortStaBarPos"};
  Child<Button> HelpBtn{this, "root/HelpBtn"};

 private:
  Child<Text> LeftNameText_{this, "root/Myteam/Name_P"};
  Child<Text> LeftSailorText_{this, "root/Myteam/Sailor/SailorHP_P/TeamNumBG/NumInfor"};
  Child<Text> LeftEdcText_{this, "root/Myteam/HP/ShipHP_P/TeamNumBG/NumInfor"};
  Child<Text> LeftMoraleText_{this, "root/Myteam/Power1/Morale/Number"};
  Child<Text> LeftAtkText_{this, "root/Myteam/Power1/Attack/Number"};
  Child<Image> LeftSailorBar_{this, "root/Myteam/Sailor/SailorHP_P/TeamNumBG/TeamNumFront"};
  Child<Image> LeftEdcBar_{this, "root/Myteam/HP/ShipHP_P/TeamNumBG/TeamNumFront"};
  Child<Text> RightNameText_{this, "root/Enemyteam/Name_E"};
  Child<Text> RightSailorText_{this, "root/Enemyteam/Sailor/SailorHP_E/TeamNumBG/NumInfor"};
  Child<Text> RightEdcText_{this, "root/Enemyteam/HP/ShipHP_E/TeamNumBG/NumInfor"};
  Child<Text> RightMoraleText_{this, "root/Enemyteam/Power1/Morale/Number"};
  Child<Text> RightAtkText_{this, "root/Enemyteam/Power1/Attack/Number"};
  Child<Image> RightSailorBar_{this, "root/Enemyteam/Sailor/SailorHP_E/TeamNumBG/TeamNumFront"};
  Child<Image> RightEdcBar_{this, "root/Enemyteam/HP/ShipHP_E/TeamNumBG/TeamNumFront"};
};

class KeldBattleDown : public KeldMainUIObj {
 public:
  void ShowPow(const PairDataInt& pow);
  void ShowDegree(float degrees, Vector2 sailDir);

  Child<Object> OpArea{this, "root/OpArea"}, SkillLeftSpot{this, "root/SkillUILeft"},
      SkillRightSpot{this, "root/SkillUIRight"}, HintSpot{this, "root/SkillTipsPos"};
  Child<Object> TurnLeftBtn{this, "root/OpArea/TurnLeft"}, TurnRightBtn{this, "root/OpArea/TurnRight"};
  Child<Button> BattleTimeScaleBtn{this, "root/TimeScaleBtn"}, ModSwitchBtn{this, "root/AIToggleBtn"};

 private:
  Child<Image> PowProgress_{this, "root/Mana/Frame/Progress/FillAmount"};
  Child<Text> PowNumText_{this, "root/Mana/Frame/Progress/Icon/NumText"};
  Child<Object> DegreeObj_{this, "root/OpArea/DegreeObj"};
  Child<Text> DegreeText_{this, "root/OpArea/DegreeObj/DegreeText"};
  Child<Object> Rudder_{this, "root/OpArea/Rudder/RudderObj"}, Boat_{this, "root/OpArea/Rudder/Boat"};
};

// The time that is left. In the last minute it pulses.
class KeldCountDown : public ViewObjBase {
 public:
  static constexpr float FlashTime = 60;
  static KeldCountDown* CreatMe(float time, Object* parent);
  void ShowTime(float timer);

  float FullTime = 0;

 private:
  Child<Slider> Bar_{this, "Bar"};
  Child<Text> txt_Time_{this, "TimeData"};
  Child<Animator> anim_{this, ""};
};

// How long a port's defence will hold.
class PortStaBar : public ViewObjBase {
 public:
  static PortStaBar* CreatMe(Object* parent);
  void ShowSta(const PairDataInt& sta);

 private:
  Child<Slider> sld_Sta_{this, "Bar"};
  Child<Text> txt_sta_{this, "TimeData"};
};

}  // namespace KeldSea
