/*
 * Turns the raw figures of the player's ports into texts and a fill ratio, so that a screen has
 * just to set them.
 */
#include "ui/port/ForceOutput.h"

#include "engine/base/Number.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

// Gold is worded as tax, the rest as mining output. Fill is stored / most, so 50 of 200 gives
// 0.25; a store with no capacity gives 0 instead of a division by zero.
std::array<ForceOutput, 5> ForceOutput::All() {
  auto output = [](bool isTax, int yield, int sources, float stored, int most) {
    auto simple = KeldGameUtils::GetSimpleNumStr;
    return ForceOutput{
        Format("{0}：<color=#FFA52F>{1}</color>/5分钟", isTax ? "税收" : "产量", simple(yield)),
        Format(isTax ? "税收港：{0}" : "矿场数：{0}", sources),
        simple(static_cast<int>(stored)) + "/" + simple(most),
        most > 0 ? stored / static_cast<float>(most) : 0};
  };
  auto& force = *KeldForceData::Me;
  // ForceGatherWidget finds its rows by this order.
  return {
      output(true, force.GetGoldDaily(), force.TaxBuilding, force.GoldStorage.Value, force.GoldMax),
      output(false, force.GetWoodDaily(), force.WoodBuilding, force.WoodStorage.Value, force.WoodMax),
      output(false, force.GetSliverDaily(), force.SliverBuilding, force.SliverStorage.Value, force.SliverMax),
      output(false, force.GetCopperDaily(), force.CopperBuilding, force.CopperStorage.Value, force.CopperMax),
      output(false, force.GetIronDaily(), force.IronBuilding, force.IronStorage.Value, force.IronMax)};
}

}  // namespace KeldSea
