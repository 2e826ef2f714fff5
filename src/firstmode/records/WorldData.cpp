#include "firstmode/records/WorldData.h"

#include "config/GameConfig.h"
#include "config/SeaFiles.h"
#include "config/WorldMapConfig.h"
#include "core/GameMain.h"
#include "core/SceneMgr.h"
#include "core/tLog.h"
#include "engine/base/Random.h"
#include "firstmode/records/SaveTexts.h"

WorldData::WorldData() : CurSeaId(GameConfig::FirstMap) {
  for (auto& [id, row] : GameConfig::MapCfg)
    WorldMapDic.Set(id, std::make_shared<AreaMapData>(SeaFiles::Of(id)));
  GetCurSeaData()->SetVisited();
  MyGameTask = std::make_shared<GameTaskMgr>();
  MyFleetData = std::make_shared<FleetData>();
  SeasonMgr = std::make_shared<SeasonReportMgr>();
  BuildData_();
}

WorldData::WorldData(const Json& saveData) {
  auto read = [&](const char* key, auto take) {
    try {
      if (!saveData.Has(key)) throw ParseError("is missing");
      take(saveData[key]);
    } catch (const ParseError& error) {
      throw ParseError(Format("world, \"{0}\": {1}", key, error.what()));
    }
  };
  auto within = [](const Json& number, int least, int most) {
    if (number.AsInt() < least || number.AsInt() > most) throw ParseError(number.AsString() + " cannot be");
    return number.AsInt();
  };
  constexpr int Far = 100'000'000;
  read("date", [&](auto& days) { WorldDate = SeaDate(within(days, 0, Far)); });
  read("cseaid", [&](auto& id) { CurSeaId = SaveTexts::Known(GameConfig::MapCfg, id.AsString()); });
  read("fpos", [&](auto& pos) { CurFleetPos = SaveTexts::ReadPos(pos.AsString()); });
  read("windp", [&](auto& pow) { CurWindPow = within(pow, 0, Far); });
  read("windd",
       [&](auto& dir) { CurWindDir = WindDirTag(within(dir, 0, static_cast<int>(WindDirTag::Null))); });
  read("windday", [&](auto& days) { WindDays = within(days, -Far, Far); });
  read("gametask", [&](auto& record) { MyGameTask = std::make_shared<GameTaskMgr>(record); });
  read("seasonmgr", [&](auto& record) { SeasonMgr = std::make_shared<SeasonReportMgr>(record); });
  read("all_map", [&](auto& seas) {
    SaveTexts::Needed(seas, CurSeaId);  // an older game may lack others
    for (auto& id : seas.Keys()) SaveTexts::Known(GameConfig::MapCfg, id);
    for (auto& [id, row] : GameConfig::MapCfg)
      WorldMapDic.Set(id, seas.Has(id) ? std::make_shared<AreaMapData>(SeaFiles::Of(id), seas[id])
                                       : std::make_shared<AreaMapData>(SeaFiles::Of(id)));
  });
  read("all_sailor", [&](auto&) {
    for (auto& [id, record] : SaveTexts::Entries(saveData, "all_sailor"))
      if (AllSailorDic.Set(id, std::make_shared<SailorData>(record))->id != id)
        throw ParseError("sailor " + id + " is another");
  });
  read("fleetdata", [&](auto& record) { MyFleetData = std::make_shared<FleetData>(record, AllSailorDic); });
  BuildData_();
}

void WorldData::BuildData_() {
  // Those whom an older game does not know yet are as in a new one.
  for (auto& [id, row] : GameConfig::SailorCfg) AllSailorDic.Add(id, std::make_shared<SailorData>(id));
  for (auto& [id, row] : GameConfig::PortCfg)
    AllSailorDic.Add(id, std::make_shared<SailorData>(id, SailorData::PortSailorCfg));
  GenAreanPortExData_();
  RegisterTimerEvent();
}

// The calendar is a field of this world, so its callbacks cannot outlive it.
void WorldData::RegisterTimerEvent() {
  WorldDate.OnDayStart.push_back([this](int day) { OnDayEnd(day); });
  WorldDate.OnMonthStart.push_back([this](int month) { OnMonthEnd(month); });
  WorldDate.OnYearStart.push_back([this](int year) { OnYearEnd(year); });
}

// --- What the ports' workshops build

void WorldData::GenAreanPortExData_() {
  auto byArea = [](const Table& table, const char* column) {
    Dic<std::string, FleetData::Ids> lists;
    for (auto& [id, row] : table)
      for (auto& area : Split(row.Str(column), ',')) lists[area].push_back(id);
    return lists;
  };
  auto ships = byArea(GameConfig::ShipCfg, "area"), pieces = byArea(GameConfig::EquipCfg, "e_area");
  for (auto& [id, sea] : WorldMapDic) {
    const std::string& area = GameConfig::MapCfg[id].Str("area");
    if (!ships.Has(area)) continue;
    for (auto& [portId, port] : sea->AreaPorts) ExPortData_(*port, ships[area], pieces[area]);
  }
}

