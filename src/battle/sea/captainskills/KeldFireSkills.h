// Ball lightning, and a sea on fire.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "core/views/SFXObject.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// A slow ball that strikes whom it passes. It keeps the direction in which it was called.
class KeldCapSkill_BallLighting : public KeldCapSkillBase {
 public:
  static constexpr float ChargeTime = 0.5f;
  KeldCapSkill_BallLighting(const std::string& sid, float dmgRat, KeldBattleShip* host);
  Vector2 TargetDir;
  float DmgRat;
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;
  bool CanSkillActive() override { return HasCannons_(); }
};

// Burning water that sets fire to whoever sails into it.
class FireTile : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/SFX/EffectFolvar/Trailing_Fire",
                              *AnimStart = "Trailing_Fire1", *AnimEnd = "Trailing_Fire3";
  static FireTile* CreatMe(Vector2 pos, Shared<KeldDmgData> dmg, ShipFaction faction);
  void Kill();
};

// Smoke that hurts and two rings of burning water round the ship, which lies still for a moment.
class KeldCapSkill_FireSea : public KeldCapSkillBase {
 public:
  static constexpr float FireLifeTime = 8, OuterRingAfter = 0.3f, SailAfter = 0.6f, SmokeSize = 2.2f;
  KeldCapSkill_FireSea(const std::string& sid, float atkRat, KeldBattleShip* host);
  Shared<KeldDmgData> fireDmg, smokeDmg;
  std::vector<Ref<FireTile>> fireTiles;
  std::vector<Vector2> FirePos0, FirePos1;  // inner and outer ring
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void LayFire_(const std::vector<Vector2>& ring);
};

}  // namespace KeldSea
