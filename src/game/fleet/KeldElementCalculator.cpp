#include "game/fleet/KeldElementCalculator.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

// The pairs hold one way only: thunder on a water state gives 1.5, water on a thunder state gives
// 1.
const Dic<std::string, std::string> KeldElementCalculator::ElementRelation = {
    {KeldConfig::Element_Water, KeldConfig::Element_Thunder},
    {KeldConfig::Element_Thunder, KeldConfig::Element_Fire},
    {KeldConfig::Element_Fire, KeldConfig::Element_Wind},
    {KeldConfig::Element_Wind, KeldConfig::Element_Water}};

float KeldElementCalculator::CalDmgRat(const std::string& e1, const std::string& e2) {
  auto* harder = ElementRelation.Find(e1);
  // A state without an entry has no harder element, so the hit counts as it is.
  if (!harder || *harder != e2) return 1;
  tLog::Log(e1 + "~" + e2, "触发属性相生", 3);
  return 1.5f;
}

}  // namespace KeldSea
