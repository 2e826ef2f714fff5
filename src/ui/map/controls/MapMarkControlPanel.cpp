#include "ui/map/controls/MapMarkControlPanel.h"

#include "config/IconPaths.h"
#include "game/sea/KeldIslandData.h"

namespace KeldSea {

static const MadeFrom<MapMarkControlPanel> madeMapMarkControlPanel{
    "Prefab/KeldSeaMod/UI/Map/MapControl/MarkControl"};

void MapMarkControlPanel::Init(const Shared<MarkData>& mark) {
  markData = mark;
  CurTagType = mark->Type;
  On_(*btn_Delete, {this, [this] { DeleteCb(markData); }});
  On_(*btn_Nav, {this, [this] { NavCb(markData); }});
  mapTagBtns = MapTagBtn::CreateAll(tags_.Get(), {this, &MapMarkControlPanel::OnTagBtnClick});
  InitShow_();
}

void MapMarkControlPanel::InitShow_() {
  txt_Pos->SetText(CellText_(markData->Pos));
  img_Icon->SetSprite(Icons::Tag + markData->Type);
  MapTagBtn::Choose(mapTagBtns, CurTagType);
}

void MapMarkControlPanel::OnTagBtnClick(const std::string& id) {
  CurTagType = id;
  markData->SetType(id);
  ChangeIconCb(id);
  InitShow_();
}

}  // namespace KeldSea
