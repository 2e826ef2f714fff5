#include "core/ControlMgr.h"

#include <utility>

#include "core/Global.h"
#include "engine/scene/Time.h"
#include "engine/ui/Touch.h"

ControlMgr::ControlMgr() {
  Global::Control = this;
}
ControlMgr::~ControlMgr() {
  Global::Control.Leave(this);
}

bool ControlMgr::GetPressDown() const {
  return Pointer::WentDown();
}
bool ControlMgr::GetPressUp() const {
  return Pointer::WentUp();
}
Vector2 ControlMgr::GetTouchPos() const {
  return Pointer::At();
}
Vector2 ControlMgr::GetDeltaPos() {
  return On ? Pointer::TakeMovement() : Vector2{};
}

bool ControlMgr::GetClick() {
  constexpr float LongestClick = 0.1f;
  if (Pointer::WentDown())
    clickTimer_ = 0;
  else if (Pointer::IsDown())
    clickTimer_ += Time::UnscaledDelta();
  return Pointer::WentUp() && std::exchange(clickTimer_, 0.0f) < LongestClick;
}
