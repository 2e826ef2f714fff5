// The chart of one first-mode sea: its islands, ports, village and monster, the fleet if it is there, and how
// much of it the player has found. MapManager opens and closes it.
#pragma once

#include "engine/ui/Element.h"
#include "firstmode/screens/maps/MapWidgets.h"
#include "ui/framework/PanelBase.h"

class AreaMapData;

// How many of some kind of places the player has visited.
struct VisitTally {
  void Count(bool isVisited) { ++all, visited += isVisited; }
  void CountIfCentral(const PortData& port);
  std::string ToString() const;
  int visited = 0, all = 0;
};

class SeaAreaMapPanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const std::string& areaID, SimpleCallback openWorldMap, SimpleCallback openSeaMap,
            const PortMapWidget::Click& onPort, const VillageMapWidget::Click& onVillage);

  Vector2 GetPos(Vector2 pos) const;  // of a place of the sea, on the chart

 private:
  void ShowIslands_(const AreaMapData& sea);
  void AdornWater_(const AreaMapData& sea);
  void ShowArea(const AreaMapData& sea, const PortMapWidget::Click& onPort,
                const VillageMapWidget::Click& onVillage);

  Child<Button> btn_SeaMap{this, "root/ToggleBtn"}, btn_WorldMap{this, "root/WordToggleBtn"};
  Child<Text> txt_CenterIsland{this, "root/InfoArea/CentralIslandData"},
      txt_Port{this, "root/InfoArea/PortData"};
  Child<Text> txt_Village{this, "root/InfoArea/VillageData"}, txt_Title{this, "root/Title"},
      txt_Advice{this, "root/Advice"};
  Child<Image> img_Water{this, "root/Water"};
  Child<Object> afloat_{this, "root/Water/Afloat"}, rose_{this, "root/Water/Rose"};
  Child<Element> orignPos{this, "root/Orign"};
};
