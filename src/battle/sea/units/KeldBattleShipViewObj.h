// A battle ship as it is seen: eight pictures, the coloured ring of its side, five guns along the hull, and
// its end.
#pragma once

#include <memory>

#include "battle/sea/units/KleddBattleViewObj.h"
#include "core/views/BattleHull.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleShip;

class KeldBattleShipViewObj : public ShipViewObj, public KeldHitView {
 public:
  static constexpr float CannonPosOffset = 0.15f;
  static constexpr const char *DyingAnim = "ShipSinking", *CannonFireRes = "Prefab/SFX/Musket_Bomb";

  Ref<Object> FactionTag;
  Dic<int, Vector2> UpCannonPos, CannonPosDic;  // gun 1 to 5: heading up, and as it heads now
  KeldBattleShip* Me = nullptr;
  int FireIdx = 1;  // the next gun

  using ShipViewObj::Init;
  void Init(const std::string& shipName, const Rect& mRect, ShipFaction faction) override;
  void ChangeDirection(Vector2 Dir) override;
  void ChangeSpeed(float speed) override;
  void SetSailDir(Vector2 dir, bool restless = false);  // any: sails the nearest of the eight
  void SetMe(KeldBattleShip* ship) { Me = ship; }
  Object* GetFlagPos() const;
  void ResetCannon() { FireIdx = 1; }
  void FireOneCannon(Vector2 tPos, const Shared<KeldDmgData>& bullet);
  void OnHit(const KeldDmgData& bData) override;
  void Dying();

 protected:
  void LateUpdate() override;
  void ShipCollision(Collider& collision) override;

 private:
  void ResetCannonPosByDir_(Vector2 dir);
  Ref<BattleHull> hull_;
};

}  // namespace KeldSea
