// The octopus: sits still and sprays bubbles all round, while its tentacles, units of their own, creep after
// ships and lash whoever touches them. They are cut off one by one, but only its own end ends the battle.
#pragma once

#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "battle/sea/weapons/KeldBulletBases.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldTentacle;

class KeldOctopusBody : public KeldMonsterBody {
 public:
  static constexpr const char *AnimIdle = "Octopus_Idle", *AnimAttack = "Octopus_Attack",
                              *FireSpot = "FireSpot";
};

class KeldMonster_Octopus : public KeldMonsterUnit {
 public:
  static constexpr const char* MainResPath = "Prefab/Battle/Monsters/Octopus";
  KeldMonster_Octopus(Record data, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos, int tentCount);
  std::vector<Shared<KeldTentacle>> Tentacles;
  KeldBattleNpcs GetAllParts() override;
};

// A volley of seven, each an eighth of a turn from the last.
class KeldOct_RoundCannon : public KeldMonsterSkillBase {
 public:
  static constexpr int FireNum = 8;
  static constexpr float FireAngleDelta = 45, FireGap = 0.1f;
  explicit KeldOct_RoundCannon(KeldMonsterUnit* host);
  Vector2 CurFireDir;
  int FireCount = 0;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void Fire_();
};

// Drifts in a wide curve; bursts when it touches somebody and still hurts while it does.
class KeldBubBullet : public KeldDirBulletBase {
 public:
  static constexpr const char *AnimMove = "Move", *AnimBirth = "Birth", *AnimExplode = "explode";
  static constexpr float sp = 0.04f, rsp = 0.4f;  // units and degrees a step
  Vector2 VirticalDir;
  void Setup() override;
  void BulletUpdate() override;
  void OnHit(Object*) override { Explode_(); }
  void OnMiss(bool) override { Explode_(); }

 private:
  void Explode_();
  Ref<Animator> animator_;
  bool isExploding_ = false;
};

class KeldTentacleView : public KeldMonsterBody {
 public:
  Shared<KeldDmgData> dmgData;
  bool Flip() override;

 protected:
  void OnTriggerEnter(Collider& contact) override;
};

class KeldTentacle : public KeldMonsterUnit {
 public:
  static constexpr const char *TResPath = "Prefab/Battle/Monsters/OctopusT", *AnimIdle = "OctopusT_Idle",
                              *AnimAttack = "OctopusT_Attack";
  static constexpr float SearchingTargetDeltaTime = 0.5f, AttackRange = 2, CoolDown = 3, Speed = 0.008f;
  KeldTentacle(const KeldBattleShipData& octopus, int allTentNum, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos);

  float CDCounter = 0, SearchingTargetTimer = 0, sprat = 1;
  bool CanAttack = true, IsMoving = true;
  KeldBattleNpcBase* Target = nullptr;
  Vector2 CurDir;

  void BattleNPCUpdate() override;
  void ChangeSpeed(float rat) override { sprat = rat; }
  KeldBattleNpcs GetAllParts() override { return {}; }
};

}  // namespace KeldSea
