#include "ui/framework/widgets/NavigationWidget.h"

#include "core/views/StagioUtils.h"

static const MadeFrom<NavigationWidget> madeNavigationWidget{NavigationWidget::ResPath};

NavigationWidget* NavigationWidget::CreatMe(Object* parent) {
  auto* mark = StagioUtils::CreateObjBinding<NavigationWidget>(ResPath, parent);
  mark->SetLocalScale(1, 1);
  mark->SetLocalPos(0, 0);
  return mark;
}
