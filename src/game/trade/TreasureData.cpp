/*
 * Turns a treasure into one line of text and back, and works out what treasures cost and bring.
 * Prices start from the config table; the price kept in the treasure itself counts only when it is
 * sold where it is also on offer.
 */
#include "game/trade/TreasureData.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

void TreasureData::InitFromJson(const Json& data) {
  auto pieces = Split(data.AsString(), ',');
  // A short text is filled up with empty pieces, so the three reads below stay in range; pieces
  // beyond the third are dropped.
  pieces.resize(3);
  ID = pieces[0];
  Price = ParseInt(pieces[1]);
  PortId = pieces[2];
}

Json TreasureData::SaveToJson() {
  return Format("{0},{1},{2}", ID, Price, PortId);
}

int TreasureCalculator::GetTreasureOrignPrice(const std::string& id) {
  int price = KeldConfig::KXTreasureCfg[id].Int("price");
  tLog::Log(price, "珍宝价格", 3);
  return price;
}

int TreasureCalculator::GetTreasurePrice(const std::string& id, const std::string&) {
  return RoundToInt(static_cast<float>(GetTreasureOrignPrice(id)) * KeldConfig::PortTreasureBuyRat);
}

// A treasure bought for 300 brings 150 in the port where it was bought or in one that offers the
// same treasure, and the table price elsewhere. An unknown port is judged by PortId alone.
int TreasureCalculator::CalculatorTreasureSellPrice(const TreasureData& treasure, const std::string& port) {
  constexpr float SellBackRat = 0.5f;
  auto data = KeldWorldData::me->GetPortData(port);
  bool isSoldHere = treasure.PortId == port || (data && data->Treasure == treasure.ID);
  return isSoldHere ? RoundToInt(static_cast<float>(treasure.Price) * SellBackRat)
                    : GetTreasureOrignPrice(treasure.ID);
}

}  // namespace KeldSea
