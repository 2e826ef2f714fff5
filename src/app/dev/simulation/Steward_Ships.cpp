// The shipyard, and places and captains for its ships.
#include <algorithm>
#include <functional>

#include "app/dev/simulation/Steward.h"
#include "config/KeldConfig.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

// A place in a fleet, mostly one that is at home: who has it now, and how another ship takes it.
struct Berth {
  Shared<KeldShipData> ship;
  std::function<void(int key)> take;

  int Grade() const { return ship ? KeldConfig::RankDic.Get(ship->Rank) : -1; }
};

static Berth BerthOf(int key, std::function<void(int)> take) {
  return {key ? Game().GetShip(key) : nullptr, std::move(take)};
}

static std::vector<Berth> Berths(const std::string& type, bool alsoAtSea = false) {
  std::vector<Berth> berths;
  if (type == KeldConfig::ExploreShipType) {
    auto& fleet = *Game().FleetData;
    for (int place = 1, left = fleet.GetMaxShipCount(); place <= 8 && left > 0; ++place, --left)
      berths.push_back(BerthOf(fleet.ShipDataDic.Get(place),
                               [&fleet, place](int key) { fleet.SetShipFormation(key, place); }));
  }
  if (type == KeldConfig::TradeShipType)
    for (auto& team : Game().TradeFleet->GetWorkTradeFleets())
      for (int slot = 1; slot <= team->MaxShipCount && (alsoAtSea || team->TeamState == TradeTeamState::Stay);
           ++slot)
        berths.push_back(BerthOf(team->TradeShipsDic.Get(slot),
                                 [=](int key) { TradeTools::TeamSetShip(*team, slot, key); }));
  if (type == KeldConfig::BattleShipType)
    for (auto& team : Game().BattleFleet->AliveBattleTeams())
      for (int place = 1;
           place <= team->MaxShipCount && (alsoAtSea || team->TeamAction == BattleTeamAction::Stay); ++place)
        berths.push_back(BerthOf(team->ShipDataDic.Get(place),
                                 [=](int key) { KeldBattleFleetTools::TeamSetShip(*team, place, key); }));
  return berths;
}

// The first that a ship of this grade makes better: one strong fleet is worth more than three weak ones.
static const Berth* BerthFor(const std::vector<Berth>& berths, int grade) {
  auto berth = std::find_if(berths.begin(), berths.end(), [=](auto& b) { return b.Grade() < grade; });
  return berth == berths.end() ? nullptr : &*berth;
}

static int GradeOf(const std::string& shipId) {
  return KeldConfig::RankDic.Get(KeldConfig::KXShipCfg[shipId].Str("rank"));
}

// Takes what is done from the slips and lays down what is needed most.
void Steward::Shipyard_(bool isOwn) {
  auto& line = *ShipBuildLine::me;
  for (int pos : line.ShipBuildingLs.Keys()) {
    if (!line.ShipBuildingLs.Get(pos)->CheckComplete() || KeldShipDataTools::CheckShipDockFull()) continue;
    auto ship = line.GainShip(pos);
    Game().AddShip(std::make_shared<KeldShipData>(ship->ShipId));
    line.ShipBuildAccount(ship->ShipId, 1);
  }
  while (line.CheckCanbuild()) {
    std::string next = NextShip_(isOwn);
    if (next.empty()) break;
    auto cost = KeldShipDataTools::GetShipBuildMats(next);
    bool isTrader = KeldConfig::KXShipCfg[next].Str("type") == KeldConfig::TradeShipType;
    bool isAsked = IsAsked_("buildship", next) || (isTrader && IsAsked_("business"));
    if (!(isAsked ? Pay_(cost) : Spare_(cost))) break;
    line.AddShip(line.GetEmptyPos(),
                 ShipBuildData::CreatShipBuildData(next, KeldConfig::KXShipCfg[next].Int("time")));
  }
}

// That his next rank asks for, can be built, and does not lie on a slip yet.
std::string Steward::AskedShip_() {
  const int yard = KeldGameUtils::GetMainPortData()->GetBuilding(PortBuildingCfg::BuildingShipyard)->Lv;
  auto slips = ShipBuildLine::me->ShipBuildingLs.Values();
  for (auto& [id, deed] : KeldPlayerAchieveData::me->ChildAchieveDic)
    if (deed->Type == "buildship" && !deed->CheckComplete() &&
        KeldShipDataTools::CheckShipUnlock(deed->Pid, yard) &&
        std::ranges::none_of(slips, [&pid = deed->Pid](auto& ship) { return ship && ship->ShipId == pid; }))
      return deed->Pid;
  return {};
}

