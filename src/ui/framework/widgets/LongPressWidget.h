// Tells when a finger touches an object, has rested there for half a second, and lifts or slides away.
#pragma once

#include "engine/ui/Touch.h"

namespace KeldSea {

class LongPressWidget : public Widget {
 public:
  static constexpr float LongPressTime = 0.5f;
  SimpleCallback_Go PressCb, PressUpCb, LongPressCb, ExitLongPressCb;  // each is given the object

 protected:
  void OnDown(const Touch&) override;
  void OnUp(const Touch&) override { Release(); }
  void OnLeave(const Touch&) override { Release(); }
  void OnHide() override { Release(); }
  void Update() override;

 private:
  void Release();
  bool isPressed = false, isLongPressed = false;
  float PressTimer = 0;  // short presses add up until one becomes long
};

}  // namespace KeldSea
