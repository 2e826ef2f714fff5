// The story's last voyage goes through one night, and all who had not come home yet are on the water. Their
// lanterns give way to the fleet.
#pragma once

#include <vector>

#include "engine/base/Vector2.h"
#include "engine/scene/Component.h"

namespace KeldSea {

class VoyageHome : public Component {
 public:
  static constexpr Color Dark{0.33f, 0.41f, 0.59f, 1};  // of the water
  static bool IsTonight();

 protected:
  void Update() override;
  void FixedUpdate() override;

 private:
  void Light_();
  std::vector<Ref<Object>> lanterns_;
};

}  // namespace KeldSea
