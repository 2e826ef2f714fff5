#include "firstmode/screens/maps/SeaAreaMapPanel.h"

#include <algorithm>
#include <cmath>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<SeaAreaMapPanel> madeSeaAreaMapPanel{"Prefab/UI/Panel/Map/SeaAreaMapPanel"};

void VisitTally::CountIfCentral(const PortData& port) {
  if (std::ranges::count(GameConfig::MainPortsType, GameConfig::PortCfg[port.PortID].Str("porttypeid")))
    Count(port.CheckVisited());
}

std::string VisitTally::ToString() const {
  return Format("{0}/{1}", visited, all);
}

void SeaAreaMapPanel::Init(const std::string& areaID, SimpleCallback openWorldMap, SimpleCallback openSeaMap,
                           const PortMapWidget::Click& onPort, const VillageMapWidget::Click& onVillage) {
  const WorldData& world = *Global::GameWorldData;
  const AreaMapData& sea = *world.WorldMapDic.Get(areaID);
  btn_WorldMap->SetClick(std::move(openWorldMap));
  btn_SeaMap->SetClick(std::move(openSeaMap));
  txt_Title->SetText(GameConfig::MapCfg[areaID].Str("randomtypename"));
  ShowIslands_(sea);
  AdornWater_(sea);
  ShowArea(sea, onPort, onVillage);
  if (areaID == world.CurSeaId)
    MarkWidget::CreatMe(orignPos->object())->SetLocalPos(GetPos(world.CurFleetPos));
}

Vector2 SeaAreaMapPanel::GetPos(Vector2 pos) const {
  constexpr Rect Sea = AreaMapData::MapRect;
  return Utils::UnScaleVector2(Utils::ScaleVector2(pos - Sea.Center(), orignPos->Size()),
                               {Sea.width, Sea.height});
}

void SeaAreaMapPanel::ShowIslands_(const AreaMapData& sea) {
  static const Dic<std::string, const char*> Waters{// each region's sea has its own
                                                    {"wld", "E2FFF2"},
                                                    {"jpn", "F2EAFF"},
                                                    {"god", "F4FFE4"},
                                                    {"ice", "D8E6FF"},
                                                    {"ses", "F4F0E4"}};
  constexpr Color Uninhabited{1, 1, 1, 0.66f};  // so that one sees the harbours first
  const std::string& land = GameConfig::TerreinCfg[sea.TerrainID].Str("landforms");
  Color water;
  if (auto* tint = Waters.Find(land); tint && Color::Parse(*tint, water)) img_Water->SetColor(water);
  for (const std::string& layer : {std::string("coast"), land})  // shallow water lies below all islands
    for (auto& island : sea.AreaIslands) {
      Object* drawn = StagioUtils::CreateObj("Prefab/UI/Panel/Map/IslandWidget", orignPos->object());
      auto* picture = drawn->Find<Image>("");
      picture->SetSprite(Format("Sprite/Environment/Preview/{0}_{1}", island->IslandID, layer));
      picture->SetNativeSize();
      if (!sea.GetAreaPorts().Get(island->PortId) && !sea.GetAreaVillages().Get(island->VilliageId))
        picture->SetColor(Uninhabited);
      drawn->SetLocalPos(GetPos(island->Pos));
    }
}

// What a mapmaker draws into empty water: each where most of it is left, or nowhere.
void SeaAreaMapPanel::AdornWater_(const AreaMapData& sea) {
  constexpr float Farthest = 270, Step = 30, Room = 82;
  constexpr float RoseFarthest = 240;  // it is larger, and stays whole
  constexpr Vector2 Name{0, -56};      // of a port, below its island
  std::vector<Vector2> taken;
  for (auto& island : sea.AreaIslands) {
    taken.push_back(GetPos(island->Pos));
    if (sea.GetAreaPorts().Get(island->PortId)) taken.push_back(taken.back() + Name);
  }
  if (sea.AreaMonster) taken.push_back(GetPos(sea.AreaMonster->Pos));
  const auto place = [&taken](Object* drawing, float farthest) {
    float widest = 0;
    for (float x = -farthest; x <= farthest; x += Step)
      for (float y = -farthest; y <= farthest; y += Step) {
        float room = farthest;
        for (Vector2 other : taken) room = std::min(room, Distance(other, {x, y}));
        if (room > widest) widest = room, drawing->SetLocalPos({x, y});
      }
    taken.push_back(drawing->LocalPos());
    return widest;
  };
  place(rose_.Get(), RoseFarthest);
  for (Vector2 point : {Vector2{0, 45}, {45, 0}, {0, -45}, {-45, 0}})
    taken.push_back(rose_->LocalPos() + point);
  for (Object* drawing : afloat_->Children()) drawing->SetActive(place(drawing, Farthest) > Room);
}

void SeaAreaMapPanel::ShowArea(const AreaMapData& sea, const PortMapWidget::Click& onPort,
                               const VillageMapWidget::Click& onVillage) {
  // A port's name stands below it, or above where only there no neighbour is in its way.
  constexpr Vector2 Name{0, 56}, Room{66, 36};
  constexpr float Air = 0.75f;  // between two names, or nobody knows whose each is
  const auto isThere = [&](Vector2 way) { return std::abs(way.x) < Room.x && std::abs(way.y) < Room.y; };
  const auto isCrowded = [&](const auto& home, Vector2 name) {
    return std::ranges::any_of(sea.AreaIslands, [&](auto& other) {
      if (other == home || other->IslandID.starts_with("rock")) return false;
      const Vector2 way = GetPos(other->Pos) - GetPos(home->Pos) - name;
      return isThere(way) || (sea.GetAreaPorts().Get(other->PortId) && isThere((way - Name) * Air));
    });
  };
  VisitTally ports, central, villages;
  for (auto& island : sea.AreaIslands) {
    if (auto port = sea.GetAreaPorts().Get(island->PortId)) {
      auto* marker = PortMapWidget::Creatme(orignPos->object(), GetPos(island->Pos), port, onPort);
      if (isCrowded(island, -Name) && !isCrowded(island, Name)) marker->PutNameAbove();
      ports.Count(port->CheckVisited());
      central.CountIfCentral(*port);
    }
    if (auto village = sea.GetAreaVillages().Get(island->VilliageId)) {
      VillageMapWidget::Creatme(orignPos->object(), GetPos(island->Pos), village, onVillage);
      villages.Count(village->CheckVisited());
    }
  }
  txt_Port->SetText(ports.ToString());
  txt_Village->SetText(villages.ToString());
  txt_CenterIsland->SetText(central.ToString());
  if (!sea.AreaMonster || sea.AreaMonster->CheckDead()) return;
  const Vector2 lair = sea.AreaMonster->Pos;
  tLog::Log(Format("海怪:{0},{1}", lair.x, lair.y));
  MonsterMapWidget::CreatMe(orignPos->object(), GetPos(lair));
  txt_Advice->SetText("一碰到海怪就开战，输了航程就结束。");
}
