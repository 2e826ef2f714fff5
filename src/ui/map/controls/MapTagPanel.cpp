#include "ui/map/controls/MapTagPanel.h"

namespace KeldSea {

static const MadeFrom<MapTagPanel> madeMapTagPanel{"Prefab/KeldSeaMod/UI/Map/MapTagPanel"};

void MapTagPanel::Init(const std::string& tagId, bool isShowDel) {
  IsShowDel = isShowDel;
  CurTagType = tagId;
  On_(*btn_Delete, {this, [this] { DleCb(); }});
  On_(*btn_Ok, {this, [this] { OkCb(CurTagType); }});
  btn_Delete->object()->SetActive(isShowDel);
  mapTagBtns = MapTagBtn::CreateAll(tags_.Get(), {this, &MapTagPanel::OnTagBtnClick});
  MapTagBtn::Choose(mapTagBtns, CurTagType);
}

void MapTagPanel::SetPanelPos(bool isUp) {
  MapControlPanel::SetPanelPos(isUp);
  root_->SetAt({0, isUp ? -50.0f : 50.0f});
}

void MapTagPanel::OnTagBtnClick(const std::string& id) {
  CurTagType = id;
  ChangeCb(id);
  MapTagBtn::Choose(mapTagBtns, CurTagType);
}

}  // namespace KeldSea
