// The gold fish: sends two waterspouts out to its sides, and spits a ball of lightning that creeps after the
// nearest ship. Both live on without it.
#pragma once

#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class GoldFishBody : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/MonsterGoldFish",
                              *AnimWaterAttack = "GoldFish2", *AnimBubbleAttack = "GoldFish1",
                              *BubblePos = "body/06/BubblePos1", *WindPos0 = "WindPos/windPos0",
                              *WindPos1 = "WindPos/windPos1";
};

class KeldMonster_GoldFish : public KeldMonsterUnit {
 public:
  KeldMonster_GoldFish(Record data, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos);
};

class FishSkill_CallWind : public KeldMonsterSkillBase {
 public:
  explicit FishSkill_CallWind(KeldMonsterUnit* host);
  void StartSkill(SimpleCallback cb = {}) override;

 private:
  void CreatWinds_();
};

class GoldFishSkill_Bubble : public KeldMonsterSkillBase {
 public:
  explicit GoldFishSkill_Bubble(KeldMonsterUnit* host);
  void StartSkill(SimpleCallback cb = {}) override;

 private:
  void CreatBubble_();
};

// A waterspout: weaves away to its side, draws ships in and hurts them every second.
class FishWind : public ViewObjBase {
 public:
  static constexpr const char *ResPath =
                                  "Prefab/KeldSeaMod/Environment/KeldWeather/WeatherView/DragonTornado",
                              *AnimBorn = "Born", *AnimDead = "Dead";
  static constexpr float LifeTimer = 10.5f, AttractValue = 0.02f, AttractRange = 1.5f, Speed = 0.008f,
                         AttackGap = 1;
  static FishWind* CreatMe(Vector2 spos, Vector2 dir, Shared<KeldDmgData> dmgData, ShipFaction faction);

  ShipFaction Faction = ShipFaction::Enemy;
  float Timer = 0, AttackTimer = 0;
  bool IsDead = false;
  Vector2 Dir;
  Shared<KeldDmgData> Dmg;

  void Kill();

 protected:
  void FixedUpdate() override;

 private:
  Ref<Animator> animator_;
};

// A ball of lightning that shocks all near it every second.
class LightingBubble : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/SFX/EffectFolvar/Balllightning1", *anim_Die = "die";
  static constexpr float HitRange = 1, AttackGap = 1, Speed = 0.01f, LifeTime = 8;
  static LightingBubble* CreatMe(Vector2 spos, Shared<KeldDmgData> dmgData, ShipFaction faction);

  float AtkTimer = 0, Timer = 0;
  Shared<KeldDmgData> DmgData;
  ShipFaction Faction = ShipFaction::Enemy;
  KeldBattleNpcBase* Target = nullptr;
  bool IsDie = false;

  void Kill();

 protected:
  void FixedUpdate() override;
};

}  // namespace KeldSea
