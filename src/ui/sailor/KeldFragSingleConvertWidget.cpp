#include "ui/sailor/KeldFragSingleConvertWidget.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldFragSingleConvertWidget> madeKeldFragSingleConvertWidget{
    KeldFragSingleConvertWidget::Res};

KeldFragSingleConvertWidget* KeldFragSingleConvertWidget::CreatMe(Object* parent,
                                                                  const std::string& sailorId) {
  using Widget = KeldFragSingleConvertWidget;
  auto* widget = StagioUtils::CreateObjBinding<Widget>(Res, parent);
  widget->SailorID = sailorId;
  widget->CurCount = widget->MaxCount = KeldPlayerRoleData::me->SailorMatCount(sailorId);
  widget->btn_Plus->SetClick({widget, &Widget::OnAddCount});
  widget->btn_Reduce->SetClick({widget, &Widget::OnSubCount});
  widget->btn_Cancel->SetClick({widget, &Widget::OnCancelClick});
  widget->btn_Checkout->SetClick({widget, &Widget::OnCheckoutClick});
  std::string essence = KeldConfig::SailorRareEssDic.Get(KeldConfig::KXSailorCfg[sailorId].Str("rare"));
  widget->img_Ess->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[essence].Str("icon"));
  widget->slider_->SetRange(0, static_cast<float>(widget->MaxCount));
  widget->slider_->SetValue(static_cast<float>(widget->CurCount), false);
  widget->slider_->OnChange({widget, &Widget::OnValueChange});
  widget->RefreshInfo();
  return widget;
}

void KeldFragSingleConvertWidget::RefreshInfo() {
  txt_Count->SetText(Format("{0}/{1}", CurCount, MaxCount));
  txt_Ess->SetText(Format("X{0}", CurCount));
  btn_Checkout->SetInteractable(CurCount != 0);
}

void KeldFragSingleConvertWidget::OnValueChange(float value) {
  CurCount = RoundToInt(value);
  RefreshInfo();
}

void KeldFragSingleConvertWidget::Choose_(int count) {
  CurCount = std::clamp(count, 0, MaxCount);
  slider_->SetValue(static_cast<float>(CurCount), false);
  RefreshInfo();
}

void KeldFragSingleConvertWidget::OnCheckoutClick() {
  KeldGameUtils::ConvertSailorFrag(SailorID, CurCount);
  KillSelf();
  ConvertCallback();
}

}  // namespace KeldSea
