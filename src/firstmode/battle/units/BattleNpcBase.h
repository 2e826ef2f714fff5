// A unit of the first mode's sea battle as shells, damage areas and skills see it.
#pragma once

#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"
#include "firstmode/battle/records/DmgData.h"

class BattleNpcBase : public Held {
 public:
  explicit BattleNpcBase(ShipFaction faction) : Faction(faction) {}

  ShipFaction Faction;
  bool IsAlive = true;

  virtual Vector2 GetPos() const = 0;
  virtual ViewObjBase* GetMainViewObj() const = 0;  // what effects are attached to
  virtual void OnHit(const DmgData& bData) = 0;     // does nothing to a dead unit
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
  void OnHit(const DmgData&) override {}

  Shared<BattleNpcBase> Host;
};
