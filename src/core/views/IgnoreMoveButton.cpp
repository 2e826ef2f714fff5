#include "core/views/IgnoreMoveButton.h"

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/ui/Template.h"

static const Behaviour<IgnoreMoveButton> behavesIgnoreMoveButton{
    "IgnoreMoveButton", [](IgnoreMoveButton& button, const Values& values) {
      button.moveDelta = values.Number("moveDelta", button.moveDelta);
    }};

static const Behaviour<ForbidDragPutton> behavesForbidDragPutton{"ForbidDragPutton"};

void IgnoreMoveButton::OnUp(const Touch& touch) {
  if (!touch.under || !touch.under->IsBelow(object())) return;
  bool rested = Pointer::FrameMovement().Length() < moveDelta;
  tLog::Log(rested ? "OnClick" : "移动");
  if (rested) onClick();
}

void ForbidDragPutton::OnUp(const Touch& touch) {
  Button::OnUp(touch);
  float moved = Distance(touch.at, touch.began);
  tLog::Log(ToText(moved));
  if (moved < ErrorRange) Button::OnTap(touch);
}
