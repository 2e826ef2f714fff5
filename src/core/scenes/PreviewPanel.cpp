#include "core/scenes/PreviewPanel.h"

#include "core/views/StagioUtils.h"

static const MadeFrom<PreviewPanel> madePreviewPanel{PreviewPanel::Res};

PreviewPanel* PreviewPanel::CreateMe(SimpleCallback callback) {
  auto* panel = StagioUtils::CreateObjBinding<PreviewPanel>(Res);
  panel->cb_ = std::move(callback);
  return panel;
}

void PreviewPanel::Init() {
  DelayDo({this, [this] { cb_(); }}, 1);
}
