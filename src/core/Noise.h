// The sound of an effect: heard each time its object appears, so a clip that shows a child says when.
//   /roar: {off: true, behaviours: {Noise: {sound: roar}}}      a name of assets/sound/sounds.yaml
#pragma once

#include <string>

#include "engine/scene/Component.h"

class Noise : public Component {
 public:
  std::string Name;

 protected:
  void Start() override;
  void OnShow() override;

 private:
  bool begun_ = false;
};
