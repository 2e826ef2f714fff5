#include "firstmode/records/Calculators.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/WorldMapConfig.h"
#include "core/tLog.h"
#include "core/views/ShipViewObj.h"
#include "firstmode/records/WorldData.h"

template <class List, class Of>
static auto SumOver(const List& list, Of of) {
  decltype(of(*list.front())) sum = 0;
  for (auto& one : list) sum += of(*one);
  return sum;
}

// --- The fleet

int FleetCalculator::CalculateFoodDayLoss() {
  const FleetData& fleet = MyFleetData();
  const float saving = std::clamp(SumOver(fleet.ShipFlags, CalculateLossRate), 0.0f, 0.6f);
  return CeilToInt(static_cast<float>(fleet.CurSailorNum) * 0.04f * (1.2f - saving));
}

int FleetCalculator::CalculateMaxShippingDay() {
  return CalculateMaxShippingDay(MyFleetData().WaterAmount, MyFleetData().FoodAmount);
}

int FleetCalculator::CalculateMaxShippingDay(int water, int food) {
  const int eaten = CalculateFoodDayLoss(), drunk = CalculateWaterDayLoss();
  return eaten < 1 || drunk < 1 ? 0 : std::min(food / eaten, water / drunk);
}

float FleetCalculator::CalculateLossRate(const ShipData& ship) {
  return ship.FoodSaveRat;
}

Vector2 FleetCalculator::CalculateFleetSpeed(const ShipViewObj& view) {
  const WorldData& world = *Global::GameWorldData;
  return WorldMapConfig::WindDir(world.CurWindDir) * static_cast<float>(world.CurWindPow) *
             GameConfig::KnotUnit +
         view.CurDir * view.ShipSpeed;
}

int FleetCalculator::GetMaxSta() {
  return SumOver(MyFleetData().ShipFlags, [](const ShipData& ship) { return ship.Sta; });
}
int FleetCalculator::GetCurSta() {
  return SumOver(MyFleetData().ShipFlags, [](const ShipData& ship) { return ship.CurSta; });
}

static int QuartersHold(const CabinData& cabin, const char* column) {
  return cabin.Type == GameConfig::SailorCabin
             ? GameConfig::CabinCfg[cabin.Type][ToText(cabin.Level)].Int(column)
             : 0;
}

int FleetCalculator::GetCabinNecessarySailorC(const CabinData& cabin) {
  return QuartersHold(cabin, "minsa");
}
int FleetCalculator::GetShipNecessarySailorC(const ShipData& ship) {
  return SumOver(ship.CabinsOf(GameConfig::SailorCabin), GetCabinNecessarySailorC);
}
int FleetCalculator::GetNecessarySailorCount() {
  return SumOver(MyFleetData().ShipDataDic.Values(), GetShipNecessarySailorC);
}
int FleetCalculator::GetCabinMaxSailorC(const CabinData& cabin) {
  return QuartersHold(cabin, "maxsa");
}
int FleetCalculator::GetShipMaxSailorC(const ShipData& ship) {
  return SumOver(ship.CabinsOf(GameConfig::SailorCabin), GetCabinMaxSailorC);
}
int FleetCalculator::GetMaxSailorCount() {
  return SumOver(MyFleetData().ShipDataDic.Values(), GetShipMaxSailorC);
}

int FleetCalculator::GetShipFirePow(const ShipData& ship) {
  float sum = 0;
  for (auto& slot : ship.SlotsOf(GameConfig::CannonSlot))
    if (slot->Equip)
      for (auto& room : ship.CabinsOf(GameConfig::CannonCabin))
        sum += (1 + room->fAtkRat) * static_cast<float>(slot->Equip->cannonData->CannonAtk);
  for (auto& slot : ship.SlotsOf(GameConfig::DeckSlot))
    if (slot->Equip) sum += static_cast<float>(GameConfig::EquipCannon[slot->Equip->Id].Int("atk"));
  return CutToInt(sum * (1 + ship.FAtkRat));
}

float FleetCalculator::GetShipTotalPow(const ShipData& ship) {
  return static_cast<float>(GetShipFirePow(ship) * 5 + ship.RamAtk * 6 * 5 + ship.CurSailorNum + ship.CurSta);
}

int FleetCalculator::GetFleetTotalPow(const FleetData& fleet) {
  return CutToInt(SumOver(fleet.ShipDataDic.Values(), GetShipTotalPow));
}

int FleetCalculator::NationMakeFriendCost(const std::string& nation) {
  return CutToInt(-50.0f * static_cast<float>(std::min(0, MyFleetData().NationFriend.Get(nation))));
}

