#include "firstmode/records/GoodsData.h"

#include <utility>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/SaveTexts.h"

GoodsData::GoodsData(const Json& save)
    : id(SaveTexts::Known(GameConfig::GoodsJsonCfg, SaveTexts::Str(save, "id"))),
      Count(SaveTexts::Int(save, "c")),
      TotalBuyPrice(SaveTexts::Int(save, "bp")) {}

Shared<GoodsData> GoodsData::Depart(int count) {
  if (count < 0 || count > Count) return tLog::LogError("分离的数量超出了范围"), nullptr;
  auto part = std::make_shared<GoodsData>(*this, count);
  part->TotalBuyPrice = GetUnitBuyPrice() * count;
  Count -= count;
  TotalBuyPrice -= part->TotalBuyPrice;
  return part;
}

bool GoodsData::Add(GoodsData& other) {
  if (other.id != id) return LogFault("合并商品类型不匹配：" + id + "," + other.id), false;
  Count += std::exchange(other.Count, 0);
  TotalBuyPrice += std::exchange(other.TotalBuyPrice, 0);
  return true;
}

int GoodsData::GetSellPrice() const {
  return TradeCaculator::CalculateSellPrice(id);
}
