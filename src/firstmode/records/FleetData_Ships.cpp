// The formation, the dock and the bag of equipment.
#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/FleetData.h"

int FleetData::GetShipFlag(const Ship& ship) const {
  auto found = std::ranges::find(ShipFlags, ship);
  return found == ShipFlags.end() ? -1 : static_cast<int>(found - ShipFlags.begin());
}

int FleetData::GetShipFormationPos(const Ship& ship) const {
  for (auto& [pos, there] : ShipDataDic)
    if (there == ship) return pos;
  return -1;
}

bool FleetData::IsShipBagFull() const {
  return CountOf(ShipsBag) >= GameConfig::ShipBagCap;
}

int FleetData::GetMaxShipCount() const {
  int most = 3;
  for (auto& [id, row] : GameConfig::FleetSkillCfg)
    if (row.Int("limit") <= AllReputation()) most = std::max(most, row.Int("upperlimit"));
  return most;
}

bool FleetData::IsOwnThisShip(Id shipId) const {
  return std::ranges::count(GetAllShipOwn(), shipId) > 0;
}

FleetData::Ids FleetData::GetAllShipOwn() const {
  Ids ids;
  for (auto& [pos, ship] : ShipDataDic) ids.push_back(ship->ID);
  for (auto& ship : ShipsBag) ids.push_back(ship->ID);
  return ids;
}

std::vector<FleetData::Equip> FleetData::AllEquips() const {
  std::vector<Equip> pieces = EquipBag;
  for (auto& [pos, ship] : ShipDataDic)
    for (auto& [kind, slots] : ship->SlotDic)
      for (auto& slot : slots)
        if (slot->Equip) pieces.push_back(slot->Equip);
  return pieces;
}

// --- The formation

void FleetData::SetFlagShip(int idx) {
  if (!ShipDataDic.Has(idx)) return tLog::LogError("设置旗舰idx错误！" + ToText(idx));
  FlagShipIdx = idx;
}

void FleetData::SetShipFormation(Ship ship, int TargetPos) {
  if (Ship there = ShipDataDic.Get(TargetPos)) return ExchangeShipFormation(ship, there);
  if (IsShipOnFormation(ship)) {
    const int from = GetShipFormationPos(ship);
    ShipDataDic.Remove(from);
    if (from == FlagShipIdx) FlagShipIdx = TargetPos;
  } else {
    RemoveShipOutBag(ship);
    ShipFlags.push_back(ship);
  }
  ShipDataDic.Set(TargetPos, ship);
  RefreshFleetData();
}

void FleetData::ExchangeShipFormation(Ship ship0, Ship ship1) {
  if (!IsShipOnFormation(ship0)) std::swap(ship0, ship1);
  const int pos0 = GetShipFormationPos(ship0), pos1 = GetShipFormationPos(ship1);
  if (IsShipOnFormation(ship1)) {
    ShipDataDic.Set(pos0, ship1);
    ShipDataDic.Set(pos1, ship0);
    if (FlagShipIdx == pos0 || FlagShipIdx == pos1) FlagShipIdx = pos0 + pos1 - FlagShipIdx;
  } else if (IsShipOnFormation(ship0)) {
    RemoveShipOutBag(ship1);
    ShipDataDic.Set(pos0, ship1);
    std::ranges::replace(ShipFlags, ship0, ship1);
    Dock_(ship0);
  }
  RefreshFleetData();
}

void FleetData::ShipBackOfFormation(Ship ship) {
  if (!IsShipOnFormation(ship)) return;
  ShipDataDic.Remove(GetShipFormationPos(ship));
  std::erase(ShipFlags, ship);
  Dock_(ship);
  RefreshFleetData();
}

void FleetData::Dock_(const Ship& ship) {
  ship->RemoveAllEquipAndSailor(*this);
  AddShipToBag(ship);
}

void FleetData::AddShipToBag(const Ship& ship) {
  if (!IsShipBagFull()) ShipsBag.push_back(ship);
}

void FleetData::CheckShipDic() {
  Ships lost = ShipFlags;
  std::erase_if(lost, [&](const Ship& ship) { return GetShipFormationPos(ship) != -1; });
  if (lost.empty()) return;
  tLog::Log(CountOf(lost), "丢失数量");
  auto next = lost.begin();
  for (int pos = 1; pos <= GameConfig::MaxShipNum && next != lost.end(); ++pos)
    if (ShipDataDic.Add(pos, *next)) ++next;
}

// --- What changes a ship

FleetData::Equip FleetData::SetEquip(ShipSlotData& shipSlot, Equip equip) {
  Equip before = shipSlot.SetEquip(equip);
  if (shipSlot.Equip != equip) return nullptr;
  RemoveEquipOutBag(equip);
  if (before) AddEquipToBag(before);
  RefreshFleetData();
  return before;
}

void FleetData::RemoveEquip(ShipSlotData& shipSlot) {
  if (shipSlot.Equip) AddEquipToBag(shipSlot.Equip);
  shipSlot.RemoveEquip();
  RefreshFleetData();
}

void FleetData::UpgradeShip(ShipData& ship) {
  ship.ShipLvUp();
  RefreshFleetData();
}
void FleetData::UpgradeCabin(CabinData& cabinData) {
  cabinData.CabinLvUp();
  RefreshFleetData();
}
void FleetData::SetSailor(CabinData& cabinData, Id sailor) {
  cabinData.SetSailor(sailor);
  RefreshFleetData();
}
void FleetData::RemoveSailor(CabinData& cabinData) {
  cabinData.RemoveSailor();
  RefreshFleetData();
}
