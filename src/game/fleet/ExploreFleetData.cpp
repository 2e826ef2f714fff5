/*
 * Keeps the formation, captains, crews, stores and land team of the exploring fleet in step with
 * each other. The formation maps places to ship keys, and the ships themselves are fetched from
 * Game() on each use, so Game() must hold them before a fleet is loaded. Changes to a ship, its
 * captain or its crew mostly run through RefreshData, which rebuilds the ships and then divides
 * their cargo room anew between food and supplies. Captains are recorded in three places, on the
 * ship, in Caps and as an occupation of the sailor, and the methods here change them together.
 */
#include "game/fleet/ExploreFleetData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/sea/KeldIslandData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/TheGame.h"
#include "game/trade/TreasureData.h"

namespace KeldSea {

// The pointer to a member lets one loop add up crews, durability or cargo.
static PairDataInt Sum(const ExploreFleetData& fleet, PairDataInt KeldShipData::* amount) {
  PairDataInt sum;
  for (auto& ship : fleet.GetShipDatas()) sum = sum + (*ship).*amount;
  return sum;
}

// --- New and saved

ExploreFleetData::ExploreFleetData(const std::vector<std::string>& startShips) {
  // Each place gets an entry, with key 0 when no ship is left for it; other methods find an empty
  // place by that 0.
  for (int pos = 1; pos <= KeldConfig::MaxFleetShipNum; ++pos) {
    int key = 0;
    if (pos <= static_cast<int>(startShips.size())) {
      auto ship = std::make_shared<KeldShipData>(startShips[pos - 1]);
      key = Game().AddShip(ship);
      ship->SetWorking();
    }
    ShipDataDic.Set(pos, key);
  }
  // Morale must exist before ResetLandTeam, which hands this same object to the land team.
  MoraleAmount = std::make_shared<PairDataInt>(KeldConfig::MaxMorale, KeldConfig::MaxMorale);
  FlagShipIdx = 1;
  ResetLandTeam();
  FleetMaxCount = KeldGameUtils::FleetShipMaxCount();
  // The share must be set before SetMaxSailor, whose refresh sizes both stores by it; only then do
  // the two SetCurMax calls have a maximum to fill up to.
  FoodSupRat = KeldConfig::StartFoodSupRat;
  SetMaxSailor();
  SupAmount.SetCurMax();
  FoodAmount.SetCurMax();
}

ExploreFleetData::ExploreFleetData(const Json& data) {
  ExploreFleetData::InitFromJson(data);
}

void ExploreFleetData::InitFromJson(const Json& data) {
  FoodAmount = PairDataInt(data["food"].AsString());
  MoraleAmount = std::make_shared<PairDataInt>(data["morale"].AsString());
  SupAmount = PairDataInt(data["supply"].AsString());
  FoodSupRat = data["foodSupRat"].AsFloat();
  FlagShipIdx = data["flag"].AsInt();
  ShipDataDic.Clear();
  for (auto& [pos, key] : data["ships"].Entries()) ShipDataDic.Set(ParseInt(pos), key.AsInt());
  // A key that the save root does not know stops the load here, so the formation never starts with
  // a ship that is missing.
  for (auto& [pos, key] : ShipDataDic)
    if (key != 0 && !Game().AllMyShips.Has(key)) throw ParseError("no ship " + ToText(key));
  // The saved flagship place may hold no ship, in which case another is chosen.
  CheckRefreshFlagShip();
  LandTeam = std::make_shared<LandExploreTeamData>(data["lteam"], MoraleAmount);
  Caps = Split(data["caps"].AsString(), ',');
  // Caps has to be pruned before CheckFleetChange, which drops the land teams whose captain is no
  // longer in Caps.
  std::erase_if(Caps, [](auto& cap) { return !Game().PlayerRoleData->CheckOwnSailor(cap); });
  CheckFleetChange();  // older saves still name captains who have left
  FleetMaxCount = KeldGameUtils::FleetShipMaxCount();
}

Json ExploreFleetData::SaveToJson() {
  Json ships = Json::Object();
  for (auto& [pos, key] : ShipDataDic) ships[ToText(pos)] = key;
  return Json::Object({{"food", FoodAmount.SaveToJson()},
                       {"morale", MoraleAmount->SaveToJson()},
                       {"supply", SupAmount.SaveToJson()},
                       {"foodSupRat", FoodSupRat},
                       {"flag", FlagShipIdx},
                       {"ships", std::move(ships)},
                       {"lteam", LandTeam->SaveToJson()},
                       {"caps", Join(Caps, ",")}});
}

// --- Formation

std::vector<int> ExploreFleetData::GetShips() const {
  std::vector<int> keys;
  for (auto& [pos, key] : ShipDataDic)
    if (key != 0) keys.push_back(key);
  return keys;
}

std::vector<ExploreFleetData::Ship> ExploreFleetData::GetShipDatas() const {
  // Keys without a ship are skipped, so callers may use each entry without a null check.
  std::vector<Ship> ships;
  for (int key : GetShips())
    if (auto ship = Game().GetShip(key)) ships.push_back(ship);
  return ships;
}

int ExploreFleetData::PosOf_(int shipkey) const {
  // Without the test for 0, asking for key 0 would find the first empty place. Places count from
  // 1, so a result above 0 means found.
  for (auto& [pos, key] : ShipDataDic)
    if (key == shipkey && key != 0) return pos;
  return -1;
}

bool ExploreFleetData::IsShipOnFormation(int shipkey) const {
  return PosOf_(shipkey) > 0;
}

int ExploreFleetData::GetShipFormationPos(int shipkey) const {
  int pos = PosOf_(shipkey);
  if (pos < 0) tLog::LogError("该船只未上阵");
  return pos;
}

int ExploreFleetData::GetShipFlag(int shipKey) const {
  int pos = PosOf_(shipKey);
  // Place 3 gives 2, and a ship outside the formation gives -1.
  return pos > 0 ? pos - 1 : -1;
}
int ExploreFleetData::GetShipFlag(const Ship& shipData) const {
  return GetShipFlag(Game().GetShipKey(shipData.get()));
}

int ExploreFleetData::GetEmptyShipPos() const {
  for (auto& [pos, key] : ShipDataDic)
    if (key == 0) return pos;
  return -1;
}

void ExploreFleetData::SetShipFormation(int shipKey, int TargetPos) {
  // An occupied target turns the move into an exchange with the ship there, whether shipKey is
  // already in the formation or comes from outside.
  if (int there = ShipDataDic.Get(TargetPos)) return ExchangeShipFormation(shipKey, there);
  if (int former = PosOf_(shipKey); former > 0) {
    // Moving within the formation empties the old place and takes the flag along: a flagship going
    // from place 2 to an empty place 5 leaves 0 at 2 and sets FlagShipIdx to 5.
    ShipDataDic.Set(former, 0);
    if (FlagShipIdx == former) FlagShipIdx = TargetPos;
  } else if (auto ship = Game().GetShip(shipKey)) {
    ship->SetWorking();
  }
  ShipDataDic.Set(TargetPos, shipKey);
  // The only ship of a fleet is its flagship.
  if (GetShipOnCount() == 1) FlagShipIdx = TargetPos;
  if (GetShipOnCount() > FleetMaxCount) tLog::LogError("上阵船只数超出上限");
  RefreshData();
}

void ExploreFleetData::ExchangeShipFormation(int ship0, int ship1) {
  // Both places are looked up before anything is written, because PosOf_ searches the formation
  // that the next lines change.
  int pos0 = PosOf_(ship0), pos1 = PosOf_(ship1);
  if (pos0 > 0 && pos1 > 0) {
    ShipDataDic.Set(pos0, ship1);
    ShipDataDic.Set(pos1, ship0);
    // The flagship stays the same ship.
    if (FlagShipIdx == pos0)
      FlagShipIdx = pos1;
    else if (FlagShipIdx == pos1)
      FlagShipIdx = pos0;
  } else if (pos0 > 0 || pos1 > 0) {
    // Only one of the two is in the formation, so the other takes its place and the first one
    // leaves. With pos0 = 4 and pos1 = -1, std::max yields 4, the place that exists. FlagShipIdx
    // is untouched, so a ship that comes in for the flagship becomes the flagship.
    int leaving = pos0 > 0 ? ship0 : ship1, coming = pos0 > 0 ? ship1 : ship0;
    if (auto ship = Game().GetShip(coming)) ship->SetWorking();
    ShipDataDic.Set(std::max(pos0, pos1), coming);
    ShipBackOff(leaving);
  }
  RefreshData();
}

void ExploreFleetData::ShipBackOfFormation(int shipKey) {
  // A ship that is not in the formation is logged by this call, and nothing changes.
  int pos = GetShipFormationPos(shipKey);
  if (pos < 0) return;
  ShipDataDic.Set(pos, 0);
  ShipBackOff(shipKey);
  RefreshData();
}

void ExploreFleetData::ShipBackOff(int shipKey) {
  // The crew is added to StockSailor before the ship is cleared, so these sailors are kept for the
  // fleet. The place in the formation is the caller's business, as is RefreshData.
  if (auto ship = Game().GetShip(shipKey)) AddStockSailor(ship->SailorAmount.Cur);
  ClearShipData(shipKey);
}

void ExploreFleetData::ClearShipData(int shipKey) {
  if (auto ship = Game().GetShip(shipKey)) std::erase(Caps, ship->ClearData(Game()));
}

// --- Flagship

ExploreFleetData::Ship ExploreFleetData::GetFlagShipData() const {
  int key = ShipDataDic.Get(FlagShipIdx);
  return key != 0 ? Game().GetShip(key) : nullptr;
}

void ExploreFleetData::CheckRefreshFlagShip() {
  // A flagship that is still there is kept. Otherwise the ship at the lowest occupied place takes
  // over, and an empty formation gives -1.
  if (GetFlagShipData()) return;
  auto ships = GetShips();
  FlagShipIdx = ships.empty() ? -1 : PosOf_(ships.front());
}

std::string ExploreFleetData::GetFleetCap() const {
  if (FlagShipIdx == -1) tLog::Log("当前没有设置旗舰", "", 3);
  auto flagship = GetFlagShipData();
  return flagship ? flagship->Cap : "";
}

std::string ExploreFleetData::GetFleetName() const {
  std::string cap = GetFleetCap();
  return cap.empty() ? "无舰长舰队" : KeldConfig::KXSailorCfg[cap].Str("name") + "舰队";
}

// --- Captains and equipment

void ExploreFleetData::RemoveCap_(const std::string& capId) {
  // Frees the captain in Caps and in his own data; the ship's side has already been changed by the
  // caller through SetCap.
  std::erase(Caps, capId);
  if (auto sailor = Game().GetMySailorData(capId)) sailor->CancelOccupy();
}

bool ExploreFleetData::AddCap(const Ship& ship, const std::string& capId) {
  // SetCap gives back the captain it replaces. He is released before the new one is entered, so
  // naming the same captain again leaves him in Caps once and occupied; the other way round he
  // would be struck off.
  std::string former = ship->SetCap(capId);
  if (!former.empty()) RemoveCap_(former);
  Caps.push_back(capId);
  if (auto sailor = Game().GetMySailorData(capId))
    sailor->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::ExploreFleet));
  RefreshData();
  return true;
}

