/*
 * Carries out what the player does with ships: finding where they serve, raising, building,
 * repairing, selling and manning them. Ships are looked up by key through Game(), and the fleets
 * are searched for that key. Actions that cost something check first, pay next and change the ship
 * last, while the formulas come from KeldShipDataCalculator. Changes to crews end with BuildData,
 * because speed depends on the hands aboard.
 */
#include "game/fleet/KeldShipDataTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

using Ids = std::vector<std::string>;

const Dic<std::string, std::string> KeldShipDataTools::ShipTypeAchieveDic = {
    {KeldConfig::ExploreShipType, "explorefleet"},
    {KeldConfig::TradeShipType, "businessfleet"},
    {KeldConfig::BattleShipType, "warfleet"}};

static bool Contains(const std::vector<int>& keys, int key) {
  return std::find(keys.begin(), keys.end(), key) != keys.end();
}

// --- Where a ship serves

bool KeldShipDataTools::CheckShipInExploreFleet(int key) {
  return Contains(Game().FleetData->GetShips(), key);
}

// Positions count from 1, and -1 means that no team has the ship. Empty places are skipped but
// still counted, so a ship in the third place gets 3 even if the second is empty.
int KeldShipDataTools::CheckShipInTradeFleetPos(int key) {
  auto& teams = Game().TradeFleet->TradeTeams;
  for (size_t i = 0; i < teams.size(); ++i)
    if (teams[i] && Contains(teams[i]->GetShipKeys(), key)) return static_cast<int>(i) + 1;
  return -1;
}

// Counts like the trade fleet: from 1, with -1 for none.
int KeldShipDataTools::CheckShipInBattleFleetPos(int key) {
  auto& teams = Game().BattleFleet->BattleTeams;
  for (size_t i = 0; i < teams.size(); ++i)
    if (teams[i] && Contains(teams[i]->GetShips(), key)) return static_cast<int>(i) + 1;
  return -1;
}

KeldShipDataTools::Ships KeldShipDataTools::GetShipsFromKey(const std::vector<int>& keys) {
  Ships ships;
  // One entry per key, in the order of the keys.
  for (int key : keys) ships.push_back(Game().GetShip(key));
  return ships;
}

// --- Levels

static KeldGameUtils::Mats LevelCost(int shipLv) {
  // The row of a level holds the price of reaching it, so callers pass the present level plus one.
  return KeldGameUtils::ChangeUseMat(
      KeldGameUtils::GetMatsDic(KeldConfig::KXShipUpCfg[ToText(shipLv)].AsString()));
}

bool KeldShipDataTools::CheckShipUpMats(int shipLv) {
  return KeldGameUtils::CheckMats(LevelCost(shipLv));
}
void KeldShipDataTools::UseShipUpNeed(int shipLv) {
  KeldGameUtils::UseMats(LevelCost(shipLv), true);
}

void KeldShipDataTools::ShipLevelUp(const Ship& ship) {
  if (!ship->CanLevelUp()) return tLog::LogError("船只无法升级");
  if (!CheckShipUpMats(ship->Level + 1)) return tLog::LogError("船只升级材料不足");
  // Pay before LevelUp: afterwards Level + 1 would name the row of the next step.
  UseShipUpNeed(ship->Level + 1);
  ship->LevelUp();
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXShipLvUp);
  // Must follow LevelUp, since the new level is what gets reported.
  KeldAchieveTools::AchieveCount(ShipTypeAchieveDic.Get(ship->Type), ship->Level);
  // An exploring ship in service is part of the fleet's data, which has to be refreshed with its
  // new values.
  if (ship->CheckWorking() && ship->Type == KeldConfig::ExploreShipType) Game().FleetData->RefreshData();
}

// --- Building

Dic<std::string, int> KeldShipDataTools::GetShipBuildMats(const std::string& shipId) {
  auto& row = KeldConfig::KXShipCfg[shipId];
  Dic<std::string, int> cost;
  // Pairs each price column of the hull with its material. Columns of "0" are left out, and the
  // amounts are negative because they are to be taken away.
  for (auto [column, mat] : {std::pair{"gold", KeldConfig::GoldID},
                             {"wood", KeldConfig::WoodId},
                             {"copper", KeldConfig::CopperId},
                             {"iron", KeldConfig::IronId},
                             {"silver", KeldConfig::SilverId}})
    if (row.Str(column) != "0") cost.Set(mat, -row.Int(column));
  return cost;
}

