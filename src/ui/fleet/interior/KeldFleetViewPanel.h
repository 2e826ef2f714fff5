// The canvas that lies before the interior's own camera.
#pragma once

#include "engine/ui/Canvas.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldFleetViewPanel : public KeldPanelBase {
 public:
  void Init(Camera* camera) { canvas_->SetCamera(camera); }

 protected:
  using KeldPanelBase::Init;

 private:
  Child<Canvas> canvas_{this, ""};
};

}  // namespace KeldSea
