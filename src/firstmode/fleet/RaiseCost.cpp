/*
 * Reads what a raise costs from the config tables and puts it on a button. In both cases the row
 * of the present level or star holds the price of the next one.
 */
#include "firstmode/fleet/RaiseCost.h"

#include "config/GameConfig.h"
#include "engine/ui/Widgets.h"
#include "firstmode/screens/PriceButton.h"

RaiseCost RaiseCost::Of(const CabinData& cabin) {
  const Row& row = GameConfig::CabinCfg[cabin.Type][ToText(cabin.Level)];
  return {row.Int("upgradegold"), row.Str("material")};
}

RaiseCost RaiseCost::Of(const SailorData& sailor) {
  const Row& row = GameConfig::SailorRankUpCfg[ToText(sailor.star)];
  return {row.Int("goldneed"), row.Str("requirement")};
}

void RaiseCost::ShowOn(Button& button, const std::string& label) const {
  // Settles the label and whether the button can be pressed; the line after it writes the amount
  // into a text of its own.
  ShowPrice(button, label, gold);
  button.object()->Find<Text>("CostData")->SetText(ToText(gold));
}
