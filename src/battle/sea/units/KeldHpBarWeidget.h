// The bar over a unit: durability, sailors below it, and the captain's face if it has one.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldBattleShipData;

class KeldHpBarWeidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Panel/Battle/KeldShipHpBar";
  static KeldHpBarWeidget* CreateMe(const KeldBattleShipData& npcData);
  void Init(const KeldBattleShipData& npcData);
  void SetCurValueRed(float cur);
  void SetCurValueYel(float cur);
  void Clip();

  float MaxValueRed = 0, CurValueRed = 0;  // durability
  float MaxValueYel = 0, CurValueYel = 0;  // sailors

 protected:
  using ViewObjBase::Init;

 private:
  Child<Image> RedBar_{this, "Canvas/HPBar/Bar/RedBar"}, YellowBar_{this, "Canvas/HPBar/Bar/YellowBar"};
  static constexpr float ChiefSize = 1.3f;  // whom the enemy's fleet follows is known from afar
  Child<Object> CapObj_{this, "Canvas/HPBar/Cap"}, ChiefObj_{this, "Canvas/HPBar/Cap/Chief"};
  Child<Image> CapIcon_{this, "Canvas/HPBar/Cap/Icon/Hero"};
};

}  // namespace KeldSea
