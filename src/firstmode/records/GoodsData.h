// A parcel of trade goods and what was paid for it. Splitting and merging carry the price along, so the
// market can show the profit of a sale.
#pragma once

#include <string>

#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class GoodsData {
 public:
  explicit GoodsData(const Json& save);
  GoodsData(std::string goodsId, int count) : id(std::move(goodsId)), Count(count) {}
  GoodsData(const GoodsData& goodsData, int count) : id(goodsData.id), Count(count) {}
  Json SaveToJson() const { return Json::Object({{"id", id}, {"c", Count}, {"bp", TotalBuyPrice}}); }

  void SetTotalBuyPrice(int totalBuyPrice) { TotalBuyPrice = totalBuyPrice; }
  Shared<GoodsData> Depart(int count);  // none when there are not so many
  bool Add(GoodsData& other);           // leaves the other empty

  int GetUnitBuyPrice() const { return Count == 0 ? 0 : TotalBuyPrice / Count; }
  // In the port whose town is open.
  int GetSellPrice() const;
  int GetProfit() const { return GetSellPrice() - GetUnitBuyPrice(); }
  int GetTotalPrice() const { return Count * GetSellPrice(); }
  int GetTotalProfits() const { return GetTotalPrice() - TotalBuyPrice; }

  std::string id;
  int Count = 0, TotalBuyPrice = 0;
};
