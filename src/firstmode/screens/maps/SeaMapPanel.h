// The first mode's two wide maps: all seas, of which the visited ones can be opened, and the world round
// them. Both tell how far the player has come. MapManager opens and closes them.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class WideMapPanel : public PanelBase {
 protected:
  void ShowBottomInfo();

 private:
  Child<Text> txt_CurSea{this, "root/InfoArea/CurrentFleetPosData"};
  Child<Text> txt_CenterIsland{this, "root/InfoArea/CentralIslandData"};
  Child<Text> txt_ExploreProgress{this, "root/InfoArea/ExplorationAreaData"};
};

class SeaMapPanel : public WideMapPanel {
 public:
  using PanelBase::Init;
  void Init(SimpleCallback_String seaAreaCallback);
  void OnSeaAreaClick(const std::string& seaID);

 private:
  Child<Object> seas_{this, "root/MapContent"}, blanks_{this, "root/Blank"};
  Child<Button> btn_BackSeaArea{this, "root/ToggleBtn"};
  SimpleCallback_String SeaAreaCallback;
};

class WorldMapPanel : public WideMapPanel {
 public:
  using PanelBase::Init;
  void Init(SimpleCallback backSeaMap);

 private:
  Child<Button> btn_SeaMap{this, "root/MapArea/Area (4)"};
};
