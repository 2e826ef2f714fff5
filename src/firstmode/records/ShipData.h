// One ship that the player owns in the first mode: its level, crew and durability, its cabins and its slots.
// All other values are built anew from these after every change.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "firstmode/records/CabinData.h"
#include "firstmode/records/ShipSlotData.h"

class FleetData;

struct ShipValues {
  int CargoAmount = 0, SailorAmount = 0, Speed = 0;
  float Steer = 0;
  int Sta = 0, FAmmor = 0, MAmmor = 0, RamAtk = 0;
  float MeleeRat = 0, OneOnOneRat = 0, MeleeAtkRat = 0, FoodSaveRat = 0;
  float CargoRat = 0, SpRat = 0, StaRat = 0, FAmrRat = 0, MAmrRat = 0, FAtkRat = 0, MAtkRat = 0, rangeRat = 0;
};

class ShipData : public ShipValues {
 public:
  using Cabins = std::vector<Shared<CabinData>>;
  using Slots = std::vector<Shared<ShipSlotData>>;
  static constexpr std::array<const char*, 5> CabinKeys{"CapCabin", "SailorCabin", "CargoCabin",
                                                        "CannonCabin", "KitchenCabin"};
  static constexpr const char* EngineKey = "EngCabin";

  explicit ShipData(const std::string& shipID);
  ShipData(const Json& save, const SailorDic& allSailorDic);
  Json SaveToJson() const;

  void BuildShipData_(bool isInit);  // isInit: at full durability
  void RefreshData();                // the cabins too

  bool CanShipLvUp() const;
  void ShipLvUp();
  bool CanCabinLvUp(const CabinData& cData) const { return cData.Level < Level; }

  // Each answers the id of what the slot held, or nothing.
  std::string SetEquip(const std::string& eid, ShipSlotData& slotData) { return slotData.SetEquip(eid); }
  std::string RemoveEquip(ShipSlotData& slotData) { return slotData.RemoveEquip(); }
  void RemoveAllEquipAndSailor(FleetData& fleet);

  int ClearSailor();              // how many there were
  int AddSailor(int sailorC);     // how many found no room
  int ReduceSailor(int sailorC);  // how many were lost
  int ReduceSta(int staC) { return CurSta = std::max(0, CurSta - staC); }
  void Repair() { CurSta = Sta; }

  const Cabins& CabinsOf(const std::string& kind) const;  // empty when it has none
  const Slots& SlotsOf(const std::string& kind) const;
  Shared<CannonData> GetCannonSlotData() const;
  std::vector<float> GetCannonAtks() const;  // one for each manned gun room

  std::string ID;
  Row ShipCfg;
  int Level = 1, CurSailorNum = 0, CurSta = 0;
  int lastSta = 0;  // the full durability that CurSta belongs to
  Dic<std::string, Cabins> CabinDic;
  Dic<std::string, Slots> SlotDic;

 private:
  void AddCabins_();
  void AddEquips_();
  void AddTechnologies_();
  void FinalizeData_(bool isInit);
};
