#include "ui/framework/WidgetHelpInfo.h"

#include <algorithm>

#include "core/StagioUtils.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIOrderLayer.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/Common/DescribePop";
static const MadeFrom<WidgetHelpInfo> made{ResPath};

WidgetHelpInfo* WidgetHelpInfo::CreatMe(Object* parent, float x, float y, const std::string& info) {
  auto* bubble = StagioUtils::CreateObjBinding<WidgetHelpInfo>(ResPath, parent);
  // Above whatever stands beside its parent.
  bubble->object()->GetOrAdd<Canvas>()->SetOrder(static_cast<int>(UIOrderLayer::UpTop));
  bubble->SetPos(x, y);
  bubble->Show(info);
  return bubble;
}

void WidgetHelpInfo::Show(const std::string& info) {
  txt_Info->SetText(info);
  KeepOnScreen();
}

void WidgetHelpInfo::KeepOnScreen() {
  box->SetAt({0, box->At().y});
  constexpr float edge = 12;
  Rect rect = box->WorldRect();
  float right = std::max(edge, Canvas::ScreenSize().x - edge - rect.width);
  Vector2 at = box->object()->Pos();
  box->object()->SetPos({at.x + std::clamp(rect.x, edge, right) - rect.x, at.y});
}

}  // namespace KeldSea
