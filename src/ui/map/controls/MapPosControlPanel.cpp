#include "ui/map/controls/MapPosControlPanel.h"

namespace KeldSea {

static const MadeFrom<MapPosControlPanel> madeMapPosControlPanel{
    "Prefab/KeldSeaMod/UI/Map/MapControl/BlankControl"};

void MapPosControlPanel::Init() {
  MapControlPanel::Init();
  On_(*btn_Mark, {this, [this] { MarkCb(ClickPos); }});
  On_(*btn_Nav, {this, [this] { NavCb(ClickPos); }});
}

void MapPosControlPanel::RefreshData(Vector2 pos) {
  ClickPos = pos;
  txt_Pos->SetText(CellText_(pos));
}

}  // namespace KeldSea
