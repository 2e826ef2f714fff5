#include "ui/port/PortInvesCosttWidget.h"

#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const MadeFrom<PortInvesCosttWidget> madePortInvesCosttWidget{PortInvesCosttWidget::Res};

PortInvesCosttWidget* PortInvesCosttWidget::CreatMe(Object* parent, long long seconds,
                                                    const std::string& portType,
                                                    const std::string& needInfo) {
  auto* widget = StagioUtils::CreateObjBinding<PortInvesCosttWidget>(Res, parent);
  widget->object()->Find<Text>("root/Type")->SetText(portType);
  widget->object()->Find<Text>("root/Time")->SetText(Format(TimeStr, LongExtend::ToHM_CN(seconds)));
  for (auto& [mat, count] : KeldGameUtils::GetMatsDic(needInfo))
    KeldCostItem::CreatMe(widget->object()->Find("root/Costs"), mat, count)->ShowEnough();
  widget->Choice = KeldTalkChoice_Two::CreateMe(
      widget->object()->Find("root/Choice"), {widget, &PortInvesCosttWidget::OnCancel},
      {widget, &PortInvesCosttWidget::OnBuild}, "取消", "确认", false);
  return widget;
}

void PortInvesCosttWidget::OnCancel() {
  CancelCallback();
  KillSelf();
}

}  // namespace KeldSea
