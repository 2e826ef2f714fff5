#include "app/dev/firstmode/simulation/FirstSteward.h"

#include <algorithm>

#include "app/dev/firstmode/simulation/FirstPatron.h"
#include "config/GameConfig.h"
#include "core/views/StagioUtils.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/records/DropManager.h"
#include "firstmode/fleet/RaiseCost.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/IslandViewObj.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/world/GameUtils.h"
#include "firstmode/world/TrialGame.h"

const Dic<std::string, FirstSteward::Outfit> FirstSteward::Outfits{
    {"20010", {"2104:1", "e1032"}},
    {"20106", {"2105:2,2103:1", "e1001"}},
    {"21063", {"2105:2,2103:1", "e1002"}},
    {"20206", {"2105:2,2105:2,2105:2", "e1002"}},
    {"21083", {"2110:3,2105:2,2105:2", "e1002"}},
    {"20305", {"2110:3,2110:3,2105:2,2105:2", "e1002"}},
    {"20307", {"2110:3,2110:3,2110:3,2105:2", "e1002"}},
    {"20406", {"2115:5,2115:3,2110:3,2110:3,2110:3", "e1004"}}};

namespace {

constexpr double MinutesADay = SeaDate::DayOfFrame * 0.02 / 60, MinutesACall = 0.7, MinutesAFight = 1.5;

WorldData& World() {
  return *Global::GameWorldData;
}

// What one load of a port's goods brings in another.
struct Deal {
  Deal(Shared<PortData> from, const Shared<PortData>& to)  // the first may be the open one
      : id(GameConfig::PortCfg[from->PortID].Str("sgoods")) {
    const auto here = std::exchange(World().TownPort, from);
    price = TradeCaculator::CalculateBuyPrice(id);
    World().TownPort = to;
    const int gain = TradeCaculator::CalculateSellPrice(id) - price;
    World().TownPort = here;
    const FleetData& fleet = MyFleetData();
    count = std::min({from->supply, fleet.GetEmptyCargeCount(), fleet.Gold / std::max(1, price)});
    profit = std::max(0, count * gain);
  }
  std::string id;
  int price = 0, count = 0, profit = 0;
};

}  // namespace

// Ports learn where they lie from their islands.
FirstSteward::FirstSteward() {
  if (Global::exploreMain) throw ParseError("the steward begins in a port");
  for (auto& [id, sea] : World().WorldMapDic) {
    Object* model = Object::Make("Model");
    for (auto& island : sea->AreaIslands) IslandViewObj::CreateMe(*island, model, *sea);
    model->Destroy();
  }
  here_ = PlaceOf_(World().TownPort);
}

double FirstSteward::Minutes() const {
  return Days * MinutesADay + Calls * MinutesACall + Fights * MinutesAFight;
}

std::string FirstSteward::Tell() const {
  return Format(
      "day {0}, {1} minutes, {2} pirate fleets; gold: {3} from the story, {4} by trade, {5} from pirates",
      Days, RoundToInt(static_cast<float>(Minutes())), Fights, Given, Traded, Looted);
}

void FirstSteward::PlayStory(Id step) {
  for (std::string id = World().MyGameTask->OpenMainTask, done; done != step;
       id = GameConfig::MainTaskCfg[id].Str("nextstory")) {
    done = id;
    if (Outfits.Has(id)) Earn(id);
    Satisfy_(GameConfig::MainTaskCfg[id].Str("status"));
    const std::string where = Split(GameConfig::MainTaskCfg[id].Str("type") + ",", ',')[1];
    const Port port = World().GetPortData(GameConfig::PortMapCfg.Get(where), where);
    if (!port) continue;  // played with the next one
    if (port != World().TownPort) Load_(port), Call_(port);
    const int gold = MyFleetData().Gold;
    TrialGame::Inherit(id);
    Given += MyFleetData().Gold - gold;
  }
}

// --- Voyages

Vector2 FirstSteward::PlaceOf_(Id sea, Vector2 pos) {
  return StagioUtils::StrToVector2(GameConfig::MapCfg[sea].Str("part")) * AreaMapData::MapRect.width + pos;
}

Vector2 FirstSteward::PlaceOf_(const Port& port) {
  return PlaceOf_(GameConfig::PortMapCfg.Get(port->PortID), port->Pos);
}

int FirstSteward::DaysTo_(Vector2 place, Vector2 from) {
  const float aDay = static_cast<float>(MyFleetData().Speed * SeaDate::DayOfFrame) * GameConfig::KnotUnit;
  return CeilToInt(Distance(from, place) / aDay);
}

std::vector<std::string> FirstSteward::Seas_() {
  auto seas = World().WorldMapDic.Keys();
  std::erase_if(seas, [](auto& id) {
    return GameConfig::MapCfg[id].Int("popneed") > MyFleetData().AllReputation() || MyFleet::IsBarred(id);
  });
  return seas;
}

std::vector<FirstSteward::Port> FirstSteward::Ports_() {
  std::vector<Port> ports;
  for (auto& sea : Seas_())
    for (auto& [id, port] : World().WorldMapDic.Get(sea)->AreaPorts) ports.push_back(port);
  return ports;
}

