#include "ui/framework/widgets/WidgetHelpInfo.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIOrderLayer.h"

namespace KeldSea {

static const MadeFrom<WidgetHelpInfo> madeWidgetHelpInfo{WidgetHelpInfo::ResPath};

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

// It grows as it opens; what counts is how wide it will be.
void WidgetHelpInfo::KeepOnScreen() {
  const float edge = 12 + (Canvas::ScreenSize().x - Canvas::Width) / 2;
  float width = box->Size().x, middle = GetPos().x;
  float left = std::clamp(middle - width / 2, edge, std::max(edge, Canvas::ScreenSize().x - edge - width));
  box->SetAt({left + width / 2 - middle, box->At().y});
}

}  // namespace KeldSea
