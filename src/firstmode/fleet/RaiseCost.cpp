#include "firstmode/fleet/RaiseCost.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "engine/ui/Widgets.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/PriceButton.h"
#include "ui/framework/UIManager.h"

static RaiseCost ReadCost(int gold, const std::string& materials) {
  RaiseCost cost{gold, {}};
  if (materials == "null") return cost;
  for (const std::string& entry : Split(materials, ';')) {
    const auto fields = Split(entry, ',');
    cost.materials.push_back({fields.at(0), ParseInt(fields.at(1))});
  }
  return cost;
}

RaiseCost RaiseCost::Of(const CabinData& cabin) {
  const Row& row = GameConfig::CabinCfg[cabin.Type][ToText(cabin.Level)];
  return ReadCost(row.Int("upgradegold"), row.Str("material"));
}

RaiseCost RaiseCost::Of(const SailorData& sailor) {
  const Row& row = GameConfig::SailorRankUpCfg[ToText(sailor.star)];
  return ReadCost(row.Int("goldneed"), row.Str("requirement"));
}

bool RaiseCost::Pay() const {
  FleetData& fleet = MyFleetData();
  auto lacks = [&](const Material& need) { return fleet.MatesBag.Get(need.id) < need.count; };
  if (fleet.Gold < gold) return UIManager::MessageBox("金币不足"), false;
  if (std::ranges::any_of(materials, lacks)) return UIManager::MessageBox("材料不足"), false;
  fleet.UseGold(gold);
  for (const Material& need : materials) fleet.UseMate(need.id, need.count);
  return true;
}

void RaiseCost::ShowOn(Button& button, const std::string& label) const {
  ShowPrice(button, label, gold);
  button.object()->Find<Text>("CostData")->SetText(ToText(gold));
}
