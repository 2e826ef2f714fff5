/*
 * Starts a trial game at a requested sea, place or enemy, and separately answers the script's
 * queries for numbers of the running game. Start checks the ids before TrialGame::Begin, since
 * nothing may change on failure, and then loads a port, a village or the open sea. A battle
 * travels along as a callback of the scene load, and Fight_ decides which kind it is.
 * FirstModeFigure reads the game through Global::GameWorldData, which Start also relies on once
 * the game has begun.
 */
#include "app/dev/firstmode/FirstQuickStart.h"

#include "app/dev/Figures.h"
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/TrialGame.h"
#include "net/accounts/SaveMgr.h"

// An empty result also serves Start as the sign that an id is no fleet.
static std::string FleetTypeOf(const std::string& id) {
  for (auto& [type, fleets] : GameConfig::NpcFleetCfg)
    if (fleets.Has(id)) return type;
  return {};
}

bool FirstQuickStart::Start(Id sea, Id place, Id enemy, Id with) {
  const std::string home = GameConfig::PortMapCfg.Get(place, GameConfig::VillageMapDic.Get(place));
  const bool isBattle = GameConfig::TaskBattleCfg.Has(enemy) || !FleetTypeOf(enemy).empty();
  if (home.empty() && !isBattle && !GameConfig::MapCfg.Has(sea)) return false;
  // The place's own sea wins over the sea asked for; with neither, an enemy alone is met on
  // FirstMap.
  TrialGame::Begin(!home.empty()                 ? home
                   : GameConfig::MapCfg.Has(sea) ? sea
                                                 : GameConfig::FirstMap,
                   place, with);
  SaveMgr::IsOffline = true;

  const AreaMapData& here = *Global::GameWorldData->GetCurSeaData();
  // Id is a reference, but capturing it by value copies the string, so the callback can outlive
  // the caller's argument.
  SimpleCallback fight = [enemy, isBattle] {
    if (isBattle) Fight_(enemy);
  };
  const bool needsPort = FleetTypeOf(enemy) == GameConfig::Royalfleet;  // that battle ends in its town
  // Only the port and sea loaders take the callback, so a battle asked for in a village opens on
  // the sea.
  if (auto port =
          here.AreaPorts.Get(needsPort && !here.AreaPorts.Has(place) ? here.AreaPorts.Keys().at(0) : place))
    Global::Main->LoadPortScene(port, fight);
  else if (auto village = here.AreaVillages.Get(place); village && !isBattle)
    Global::Main->LoadVillageScene(village);
  else
    Global::Main->LoadExploreScene(fight, {});
  return true;
}

void FirstQuickStart::Fight_(Id enemy) {
  GameEventManager& flow = *Global::Main->GameEvent;
  // A task battle matches by its own id or by its enemyfleet and is tried first, so a fleet that
  // belongs to one is fought as that task's battle.
  for (auto& [id, battle] : GameConfig::TaskBattleCfg)
    if (id == enemy || battle.Str("enemyfleet") == enemy) return flow.EnterTaskBattle(id, {}, {});
  if (GameConfig::MonsterCfg.Has(enemy)) return flow.EnterMonsterBattle(enemy, {}, {});
  flow.EnterFleetBattle(enemy, FleetTypeOf(enemy), {}, {});
}

// What journeys can count of this mode: `note first:6093`.
static long long FirstModeFigure(const std::string& of) {
  if (!Global::GameWorldData) throw ParseError("no game of the first mode has begun");
  const WorldData& world = *Global::GameWorldData;
  // Dropping two bits of a 64-bit hash keeps the result from turning negative. std::hash promises
  // equal values only within one run, so these figures cannot be compared across runs.
  if (of == "world")  // a fingerprint of all that is saved
    return static_cast<long long>(std::hash<std::string>()(world.SaveToJson().Write()) >> 2);
  const FleetData& fleet = MyFleetData();
  int learned = 0;
  for (auto& [id, isLearned] : fleet.TechnologyTree) learned += isLearned;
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
                                      {"power", fleet.GetBattlePower()},
                                      {"stores", fleet.FoodSupAmount},
                                      {"berths", fleet.MaxSailorNum},
                                      {"spare-gear", CountOf(fleet.EquipBag)},
                                      {"title", fleet.FleetTitle},
                                      {"nation", ParseInt(fleet.Nation)},
                                      {"owner", world.TownPort ? ParseInt(world.TownPort->nation) : 0},
                                      {"invested", CountOf(fleet.InvestPorts)},
                                      {"level", fleet.GetFlagShipData()->Level},
                                      {"learned", learned},
                                      {"cards", fleet.CardsCollectCount()}};
  // The first table with the name wins, so the figures above hide a bag entry of the same id. A
  // name found in none of them throws instead of counting as 0.
  for (auto* counts : {&figures, &fleet.MatesBag, &fleet.NationFriend})
    if (const int* count = counts->Find(of)) return *count;
  throw ParseError("the first mode has no figure " + of);
}

[[maybe_unused]] static const bool countsFirstMode = Figures::Add("first", FirstModeFigure);
