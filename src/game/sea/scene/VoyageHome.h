// The story's last voyage goes through one night, and all who had not come home yet are on the water. Their
// lanterns give way to the fleet.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace KeldSea {

class VoyageHome : public Component {
 protected:
  void Update() override;
  void FixedUpdate() override;

 private:
  void Light_();
  std::vector<Object*> lanterns_;
};

}  // namespace KeldSea