bool ExploreFleetData::RemoveCap(const Ship& ship) {
  // An empty id stands for no captain. The result tells whether there was one to remove.
  std::string former = ship->SetCap("");
  if (!former.empty()) RemoveCap_(former);
  RefreshData();
  return !former.empty();
}

std::vector<Shared<KeldSailorData>> ExploreFleetData::GetCapsData() const {
  std::vector<Shared<KeldSailorData>> sailors;
  for (auto& cap : Caps)
    if (auto sailor = Game().GetMySailorData(cap)) sailors.push_back(sailor);
  return sailors;
}

bool ExploreFleetData::IsCapFull() const {
  auto ships = GetShipDatas();
  // True for a fleet without ships as well, as with the other checks here that use all_of or
  // none_of.
  return std::all_of(ships.begin(), ships.end(), [](auto& ship) { return ship->CheckCap(); });
}

ExploreFleetData::Equip ExploreFleetData::SetEquip(const Ship& shipData, const Slot& shipSlotData,
                                                   const Equip& equipData) {
  auto former = shipData->SetEquip(shipSlotData, equipData);
  RefreshData();
  return former;
}

ExploreFleetData::Equip ExploreFleetData::DischargeEquip(const Ship& shipData, const Slot& shipSlotData) {
  auto former = shipData->RemoveEquip(shipSlotData);
  RefreshData();
  return former;
}