// A ship that his next rank asks for; one for an empty place, as good as he can pay; then the best for a
// place that has a poorer one, which he saves for. Who sails himself thinks of his own fleet first, and only
// of what is cheap.
std::string Steward::NextShip_(bool isOwn) {
  if (std::string asked = AskedShip_(); !asked.empty()) return asked;
  const int yard = KeldGameUtils::GetMainPortData()->GetBuilding(PortBuildingCfg::BuildingShipyard)->Lv;
  std::string wish;
  std::vector types{KeldConfig::BattleShipType, KeldConfig::TradeShipType, KeldConfig::ExploreShipType};
  if (isOwn) std::swap(types[0], types[2]);
  if (IsAsked_("business")) std::swap(types[0], types[1]);
  for (std::string type : types) {
    if (!Game().GetAllBagShipsKey_Type(type).empty()) continue;
    auto berths = Berths(type, true);
    bool hasRoom = BerthFor(berths, 0);
    auto ships = KeldShipDataTools::GetAllShips(yard);
    std::stable_sort(ships.begin(), ships.end(), [](auto& a, auto& b) { return GradeOf(a) > GradeOf(b); });
    for (auto& id : ships) {
      if (KeldConfig::KXShipCfg[id].Str("type") != type || !BerthFor(berths, GradeOf(id))) continue;
      const Mats cost = KeldShipDataTools::GetShipBuildMats(id);
      if (hasRoom ? KeldGameUtils::CheckMats(cost) : isOwn && IsCheap_(cost)) return id;
      if (!hasRoom && !isOwn && wish.empty()) wish = id;
    }
  }
  return wish;
}

// Idle ships take the place of nobody, or of a poorer ship, which is sold. Each gets a captain where it needs
// one.
void Steward::ManShips_() {
  Captains_();
  for (auto& team : Game().TradeFleet->TradeTeams) {
    if (team || FreeCaptain_().empty()) continue;
    team = std::make_shared<TradeTeamData>();
    TradeTools::TeamSetCap(*team, FreeCaptain_());
  }
  for (auto& team : Game().BattleFleet->BattleTeams)
    if (!team) team = std::make_shared<KeldBattleTeamData>();

  for (std::string type :
       {KeldConfig::ExploreShipType, KeldConfig::TradeShipType, KeldConfig::BattleShipType})
    for (int key : Game().GetAllBagShipsKey_Type(type)) {
      auto ship = Game().GetShip(key);
      auto berths = Berths(type);
      auto* berth = BerthFor(berths, GradeOf(ship->ID));
      if (!berth) {
        if (!BerthFor(Berths(type, true), GradeOf(ship->ID))) KeldShipDataTools::RecycleShip(ship);
        continue;
      }
      bool needsCaptain = type != KeldConfig::TradeShipType;
      const bool inherits = berth->ship && berth->ship->CheckCap();
      if (needsCaptain && !inherits && FreeCaptain_().empty()) continue;
      berth->take(key);
      if (needsCaptain && !ship->CheckCap()) SetCaptain_(ship);
    }
  for (auto& team : Game().BattleFleet->BattleTeams)
    if (team->GetShips().empty()) team = nullptr;  // nobody can send it out
  Game().FleetData->SetMaxSailor();
}

