// A ship in the first mode's battle as it is seen and touched: its marks, its five gun ports, its sinking.
// It passes hits on to its ship, and on the player's side also what it runs into.
#pragma once

#include "core/views/BattleHull.h"
#include "firstmode/battle/units/BattleNpcBase.h"

class BattleShip;

class BattleShipViewObj : public ShipViewObj, public BattleHitView {
 public:
  static constexpr const char *DyingAnim = "ShipSinking", *FlagShipRes = "Prefab/Environment/FlagshipMark",
                              *FriendFlagShipRes = "Prefab/Environment/CampMark",
                              *EnemyFlagShipRes = "Prefab/Environment/EnemyFlagMark";
  static constexpr float CannonPosOffset = 0.15f;
  static constexpr int CannonSpots = 5;

  void SetMe(Shared<BattleShip> me);
  void ChangeSpeed(float speed) override;
  void SetSailDir(Vector2 Dir, bool restless = false);  // the nearest of the eight
  void OnHit(const DmgData& bData) override;
  void Dying();

  void ShowShipFlag() { ShowMark_(FlagShipRes); }
  void ShowFriendShipFlag() { ShowMark_(FriendFlagShipRes); }
  void ShowEnemyFlag() { ShowMark_(EnemyFlagShipRes); }

  // The ports fire in turn, from bow to stern.
  void FireOneCannon(Vector2 tPos, const Shared<DmgData>& bullet);
  void ResetCannon() { FireIdx = 1; }

  Shared<BattleShip> Me;
  int FireIdx = 1;

 protected:
  void LateUpdate() override;
  void OnCollisionEnter(Collider& other, Vector2 at) override;  // ships
  void OnTriggerEnter(Collider& other) override;                // monsters

 private:
  void ShowMark_(const char* mark);
  Vector2 GetCannonFirePos_(int idx) const;
  Ref<BattleHull> hull_;
};
