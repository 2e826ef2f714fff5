// What a voyage does to the exploring fleet: sailing days, hunger, morale, and the way home of a lost fleet.
#include <algorithm>

#include "battle/sea/KeldBattleCalculator.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

void ExploreFleetData::AddDayCount(int count) {
  if (count < 1) LogFault("增加航线时间错误：" + ToText(count));
  SailDayCount += count;
}

void ExploreFleetData::ResetSailData() {
  IsFamine = false;
  SailDayCount = AddMoraleDay = 0;
}

void ExploreFleetData::OnExitPort() {
  ResetSailData();
  // This count is the measure that DissolveFleet later uses for the sailors who return and for
  // those reported lost.
  UpdateStartSailorCount();
}

void ExploreFleetData::OnEnterPort(bool isPort) {
  ResetSailData();
  // Sail data is reset on either kind of arrival, but morale recovers only when isPort is set.
  if (isPort) RecoverMorale();
}

void ExploreFleetData::UpdateStartSailorCount() {
  StartSailorCount = GetSailorAmount().Cur;
  tLog::Log(StartSailorCount, "StartSailorCount", 3);
}

void ExploreFleetData::RefreshDayLoss() {
  // The day is settled with the crew and the stores that it began with.
  PairDataInt sailors = GetSailorAmount();
  int daysLeft = KeldFleetCaculator::CalculateMaxShippingDay(*this);
  float foodSaveRat = KeldFleetCaculator::CalculateFleetFoodSaveRat(*this);

  AddMorale(-KeldConfig::DayLossMorale);
  tLog::Log(MoraleAmount->ToString(), "士气", 3);
  // A point of morale comes back each time the counter reaches the interval: with an interval of
  // 3, the third day gives it and the count starts over.
  if (++AddMoraleDay >= KeldFleetCaculator::CalFleetMoralAddDay()) {
    AddMorale(1);
    AddMoraleDay = 0;
  }
  // Hunger takes a tenth of the full crew, not of the present one, so the loss does not shrink
  // with the crew: room for 45 sailors means 5 lost.
  if (daysLeft == 0 && FoodAmount.Cur < 1) LossSailor(CeilToInt(static_cast<float>(sailors.Max) * 0.1f));
  // Set before today's meal is taken off, so the day that eats the last food is not yet a famine,
  // but the next one is.
  IsFamine = FoodAmount.Cur <= 0;
  SupplyFood(-KeldFleetCaculator::CalculateDayFoodLoss(sailors.Cur, foodSaveRat));
}

bool ExploreFleetData::CheckFaild() const {
  // A fleet without ships sums to 0 and counts as failed too.
  return GetEdtAmount().Cur == 0 || GetSailorAmount().Cur == 0;
}

// Half of its durability is gone, but a fifth always comes home.
static void LoseVoyage(KeldShipData& ship) {
  auto max = static_cast<float>(ship.EdtAmount.Max);
  ship.ReduceSta(RoundToInt(KeldFleetCaculator::FailedPunishStaRat() * max));
  // The floor can raise the value again: a ship of 200 left with 10 is set to 40.
  ship.SetSta(std::max(ship.EdtAmount.Cur, RoundToInt(0.2f * max)));
}

void ExploreFleetData::DissolveFleet(KeldFailReportData& reportData) {
  // Stores are noted here and treasures priced before ClearTreasure, as the report at the end
  // needs what the fleet had before it was emptied.
  int food = FoodAmount.Cur, supplies = SupAmount.Cur, treasures = 0;
  for (auto& ship : GetShipDatas()) {
    if (reportData.Type == ExploreFailedType::ExploreFailed) LoseVoyage(*ship);
    if (reportData.Type == ExploreFailedType::BattleFailed) KeldBattleCalculator::ShipBattleProtect(*ship);
    treasures += ship->GetTreasurePrice();
    ship->ClearTreasure();
    ship->RemoveAllSailor();
    ship->BuildData();
  }
  // Those who return are a share of the crew at departure, spread over the emptied ships;
  // AddSailors stops at their full crews.
  AddSailors(
      RoundToInt((1 - KeldFleetCaculator::FailedPunishSailRat()) * static_cast<float>(StartSailorCount)));
  FoodAmount.SetCur(0);
  SupAmount.SetCur(0);
  ResetLandTeam();
  RecoverMorale();

  // The ships are gathered only after all losses are settled, so the report shows them as they
  // came home.
  Dic<int, Ship> ships;
  for (auto& [pos, key] : ShipDataDic)
    if (key != 0) ships.Set(pos, KeldPlayerGameData::Me->GetShip(key));
  reportData.SetFlagShip(FlagShipIdx);
  reportData.SetShips(ships);
  reportData.SetLose(StartSailorCount - GetSailorAmount().Cur, food, supplies, treasures);
}

}  // namespace KeldSea