// The best trained sail, and land, with the player himself.
void Steward::SetCaptain_(const Shared<KeldShipData>& ship) {
  const bool isExplorer = ship->Type == KeldConfig::ExploreShipType;
  const std::string captain = FreeCaptain_(isExplorer);
  if (isExplorer) {
    MyFleet().AddCap(ship, captain);
    MyFleet().CheckFleetChange();
  } else {
    ship->SetCap(captain);
    Game().GetMySailorData(captain)->SetOccupy(
        std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
  }
}

std::string Steward::FreeCaptain_(bool isTrained) {
  auto free = Game().GetEnableSailors();
  if (free.empty()) return "";
  auto rank = [=](auto& sailor) {  // among equals who leads troops best goes ashore, and others go elsewhere
    return std::pair(isTrained ? -sailor->lv : sailor->lv, (sailor->LandBattleSkill() == "0") == isTrained);
  };
  return std::ranges::min(free, {}, rank)->id;
}

// Who is missing, he meets in the pub.
void Steward::Captains_() {
  if (FreeCaptain_().empty() && Game().Gacha->CheckHaskGoldDraw() &&
      Pay_({{KeldConfig::GoldID, -KeldConfig::GoldDrawCost}}))
    KeldGameUtils::GetPoolReward(Game().Gacha->GoldDrawCard());
  for (auto& [id, row] : KeldConfig::KXSailorCfg)
    if (KeldGameUtils::CanCompoundSailor(id)) KeldGameUtils::CompoundSailor(id);
}

void Steward::Repair_(const std::vector<Shared<KeldShipData>>& ships, RepairCostType cost) {
  int damage = KeldShipDataCalculator::CalculatorAllNeedRepairSta(ships);
  if (damage == 0 ||
      !Spare_(KeldGameUtils::ChangeUseMat(KeldShipDataCalculator::CalRepairShipCost(cost, damage))))
    return;
  for (auto& ship : ships) ship->Repair();
}

// What is left over goes into ships: those that fight, the first fleet first, then all others.
void Steward::ShipLevels_() {
  std::vector<Shared<KeldShipData>> ships;
  for (std::string type :
       {KeldConfig::BattleShipType, KeldConfig::ExploreShipType, KeldConfig::TradeShipType})
    for (auto& berth : Berths(type))
      if (berth.ship) ships.push_back(berth.ship);
  auto isAsked = [](auto& ship) { return IsAsked_(KeldShipDataTools::ShipTypeAchieveDic.Get(ship->Type)); };
  std::stable_partition(ships.begin(), ships.end(), isAsked);
  int levels = 0;
  for (auto& ship : ships)
    while (levels < 6 && ship->CanLevelUp() && (isAsked(ship) || Spare_({})) &&
           KeldShipDataTools::CheckShipUpMats(ship->Level + 1)) {
      KeldShipDataTools::ShipLevelUp(ship);
      ++levels;
    }
}

void Steward::Guns_() {
  std::string best;
  auto grade = [](const std::string& id) {
    return KeldConfig::RankDic.Get(KeldConfig::EquipCfg[id].Str("e_rank"));
  };
  for (auto& piece : KeldEquipTools::GetCanBuildEquips())
    if (piece->Type == KeldConfig::CannonSlot && (best.empty() || grade(piece->Id) > grade(best)))
      best = piece->Id;
  for (auto& [key, ship] : Game().AllMyShips) {
    auto slot = ship->Type == KeldConfig::BattleShipType && ship->CheckWorking() ? ship->GetCannonSlotData()
                                                                                 : nullptr;
    if (best.empty() || !slot || (!slot->IsEmpty() && grade(slot->Equip->Id) >= grade(best))) continue;
    if (!Spare_(KeldEquipTools::GetEquipBuildMats(best))) return;
    if (auto old = ship->SetEquip(slot, std::make_shared<KeldEquipData>(best))) {
      Game().AddEquipToBag(old);
      KeldEquipTools::DestoryEquip(old);
    }
  }
}

// --- A fleet for the story. He pays the full price; only the hours on the slip are left out.

// When nobody is free, a warship at home gives up its captain.
static void RecallCaptain() {
  for (auto& team : Game().BattleFleet->AliveBattleTeams())
    for (int key : team->GetShips())
      if (auto ship = Game().GetShip(key); team->TeamAction == BattleTeamAction::Stay && ship->CheckCap())
        return Game().GetMySailorData(ship->SetCap(""))->CancelOccupy();
}

std::string Steward::Buy(const Outfit& outfit) {
  auto berths = Berths(KeldConfig::ExploreShipType);
  if (std::ssize(berths) < outfit.Count) return "room in the fleet";
  berths.resize(static_cast<size_t>(outfit.Count));
  for (auto& berth : berths) {
    auto ship = berth.ship;
    if (berth.Grade() < GradeOf(outfit.Ship)) {
      Captains_();
      if (!ship && FreeCaptain_().empty()) RecallCaptain();
      if (!ship && FreeCaptain_().empty()) return "a captain";
      if (!Pay_(KeldShipDataTools::GetShipBuildMats(outfit.Ship))) return "a ship";
      ship = std::make_shared<KeldShipData>(outfit.Ship);
      berth.take(Game().AddShip(ship));
      if (!ship->CheckCap()) SetCaptain_(ship);
    }
    while (ship->Level < outfit.Level && ship->CanLevelUp()) {
      if (!KeldShipDataTools::CheckShipUpMats(ship->Level + 1)) return "a ship's level";
      KeldShipDataTools::ShipLevelUp(ship);
    }
    for (auto& piece : outfit.Equipment)
      if (!Equip_(ship, piece)) return "equipment " + piece;
  }
  for (auto& ship : MyFleet().GetShipDatas())
    if (!Train_(ship->Cap, outfit.CaptainLevel)) return "a captain's level";
  return {};
}

bool Steward::Equip_(const Shared<KeldShipData>& ship, const std::string& piece) {
  for (auto& [type, slots] : ship->SlotDic)
    for (auto& slot : slots) {
      if (!slot->IsEquipFit(piece) || (slot->Equip && slot->Equip->Id == piece)) continue;
      if (!Pay_(KeldEquipTools::GetEquipBuildMats(piece))) return false;
      MyFleet().SetEquip(ship, slot, std::make_shared<KeldEquipData>(piece));
    }
  return true;
}

bool Steward::Train_(const std::string& captain, int level) {
  using Costs = KeldSailorProgressMgr;
  auto sailor = Game().GetMySailorData(captain);
  while (sailor->lv < level && (sailor->CanLevelUp() || sailor->CanStarUp())) {
    bool needsStar = !sailor->CanLevelUp();
    if (!Pay_(needsStar ? KeldGameUtils::ChangeUseMat(Costs::GetSailorStarUpNeedsDic(sailor->star + 1))
                        : Costs::GetSailorLvUpNeed(sailor->lv)))
      return false;
    needsStar ? sailor->StarUp() : sailor->LevelUp();
  }
  return true;
}

}  // namespace KeldSea
