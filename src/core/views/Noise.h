// What an effect does to ears and to the ground: its sound, and a tremor of the picture when it is near. Both
// come each time its object appears, so a clip that shows a child says when. The sound ends with the scene.
//   /roar: {off: true, behaviours: {Noise: {sound: roar, shake: [0.5, 1]}}}
//   a name of assets/sound/sounds.yaml; seconds and strength, 1 is light and 3 is heavy
#pragma once

#include <string>

#include "engine/scene/Component.h"

class Noise : public Component {
 public:
  std::string Name;
  Vector2 Tremor;

 protected:
  void Start() override;
  void OnShow() override;
  void OnDestroyed() override;

 private:
  void Begin_();
  std::string Path_() const;
  bool begun_ = false;
};
