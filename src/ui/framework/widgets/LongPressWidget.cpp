#include "ui/framework/widgets/LongPressWidget.h"

#include "core/tLog.h"
#include "engine/scene/Time.h"

namespace KeldSea {

void LongPressWidget::OnDown(const Touch&) {
  isPressed = true;
  PressCb(object());
}

void LongPressWidget::Release() {
  if (!std::exchange(isPressed, false)) return;
  PressUpCb(object());
}

void LongPressWidget::Update() {
  if (isPressed) {
    PressTimer += Time::UnscaledDelta();
    if (PressTimer < LongPressTime || isLongPressed) return;
    isLongPressed = true;
    tLog::Log("开始长按");
    LongPressCb(object());
  } else if (isLongPressed) {
    isLongPressed = false;
    PressTimer = 0;
    tLog::Log("结束长按");
    ExitLongPressCb(object());
  }
}

}  // namespace KeldSea
