// A beam of light that burns, and a light that heals.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/captainskills/LaserView.h"

namespace KeldSea {

class KeldCapSkill_Laser : public KeldCapSkillBase {
 public:
  KeldCapSkill_Laser(const std::string& sid, float atkRat, KeldBattleShip* host);
  Vector2 TargetDir;
  Ref<LaserView> Laser;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;
  bool CanSkillActive() override { return HasCannons_(); }
};

// A share of all sailors and of the durability comes back, on every ship that was there at its first use.
class KeldCapSkill_MiracleLight : public KeldCapSkillBase {
 public:
  KeldCapSkill_MiracleLight(const std::string& sid, float rat, KeldBattleShip* host);
  std::vector<KeldBattleShip*> EffectShips;
  float recoverRat;
  void StartSkill(SimpleCallback cb = {}) override;
};

}  // namespace KeldSea
