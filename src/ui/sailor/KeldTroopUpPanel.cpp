#include "ui/sailor/KeldTroopUpPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "ui/sailor/TroopCard.h"

namespace KeldSea {

static const char* const TroopLevelStr = "{0}阶";
static const MadeFrom<KeldTroopUpPanel> madeKeldTroopUpPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SoilderUPGradeInfo"};

static TroopCard::Figures FiguresOf(const KeldSailorData& sailor, const std::string& troop) {
  using Calculator = LandSoliderCalculator;
  return {Calculator::CalculateSoliderAtk(&sailor, troop, sailor.lv),
          Calculator::CalculateSoliderHP(&sailor, troop, sailor.lv),
          Calculator::CalculateSoliderArmor(&sailor, troop, sailor.lv)};
}

void KeldTroopUpPanel::RefreshInfo() {
  const Row& troop = KeldConfig::KXLandSoldierCfg[AbiData->Id];
  auto now = FiguresOf(*SailorData, AbiData->Id);
  object()
      ->Find("root/Popup/BG/Card")
      ->GetOrAdd<TroopCard>()
      ->Show(troop, troop.Str("name") + Format(TroopLevelStr, AbiData->Lv), Icons::Troop, troop.Str("rare"),
             SailorData->lv, now, troop.Str("count"));
  bool top =
      AbiData->Lv >= KeldConfig::SailorSkillMaxLv || !KeldConfig::KXLandSoldierCfg.Has(AbiData->NextLvId());
  ShowPart_("Upgrade", !top);
  if (!top) {
    auto next = FiguresOf(*SailorData, AbiData->NextLvId());
    auto row = [&](const std::string& name, const std::string& from, const std::string& to) {
      Line_("Upgrade/" + name + "/Cur").SetText(from);
      Line_("Upgrade/" + name + "/arrow/Next").SetText(to);
    };
    row("Level", Format(TroopLevelStr, AbiData->Lv), Format(TroopLevelStr, AbiData->Lv + 1));
    row("Atk", ToText(now.atk), ToText(next.atk));
    row("HP", ToText(now.hp), ToText(next.hp));
    row("Armor", ToText(now.armor), ToText(next.armor));
  }
  ShowSkillPrice_();
}

}  // namespace KeldSea
