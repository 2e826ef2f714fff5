// An area that hurts whoever enters it, once per entry, for as long as its effect lives: the "cut" of an
// explosion.
#pragma once

#include <memory>

#include "core/views/ShipViewObj.h"
#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldDmgData;

class KeldDmgObj : public ViewObjBase {
 public:
  static KeldDmgObj* BlindSfx(Object* obj, ShipFaction faction, Shared<KeldDmgData> data);

  ShipFaction Faction = ShipFaction::MyShip;
  Shared<KeldDmgData> dmgData;
  SimpleCallback_Go HitCb;  // for a ship before the damage, for any other unit after it

 protected:
  void OnTriggerEnter(Collider& contact) override;
};

}  // namespace KeldSea