FirstSteward::Port FirstSteward::Nearest_(const std::function<bool(const Port&)>& fits) const {
  Port nearest;
  for (auto& port : Ports_())
    if (fits(port) && (!nearest || Distance(PlaceOf_(port), here_) < Distance(PlaceOf_(nearest), here_)))
      nearest = port;
  return nearest;
}

void FirstSteward::Sail_(Vector2 place) {
  constexpr int SupplyPrice = 5;
  FleetData& fleet = MyFleetData();
  const int days = DaysTo_(place, here_);
  for (int day = 0; day < days; ++day) {
    World().WorldDate.NextDay();
    fleet.SailorCacheExp();
  }
  fleet.UseGold(std::min(fleet.Gold, days * 2 * FleetCalculator::CalculateFoodDayLoss() * SupplyPrice));
  Days += days;
  here_ = place;
}

void FirstSteward::Call_(const Port& port) {
  Sail_(PlaceOf_(port));
  World().SetCurSea(GameConfig::PortMapCfg.Get(port->PortID));
  World().TownPort = port;
  port->Visited();
  ++Calls;
  for (auto& parcel : std::vector(MyFleetData().CargeList)) {
    Traded += parcel->GetTotalProfits();
    TradeCaculator::Sell(parcel);
  }
  MyFleetData().SailorLevelUp();
}

// --- Trade

void FirstSteward::Load_(const Port& goal) {
  const Deal deal(World().TownPort, goal);
  if (deal.profit == 0) return;
  auto parcel = std::make_shared<GoodsData>(deal.id, deal.count);
  parcel->SetTotalBuyPrice(deal.count * deal.price);
  TradeCaculator::Buy(parcel);
}

// To the port that pays best by the minute, together with the best that can be done from there.
void FirstSteward::Trade_() {
  auto minutes = [](Vector2 from, const Port& to) {
    return DaysTo_(PlaceOf_(to), from) * MinutesADay + MinutesACall;
  };
  const auto ports = Ports_();
  Port best;
  double most = -1;
  for (auto& goal : ports) {
    if (goal == World().TownPort) continue;
    const int profit = Deal(World().TownPort, goal).profit;
    const double way = minutes(here_, goal);
    for (auto& next : ports) {
      if (next == goal) continue;
      const double rate = (profit + Deal(goal, next).profit) / (way + minutes(PlaceOf_(goal), next));
      if (rate > most) most = rate, best = goal;
    }
  }
  Load_(best);
  Call_(best);
}

void FirstSteward::Satisfy_(const std::string& status) {
  FleetData& fleet = MyFleetData();
  const std::string kind = Split(status, ',')[0];
  if (kind == "8") {
    ShipData& ship = *fleet.GetFlagShipData();
    CabinData& cabin = *ship.CabinsOf(GameConfig::CapCabin).at(0);
    while (!GameTaskMgr::CheckStatus_(status))
      if (ship.CanCabinLvUp(cabin))
        Pay_(RaiseCost::Of(cabin)), fleet.UpgradeCabin(cabin);
      else
        Pay_(WorkshopCost::OfLevelUp(ship)), fleet.UpgradeShip(ship);
  }
  while ((kind == "4" || kind == "5") && !GameTaskMgr::CheckStatus_(status)) {
    Trade_();
    for (auto& [id, sailor] : fleet.MySailors)
      if (sailor->CanStarUp() && !Lacks_({}, RaiseCost::Of(*sailor)))
        Pay_(RaiseCost::Of(*sailor)), sailor->StarUp();
  }
}

// --- Ships

bool FirstSteward::Lacks_(Id material, const WorkshopCost& cost) {
  return std::ranges::any_of(cost.materials, [&](auto& one) {
    return (material.empty() || one.first == material) && MyFleetData().MatesBag.Get(one.first) < one.second;
  });
}

// Out to the nearest pirates who carry what is lacking and are weaker than he, and into the nearest port;
// false when there are none.
bool FirstSteward::Hunt_(const WorkshopCost& cost) {
  constexpr float Caution = 1.2f;
  const std::string sea = World().CurSeaId;
  const float power = static_cast<float>(MyFleetData().GetBattlePower());
  Shared<NpcFleetData> prey;
  Vector2 there;
  for (auto& id : Seas_()) {
    World().SetCurSea(id);  // it decides on their level
    for (auto& pirates : World().WorldMapDic.Get(id)->AreaPirate) {
      const Vector2 place = PlaceOf_(id, pirates->Pos);
      if (pirates->CheckDead() || (prey && Distance(place, here_) >= Distance(there, here_))) continue;
      const auto loot = DropManager::GetFleetDrop(pirates->FleetId, GameConfig::Piratefleet).Keys();
      const BattleFleetData enemy(pirates->FleetId, GameConfig::Piratefleet);
      if (std::ranges::any_of(loot, [&](auto& material) { return Lacks_(material, cost); }) &&
          power > Caution * static_cast<float>(BattleCalculator::GetBattleFleetPow(enemy)))
        prey = pirates, there = place;
    }
  }
  World().SetCurSea(sea);
  if (!prey) return false;
  Sail_(there);
  prey->Killed();
  ++Fights;
  const auto loot = DropManager::GetFleetDrop(prey->FleetId, GameConfig::Piratefleet);
  Looted += loot.Get(GameConfig::GoldId);
  GameUtils::GetMaterials(loot, false);
  Call_(Nearest_([](const Port&) { return true; }));
  return true;
}

