#include "app/dev/firstmode/FirstQuickStart.h"

#include <algorithm>

#include "app/dev/Figures.h"
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/IslandViewObj.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "net/accounts/SaveMgr.h"

static std::string FleetTypeOf(const std::string& id) {
  for (auto& [type, fleets] : GameConfig::NpcFleetCfg)
    if (fleets.Has(id)) return type;
  return {};
}

bool FirstQuickStart::Start(Id sea, Id place, Id enemy, Id with) {
  const std::string home = GameConfig::PortMapCfg.Get(place, GameConfig::VillageMapDic.Get(place));
  const bool isBattle = GameConfig::TaskBattleCfg.Has(enemy) || !FleetTypeOf(enemy).empty();
  if (home.empty() && !isBattle && !GameConfig::MapCfg.Has(sea)) return false;
  NewGame(!home.empty() ? home : GameConfig::MapCfg.Has(sea) ? sea : GameConfig::FirstMap, place, with);
  SaveMgr::IsOffline = true;

  const AreaMapData& here = *Global::GameWorldData->GetCurSeaData();
  SimpleCallback fight = [enemy, isBattle] {
    if (isBattle) Fight_(enemy);
  };
  if (auto port = here.AreaPorts.Get(place))
    Global::Main->LoadPortScene(port, fight);
  else if (auto village = here.AreaVillages.Get(place))
    Global::Main->LoadVillageScene(village);
  else
    Global::Main->LoadExploreScene(fight, {});
  return true;
}

void FirstQuickStart::NewGame(Id sea, Id place, Id with) {
  constexpr const char* EndOfStory = "20999";
  Global::Main->GameData = std::make_shared<GameDataManager>();
  Global::GameWorldData->MyGameTask->OpenMainTask = EndOfStory;
  std::vector<std::pair<std::string, int>> gifts;
  for (auto& entry : with.empty() ? std::vector<std::string>() : Split(with, ';')) {
    auto fields = Split(entry, ',');
    gifts.emplace_back(fields[0], fields.size() > 1 ? ParseInt(fields[1]) : 1);
  }
  // Ships first, so that they are manned and stocked; then the rest, which may also take away.
  auto rest =
      std::ranges::stable_partition(gifts, [](auto& gift) { return GameConfig::ShipCfg.Has(gift.first); });
  std::for_each(gifts.begin(), rest.begin(), [](auto& ship) { Give_(ship.first, ship.second); });
  Man_();
  for (auto& [id, count] : rest) Give_(id, count);
  MoveTo_(sea, place);
}

void FirstQuickStart::Give_(Id id, int count) {
  FleetData& fleet = MyFleetData();
  if (GameConfig::ShipCfg.Has(id)) {
    for (int i = 0; i < count; ++i) {
      auto ship = std::make_shared<ShipData>(id);
      fleet.AddShipToBag(ship);
      fleet.SetShipFormation(ship, CountOf(fleet.ShipFlags) + 1);
    }
  } else if (GameConfig::EquipCfg.Has(id)) {
    for (int i = 0; i < count; ++i) fleet.AddEquipToBag(std::make_shared<EquipData>(id));
  } else if (GameConfig::GoodsCfg.Has(id)) {
    fleet.LoadCargeGoods(std::make_shared<GoodsData>(id, count));
  } else if (GameConfig::SailorCfg.Has(id)) {
    fleet.HireSailor(id);
  } else if (GameConfig::CardCfg.Has(id)) {
    fleet.AddBagCard(id);
  } else if (GameConfig::DiscoveryCfg.Has(id)) {
    fleet.DiscoverObj(id);
  } else if (GameConfig::TechnologyCfg.Has(id)) {
    fleet.StudyTechnology(id);
  } else if (GameConfig::NationDic.Has(id)) {
    fleet.JoinNation(id);
  } else if (GameConfig::MainTaskCfg.Has(id)) {
    GameTaskMgr::JumpMainTask(id);
  } else if (id == GameConfig::FoodId) {
    fleet.ChangeFoodAmount(count);
  } else if (id == GameConfig::WaterId) {
    fleet.ChangeWaterAmount(count);
  } else if (id == "story") {
    Global::GameWorldData->MyGameTask->OpenMainTask = GameConfig::FirstMainTask;
  } else if (id == "days") {
    for (int i = 0; i < count; ++i) Global::GameWorldData->WorldDate.NextDay();
  } else {
    GameUtils::GetMaterials(Format("{0},{1}", id, count), false);
  }
}

