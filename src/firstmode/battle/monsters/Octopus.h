// The octopus, which stays where it is and spits bubbles, and its tentacles, which crawl after the ships.
#pragma once

#include "engine/scene/Animator.h"
#include "firstmode/battle/monsters/MonsterUnit.h"
#include "firstmode/battle/shells/DirBulletBase.h"
#include "firstmode/battle/units/PlayThen.h"
#include "firstmode/battle/units/SkillBase.h"

class OctopusBody : public BattleViewObj {
 public:
  static constexpr const char *AnimIdle = "Octopus_Idle", *AnimAttack = "Octopus_Attack";

  void PlayAttack() { Anim->Keep(AnimAttack); }
  void PlayIdle() { Anim->Play(AnimIdle); }
  Vector2 GetFireSpot() const { return FireSpot->Pos(); }

 private:
  Child<Animator> Anim{this, "body"};
  Child<Object> FireSpot{this, "FireSpot"};
};

class Monster_Octopus : public MonsterUnit {
 public:
  static constexpr const char* MainResPath = "Prefab/Battle/Monsters/Octopus";
  static constexpr float HpBarOffertY = 2, BuffOffsertY = 2.3f;
  Monster_Octopus(const std::string& monsterId, int TentaclesNum, Vector2 pos, const Rect& mRect,
                  ShipFaction faction);

  Ref<OctopusBody> Body;
};

// Bubbles in seven of eight directions, one after the other.
class Oct_RoundCannon : public SkillBase {
 public:
  static constexpr int FireNum = 8;
  static constexpr float FireAngleDelta = 45;
  Oct_RoundCannon(Monster_Octopus& host, Shared<DmgData> bubble);

  bool CanSkillStart() const override;
  void StartSkill() override;

 private:
  void Fire(Vector2 CurFireDir, int FireCount);

  Monster_Octopus& Host;
  Shared<DmgData> bData;
};

// Swirls as it drifts.
class BubBullet : public DirBulletBase {
 public:
  static constexpr const char* AnimExplode = "explode";
  static constexpr float sp = 0.04f, rsp = 0.4f;  // of the sideways drift: units and degrees a step

  void Setup() override { VirticalDir = {-TargetDir.y, TargetDir.x}; }
  void BulletUpdate() override;
  void OnClash(Collider& collision) override;
  void OnHit(Object*) override { Explode_(); }
  void OnMiss() override { Explode_(); }

 private:
  void Explode_() { PlayThen(*this, *Anim, AnimExplode, {this, &BubBullet::KillSelf}); }

  Child<Animator> Anim{this, ""};
  Vector2 VirticalDir;
};

// Hurts every ship that it comes to touch. While it strikes it reaches further, and that is no ramming.
class TentacleView : public BattleViewObj {
 public:
  static constexpr const char *AnimIdle = "OctopusT_Idle", *AnimAttack = "OctopusT_Attack";

  void Strike(Vector2 way);
  bool CanBeRammed() const override { return Anim->StateName() != AnimAttack; }

  Shared<DmgData> dmgData;

 protected:
  void OnTriggerEnter(Collider& other) override;

 private:
  Child<Animator> Anim{this, ""};
  Child<Object> side_{this, "side"};
};

class Tentacle : public MonsterUnit {
 public:
  static constexpr const char* TResPath = "Prefab/Battle/Monsters/OctopusT";
  static constexpr float HpBarOffertY = 1, BuffOffertY = 1.25f, Speed = 0.008f;
  Tentacle(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect);

 private:
  void Act_() override;

  Ref<TentacleView> MyView;
};
