// Captains' skills that call up creatures, which then fight on their own: krakens and ghosts.
#pragma once

#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/battle/skills/CurvedWay.h"

// Stays where it rose and lashes at whoever comes near, for as long as its damage record says.
class Kraken : public ViewObjBase {
 public:
  static constexpr const char *ResPos = "Prefab/Battle/Monsters/Kraken", *AnimBorn = "Octopus_blue Ringed_t2",
                              *AnimAtack = "Octopus_blue Ringed_t5", *AnimDie = "Octopus_blue Ringed_t4";
  static constexpr float AtkRange = 1.6f, AtkCD = 3;
  static Kraken* CreatMe(const Shared<DmgData>& dmg, ShipFaction faction, Vector2 pos);

 protected:
  void FixedUpdate() override;

 private:
  bool CheckTarget() const;
  void Kill();

  Child<Animator> animator{this, ""};
  Child<Object> cut_{this, "Cut"};
  BattleNpcBase::Units Targets;
  float CDTimer = 0;
  bool isCoolDown = false;  // it may lash
};

class CapSkill_Kraken : public CapSkillBase {
 public:
  static constexpr int KrakenCount = 5;
  static constexpr float KrakenLifeTime = 18;
  CapSkill_Kraken(const std::string& sid, BattleShip& host);

 private:
  void Begin() override;
};

enum class GhostState { Wandering = 0, Chase = 1, Dead = 2 };

// Drifts round its ship, dives at an enemy near that, drifts on; in the end it flies home.
class Ghost : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/EffectFolvar/Bullet_Greed";
  static constexpr float AtkRange = 0.3f, TriggerRange = 0.1f, Range = 5, Speed = 2.5f, AtkCd = 2;
  static Ghost* CreatMe(BattleShip& host, Shared<DmgData> dmg, Vector2 pos);
  void ReadyDead();

 protected:
  void FixedUpdate() override;

 private:
  void Wandering();
  void Chasing();
  void Deading();
  void ChangeToWandering();
  BattleNpcBase* GetTarget() const;
  void CatchTarget();
  void Kill();

  Shared<BattleShip> Host;
  BattleNpcBase::Units EnemyLs;
  BattleNpcBase* Target = nullptr;
  Shared<DmgData> Dmg;
  GhostState State = GhostState::Chase;
  CurvedWay way_;          // counted from the ship while it drifts
  bool isCoolDown = true;  // it may hunt
  float cdTimer = 0;
};

class CapSkill_SummonGhost : public CapSkillBase {
 public:
  static constexpr int GhostCount = 10;
  static constexpr float SkillTime = 25;
  CapSkill_SummonGhost(const std::string& sid, BattleShip& host);
  void SkillEnd() override;

 private:
  void Begin() override;
  void CreatGhost();

  std::vector<Ref<Ghost>> Ghosts;
};
