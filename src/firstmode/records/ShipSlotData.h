// A ship's places for equipment, the pieces in them, and what a piece that is a cannon brings into battle.
#pragma once

#include <array>
#include <string>

#include "config/Table.h"
#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class BattleShip;
class SkillBase;

class CannonData {
 public:
  CannonData() = default;  // battles fill it for ships that are not the player's
  CannonData(const std::string& slotType, const Row& row);
  Shared<SkillBase> GetCannonSkill(BattleShip& ship) const;  // none for a kind that is not known

  std::string Id, SlotType;
  int CannonAtk = 0;
  float CannonFsp = 0, CannonRange = 0, CannonKsrat = 0;
  std::string CannonEffect;
};

class EquipData {
 public:
  explicit EquipData(const std::string& id);
  void SetType(const std::string& slotType);

  std::string Id;
  Row Cfg;
  std::string Type;  // its row's, and once fitted its slot's
  float StaRat = 0, rspRat = 0, rste = 0, mAtkRat = 0, fAtkRat = 0;
  int mAmr = 0, fAmr = 0;
  float mAmrRat = 0, fAmrRat = 0;
  Shared<CannonData> cannonData;

 private:
  void InitCannon_();
  void InitNormalEquip_();
};

class ShipSlotData {
 public:
  // The kinds whose number a ship's row gives. Every ship has one "Cannon" besides.
  static constexpr std::array<const char*, 5> SlotKeys{"DeckSlot", "ArmSlot", "HeadSlot", "RamSlot",
                                                       "SailSlot"};

  explicit ShipSlotData(const std::string& type) : Type(type) {}
  ShipSlotData(const std::string& type, const std::string& eid);
  explicit ShipSlotData(const Json& save);
  Json SaveToJson() const;

  // Each answers what the slot held before; nothing when it was empty or the new piece does not fit.
  std::string SetEquip(const std::string& eid);
  Shared<EquipData> SetEquip(const Shared<EquipData>& equip);
  std::string RemoveEquip();
  bool IsEmpty() const { return !Equip; }
  bool IsEquipFit(const std::string& eid) const;

  std::string Type;
  int Level = 0;
  Shared<EquipData> Equip;
};
