#include "game/port/KeldTechCalculator.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechMgr.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

// Zero also while there is no game: previews of ships need no player.
std::string KeldTechCalculator::GetTechEffectValue(const std::string& tree, const std::string& effect) {
  auto* game = KeldPlayerGameData::Me.Get();
  auto* nodes = game && game->TechMgr ? game->TechMgr->GetTree(tree) : nullptr;
  auto node = nodes ? nodes->Get(effect) : nullptr;
  return node && node->IsEnable() ? node->GetValue() : "0";
}

float KeldTechCalculator::Ratio_(const char* tree, const char* effect) {
  return ParseFloat(GetTechEffectValue(tree, effect));
}
int KeldTechCalculator::Whole_(const char* tree, const char* effect) {
  return ParseInt(GetTechEffectValue(tree, effect));
}

// --- When a node has been raised

static void ChangeMorale(const KeldTechNodeData& node) {
  int max = KeldConfig::MaxMorale + ParseInt(node.GetValue());
  tLog::Log("士气上限：" + ToText(max), "", 3);
  KeldPlayerGameData::Me->BattleFleet->ChangeMaxMorale(max);
  KeldPlayerGameData::Me->FleetData->ChangeMoraleMax(max);
}

static void RebuildShips() {
  auto& game = *KeldPlayerGameData::Me;
  game.BattleFleet->RefreshData();
  game.FleetData->RefreshData();
  game.TradeFleet->RefreshData();
  for (auto& ship : game.GetAllBagShips()) ship->BuildData();  // those in the dock
}

void KeldTechCalculator::DoTechEffect(const KeldTechNodeData& node) {
  using Cfg = KeldTechCfg;
  std::string effect = node.GetEffec();
  auto isOneOf = [&](std::initializer_list<const char*> effects) {
    for (auto* e : effects)
      if (effect == e) return true;
    return false;
  };
  if (effect == Cfg::TechEff_Mor) {
    ChangeMorale(node);
  } else if (isOneOf({Cfg::TechEff_Aca, Cfg::TechEff_Tss, Cfg::TechEff_Arm, Cfg::TechEff_Sta,
                      Cfg::TechEff_Wdb, Cfg::TechEff_Fatk})) {
    RebuildShips();
  } else if (effect == Cfg::TechEff_Gs) {
    for (auto& port : KeldWorldData::me->GetNationPorts(KeldForceData::Me->Nation, true))
      port->UpdateSupport();
  } else if (effect == Cfg::TechEff_Mores) {
    for (auto& port : KeldWorldData::me->GetAllPorts()) port->RefreshSailorMax();
  } else if (isOneOf({Cfg::TechEff_Taxup, Cfg::TechEff_Pwup, Cfg::TechEff_Pcup, Cfg::TechEff_Piup,
                      Cfg::TechEff_Psup, Cfg::TechEff_Gup, Cfg::TechEff_Wup, Cfg::TechEff_Gc,
                      Cfg::TechEff_Cup, Cfg::TechEff_Iup, Cfg::TechEff_Sup, Cfg::TechEff_Ac,
                      Cfg::TechEff_Claim})) {
    KeldForceData::Me->BuildData();
    KeldForceData::Me->BuildRatData();
  }
}

}  // namespace KeldSea
