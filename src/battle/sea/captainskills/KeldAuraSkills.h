// Captains' skills that help the ships of their own side for a while: faster guns, burning shells, shields.
// They reach who is near when they start, also the captain's own ship; who comes later gets nothing, who
// leaves keeps it.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "core/views/SFXObject.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class KeldAuraSkillBase : public KeldCapSkillBase {
 public:
  float SkillEffectRange = 5;
  Dic<KeldBattleShip*, Ref<SFXObject>> EffectShips;  // whom it helps, and what shows it

  void SkillUpdate() override;  // forgets who has sunk
  void SkillEnd() override;

 protected:
  using KeldCapSkillBase::KeldCapSkillBase;
  bool Begin_(SimpleCallback cb);  // false: the ship has sunk
  void Reach_();
  virtual SFXObject* Give_(KeldBattleShip& ship) = 0;
  virtual void Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) = 0;
};

// Loads the broadsides faster.
class KeldCapSkill_FastShot : public KeldAuraSkillBase {
 public:
  static constexpr float SkillTime = 10;
  KeldCapSkill_FastShot(const std::string& sid, float bonus, KeldBattleShip* host);
  float ShootRat;
  void StartSkill(SimpleCallback cb = {}) override;

 protected:
  SFXObject* Give_(KeldBattleShip& ship) override;
  void Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) override;
};

// Stronger broadsides, that set their targets on fire.
class KeldCapSkill_FireShot : public KeldAuraSkillBase {
 public:
  static constexpr float BuffRat = 0.3f, SkillTime = 10;
  KeldCapSkill_FireShot(const std::string& sid, float fatkRat, KeldBattleShip* host);
  float FatkRat;
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillActive() override { return HasCannons_(); }

 protected:
  SFXObject* Give_(KeldBattleShip& ship) override;
  void Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) override;
};

// Shields that halve what comes through. They go up once the light has run up the captain's ship.
class KeldCapSkill_GuardLight : public KeldAuraSkillBase {
 public:
  static constexpr float DerateRate = 0.5f;
  KeldCapSkill_GuardLight(const std::string& sid, float seconds, KeldBattleShip* host);
  float SkillTime;
  void StartSkill(SimpleCallback cb = {}) override;

 protected:
  SFXObject* Give_(KeldBattleShip& ship) override;
  void Take_(KeldBattleShip& ship, const Ref<SFXObject>& effect) override;

 private:
  void RaiseShields_();
};

// Nobody of the whole fleet can be hurt, and all sail like the wind. It helps those who were there at its
// first use.
class KeldCapSkill_GodGuard : public KeldCapSkillBase {
 public:
  static constexpr float Speed = 2.5f;
  KeldCapSkill_GodGuard(const std::string& sid, float seconds, KeldBattleShip* host);
  float SkillTime;
  std::vector<Ref<SFXObject>> shields;
  std::vector<Ref<ViewObjBase>> tails;
  std::vector<KeldBattleShip*> EffectShips;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void RaiseShields_();
};

}  // namespace KeldSea
