#include "firstmode/screens/maps/MapWidgets.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/IslandViewObj.h"

static const MadeFrom<MarkWidget> madeMarkWidget{MarkWidget::ResPath},
    madeMonsterMark{MonsterMapWidget::ResPath};
static const MadeFrom<PortMapWidget> madePortMapWidget{PortMapWidget::ResPath};
static const MadeFrom<VillageMapWidget> madeVillageMapWidget{VillageMapWidget::ResPath};

template <class Marker>
static Marker* MarkerAt(const char* res, Object* parent, Vector2 pos) {
  auto* marker = StagioUtils::CreateObjBinding<Marker>(res, parent);
  marker->SetLocalPos(pos);
  return marker;
}

static const std::string& TerrainOfSea(const std::string& seaId) {
  return GameConfig::MapCfg[seaId].Str("terrainid");
}

MarkWidget* MarkWidget::CreatMe(Object* parent) {
  return MarkerAt<MarkWidget>(ResPath, parent, {});
}

MarkWidget* MonsterMapWidget::CreatMe(Object* parent, Vector2 pos) {
  return MarkerAt<MarkWidget>(ResPath, parent, pos);
}

PortMapWidget* PortMapWidget::Creatme(Object* parent, Vector2 pos, Shared<PortData> port, Click OnClick) {
  auto* marker = MarkerAt<PortMapWidget>(ResPath, parent, pos);
  marker->btn_Main->SetClick([port, OnClick] { OnClick(port); });
  marker->Show(*port);
  return marker;
}

// What can be tapped stays under the name.
void PortMapWidget::PutNameAbove() {
  const Vector2 up{0, txt_Specialty->object()->ActiveSelf() ? 116.0f : 92.0f};
  for (auto* line : {&txt_PortName, &txt_Specialty})
    (*line)->object()->SetLocalPos((*line)->object()->LocalPos() + up);
  btn_Main->object()->SetLocalPos(-btn_Main->object()->LocalPos());
}

void PortMapWidget::Show(const PortData& port) {
  const Row& row = GameConfig::PortCfg[port.PortID];
  txt_PortName->SetText(row.Str("name") + " " + row.Str("class"));
  txt_Specialty->object()->SetActive(port.CheckVisited());
  txt_Specialty->SetText(port.CheckVisited() ? "特产: " + GameConfig::GoodsCfg.Get(row.Str("sgoods"))->good
                                             : "");
  img_Port->SetSprite(Icons::Port + PortViewObj::IconOf(port.PortID, TerrainOfSea(row.Str("area"))));
  img_Port->SetGray(port.CheckVisited() ? 0 : 1);
  img_Nation->SetSprite(Icons::Banner + port.nation);
  img_Nation->object()->SetActive(port.nation != GameConfig::NationNon);
  img_Task->object()->SetActive(GameTaskMgr::CheckPortTask(port.PortID));
  InvestInfo->SetActive(std::ranges::count(MyFleetData().InvestPorts, port.PortID) > 0);
}

VillageMapWidget* VillageMapWidget::Creatme(Object* parent, Vector2 pos, Shared<VillageData> village,
                                            Click onClick) {
  auto* marker = MarkerAt<VillageMapWidget>(ResPath, parent, pos);
  marker->btn_Main->SetClick([village, onClick] { onClick(village); });
  marker->Show(*village);
  return marker;
}

void VillageMapWidget::Show(const VillageData& village) {
  const Row& terrain = GameConfig::TerreinCfg[TerrainOfSea(GameConfig::VillageMapDic.Get(village.vid))];
  txt_ExploreInfo->SetText(village.CheckDiscoveryed() ? "村庄（已探索）" : "村庄 ");
  img_Village->SetSprite(Icons::Port + terrain.Str("villageresids"));
  img_Village->SetGray(village.CheckVisited() ? 0 : 1);
}
