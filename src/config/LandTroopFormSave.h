// For authors: on a layout of formations it saves them as soon as it starts (see LandTroopFormData).
#pragma once

#include "engine/scene/Component.h"

namespace KeldSea {

class LandTroopFormSave : public Component {
 protected:
  void Start() override;
};

}  // namespace KeldSea
