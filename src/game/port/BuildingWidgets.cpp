#include "game/port/BuildingWidgets.h"

#include "core/tLog.h"
#include "core/views/NoDragButton.h"
#include "core/views/StagioUtils.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const MadeFrom<GainWidget> madeGain{GainWidget::Res};
static const MadeFrom<ProgressBar> madeProgress{ProgressBar::Res};
static const MadeFrom<BuildingConfirm> madeConfirm{BuildingConfirm::Res};

GainWidget* GainWidget::CreatMe(Object* parent, SimpleCallback callback) {
  auto* bubble = StagioUtils::CreateObjBinding<GainWidget>(Res, parent);
  bubble->CB = std::move(callback);
  bubble->role_->Add<NoDragButton>()->onClick = {bubble, [bubble] { bubble->CB(); }};
  return bubble;
}

ProgressBar* ProgressBar::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ProgressBar>(Res, parent);
}

void ProgressBar::UpdateView(const std::string& info, float fill) {
  txt_Info->SetText(info);
  sld_Fill->SetFill(fill);
}

void ProgressBar::SetCanvasLayer(const std::string& layer) {
  object()->FindBelow<Canvas>()->SetWorld(layer);
}

BuildingConfirm* BuildingConfirm::CreatMe(Object* parent, SimpleCallback okCb, SimpleCallback cancelCb) {
  auto* pair = StagioUtils::CreateObjBinding<BuildingConfirm>(Res, parent);
  pair->OKCb = std::move(okCb);
  pair->CancelCb = std::move(cancelCb);
  pair->btn_OK->SetClick({pair, &BuildingConfirm::OnOK});
  pair->btn_Cancel->SetClick({pair, &BuildingConfirm::OnCancel});
  return pair;
}

void BuildingConfirm::OnOK() {
  OKCb();
  tLog::Log("点击确认", "", 3);
}

void BuildingConfirm::OnCancel() {
  CancelCb();
  tLog::Log("点击取消");
}

}  // namespace KeldSea
