// The dragon: spits fire at whoever is nearest, and lets four eyes of light that circle it burn.
#pragma once

#include "battle/sea/captainskills/LaserView.h"
#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "battle/sea/weapons/KeldBulletBases.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// Holds names only. AnimFireAttack goes with the fire skill, AnimWindAttack with the laser skill;
// FirePos is the child the bullets start from.
class KeldDragonBody : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/MonsterDragon",
                              *AnimFireAttack = "FieryDragon_1", *AnimWindAttack = "FieryDragon_2",
                              *FirePos = "body/91/FirePos";
};

class KeldMonster_Dragon : public KeldMonsterUnit {
 public:
  KeldMonster_Dragon(Record data, const Rect& rect, ShipFaction faction);
  // Call it before GetPos or any skill is used: both reach through the View that is set up here.
  void Open(Vector2 pos);
};

class DragonFireBullet : public KeldpBulletBase {
 public:
  static constexpr float sp = 0.2f;
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) override;
  void OnMiss(bool isOnTerrain) override;
};

class DragonSkill_FireBullet : public KeldMonsterSkillBase {
 public:
  explicit DragonSkill_FireBullet(KeldMonsterUnit* host);
  void StartSkill(SimpleCallback cb = {}) override;
  // Adds to the base's test that somebody to shoot at is alive, at whatever distance.
  bool CanSkillStart() override;

 private:
  void CreatBullet_();
};

// One of the circling eyes.
class DragonLaser : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/EffectFolvar/DragonLaser";
  static constexpr float RoateSpeed = 1;  // degrees a step
  static DragonLaser* CreatMe(Shared<KeldDmgData> dmgData, KeldMonsterUnit* host, Vector2 pos);

  // Not owned. FixedUpdate uses it unchecked, so an eye has to be made through CreatMe, which
  // fills it.
  KeldMonsterUnit* Host = nullptr;
  Shared<KeldDmgData> Dmg;
  Ref<LaserView> laserView;
  bool IsOccupy = false;  // it burns

  void PlayLaserAttack();
  void LaserEnd();

 protected:
  void FixedUpdate() override;
};

class DragonSkill_Laser : public KeldMonsterSkillBase {
 public:
  explicit DragonSkill_Laser(KeldMonsterUnit* host);
  // Made once in the constructor and used again for each attack; between attacks they only circle.
  std::vector<Ref<DragonLaser>> Lasers;
  void StartSkill(SimpleCallback cb = {}) override;
};

}  // namespace KeldSea
