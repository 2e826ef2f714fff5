// A unit of the first mode's sea battle: a ship, a monster's body or one of its parts. It has a side, a
// state, its record, its cannons and its buffs, and it turns hits into lost durability and lost sailors. When
// either is used up it dies, once and for good, and stays in the battle's lists.
#pragma once

#include <set>
#include <vector>

#include "core/views/ShipViewObj.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "firstmode/battle/records/BattleShipData.h"
#include "firstmode/battle/records/DmgData.h"

class BattleShipAIBase;
class BuffBase;
class BuffIcon;
class HpBarWeidget;
class SkillBase;

enum class BattleNPCState {
  None = 0,
  Move = 1,
  Occupy = 2,
  Die = 3
};  // Occupy: held, in a melee or by a buff

class BattleNpcBase : public Held {
 public:
  using Units = std::vector<Shared<BattleNpcBase>>;

  BattleNpcBase(ShipFaction faction, Shared<BattleShipData> data, float buffOffsetY);

  // For whatever may outlive the battle's lists: shells, creatures, the unit's own view.
  template <class Unit>
  static Shared<Unit> Keep(Unit* unit) {
    unit->Hold();
    return Shared<Unit>(unit, [](Unit* held) { held->Release(); });
  }

  virtual void BattleNPCUpdate();
  virtual void SetAIMod(Shared<BattleShipAIBase> AI) { AIMod = std::move(AI); }
  virtual void ChangeSpeed(float /*rat*/) {}
  virtual Units GetAllParts() { return {}; }  // a monster and those of its parts that live
  virtual void DisplayTargetTag(bool /*show*/) {}
  void ChangeState(BattleNPCState state);
  void SetCanBeAttack(bool ok) { CanBeAttack = ok; }
  // Each skill that guards it says when it begins and ends. The last one ends it; the fastest speed holds.
  void SetInvinvible(bool ok, float speed = 1);

  // --- Where it is. The dead stay where they died, also when their view has gone.
  virtual ViewObjBase* GetMainViewObj() const = 0;  // what effects are attached to
  Vector2 GetPos() const { return IsAlive ? GetMainViewObj()->GetPos() : diedAt_; }
  virtual void SetPos(Vector2 pos) { GetMainViewObj()->SetPos(pos); }
  bool IsMySide() const { return Faction == ShipFaction::MyShip || Faction == ShipFaction::Friend; }

  // --- Hits. They do nothing to the dead, nor while the battle is paused.
  virtual void OnHit(const DmgData& bData);
  void LossSta(int num);
  void LossSailor(int num);
  void AddSta(int num);
  void AddSailor(int num);
  void DisplayHpBar(bool show);

  // --- Buffs, one of each name; a second only starts the first anew.
  void AddBuff(const BuffData& buff);
  void RemoveBuff(BuffName name);

  const ShipFaction Faction;
  Shared<BattleShipAIBase> AIMod;
  BattleNPCState State = BattleNPCState::Move;
  Shared<BattleShipData> myData;
  bool CanBeAttack = true, IsAlive = true, Invincible = false;
  std::vector<Shared<SkillBase>> SkillList;
  Dic<BuffName, Shared<BuffBase>> BuffDic;

 protected:
  void InitHpBar(float HpBarOffsetY, float scale = 1);
  virtual void OnDead() { Killed(); }
  void Killed();  // its bar and its buffs' signs go too

 private:
  // Sailors to the left, durability to the right; false when it loses nothing.
  bool ShowLoss_(int num, int column, int whole);
  void AfterChange_(bool survives);
  Object* GetSfxPos() const;
  void ShowBuffIcon(const BuffBase& buff);
  void RemoveBuffIcon(BuffName name);
  void LayOutBuffIcons_();

  Ref<HpBarWeidget> hpBar;
  Dic<BuffName, Ref<BuffIcon>> BuffIcons;
  std::vector<BuffName> DeadBuffs;  // ended in this step
  float BuffOffsetY;
  Vector2 diedAt_;
  std::multiset<float> guards_;  // the speeds they give
};

// A component that takes the hits for its unit: a ship's view, or one part of a sea monster.
class BattleHitView {
 public:
  virtual void OnHit(const DmgData& dmg) = 0;

 protected:
  ~BattleHitView() = default;
};

// One part of a sea monster, tagged "enemy".
class BattleViewObj : public ViewObjBase, public BattleHitView {
 public:
  void SetHost(Shared<BattleNpcBase> host) { Host = std::move(host); }
  void OnHit(const DmgData& dmg) override { Host->OnHit(dmg); }
  virtual bool CanBeRammed() const { return true; }

  Shared<BattleNpcBase> Host;
};
