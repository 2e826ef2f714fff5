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

static float Ratio(const char* tree, const char* effect) {
  return ParseFloat(KeldTechCalculator::GetTechEffectValue(tree, effect));
}
static int Whole(const char* tree, const char* effect) {
  return ParseInt(KeldTechCalculator::GetTechEffectValue(tree, effect));
}

float KeldTechCalculator::GetTechEffect_Mor() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor);
}
float KeldTechCalculator::GetTechEffect_Aca() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Aca);
}
float KeldTechCalculator::GetTechEffect_Afix() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Afix);
}
float KeldTechCalculator::GetTechEffect_Acon() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Acon);
}
float KeldTechCalculator::GetTechEffect_Wfix() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Wfix);
}
float KeldTechCalculator::GetTechEffect_Aper() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Aper);
}
float KeldTechCalculator::GetTechEffect_Wper() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Wper);
}
float KeldTechCalculator::GetTechEffect_Taxup() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Taxup);
}
float KeldTechCalculator::GetTechEffect_Pwup() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Pwup);
}
float KeldTechCalculator::GetTechEffect_Pcup() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Pcup);
}
float KeldTechCalculator::GetTechEffect_Piup() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Piup);
}
float KeldTechCalculator::GetTechEffect_Psup() {
  return Ratio(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Psup);
}
float KeldTechCalculator::GetTechEffect_Gb() {
  return Ratio(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gb);
}
float KeldTechCalculator::GetTechEffect_Gs() {
  return Ratio(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gs);
}
int KeldTechCalculator::GetTechEffect_Gup() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gup);
}
int KeldTechCalculator::GetTechEffect_Wup() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Wup);
}
int KeldTechCalculator::GetTechEffect_Gc() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gc);
}
int KeldTechCalculator::GetTechEffect_Cup() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Cup);
}
int KeldTechCalculator::GetTechEffect_Iup() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Iup);
}
int KeldTechCalculator::GetTechEffect_Sup() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Sup);
}
int KeldTechCalculator::GetTechEffect_Ac() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Ac);
}
int KeldTechCalculator::GetTechEffect_Claim() {
  return Whole(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Claim);
}
float KeldTechCalculator::GetTechEffect_Tss() {
  return Ratio(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Tss);
}
float KeldTechCalculator::GetTechEffect_Arm() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Arm);
}
float KeldTechCalculator::GetTechEffect_Sta() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Sta);
}
float KeldTechCalculator::GetTechEffect_Lcsta() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Lcsta);
}
float KeldTechCalculator::GetTechEffect_Lcatk() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Lcatk);
}
float KeldTechCalculator::GetTechEffect_Ltsta() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltsta);
}
float KeldTechCalculator::GetTechEffect_Ltatk() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltatk);
}
float KeldTechCalculator::GetTechEffect_Wdb() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Wdb);
}
float KeldTechCalculator::GetTechEffect_Fatk() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Fatk);
}
int KeldTechCalculator::GetTechEffect_Mores() {
  return Whole(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Mores);
}
float KeldTechCalculator::GetTechEffect_Ltsr() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltsr);
}
float KeldTechCalculator::GetTechEffect_Wsr() {
  return Ratio(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Wsr);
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
