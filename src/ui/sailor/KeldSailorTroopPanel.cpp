#include "ui/sailor/KeldSailorTroopPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "ui/sailor/TroopCard.h"

namespace KeldSea {

static const char* const MonsterRare = "B";
static const MadeFrom<KeldSailorTroopPanel> madeKeldSailorTroopPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SoldierInfo"};

void KeldSailorTroopPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Confirm->SetClick({this, &KeldSailorTroopPanel::OnConfirm_});
}

void KeldSailorTroopPanel::SetData(int level, const Shared<KeldSailorData>& sailor,
                                   const std::string& troopId) {
  using Calculator = LandSoliderCalculator;
  const Row& troop = KeldConfig::KXLandSoldierCfg[troopId];
  Level = level;
  SailorData = sailor;
  SoldierID = troopId;
  TeamCount = troop.Int("count");
  card_->GetOrAdd<TroopCard>()->Show(troop, troop.Str("name"), Icons::Troop, troop.Str("rare"), level,
                                     {Calculator::CalculateSoliderAtk(sailor.get(), troopId, level),
                                      Calculator::CalculateSoliderHP(sailor.get(), troopId, level),
                                      Calculator::CalculateSoliderArmor(sailor.get(), troopId, level)},
                                     ToText(TeamCount));
}

void KeldSailorTroopPanel::SetMonsterData(const std::string& troopId, int level, int count) {
  using Calculator = LandMonsterCalculator;
  const Row& troop = KeldConfig::KXLandMonsterCfg[troopId];
  Level = level;
  SailorData = nullptr;
  SoldierID = troopId;
  TeamCount = count;
  card_->GetOrAdd<TroopCard>()->Show(
      troop, troop.Str("name"), Icons::LandMonster, MonsterRare, level,
      {Calculator::CalculateMonsterAtk(troopId, level), Calculator::CalculateMonsterHP(troopId, level),
       Calculator::CalculateMonsterArmor(troopId, level)},
      ToText(count));
}

}  // namespace KeldSea
