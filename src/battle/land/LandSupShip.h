// The ship that brought the player here, or pirates. It lies off the beach and takes no part.
#pragma once

#include "config/KeldConfig.h"
#include "core/views/ShipViewObj.h"
#include "engine/draw/Aside.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

class LandSupShip {
 public:
  Ref<ShipViewObj> ShipView;

  LandSupShip(Vector2 pos, bool IsLeft)
      : ShipView(ShipViewObj::CreateMe<ShipViewObj>(
            IsLeft ? KeldConfig::KXShipCfg["2104"].Str("resid") : "caravel_pirate", "B", {0, 0, 1024, 1024},
            ShipFaction::Neutral)) {
    ShipView->SetPos(pos);
    ShipView->ChangeDirection({IsLeft ? 1.0f : -1.0f, 0});
    ShipView->object()->Add<Aside>()->Larger = 0.5f;  // it lies far out, behind all that stands ashore
    auto* group = ShipView->object()->GetOrAdd<SortingGroup>();
    group->SetDrawingLayer("IslandLayer");
    group->SetOrder(-15);
  }
  void Kill() { ShipView->KillSelf(); }
};

}  // namespace KeldSea
