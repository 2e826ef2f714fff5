#include "ui/map/controls/MapMarkControlPanel.h"

#include "game/sea/KeldIslandData.h"

namespace KeldSea {

static const MadeFrom<MapMarkControlPanel> made{"Prefab/KeldSeaMod/UI/Map/MapControl/MarkControl"};

void MapMarkControlPanel::Init(const std::shared_ptr<MarkData>& mark) {
  markData = mark;
  CurTagType = mark->Type;
  On_(btn_Delete.Get(), {this, [this] { DeleteCb(markData); }});
  On_(btn_Nav.Get(), {this, [this] { NavCb(markData); }});
  mapTagBtns = MapTagBtn::CreateAll(tags_.Get(), {this, &MapMarkControlPanel::OnTagBtnClick});
  InitShow_();
}

void MapMarkControlPanel::InitShow_() {
  txt_Pos->SetText(CellText_(markData->Pos));
  img_Icon->SetSprite("Sprite/UI/Icon/Icon_tag/" + markData->Type);
  MapTagBtn::Choose(mapTagBtns, CurTagType);
}

void MapMarkControlPanel::OnTagBtnClick(const std::string& id) {
  CurTagType = id;
  markData->SetType(id);
  ChangeIconCb(id);
  InitShow_();
}

}  // namespace KeldSea
