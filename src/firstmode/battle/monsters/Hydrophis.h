// The sea serpent and its thunder clouds.
#pragma once

#include "engine/scene/Animator.h"
#include "firstmode/battle/monsters/MonsterUnit.h"

class HydrophisBody : public BattleViewObj {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/Hydrophis", *IdleAnim = "SnakeIdle",
                              *AttackAnim = "SnakeAttack";

  void OnHit(const DmgData& dmg) override {
    tLog::Log("击中海蛇");
    BattleViewObj::OnHit(dmg);
  }
  bool Flip() override;  // not its bar and its signs; unflipped it looks to the left
  void PlayIdle() { Anim->Play(IdleAnim); }
  void Bite(Vector2 place, Shared<DmgData> dmgData);  // the jaws close half a second later

 private:
  Child<Animator> Anim{this, "Body"};
};

// Chases the nearest ship, bites, and rests. When it has not bitten for a while it swims three times as fast.
class Monster_Hydrophis : public MonsterUnit {
 public:
  static constexpr float HpBarOffertY = 2.5f, BuffOffertY = 2.8f, Speed = 0.016f, BoostTime = 5, BoostRat = 3;
  Monster_Hydrophis(const std::string& monsterId, int ThunderCount, Vector2 pos, const Rect& mRect,
                    ShipFaction faction);
  void Idle() { Body->PlayIdle(); }

 private:
  void Act_() override;

  Ref<HydrophisBody> Body;
  float BoostCount = 0;  // seconds since its last bite
};

class HydrophisCView : public BattleViewObj {
 public:
  static constexpr const char* ResPath = "Prefab/Battle/Monsters/HydrophisC";
  void Strike(BattleShip& ship, const DmgData& dmgData);

 private:
  Child<Object> LightingPos{this, "LightingPos"};
};

// Circles a ship, strikes all that are near, and drifts off until it has gathered itself.
class HydrophisC : public MonsterUnit {
 public:
  static constexpr float HpBarOffertY = 1, BuffOffertY = 1.27f, Speed = 0.012f, CircleRange = 1.7f;
  HydrophisC(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect);

 private:
  void Act_() override;
  Vector2 Course_() const;
  void Attack_();

  Ref<HydrophisCView> cloud_;
  Vector2 EscapeDir;
};
