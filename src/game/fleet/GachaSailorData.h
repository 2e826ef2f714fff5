// An entry of a draw pool, or what a draw gave: the sailor itself (UltraMax) or fragments of that sailor.
#pragma once

#include <string>

class Row;

namespace KeldSea {

enum class GachaType { NormalGacha = 0, GoldGacha = 1 };

class GachaSailorData {
 public:
  GachaSailorData() = default;
  GachaSailorData(std::string id, std::string rare, std::string sailorClass, GachaType type);
  explicit GachaSailorData(const Row& row);

  std::string ID, Rare, SailorClass;
  bool UltraMax = false;
  int Spare = 0;  // fragments that came in place of a sailor who was there already
  GachaType gachaType = GachaType::NormalGacha;

  void SetType(GachaType type) { gachaType = type; }
  void SetUltraMax() { UltraMax = true; }
  const Row& GetCfg() const;
  int GetCount() const;
  std::string ToString() const { return Rare + "_" + SailorClass + "_" + ID; }
};

}  // namespace KeldSea
