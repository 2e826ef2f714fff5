// For a player who has no steward and sails himself: what he does in port, without its taps.
#include <algorithm>

#include "app/dev/simulation/Steward.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

void Steward::KeepHouse(bool isLate) {
  Collect_();
  Refit();
  Buildings_(!isLate);  // nobody gives out titles in an office that is being raised
  Shipyard_(true);
  ManShips_();
  if (IsAsked_("warfleet") || IsAsked_("businessfleet")) ShipLevels_();
  TrainCaptains_();
  FitOut_();
  Ports_();
  Learning_();
  Tavern_(true);
  if (IsAsked_("storm") && !Game().BattleFleet->AliveBattleTeams().empty())
    SeaEvent_(KeldConfig::SailEvent_StormIsland);
  const auto trade = ToText(static_cast<int>(TaskTriggerType::Trade));
  if (Split(KeldTaskMgr::me->MainTask->GetTriggerInfo(), ',')[0] == trade)
    return;  // he makes that one himself
  // His caravans may buy for half of his gold.
  const int kept = KeldGameUtils::GetMatCount(KeldConfig::GoldID) / 2;
  Pay_({{KeldConfig::GoldID, -kept}});
  for (auto& team : Game().TradeFleet->GetWorkTradeFleets()) Caravan_(team);
  KeldGameUtils::GetMats({{KeldConfig::GoldID, kept}}, false);
}

// Who can't pay is mended all the same, or he would never get away.
void Steward::Refit() {
  Pay_(KeldGameUtils::ChangeUseMat(KeldShipDataCalculator::CalRepairShipCost(
      RepairCostType::GoldWood,
      KeldShipDataCalculator::CalculatorAllNeedRepairSta(MyFleet().GetShipDatas()))));
  MyFleet().Repair();
  MyFleet().SetMaxSailor();
  MyFleet().SupplyAll();
}

Steward::Mats Steward::AskedBuilding() {
  auto trigger = Split(Split(KeldTaskMgr::me->MainTask->GetTriggerInfo(), '#')[0], ',');
  if (trigger.size() < 4 || trigger[0] != ToText(static_cast<int>(TaskTriggerType::EnterBuilding))) return {};
  auto building = World().GetPortData(trigger[1])->GetBuilding(trigger[2]);
  return building && building->Lv < ParseInt(trigger[3])
             ? KeldBuildingCalculator::GetBuildMatsCost(trigger[2], building->Lv + 1)
             : Mats();
}

// He gives no more for one thing than a third of what the story leaves him.
bool Steward::IsCheap_(Mats cost) {
  for (auto& [id, count] : cost) count *= 3;
  for (auto& [id, count] : AskedBuilding()) cost[id] += count;
  return KeldGameUtils::CheckMats(cost);
}

// The least trained first, as long as there are books; then what they can do.
void Steward::TrainCaptains_() {
  using Costs = KeldSailorProgressMgr;
  auto canSpare = [](int gold) { return IsCheap_({{KeldConfig::GoldID, -gold}}); };
  auto captains = MyFleet().GetCapsData();
  while (!captains.empty()) {
    auto sailor = std::ranges::min(captains, {}, [](auto& one) { return one->lv; });
    const int gold = sailor->CanLevelUp() ? -Costs::GetSailorLvUpNeed(sailor->lv).Get(KeldConfig::GoldID)
                                          : Costs::GetSailorStarUpGoldNeeds(sailor->star + 1);
    const int level = sailor->lv;
    if (!canSpare(gold) || !Train_(sailor->id, level + 1) || sailor->lv == level) break;
  }
  for (auto& sailor : captains)
    for (Costs::Ability skill : {Costs::Ability(sailor->LandTroopAbi), Costs::Ability(sailor->LandSkillAbi),
                                 Costs::Ability(sailor->SeaSkillAbi)})
      while (skill && Costs::CheckSailorSkillUp(sailor, skill) &&
             canSpare(Costs::GetSailorSkillUpGoldNeeds(skill)))
        Costs::SailorSkillUp(sailor, skill);
}

// Better pieces for his own ships, and levels, the lowest first.
void Steward::FitOut_() {
  auto grade = [](const std::string& id) {
    return id == KeldConfig::DefaultCannon ? -1
                                           : KeldConfig::RankDic.Get(KeldConfig::EquipCfg[id].Str("e_rank"));
  };
  auto yard = KeldGameUtils::GetMainPortData()->GetBuilding(PortBuildingCfg::BuildingShipyard);
  auto ships = MyFleet().GetShipDatas();
  for (auto& ship : ships)
    for (auto& [type, slots] : ship->SlotDic)
      for (auto& slot : slots) {
        const std::string old = slot->Equip ? slot->Equip->Id : KeldConfig::DefaultCannon;
        std::string best = old;
        for (auto& [id, row] : KeldConfig::EquipCfg)
          if (slot->IsEquipFit(id) && KeldEquipTools::CheckEquipUnlock(id, *yard) &&
              grade(id) > grade(best) && IsCheap_(KeldEquipTools::GetEquipBuildMats(id)))
            best = id;
        if (best != old && Pay_(KeldEquipTools::GetEquipBuildMats(best)))
          MyFleet().SetEquip(ship, slot, std::make_shared<KeldEquipData>(best));
      }
  auto isDear = [](auto& ship) {
    return !ship->CanLevelUp() || !IsCheap_(KeldGameUtils::ChangeUseMat(KeldGameUtils::GetMatsDic(
                                      KeldConfig::KXShipUpCfg[ToText(ship->Level + 1)].AsString())));
  };
  while (std::erase_if(ships, isDear), !ships.empty())
    KeldShipDataTools::ShipLevelUp(std::ranges::min(ships, {}, [](auto& ship) { return ship->Level; }));
}

}  // namespace KeldSea
