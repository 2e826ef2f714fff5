// The whale: spouts burning stones that rain down on ships, and sings so loudly that everybody is stunned.
#pragma once

#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "battle/sea/weapons/KeldBulletBases.h"
#include "core/views/SFXObject.h"

namespace KeldSea {

class KeldWhaleBody : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/MonsterWhale",
                              *AnimEruptionAttack = "Whale1", *AnimHowlAttack = "Whale2",
                              *HowlPos = "body/HowlPos";
};

class KeldMonster_Whale : public KeldMonsterUnit {
 public:
  KeldMonster_Whale(Record data, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos);
};

// The whale is free again from the first stone on.
class WhaleSkill_Eruption : public KeldMonsterSkillBase {
 public:
  static constexpr int MaxBulletCount = 8;
  static constexpr float BulletGap = 0.2f, Height = 10;
  explicit WhaleSkill_Eruption(KeldMonsterUnit* host);
  void StartSkill(SimpleCallback cb = {}) override;

 private:
  void CreatBullet_(int count);
};

class EruptionBullet : public KeldpBulletBase {
 public:
  static constexpr float sp = 0.2f;
  Ref<SFXObject> rangeSfx;  // where it will fall
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) override;
  void UpdatePos() override;
  void OnMiss(bool isOnTerrain) override;

 protected:
  void OnDestroyed() override;
};

class WhaleSkill_Howl : public KeldMonsterSkillBase {
 public:
  explicit WhaleSkill_Howl(KeldMonsterUnit* host);
  Ref<SFXObject> FullHowlSfx;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void Howl_();
};

}  // namespace KeldSea
