// The place that the fleet is bound for: forget it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/map/controls/MapControlPanel.h"

namespace KeldSea {

class MarkData;

class MapNavControlPanel : public MapControlPanel {
 public:
  using KeldPanelBase::Init;
  void Init(const Shared<MarkData>& markData);
  void SetMarkNav(bool isMark) { IsMarkNav = isMark; }

  Shared<MarkData> NavData;
  bool IsMarkNav = false;  // one of the player's marks stands there too
  SimpleCallback NavEndCb;

 private:
  Child<Text> txt_Pos{this, "root/Pos"};
  Child<Button> btn_End{this, "root/Buttons/NaviEndBtn"};
};

}  // namespace KeldSea