template <class F>
static Ids ShipsThat(F fit) {
  // Keeps the order of the ship table. The test gets the "build" column and the whole row.
  Ids ids;
  for (auto& [id, row] : KeldConfig::KXShipCfg)
    if (fit(row.Str("build"), row)) ids.push_back(id);
  return ids;
}

Ids KeldShipDataTools::GetAllBuildShip() {
  return ShipsThat([](auto& build, auto&) {
    return build == KeldConfig::ShipBuild_Force || build == KeldConfig::ShipBuild_Paper;
  });
}
Ids KeldShipDataTools::GetBuildTypeShip(const std::string& type) {
  return ShipsThat([&](auto& build, auto&) { return build == type; });
}
Ids KeldShipDataTools::GetNewShips(int lv) {
  // Takes exactly this level, so the list holds what a shipyard gains on reaching it; ships built
  // from drawings are left out.
  return ShipsThat(
      [=](auto& build, auto& row) { return build != KeldConfig::ShipBuild_Paper && row.Int("blv") == lv; });
}
Ids KeldShipDataTools::GetAllShips(int lv) {
  // Takes all levels up to this one, but only the ShipBuild_Force kind.
  return ShipsThat(
      [=](auto& build, auto& row) { return build == KeldConfig::ShipBuild_Force && row.Int("blv") <= lv; });
}

static std::string BuildType(const std::string& shipId) {
  return KeldConfig::KXShipCfg[shipId].Str("build");
}

bool KeldShipDataTools::CheckShipUnlock(const std::string& shipId, int shipyardLv) {
  std::string build = BuildType(shipId);
  // The first kind needs only the shipyard's level; drawings need the level and enough fragments.
  // Any other kind stays locked.
  if (build == KeldConfig::ShipBuild_Force) return CheckShipBuildLv(shipId, shipyardLv);
  return build == KeldConfig::ShipBuild_Paper && CheckShipBuildLv(shipId, shipyardLv) &&
         CheckShipPapperEnough(shipId);
}

bool KeldShipDataTools::CheckShipBuildLv(const std::string& shipId, int lv) {
  return lv >= KeldConfig::KXShipCfg[shipId].Int("blv");
}

bool KeldShipDataTools::CheckShipPapperEnough(const std::string& shipId) {
  // Only ships built from drawings may be asked about; for others this logs an error and answers
  // false. CheckShipUnlock therefore tests the kind first.
  if (BuildType(shipId) == KeldConfig::ShipBuild_Paper)
    return KeldForceData::Me->GetShipFragCount(shipId) >= KeldConfig::ShipFragMaxCount;
  tLog::LogError("该船只不需要建造图纸：" + shipId);
  return false;
}

// --- The dock

bool KeldShipDataTools::CheckShipDockFull() {
  return static_cast<int>(Game().GetAllBagShips().size()) >= KeldConfig::MaxShipDockCount;
}

bool KeldShipDataTools::CheckDownShipDockFull() {
  // True means that the ship can't be taken out of service, and the player has already been told.
  if (!CheckShipDockFull()) return false;
  KeldUIManager::FloatingHint("船坞内船只数已达上限，不可下阵船只", true);
  return true;
}

bool KeldShipDataTools::CheckShipDockEmpty() {
  return Game().GetAllBagShips().empty();
}

// --- Repairs and selling

// Pays for as much of the damage as the player can. The points bought.
static int BuyRepair(int need, RepairCostType costType) {
  if (need == 0) {
    KeldUIManager::FloatingHint("船只耐久不需要修理", true);
    return 0;
  }
  // With 100 points missing and means for 60, 60 are bought and the hint says that the repair is
  // incomplete.
  int amount = std::min(need, KeldShipDataCalculator::CalRepairMaxSta(costType));
  if (amount == 0) {
    KeldUIManager::FloatingHint("资源不足，未完成修复", true);
    return 0;
  }
  // The materials are gone from here on, so the caller has to hand out all the points returned.
  KeldGameUtils::UseMats(
      KeldGameUtils::ChangeUseMat(KeldShipDataCalculator::CalRepairShipCost(costType, amount)), true);
  KeldUIManager::FloatingHint(amount < need ? "资源不足，未完成全部修复" : "船只修复完成", true);
  return amount;
}