// A captain, an engineer and gunners on every ship, in the order in which the story brings them; all berths
// and the supplies' part of the hold are full.
void FirstQuickStart::Man_() {
  FleetData& fleet = MyFleetData();
  auto ids = GameConfig::SailorCfg.Keys();
  auto next = std::ranges::find(ids, "8001");
  for (auto& ship : fleet.ShipFlags)
    for (const char* kind : {GameConfig::CapCabin, GameConfig::EngCabin, GameConfig::CannonCabin})
      for (auto& cabin : ship->CabinsOf(kind)) {
        if (next == ids.end()) break;
        fleet.HireSailor(*next);
        fleet.SetSailor(*cabin, *next++);
      }
  fleet.ChangeSailorNum(fleet.MaxSailorNum);
  fleet.AdjustSailor();
  fleet.RefreshFleetData();
  fleet.LoadFoodWaterAverage(fleet.FoodSupAmount / 2, fleet.FoodSupAmount / 2);
}

// Ports and villages learn where they lie from their islands.
void FirstQuickStart::MoveTo_(Id sea, Id place) {
  WorldData& world = *Global::GameWorldData;
  world.SetCurSea(sea);
  AreaMapData& here = *world.GetCurSeaData();
  here.SetVisited();
  const std::string harbour = place.empty() ? here.AreaPorts.Keys().at(0) : place;
  Object* model = Object::Make("Model");
  for (auto& island : here.AreaIslands) {
    auto* view = IslandViewObj::CreateMe(*island, model, here);
    if (island->PortId == harbour || island->VilliageId == harbour)
      world.SetCurFleetPos(view->object()->Find("body/DeparturePos")->Pos());
  }
  model->Destroy();
  if (auto port = here.AreaPorts.Get(harbour)) port->Visited();
  if (auto village = here.AreaVillages.Get(harbour)) village->Visited();
}

void FirstQuickStart::Fight_(Id enemy) {
  GameEventManager& flow = *Global::Main->GameEvent;
  if (GameConfig::TaskBattleCfg.Has(enemy)) return flow.EnterTaskBattle(enemy, {}, {});
  if (GameConfig::MonsterCfg.Has(enemy)) return flow.EnterMonsterBattle(enemy, {}, {});
  flow.EnterFleetBattle(enemy, FleetTypeOf(enemy), {}, {});
}

// What journeys can count of this mode: `note first:6093`.
static long long FirstModeFigure(const std::string& of) {
  const WorldData& world = *Global::GameWorldData;
  const FleetData& fleet = MyFleetData();
  const Dic<std::string, int> figures{{GameConfig::GoldId, fleet.Gold},
                                      {GameConfig::WaterId, fleet.WaterAmount},
                                      {GameConfig::FoodId, fleet.FoodAmount},
                                      {GameConfig::SailorId, fleet.CurSailorNum},
                                      {GameConfig::AdvReputationId, fleet.AdventureReputation},
                                      {GameConfig::BattleReputationId, fleet.BattleReputation},
                                      {"days", world.WorldDate.GameLastDays},
                                      {"sea", ParseInt(world.CurSeaId)},
                                      {"task", ParseInt(world.MyGameTask->OpenMainTask)},
                                      {"ships", CountOf(fleet.AllShips())},
                                      {"sailors", static_cast<int>(fleet.MySailors.Count())},
                                      {"cargo", fleet.GetGoodsAmount()},
                                      {"durability", fleet.CurSta},
                                      {"title", fleet.FleetTitle},
                                      {"cards", fleet.CardsCollectCount()}};
  for (auto* counts : {&figures, &fleet.MatesBag, &fleet.NationFriend})
    if (const int* count = counts->Find(of)) return *count;
  throw ParseError("the first mode has no figure " + of);
}

[[maybe_unused]] static const bool countsFirstMode = Figures::Add("first", FirstModeFigure);
