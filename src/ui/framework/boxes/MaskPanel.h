// An empty screen that blocks touches while the tutorial leads through a port or village.
#pragma once

#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class MaskPanel : public KeldPanelBase {
 protected:
  void Init() override { SetSortingOrder(UIOrderLayer::UpWindow); }
};

}  // namespace KeldSea