// --- Crews

PairDataInt ExploreFleetData::GetSailorAmount() const {
  return Sum(*this, &KeldShipData::SailorAmount);
}

void ExploreFleetData::AddSailors(int count) {
  // When the count covers all free berths, every ship is simply filled. This also catches a fleet
  // without ships, whose gap is 0, before the division by their number below.
  if (count >= GetSailorAmount().GetGap()) return SetMaxSailor();
  auto ships = GetShipDatas();
  while (count > 0) {
    // Sailors go round in equal shares of at least 1, and AddSailor tells how many went aboard.
    // With 10 sailors for 3 roomy ships the share is 3, which places 9, and the next round gives
    // the last one to the first ship. As the count is below the free berths, some ship has room in
    // each round and the loop ends.
    int share = std::max(1, count / static_cast<int>(ships.size()));
    for (auto& ship : ships) count -= ship->AddSailor(std::min(share, count));
  }
  RefreshData();
}

void ExploreFleetData::SetMaxSailor() {
  for (auto& ship : GetShipDatas()) ship->SetSailorCount(ship->SailorAmount.Max);
  RefreshData();
}

// Each ship loses its share, rounded up, until all are lost.
void ExploreFleetData::LossSailor(int num) {
  int total = GetSailorAmount().Cur, rest = num;
  if (total == 0) return;
  for (auto& ship : GetShipDatas()) {
    // The product is taken as long long because a loss times a crew could overflow an int. Losing
    // 5 from three crews of 30 gives each a share of 1.67, rounded up to 2; the limit of rest
    // makes the actual losses 2, 2 and 1.
    auto share =
        static_cast<float>(static_cast<long long>(num) * ship->SailorAmount.Cur) / static_cast<float>(total);
    rest -= ship->LossSailor(std::min(CeilToInt(share), rest));
  }
  RefreshData();
}