void KeldShipDataTools::RepairShip(const Ship& ship, RepairCostType costType) {
  RepairAllShip({ship}, costType);
}

void KeldShipDataTools::RepairAllShip(const Ships& ships, RepairCostType costType) {
  // One payment covers the damage of all ships together, so the price is rounded once and a single
  // hint appears.
  int rest = BuyRepair(KeldShipDataCalculator::CalculatorAllNeedRepairSta(ships), costType);
  for (auto& ship : ships) {
    // Ships are served in list order: if 30 and 50 points are missing and 60 were bought, the
    // first gets 30 and the second the other 30. No more than the total damage is bought, so no
    // points are left over.
    int share = std::min(rest, KeldShipDataCalculator::CalculatorNeedRepairSta(*ship));
    ship->AddSta(share);
    rest -= share;
  }
}

int KeldShipDataTools::GetShipRecycleGold(const KeldShipData& ship) {
  // Only the hull's gold price counts; other materials and levels bring nothing.
  return RoundToInt(KeldConfig::ShipSellGoldRat * static_cast<float>(ship.ShipCfg->Int("gold")));
}

void KeldShipDataTools::RecycleShip(const Ship& ship) {
  int key = Game().GetShipKey(ship.get());
  if (key == 0) return;  // sold already
  // Removed before the gold is paid, so selling the same ship again finds no key and stops above.
  Game().RemoveShip(key);
  KeldUIManager::FloatingHint("回收 " + ship->ShipCfg->Str("name") + "        1艘", true);
  KeldGameUtils::GetMat(KeldConfig::GoldID, GetShipRecycleGold(*ship), true);
}

// --- Crews and order

int KeldShipDataTools::SetShipSailorAve(const std::vector<int>& keys, int sailorAdd) {
  // Nobody can be placed, so all hands go back. It also keeps the division by the number of ships
  // below from meeting zero.
  if (keys.empty()) return sailorAdd;
  Ships ships = GetShipsFromKey(keys);
  int pool = sailorAdd;
  // Present crews go into the pool with the new hands, so that everyone is shared out afresh.
  for (auto& ship : ships) {
    pool += ship->SailorAmount.Cur;
    ship->RemoveAllSailor();
  }
  // Goes round until the pool is empty or no ship has room. With 70 hands for ships holding 20 and
  // 100, the first round places 20 and 35; the later rounds give the other 15 to the second ship,
  // which ends with 50.
  for (bool full = false; !full && pool > 0;) {
    full = true;
    // At least 1, or a pool smaller than the number of ships would give shares of 0 and the loop
    // would not end.
    int share = std::max(1, pool / static_cast<int>(keys.size()));
    for (auto& ship : ships) {
      // The share is cut to what is left in the pool, and only those who found room are taken off
      // it.
      pool -= ship->AddSailor(std::min(share, pool));
      if (ship->SailorAmount.GetGap() > 0) full = false;
      if (pool <= 0) break;
    }
  }
  // AddSailor leaves the speed alone, so the ships are rebuilt once after the last round.
  for (auto& ship : ships) ship->BuildData();
  return pool;
}

void KeldShipDataTools::SortShips(Ships& list, bool sortRecover) {
  auto weight = [=](const Ship& ship) {
    // Rank goes before level as long as levels stay below 100: rank value 3 and level 12 give 312.
    long long key = ship->Level + KeldConfig::RankDic.Get(ship->Rank) * 100;
    // Lifts ships that aren't recovering above the others, so the 312 becomes 10312.
    if (sortRecover && !ship->CheckRecover()) key += 10000;
    // The numeric id only settles ties, provided it is below 10000: id 45 gives 103120045. The
    // highest weight comes first.
    return key * 10000 + ParseInt(ship->ID);
  };
  std::stable_sort(list.begin(), list.end(), [&](auto& a, auto& b) { return weight(a) > weight(b); });
}

}  // namespace KeldSea
