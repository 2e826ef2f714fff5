// A single item of value that the player bought in a port or took from a robbed merchant, carried in a ship's
// treasure room, and its prices. It brings its full price only away from where it is sold.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"

namespace KeldSea {

class TreasureData : public DataSaveBase {
 public:
  TreasureData(std::string id, int price, std::string portId)
      : ID(std::move(id)), Price(price), PortId(std::move(portId)) {}
  explicit TreasureData(const Json& data) { TreasureData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;  // "id,price,port"
  Json SaveToJson() override;

  std::string ID;
  int Price = 0;       // paid for it
  std::string PortId;  // where; empty when it was not bought
};

class TreasureCalculator {
 public:
  static int GetTreasureOrignPrice(const std::string& id);
  static int GetTreasurePrice(const std::string& id, const std::string& port);
  static int GetTreasureBuyPrice(const std::string& id, const std::string& port) {
    return GetTreasurePrice(id, port);
  }
  static int CalculatorTreasureSellPrice(const TreasureData& treasure, const std::string& port);
};

}  // namespace KeldSea