void FirstSteward::Pay_(const WorkshopCost& cost) {
  constexpr int Patience = 2 * 365;
  const int since = Days;
  // A quarter of his gold buys the next cargo.
  while (MyFleetData().Gold / 4 * 3 < cost.gold || Lacks_({}, cost)) {
    if (Days - since > Patience) {
      std::string lacks = ToText(cost.gold) + " gold";
      for (auto& [id, count] : cost.materials) lacks += Format(", {0} of {1}", count, id);
      throw ParseError(
          Format("the steward has {0} gold and does not come to {1}", MyFleetData().Gold, lacks));
    }
    if (!Lacks_({}, cost) || !Hunt_(cost)) Trade_();
  }
  cost.Pay();
}

// At the nearest workshop that does.
void FirstSteward::Make_(Id what, const WorkshopCost& cost) {
  Pay_(cost);
  const Port yard = Nearest_([&](const Port& port) {
    return std::ranges::count(port->buildShips, what) + std::ranges::count(port->buildEquips, what) > 0;
  });
  const bool isLocked = GameConfig::ShipCfg.Has(what) ? TechnologyEffect::CheckShipLocked(what)
                                                      : TechnologyEffect::CheckEquipLocked(what);
  if (!yard || isLocked) throw ParseError("nobody makes " + what);
  if (yard != World().TownPort) Call_(yard);
}

// With a spare piece, when he has one.
void FirstSteward::Arm_(ShipSlotData& slot, Id gun) {
  FleetData& fleet = MyFleetData();
  if (slot.Equip && slot.Equip->Id == gun) return;
  auto isGun = [&](auto& piece) { return piece->Id == gun; };
  if (std::ranges::none_of(fleet.EquipBag, isGun)) {
    Make_(gun, WorkshopCost::OfEquip(gun));
    fleet.AddEquipToBag(std::make_shared<EquipData>(gun));
  }
  fleet.SetEquip(slot, *std::ranges::find_if(fleet.EquipBag, isGun));
}

// For what it has cost, as workshops do.
void FirstSteward::Sell_(const Shared<ShipData>& ship) {
  FleetData& fleet = MyFleetData();
  if (ship == fleet.GetFlagShipData()) fleet.SetFlagShip(fleet.GetShipFormationPos(fleet.ShipFlags.front()));
  fleet.ShipBackOfFormation(ship);
  fleet.RemoveShipOutBag(ship);
  fleet.AddGold(ship->ShipCfg.Int("price"));
}

void FirstSteward::Earn(Id step) {
  const Outfit outfit = Outfits.Get(step);
  const Port home = World().TownPort;
  FleetData& fleet = MyFleetData();
  auto owned = fleet.AllShips();
  std::erase(owned, fleet.ShipFlags.front());
  Shared<ShipData> flagship;
  for (const std::string& entry : Split(outfit.Ships, ',')) {
    const std::string id = Split(entry, ':')[0];
    auto found = std::ranges::find_if(owned, [&](auto& one) { return one->ID == id; });
    auto ship = found == owned.end() ? nullptr : *found;
    std::erase(owned, ship);
    if (!ship) {
      Make_(id, WorkshopCost::OfShip(id));
      ship = std::make_shared<ShipData>(id);
      if (!owned.empty()) Sell_(owned.front()), owned.erase(owned.begin());
      fleet.AddShipToBag(ship);
      int place = 1;
      while (fleet.ShipDataDic.Has(place)) ++place;
      fleet.SetShipFormation(ship, place);
      if (CountOf(fleet.ShipFlags) > fleet.GetMaxShipCount())
        throw ParseError("so many ships do not follow him yet");
      Refit_();
    }
    while (ship->Level < ParseInt(Split(entry, ':').at(1)))
      Pay_(WorkshopCost::OfLevelUp(*ship)), ship->ShipLvUp();
    Arm_(*ship->SlotsOf(GameConfig::CannonSlot).at(0), outfit.Gun);
    if (!flagship) flagship = ship;
  }
  for (auto& ship : owned) Sell_(ship);
  fleet.SetFlagShip(fleet.GetShipFormationPos(flagship));
  Refit_();
  if (home != World().TownPort) Load_(home), Call_(home);
}

// Officers by the glass, the crew by the head.
void FirstSteward::Refit_() {
  constexpr int Glasses = 6;
  const FleetData& fleet = MyFleetData();
  const int officers = static_cast<int>(fleet.MySailors.Count()), crew = fleet.CurSailorNum;
  MyFleetData().RefreshFleetData();
  FirstPatron::Refit();
  const int hired = static_cast<int>(fleet.MySailors.Count()) - officers;
  Pay_({hired * Glasses * GameConfig::DrinkPrice + (fleet.CurSailorNum - crew) * GameConfig::SailorPrice,
        "null"});
}
