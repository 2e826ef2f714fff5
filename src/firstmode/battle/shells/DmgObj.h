// An area that hurts whoever enters it, each once per entry, for as long as its effect lives: the "cut" of an
// explosion.
#pragma once

#include "engine/base/Shared.h"
#include "firstmode/battle/shells/BulletManager.h"

class DmgObj : public ViewObjBase {
 public:
  static DmgObj* BlindSfx(Object* obj, ShipFaction faction, Shared<DmgData> data);
  void Init(ShipFaction faction, Shared<DmgData> dmg);

  ShipFaction myFaction = ShipFaction::MyShip;
  Shared<DmgData> dmgData;
  SimpleCallback_Go HitCb;  // for a ship before the damage, for a part of a monster after it

 protected:
  using ViewObjBase::Init;
  void OnTriggerEnter(Collider& collision) override;
};
