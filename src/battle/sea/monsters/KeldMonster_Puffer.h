// The puffer: looses its spikes of ice, each after a ship of its own choice, and blows a bubble that follows
// one and bursts.
#pragma once

#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "battle/sea/weapons/KeldBulletBases.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldPufferBody : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/MonsterPuffer", *AnimIdle = "MonsterPuffer",
                              *AnimIceAttack = "MonsterPuffer1", *AnimHowlAttack = "MonsterPuffer2",
                              *HowlPos = "body/HowlPos", *FirePos = "body/FirePos/";
};

class KeldMonster_Puffer : public KeldMonsterUnit {
 public:
  static constexpr int FirePosCount = 6;
  KeldMonster_Puffer(Record data, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos);
};

// It opens the battle with the first.
class PufferSkill_IceBullet : public KeldMonsterSkillBase {
 public:
  static constexpr int BulletCount = KeldMonster_Puffer::FirePosCount;
  static constexpr float DizzRat = 0.3f, Lasts = 5;
  explicit PufferSkill_IceBullet(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 0) {}
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> GetDmg() const;  // some stun

 private:
  void CreatBullets_();
};

class PufferSkill_Bubble : public KeldMonsterSkillBase {
 public:
  explicit PufferSkill_Bubble(KeldMonsterUnit* host);
  void StartSkill(SimpleCallback cb = {}) override;

 private:
  void CreatBubble_();
};

// Leaves straight on; then it turns after its target, faster and faster.
class PufferBulletBase : public KeldgTraceBulletBase {
 public:
  void Init(Vector2 Pos, Vector2 sDir, KeldBattleNpcBase* target, ShipFaction faction, Data bData) override;
  void Moving() override;

 protected:
  PufferBulletBase(float launchTime, float maxSpeed, float maxTurn, float gain, float turnGain)
      : launchTime_(launchTime), maxSpeed_(maxSpeed), maxTurn_(maxTurn), gain_(gain), turnGain_(turnGain) {}

 private:
  float launchTime_, maxSpeed_, maxTurn_, gain_, turnGain_;
};

class IceBullet : public PufferBulletBase {
 public:
  IceBullet() : PufferBulletBase(0.68f, 0.1f, 10, 0.0005f, 0.1f) {}
  void OnHit() override;
};

class PufferBubble : public PufferBulletBase {
 public:
  static constexpr const char* AnimExplore = "explore2";
  PufferBubble() : PufferBulletBase(0.34f, 0.04f, 2, 0.0001f, 0.05f) {}
  void RotateBullet(Vector2) override {}
  void OnHit() override { Burst_(); }
  void OnMiss(bool) override { Burst_(); }

 private:
  void Burst_();
};

}  // namespace KeldSea
