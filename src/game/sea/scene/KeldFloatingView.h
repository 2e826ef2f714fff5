// Loot adrift on the sea map: the first touch of the player's ship takes it.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldFloatingData;

class KeldFloatingView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/Floating/";
  static KeldFloatingView* CreateMe(const Shared<KeldFloatingData>& data, Object* parent);

  Shared<KeldFloatingData> Data;

 protected:
  void OnTriggerEnter(Collider& collision) override;
};

// What the player gets from it.
class KeldFloating {
 public:
  static constexpr int SailorMoraleDrop = 10;
  static void CreatMe(const KeldFloatingData& data);
};

}  // namespace KeldSea
