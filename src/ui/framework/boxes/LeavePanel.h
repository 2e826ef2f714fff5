// The question at the closing window: what no save holds is lost. It lies over everything, scene switches
// included, and the game stands still under it, whatever runs there.
#pragma once

#include "ui/framework/boxes/HintChoicePanel.h"

class LeavePanel : public HintChoicePanel {
 public:
  void Ask();
};