void WorldData::ExPortData_(PortData& pData, const FleetData::Ids& AreaShip,
                            const FleetData::Ids& AreaEquip) {
  const int grade = GameConfig::RankDic.Get(GameConfig::PortCfg[pData.PortID].Str("industrial"));
  auto buildable = [&](FleetData::Ids ids, const Table& table, const char* column) {
    std::erase_if(ids, [&](auto& id) { return GameConfig::RankDic.Get(table[id].Str(column)) > grade; });
    return ids;
  };
  pData.SetBuildShips(buildable(AreaShip, GameConfig::ShipCfg, "rank"));
  pData.SetBuildEquips(buildable(AreaEquip, GameConfig::EquipCfg, "e_rank"));
}

// --- The save

Json WorldData::SceneRecord_() const {
  const std::string scene = Global::Main ? Global::Main->sceneMgr->CurSceneName : "";
  if (scene == SceneMgr::ExploreScene)
    return Json::Object({{"name", scene}, {"seaid", CurSeaId}, {"portid", ""}});
  if (scene == SceneMgr::PortScene && TownPort)
    return Json::Object({{"name", scene}, {"seaid", CurSeaId}, {"portid", TownPort->PortID}});
  tLog::LogError("当前场景不可存档");
  return Json::Object();
}

Json WorldData::SaveToJson() const {
  return Json::Object({{"scene", SceneRecord_()},
                       {"date", WorldDate.GameLastDays},
                       {"cseaid", CurSeaId},
                       {"fpos", Format("{0},{1}", CurFleetPos.x, CurFleetPos.y)},
                       {"windp", CurWindPow},
                       {"windd", static_cast<int>(CurWindDir)},
                       {"windday", WindDays},
                       {"seasonmgr", SeasonMgr->SaveToJson()},
                       {"all_sailor", SaveTexts::SaveMap(AllSailorDic)},
                       {"all_map", SaveTexts::SaveMap(WorldMapDic)},
                       {"gametask", MyGameTask->SaveToJson()},
                       {"fleetdata", MyFleetData->SaveToJson()}});
}

Json WorldData::SaveMini() const {
  return Json::Object({{"date", WorldDate.GameLastDays},
                       {"port", TownPort->PortID},
                       {"sea", CurSeaId},
                       {"power", MyFleetData->GetBattlePower()},
                       {"mtask", MyFleetData->MainTask ? MyFleetData->MainTask->Id : ""}});
}

// --- Time passes

void WorldData::OnDayEnd(int Day) {
  SailEventMgr::CheckSailEvent(Day);
  SeasonReportMgr::CheckSeason(Day);
  WindOnDayEnd(Day);
}

void WorldData::WindOnDayEnd(int) {
  if (--WindDays <= 0) InitWind();
}

void WorldData::InitWind() {
  const Row& sea = GameConfig::MapCfg[CurSeaId];
  auto draw = [&](const char* column) { return ParseInt(Random::Game().OneOf(Split(sea.Str(column), ','))); };
  CurWindDir = WindDirTag(draw("windd"));
  CurWindPow = draw("windp");
  WindDays = Random::Game().Range(4, 7);
  tLog::Log(Format("初始化风向：{0}天", WindDays), "更换风向");
}

void WorldData::OnMonthEnd(int Month) {
  for (auto& [id, sea] : WorldMapDic)
    for (auto& [portId, port] : sea->AreaPorts) port->PortRefresh(Month);
  MyFleetData->RefreshPlunder(Month);
}

void WorldData::RefreshWorldData() {
  for (auto& [id, sea] : WorldMapDic) {
    for (auto* fleets : {&sea->AreaPirate, &sea->AreaMecFleet, &sea->AreaWarFleet})
      for (auto& fleet : *fleets) fleet->Refresh();
    if (sea->AreaMonster) sea->AreaMonster->Refresh();
  }
}

// --- Where the fleet is

Shared<PortData> WorldData::GetPortData(const std::string& mapId, const std::string& portId) const {
  auto sea = WorldMapDic.Get(mapId);
  return sea ? sea->AreaPorts.Get(portId) : nullptr;
}

std::vector<Shared<AreaMapData>> WorldData::GetCurSeaAreaMaps() const {
  std::vector<Shared<AreaMapData>> seas;
  for (auto& [id, row] : GameConfig::MapCfg)
    if (row.Str("area") == GameConfig::MapCfg[CurSeaId].Str("area")) seas.push_back(WorldMapDic.Get(id));
  return seas;
}

Vector2 WorldData::GetCurMapGridIdx() const {
  return {std::trunc(CurFleetPos.x / WorldMapConfig::GridPixSize),
          std::trunc(CurFleetPos.y / WorldMapConfig::GridPixSize)};
}

// A new game's fleet has no place yet: its first port learns its own only when the sea is shown.
Vector2 WorldData::GetExitPortPos() const {
  if (CurFleetPos.SqrLength() >= 1e-10f) return CurFleetPos;
  return GetPortData(GameConfig::FirstMap, GameConfig::FirstPort)->ExitPos;
}

void WorldData::OnEnterPort(const PortData& portData) {
  if (Global::exploreMain && MyFleetData->TargetPort == portData.PortID) MyFleetData->CancelNavigation();
}

void WorldData::OnEnterVillage(const VillageData& villageData) {
  if (MyFleetData->TargetVillage == villageData.vid) MyFleetData->CancelNavigation();
}
