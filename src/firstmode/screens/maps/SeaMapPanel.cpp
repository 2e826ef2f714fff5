#include "firstmode/screens/maps/SeaMapPanel.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/maps/SeaAreaMapPanel.h"

static const MadeFrom<SeaMapPanel> madeSeaMapPanel{"Prefab/UI/Panel/Map/SeaAreaOverviewMapPanel"};
static const MadeFrom<WorldMapPanel> madeWorldMapPanel{"Prefab/UI/Panel/Map/WorldMapPanel"};

void WideMapPanel::ShowBottomInfo() {
  const WorldData& world = *Global::GameWorldData;
  VisitTally seas, central;
  for (auto& [id, sea] : world.WorldMapDic) {
    seas.Count(sea->CheckVisited());
    for (auto& [portId, port] : sea->AreaPorts) central.CountIfCentral(*port);
  }
  txt_CurSea->SetText(GameConfig::MapCfg[world.CurSeaId].Str("randomtypename"));
  txt_ExploreProgress->SetText(seas.ToString());
  txt_CenterIsland->SetText(central.ToString());
}

// In pale ink, for who is sent to a sea that he has not seen yet.
static void NameBlank(const Object& blanks, const Row& sea) {
  constexpr int Side = 5;
  const auto part = Split(sea.Str("part"), ',');
  const int cell = (Side - ParseInt(part.at(1))) * Side + ParseInt(part.at(0));
  blanks.Find<Text>(Format("cell{0}/Text", cell))->SetText(sea.Str("randomtypename"));
}

void SeaMapPanel::Init(SimpleCallback_String seaAreaCallback) {
  const WorldData& world = *Global::GameWorldData;
  SeaAreaCallback = std::move(seaAreaCallback);
  for (auto& [id, sea] : world.WorldMapDic) {
    const Row& row = GameConfig::MapCfg[id];
    auto* button = seas_->Find<Button>(row.Str("area") + "/" + row.Str("part"));
    button->SetClick({this, &SeaMapPanel::OnSeaAreaClick, id});
    button->SetLabel(row.Str("randomtypename"));
    button->object()->SetActive(sea->CheckVisited());
    NameBlank(*blanks_, row);
    if (id == world.CurSeaId) MarkWidget::CreatMe(button->object());
  }
  btn_BackSeaArea->SetClick({this, &SeaMapPanel::OnSeaAreaClick, world.CurSeaId});
  ShowBottomInfo();
}

void SeaMapPanel::OnSeaAreaClick(const std::string& seaID) {
  tLog::Log("点击" + seaID);
  SeaAreaCallback(seaID);
}

void WorldMapPanel::Init(SimpleCallback backSeaMap) {
  btn_SeaMap->SetClick([backSeaMap] { backSeaMap(), tLog::Log("返回当前海域"); });
  ShowBottomInfo();
}
