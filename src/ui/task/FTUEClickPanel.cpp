#include "ui/task/FTUEClickPanel.h"

#include <cmath>
#include <utility>

#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIOrderLayer.h"

namespace KeldSea {

static const MadeFrom<FTUEClickPanel> madeFTUEClickPanel{FTUEClickPanel::ResPath};

FTUEClickPanel* FTUEClickPanel::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<FTUEClickPanel>(ResPath, parent);
}

void FTUEClickPanel::Init() {
  btn_Main->SetClick({this, &FTUEClickPanel::OnBtnClick});
  object()->Find<Canvas>("")->SetOrder(static_cast<int>(UIOrderLayer::Top));
}

void FTUEClickPanel::SetClickArea(Vector2 pos, SimpleCallback cb) {
  Target = nullptr;
  MoveTo_(pos);
  ClickCb = std::move(cb);
}

void FTUEClickPanel::SetClickArea(Object* target, SimpleCallback cb) {
  SetClickArea(Canvas::ScreenPoint(target), std::move(cb));
  Target = target;
}

void FTUEClickPanel::LateUpdate() {
  if (Target) MoveTo_(Canvas::ScreenPoint(Target.Get()));
}

void FTUEClickPanel::MoveTo_(Vector2 pos) {
  Vector2 screen = Canvas::ScreenSize();
  ClickBody->SetLocalPos(ClickBody->LocalPos() + pos - Canvas::ScreenPoint(ClickBody.Get()));
  ClickBody->SetLocalScale(Vector2{std::abs(pos.x) > screen.x - EdgeMargin ? -1.0f : 1.0f,
                                   std::abs(pos.y) > screen.y - EdgeMargin ? -1.0f : 1.0f});
}

void FTUEClickPanel::OnBtnClick() {
  std::exchange(ClickCb, {})();
}

}  // namespace KeldSea