bool ExploreFleetData::CheckShipSailorArrange() const {
  auto ships = GetShipDatas();
  return std::none_of(ships.begin(), ships.end(), [](auto& ship) { return ship->SailorAmount.Cur == 0; });
}

bool ExploreFleetData::CheckSailorFull() const {
  auto ships = GetShipDatas();
  return std::none_of(ships.begin(), ships.end(), [](auto& ship) { return ship->SailorAmount.GetGap() > 0; });
}

// --- Durability, cargo and treasures

PairDataInt ExploreFleetData::GetEdtAmount() const {
  return Sum(*this, &KeldShipData::EdtAmount);
}
PairDataInt ExploreFleetData::GetCargoAmount() const {
  return Sum(*this, &KeldShipData::CargoAmmount);
}

// Spread by what each ship has left, from the last ship to the first.
void ExploreFleetData::LossSta(int lossSta) {
  auto ships = GetShipDatas();
  int total = GetEdtAmount().Cur;
  // This also covers a fleet with no durability left, so total is above 0 when it divides below.
  if (lossSta >= total) {
    for (auto& ship : ships) ship->SetSta(0);
    return;
  }
  std::reverse(ships.begin(), ships.end());
  for (int loss = lossSta; loss > 0 && !ships.empty();) {
    std::erase_if(ships, [](auto& ship) { return ship->EdtAmount.Cur < 1; });
    // The rate holds for a whole pass, and ReduceSta returns what the ship has left. A loss of 25
    // from ships with 10 and 90 gives 0.25: the last ship loses 23, the first 3, and the loop ends
    // since loss is no longer above 0. If something remains, loss and total have shrunk together
    // and the next pass works out a new rate.
    float rat = static_cast<float>(loss) / static_cast<float>(total);
    for (auto& ship : ships) {
      int before = ship->EdtAmount.Cur;
      int taken = before - ship->ReduceSta(CeilToInt(rat * static_cast<float>(before)));
      loss -= taken;
      total -= taken;
    }
  }
  RefreshData();
}

void ExploreFleetData::Repair() {
  for (auto& ship : GetShipDatas()) ship->Repair();
}

PairDataInt ExploreFleetData::GetTreasureCount() const {
  PairDataInt sum;
  for (auto& ship : GetShipDatas()) sum = sum + ship->GetTreasureCount();
  return sum;
}

std::vector<ExploreFleetData::Treasure> ExploreFleetData::GetTreasures() const {
  std::vector<Treasure> treasures;
  for (auto& ship : GetShipDatas())
    treasures.insert(treasures.end(), ship->Treasures.begin(), ship->Treasures.end());
  return treasures;
}

