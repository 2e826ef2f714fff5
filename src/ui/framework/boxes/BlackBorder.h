// Covers what lies beside the game on wide screens.
#pragma once

#include "ui/framework/PanelBase.h"

class BlackBorder : public PanelBase {
 protected:
  void Init() override { SetSortingOrder(1000); }
};