// --- Sailors and ships

float SailorCalculator::Attribute_(const std::string& cid, const std::string& column, int lv, int star) {
  const Row& row = GameConfig::SailorCfg[cid];
  return (row.Float(column) + row.Float(column + "lvup") * static_cast<float>(lv - 1)) *
         GameConfig::SailorRankUpCfg[ToText(star)].Float("statusper");
}

float ShipCalculator::Manned_(float rat, int attribute, float bonus, float bySkill, float anyway) {
  return (1 + bonus) * ((static_cast<float>(attribute) * bySkill / GameConfig::MaxSailorAttr + anyway) * rat);
}

float ShipCalculator::CannonAtk(int atk, const CabinData& cabin, const ShipData& ship) {
  return (1 + cabin.fAtkRat) * static_cast<float>(atk) * (1 + ship.FAtkRat);
}

int ShipCalculator::BaseSta(const std::string& shipId, int level) {
  const Row& row = GameConfig::ShipCfg[shipId];
  auto* levels = GameConfig::ShipUpgradCfg.Find(row.Str("rank"));
  const Row* gain = levels ? levels->Find(ToText(level)) : nullptr;
  if (!gain) throw ParseError(Format("ship {0} has no level {1}", shipId, level));
  return row.Int("edc") + gain->Int("edc");
}

// --- Trade

bool TradeCaculator::Buy(const Shared<GoodsData>& parcel, bool isBlack) {
  FleetData& fleet = MyFleetData();
  PortData& port = *Global::GameWorldData->TownPort;
  const int count = parcel->Count, total = parcel->TotalBuyPrice;  // loading may empty the parcel
  if (!fleet.LoadCargeGoods(parcel)) return tLog::Log("买货失败"), false;
  isBlack ? port.PortHSupReduce(parcel->id, count) : port.PortSupReduce(parcel->id, count);
  port.SetTimePrice(GameConfig::GoodsJsonCfg[parcel->id].Str("goodtype"), total, true);
  fleet.UseGold(total);
  return true;
}

bool TradeCaculator::Sell(const Shared<GoodsData>& parcel) {
  FleetData& fleet = MyFleetData();
  PortData& port = *Global::GameWorldData->TownPort;
  if (std::erase(fleet.CargeList, parcel) == 0) return false;
  fleet.AddGold(parcel->GetTotalPrice());
  if (parcel->id == GameConfig::PortCfg[port.PortID].Str("lgoods")) port.PortFeelLack(parcel->Count);
  port.SetTimePrice(GameConfig::GoodsJsonCfg[parcel->id].Str("goodtype"), parcel->GetTotalPrice(), false);
  return true;
}

int TradeCaculator::CalculateBuyPrice(const std::string& goodsId) {
  const auto goods = GameConfig::GoodsCfg.Get(goodsId);
  const PriceTable& prices = Global::GameWorldData->TownPort->PricesOf(goods->goodtype);
  const float discount = TechnologyEffect::GetTradeDiscount();
  const int price =
      CutToInt(static_cast<float>(goods->goodprice) * 0.8f * prices.buyRat * prices.timeRat * (1 - discount));
  tLog::Log(goods->goodtype);
  tLog::Log(Format("0.8f * {0} * {1} * {2} * {3} * {4} * (1 + {5}) = {6}", goods->goodprice, 1, prices.buyRat,
                   prices.timeRat, 1, discount, price));
  return price;
}

int TradeCaculator::CalculateSellPrice(const std::string& goodsId) {
  const auto goods = GameConfig::GoodsCfg.Get(goodsId);
  PortData& port = *Global::GameWorldData->TownPort;
  const Row& row = GameConfig::PortCfg[port.PortID];
  const PriceTable& prices = port.PricesOf(goods->goodtype);
  const float place = goodsId == row.Str("sgoods") || goodsId == row.Str("bgoods") ? 0.2f : 1;
  const float lack = goodsId == row.Str("lgoods") && port.lcount >= 1 ? 1.3f : 1;
  const int price =
      CutToInt(place * static_cast<float>(goods->goodprice) * prices.sellRat * prices.timeRat * lack);
  tLog::Log(Format("{0} * {1} * {2} * {3} * {4} = {5}", place, goods->goodprice, prices.sellRat,
                   prices.timeRat, lack, price));
  return price;
}

int TradeCaculator::GetTotalBuyPrice(const GoodsData& goods) {
  return goods.Count * CalculateBuyPrice(goods.id);
}
int TradeCaculator::GetTotalBlackBuyPrice(const GoodsData& goods) {
  return goods.Count * CalculateBlackBuyPrice(goods.id);
}
