#include "ui/task/TempleIndi.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

static const MadeFrom<TempleIndi> madeTempleIndi{TempleIndi::ResPath, {"IndiRedBlink"}};

TempleIndi* TempleIndi::CreateMe(Object* tran) {
  auto* arrow = StagioUtils::CreateObjBinding<TempleIndi>(ResPath);
  arrow->SetTraceTran(tran);
  return arrow;
}

void TempleIndi::SetTraceTran(Object* tran) {
  TraceTran = tran;
  IndiObj->SetActive(tran != nullptr);
  RefreshIndiTarget();
}

// The arrow's picture points to the right at rest. It keeps inside the template's body, so that no bar covers
// it, and beside the weather's dial.
void TempleIndi::RefreshIndiTarget() {
  if (!TraceTran) return;
  Vector2 at = Camera::Main()->WorldToScreen(TraceTran->Pos() + Vector2{0, TempleYOffset});
  Rect area = body_->WorldRect();
  const Rect dial = dial_->WorldRect();
  const float right = at.y > dial.yMin() ? dial.xMin() : area.xMax();
  bool isSeen = at.x >= area.xMin() && at.x <= right && at.y >= area.yMin() && at.y <= area.yMax();
  IndiObj->Face(isSeen ? Vector2{0, -1} : at - Canvas::ScreenSize() / 2);
  IndiObj->SetPos({std::clamp(at.x, area.xMin() + BorderOffset.x, right - BorderOffset.x),
                   std::clamp(at.y, area.yMin() + BorderOffset.y, area.yMax() - BorderOffset.y)});
}
