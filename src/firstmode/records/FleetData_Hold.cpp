// Food and water, cargo, and who sails the ships.
#include <algorithm>

#include "core/tLog.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

bool FleetData::LoadFoodWater(int foodNum, int waterNum) {
  if (GetEmptyFoodCount() < foodNum + waterNum) return false;
  FoodAmount += foodNum;
  WaterAmount += waterNum;
  return true;
}

void FleetData::LoadFoodWaterAverage(int foodNum, int waterNum) {
  while (foodNum + waterNum >= 1 && GetEmptyFoodCount() > 0)
    if (foodNum <= 0 || (waterNum > 0 && FoodAmount >= WaterAmount))
      ++WaterAmount, --waterNum;
    else
      ++FoodAmount, --foodNum;
}

int FleetData::ChangeFoodAmount(int num) {
  return FoodAmount = std::max(0, std::min(FoodAmount + num, FoodSupAmount - WaterAmount));
}
int FleetData::ChangeWaterAmount(int num) {
  return WaterAmount = std::max(0, std::min(WaterAmount + num, FoodSupAmount - FoodAmount));
}

void FleetData::AdjustFood() {
  const int all = FoodAmount + WaterAmount;
  WaterAmount = all / 2;
  FoodAmount = all - WaterAmount;
}

bool FleetData::ChangeFoodSupRat(float rat) {
  if (rat > 1 || rat < 0.25f) return tLog::LogError("设置货仓比错误：" + ToText(rat)), false;
  const int room = CutToInt(static_cast<float>(TotalCargoAmount) * rat);
  if (TotalCargoAmount - room < GetGoodsAmount()) return false;
  FoodSupRat = rat;
  FoodSupAmount = room;
  FoodAmount = WaterAmount = 0;
  return true;
}

// --- Cargo

int FleetData::GetGoodsAmount() const {
  int count = 0;
  for (auto& parcel : CargeList) count += parcel->Count;
  return count;
}

int FleetData::GetTotleCargoAmount() const {
  int room = 0;
  for (auto& [pos, ship] : ShipDataDic) room += ship->CargoAmount;
  return room;
}

Shared<GoodsData> FleetData::ParcelOf_(Id goodsId) const {
  for (auto& parcel : CargeList)
    if (parcel->id == goodsId) return parcel;
  return nullptr;
}

bool FleetData::LoadCargeGoods(const Shared<GoodsData>& Goods) {
  if (Goods->Count > GetEmptyCargeCount()) return false;
  if (auto parcel = ParcelOf_(Goods->id)) return parcel->Add(*Goods);
  if (CountOf(CargeList) >= MaxCargeType) return false;
  CargeList.push_back(Goods);
  return true;
}

bool FleetData::CheckCargeGoods(Id goodsId, int count) const {
  auto parcel = ParcelOf_(goodsId);
  return parcel && parcel->Count >= count;
}

bool FleetData::TakeOutGoods(Id goodsId, int count) {
  if (!CheckCargeGoods(goodsId, count)) return false;
  auto parcel = ParcelOf_(goodsId);
  parcel->Depart(count);
  if (parcel->Count == 0) std::erase(CargeList, parcel);
  return true;
}

// --- Sailors and crew

void FleetData::HireSailor(Id sid) {
  if (MySailors.Has(sid)) return tLog::LogError("雇佣水手id重复:" + sid);
  auto sailor = Global::GameWorldData->AllSailorDic.Get(sid);
  sailor->Hire();
  MySailors.Set(sid, sailor);
}

void FleetData::FireSailor(Id sid) {
  auto sailor = MySailors.Get(sid);
  if (!sailor) return tLog::LogError("解雇没有雇佣的水手：" + sid);
  MySailors.Remove(sid);
  sailor->Fire();
}

int FleetData::ChangeSailorNum(int num) {
  return CurSailorNum = std::clamp(CurSailorNum + num, 0, MaxSailorNum);
}

void FleetData::ReduceSailor(int num) {
  int rest = num;
  for (auto& ship : ShipFlags) {
    if (CurSailorNum == 0) break;
    const int share = CeilToInt(static_cast<float>(static_cast<long long>(ship->CurSailorNum) * num) /
                                static_cast<float>(CurSailorNum));
    rest -= ship->ReduceSailor(std::min(share, rest));
  }
  RefreshFleetData();
}

void FleetData::AdjustSailor() {
  int left = CurSailorNum;
  auto board = [&](ShipData& ship, int count) { left -= count - ship.AddSailor(count); };
  for (auto& ship : ShipFlags) ship->ClearSailor();
  if (left >= FleetCalculator::GetNecessarySailorCount())
    for (auto& ship : ShipFlags) board(*ship, FleetCalculator::GetShipNecessarySailorC(*ship));
  for (int before = 0; left > 0 && left != before && !ShipFlags.empty();) {
    before = left;
    const int each = std::max(1, left / CountOf(ShipFlags));
    for (auto& ship : ShipFlags) board(*ship, std::min(each, left));
  }
  RefreshFleetData();
}

void FleetData::SailorCacheExp() {
  constexpr int DayInACabin = 2;
  for (auto& [pos, ship] : ShipDataDic)
    for (auto& [kind, cabins] : ship->CabinDic)
      for (auto& cabin : cabins)
        if (cabin->Role) cabin->Role->AddExpBuffer(DayInACabin);
}

std::vector<Shared<SailorData>> FleetData::SailorLevelUp() {
  std::vector<Shared<SailorData>> risen;
  for (auto& [id, sailor] : MySailors)
    if (sailor->LeveUp()) risen.push_back(sailor);
  RefreshFleetData();  // a better engineer is felt at once
  return risen;
}