bool ExploreFleetData::CheckTeasureFull() const {
  auto ships = GetShipDatas();
  return std::all_of(ships.begin(), ships.end(), [](auto& ship) { return ship->CheckTreasureFull(); });
}

void ExploreFleetData::AddTreasure(const Treasure& treasure) {
  // The first ship with room, by its place, takes the treasure.
  for (auto& ship : GetShipDatas())
    if (!ship->CheckTreasureFull()) return ship->AddTreasure(treasure);
  tLog::LogError("探险队珍宝已满，不可获得珍宝");
}

void ExploreFleetData::RemoveTreasure(const Treasure& treasure) {
  for (auto& ship : GetShipDatas())
    if (ship->RemoveTreasure(treasure)) return;
  tLog::LogError("探险队中没有此珍宝");
}

// --- Stores and morale

void ExploreFleetData::SupplyAll() {
  // Crews come first because AddSailors ends in a refresh that sizes the stores again; the fills
  // below then reach the current maximum.
  AddSailors(GetSailorAmount().GetGap());
  SupAmount.SetCurMax();
  FoodAmount.SetCurMax();
}

void ExploreFleetData::RecoverMorale() {
  // Changed in place, since a new object would leave the land team with the old morale.
  MoraleAmount->SetCurMax();
  tLog::Log("恢复所有士气", "", 3);
}

void ExploreFleetData::RefreshData() {
  // The ships must be rebuilt first, as Split_ reads their total cargo room.
  for (auto& ship : GetShipDatas()) ship->BuildData();
  Split_();
}

void ExploreFleetData::Split_() {
  // Only the supplies are rounded and food takes what remains, so both rooms always add up to the
  // cargo: 0.25 of 201 gives 50 for supplies and 151 for food.
  int cargo = GetCargoAmount().Max, supplies = RoundToInt(FoodSupRat * static_cast<float>(cargo));
  auto fit = [this](PairDataInt& store, int room, int Stores::* kind) {
    // What is aboard and what lies in Stock are pooled, the room is filled and the rest goes back.
    // With 120 food aboard, 40 in stock and room for 150, 150 are aboard and 10 stay in stock.
    // Without a Stock, whatever exceeds the room is lost.
    const int all = store.Cur + (Stock ? (*Stock).*kind : 0);
    store = {std::min(all, room), room};
    if (Stock) (*Stock).*kind = all - store.Cur;
  };
  fit(SupAmount, supplies, &Stores::Supplies);
  fit(FoodAmount, cargo - supplies, &Stores::Food);
}

bool ExploreFleetData::ChangeFoodSupRat(float rate) {
  // Written as a negation so that NaN, which fails both comparisons, is refused too. A refused
  // rate leaves share and stores as they were.
  if (!(rate >= 0 && rate <= 0.75f)) {
    tLog::LogError("辎重比配置错误");
    return false;
  }
  FoodSupRat = rate;
  // Both stores are emptied before the split, so the new rooms can be filled from Stock alone and
  // stay empty when there is none.
  SupAmount.SetCur(0);
  FoodAmount.SetCur(0);
  Split_();
  return true;
}

// --- Navigation and land team

void ExploreFleetData::SetNavigation(Shared<KeldSea::NavigationData> navigation) {
  NavigationData = std::move(navigation);
}

int ExploreFleetData::GetFleetSpeed() const {
  return KeldFleetCaculator::CalculatorFleetSpeed(GetShips());
}

void ExploreFleetData::CheckLandTeamChange() {
  // A team whose captain has left the fleet is set to null, while its slot stays in BattleTeams.
  for (auto& [slot, team] : LandTeam->BattleTeams)
    if (team && std::find(Caps.begin(), Caps.end(), team->CapId) == Caps.end()) team = nullptr;
}

int ExploreFleetData::LandTeamLoss() const {
  return KeldLandCalculator::GetLandSoliderLoos(LandTeam->GetSoliderLoss());
}

int ExploreFleetData::LandTeamAccount() {
  // The loss is read before ClearData, because it is worked out from the land team's own count.
  int loss = LandTeamLoss();
  LossSailor(loss);
  LandTeam->ClearData();
  return loss;
}

void ExploreFleetData::ResetLandTeam() {
  LandTeam = std::make_shared<LandExploreTeamData>(MoraleAmount);
}

}  // namespace KeldSea
