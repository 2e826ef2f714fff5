// Makes a sprite of the scene hear taps. One without a collider gets a box as large as its picture; which
// cameras pick is left to the scene.
#pragma once

#include "core/tLog.h"
#include "engine/contact/Collider.h"
#include "engine/ui/Touch.h"

class SpriteButton : public Widget {
 public:
  SimpleCallback onClick;

  void OnClick() {
    tLog::Log("点击我了");
    onClick();
  }

 protected:
  void Init() override {
    if (!object()->Get<Collider>()) object()->Add<Collider>()->FitSprite();
  }
  void OnTap(const Touch&) override { OnClick(); }
};
