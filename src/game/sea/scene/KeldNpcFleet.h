// A computer fleet's record brought to life on the sea map, and the ship that shows it. What pirates and
// merchants do is told in KeldPirateFleet and KeldNpcTradeFleet.
#pragma once

#include <memory>

#include "config/IconPaths.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldNpcFleet;
class KeldNpcFleetData;

class KeldNpcFleetView : public ShipViewObj {
 public:
  static constexpr const char *FlagPath = "Prefab/KeldSeaMod/UI/SeaEvent/HelpShip/ShipForceFlag",
                              *NationIconPath = Icons::Nation;
  std::weak_ptr<KeldNpcFleet> Host;

 protected:
  void ShipTrigger(Collider& collision) override;
  void ShipCollision(Collider& collision) override;
};

class KeldNpcFleet : public Held {
 public:
  explicit KeldNpcFleet(Shared<KeldNpcFleetData> data) : fleetData(std::move(data)) {}

  Shared<KeldNpcFleetData> fleetData;
  Ref<KeldNpcFleetView> fleetView;
  ShipFaction Faction = ShipFaction::MyShip;

  virtual void Init();            // makes the ship and its flag; right after the constructor
  virtual void NpcFleetUpdate();  // each step
  virtual void OnCollision(Collider&) {}
  virtual void OnTrigger(Collider&) {}
  virtual void Kill();
  void SetPos(Vector2 pos);
  Vector2 GetPos() const;
};

}  // namespace KeldSea
