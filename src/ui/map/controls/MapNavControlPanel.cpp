#include "ui/map/controls/MapNavControlPanel.h"

#include "game/sea/KeldIslandData.h"

namespace KeldSea {

static const MadeFrom<MapNavControlPanel> madeMapNavControlPanel{
    "Prefab/KeldSeaMod/UI/Map/MapControl/NaviControl"};

void MapNavControlPanel::Init(const Shared<MarkData>& markData) {
  NavData = markData;
  On_(*btn_End, {this, [this] { NavEndCb(); }});
  txt_Pos->SetText(CellText_(markData->Pos));
}

}  // namespace KeldSea
