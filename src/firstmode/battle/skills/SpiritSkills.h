// Captains' skills for which a figure rises on deck: a burning spirit, a roaring giant, a sprite that calls
// down stones. The ship lies still while the figure is there.
#pragma once

#include "firstmode/battle/shells/DmgObj.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/battle/skills/CurvedWay.h"
#include "firstmode/battle/units/PlayThen.h"

// Burning water: whoever sails into it catches fire.
class FireTile : public DmgObj {
 public:
  static constexpr const char *ResPath = "Prefab/SFX/EffectFolvar/Trailing_Fire", *AnimEnd = "Trailing_Fire3";
  static FireTile* CreatMe(Vector2 pos, Shared<DmgData> dmg, ShipFaction faction);
  void Kill() { PlayThen(*this, *animator, AnimEnd, {this, &FireTile::KillSelf}); }

 private:
  Child<Animator> animator{this, ""};
};

// Races round its ship for two seconds and tells where it leaves fire.
class FireManRole : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/SFX/EffectFolvar/BurningVengeance",
                              *animBorn = "BurningVengeance_1", *animMoving = "BurningVengeance_2";
  static constexpr float MakeFireGap = 0.06f, Range = 4, Speed = 8, LifeTime = 2;
  static FireManRole* CreatMe(BattleShip& host);

  SimpleCallbackOf<Vector2> MakeFire;
  SimpleCallback EndCb;

 protected:
  void FixedUpdate() override;

 private:
  void EndBorn();
  void GetBezier();
  void Kill();

  Child<Animator> animator{this, ""};
  Shared<BattleShip> Host;
  CurvedWay way_;  // counted from the ship
  float makeFireTimer = MakeFireGap;
  bool isMoving_ = false;
};

class CapSkill_FireSea : public CapSkillBase {
 public:
  static constexpr float FireLifeTime = 15;
  CapSkill_FireSea(const std::string& sid, BattleShip& host);
  void SkillEnd() override;

 private:
  void Begin() override;
  void MakeFire_(Vector2 at) { fireTiles.push_back(FireTile::CreatMe(at, Dmg, Host.Faction)); }
  void OnFireManDead() { Host.ChangeState(BattleNPCState::Move); }

  std::vector<Ref<FireTile>> fireTiles;
};

// Works himself into a rage, roars at the ship's target, and goes.
class ManRole : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/SFX/EffectFolvar/RoaredMan", *AngryAinm = "RoaredMan_3",
                              *DownHowl = "RoaredMan_1", *UpHowl = "RoaredMan_2", *EndAnim = "RoaredMan_4";
  static ManRole* CreatMe(Object* parent, BattleShip& host, Shared<DmgData> dmg);

  SimpleCallback EndCb;

 private:
  void Howl();
  void MakeNoise();
  void PlayEndAnim() { PlayThen(*this, *animator, EndAnim, {this, &ManRole::Kill}); }
  void Kill();

  Child<Animator> animator{this, ""};
  Child<Object> mouth_{this, "body/VoicePos"};
  Shared<BattleShip> Host;
  Shared<DmgData> Dmg;
  Vector2 Dir;
};

class CapSkill_ManHowl : public HoldingCapSkill {
 public:
  CapSkill_ManHowl(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
};

class MagicRole : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/Battle/FireSprite", *BornAinm = "born";
  static MagicRole* CreatMe(Object* parent);

  SimpleCallback EndCb;

 private:
  void Kill();

  Child<Animator> animator{this, ""};
};

// Twelve stones fall round the place where the target was.
class CapSkill_Sundering : public HoldingCapSkill {
 public:
  static constexpr int StoneCount = 12;
  static constexpr Vector2 Offset{-7, 10};  // where they come from, for a target on the right
  CapSkill_Sundering(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
  void CreatStone(int stoneIdx);

  std::vector<Vector2> StonePos;
  Vector2 Dir;
};
