#include "firstmode/port/workshop/Cost.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

WorkshopCost WorkshopCost::OfShip(const std::string& shipId) {
  const Row& ship = GameConfig::ShipCfg[shipId];
  return {ship.Int("price"), ship.Str("requirement")};
}

WorkshopCost WorkshopCost::OfEquip(const std::string& equipId) {
  const Row& equip = GameConfig::EquipCfg[equipId];
  return {equip.Int("e_price"), equip.Str("e_invitaion")};
}

WorkshopCost WorkshopCost::OfLevelUp(const ShipData& ship) {
  const Row step = GameConfig::ShipUpgradCfg.Get(ship.ShipCfg.Str("rank")).Get(ToText(ship.Level));
  return {step.Int("upgradegold"), step.Str("material")};
}

WorkshopCost::WorkshopCost(int price, const std::string& list) : gold(price) {
  if (list == "null") return;
  for (const std::string& entry : Split(list, ';')) {
    const auto fields = Split(entry, ',');
    materials.emplace_back(fields.at(0), ParseInt(fields.at(1)));
  }
}

bool WorkshopCost::Pay() const {
  FleetData& fleet = MyFleetData();
  const auto lacks = [&fleet](auto& material) {
    return fleet.MatesBag.Get(material.first) < material.second;
  };
  if (fleet.Gold < gold || std::ranges::any_of(materials, lacks)) {
    UIManager::MessageBox(fleet.Gold < gold ? "金币不足" : "材料不足");
    return false;
  }
  fleet.UseGold(gold);
  for (auto& [id, count] : materials) fleet.UseMate(id, count);
  return true;
}
