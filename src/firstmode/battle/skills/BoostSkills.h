// Captains' skills that change ships: faster or burning broadsides, shields, a dash, healing. None needs a
// target, and each undoes its change when it ends, also when its ship sinks.
#pragma once

#include "core/views/FastMoveTail.h"
#include "firstmode/battle/skills/CapSkillBase.h"

// Shields the whole side; the captain's own ship also sails faster.
class CapSkill_GodGuard : public CapSkillBase {
 public:
  static constexpr float SkillTime = 15;
  CapSkill_GodGuard(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {}) {}
  void SkillEnd() override;

 private:
  void Begin() override;
  void ShowShields_();
  void ShowTail_(Ref<BattleShipViewObj> ship);
  float SpeedOf_(const BattleShip& ship) const { return &ship == &Host ? 2.5f : 1; }

  std::vector<Ref<SFXObject>> shields;
  std::vector<Ref<FastMoveTail>> tails;
};

class CapSkill_GuardLight : public CapSkillBase {
 public:
  static constexpr float SkillTime = 8;
  CapSkill_GuardLight(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {}) {}
  void SkillEnd() override;

 private:
  void Begin() override;
  void Guard_();

  Ref<SFXObject> sfx_Shield;
};

// Unhurt, twice as fast, and twice as hard a ram.
class CapSkill_Rush : public CapSkillBase {
 public:
  static constexpr float SkillTime = 8;
  CapSkill_Rush(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {}) {}
  void SkillEnd() override;

 private:
  void Begin() override;

  Ref<SFXObject> sfx_Shield;
  Ref<FastMoveTail> Tail;
};

class CapSkill_FastShot : public CapSkillBase {
 public:
  static constexpr float SkillTime = 10;
  CapSkill_FastShot(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {.cannons = true}) {}
  void SkillEnd() override;

 private:
  void Begin() override;

  Ref<SFXObject> sFX;
};

class CapSkill_FireShot : public CapSkillBase {
 public:
  static constexpr float SkillTime = 10;
  CapSkill_FireShot(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {.cannons = true}) {}
  void SkillEnd() override;

 private:
  void Begin() override;

  Ref<SFXObject> firSfx;
};

class CapSkill_MiracleLight : public CapSkillBase {
 public:
  CapSkill_MiracleLight(const std::string& sid, BattleShip& host) : CapSkillBase(sid, host, {}) {}

 private:
  void Begin() override;
};
