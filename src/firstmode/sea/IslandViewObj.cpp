#include "firstmode/sea/IslandViewObj.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "firstmode/records/AreaMapData.h"

static const MadeFrom<PortViewObj> madePortViewObj{PortViewObj::Res, {"Found"}};
static const MadeFrom<VillageViewObj> madeVillageViewObj{VillageViewObj::Res, {"Found"}};

void PortViewObj::Init(const Shared<PortData>& port) {
  data = port;
  Place_(port->Pos, GameConfig::PortCfg[port->PortID].Str("name"), port->CheckVisited());
}

void VillageViewObj::Init(const Shared<VillageData>& village) {
  data = village;
  Place_(village->Pos, Name, village->CheckVisited());
}

IslandViewObj* IslandViewObj::CreateMe(const IslandData& island, Object* parent, AreaMapData& sea) {
  auto* view = StagioUtils::CreateObjBinding<IslandViewObj>(ResPath + island.IslandID, parent);
  view->TerreinId = sea.TerrainID;
  view->SetPos(island.Pos);
  const bool hasPort = island.PortId != "null", hasVillage = island.VilliageId != "null";
  if (hasPort && hasVillage) return tLog::LogError("同时存在港口和村庄"), view;
  if (const Object* landing = view->object()->FindOptional("body/PortPos")) {
    if (hasPort) view->InitPort_(island.PortId, landing->Pos(), sea);
    if (hasVillage) view->InitVilliage_(island.VilliageId, landing->Pos(), sea);
  }
  view->InitLand_(GameConfig::TerreinCfg[sea.TerrainID].Str("landforms"));
  return view;
}

void IslandViewObj::InitPort_(const std::string& portId, Vector2 pos, AreaMapData& sea) {
  PortObj = StagioUtils::CreateObjBinding<PortViewObj>(PortViewObj::Res, object()->Parent());
  PortObj->Init(sea.UpdatePortPos(portId, pos, object()->Find("body/DeparturePos")->Pos(),
                                  object()->Find("body/AABB/DirPos")->Pos()));
  PortObj->SetSprite(PortViewObj::IconOf(portId, TerreinId));
}

std::string PortViewObj::IconOf(const std::string& portId, const std::string& terrainId) {
  const bool isGreat =
      GameConfig::RankDic.Get(GameConfig::PortCfg[portId].Str("class")) >= GameConfig::RankDic.Get("A");
  return GameConfig::TerreinCfg[terrainId].Str(isGreat ? "portA" : "portC");
}

void IslandViewObj::InitVilliage_(const std::string& villageId, Vector2 pos, AreaMapData& sea) {
  VillageObj = StagioUtils::CreateObjBinding<VillageViewObj>(VillageViewObj::Res, object()->Parent());
  VillageObj->Init(sea.UpdataVillagePos(villageId, pos));
  VillageObj->SetSprite(GameConfig::TerreinCfg[TerreinId].Str("villageresids"));
}
