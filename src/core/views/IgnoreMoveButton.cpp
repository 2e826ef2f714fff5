#include "core/views/IgnoreMoveButton.h"

#include "core/tLog.h"
#include "engine/ui/Template.h"

static const Behaviour<IgnoreMoveButton> behavesIgnoreMoveButton{
    "IgnoreMoveButton", [](IgnoreMoveButton& button, const Values& values) {
      button.moveDelta = values.Number("moveDelta", button.moveDelta);
    }};

void IgnoreMoveButton::OnUp(const Touch& touch) {
  if (!touch.under || !touch.under->IsBelow(object())) return;
  bool rested = touch.moved.Length() < moveDelta;
  tLog::Log(rested ? "OnClick" : "移动");
  if (rested) onClick();
}
