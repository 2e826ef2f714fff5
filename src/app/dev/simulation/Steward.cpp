#include "app/dev/simulation/Steward.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldTechTools.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

void Steward::Day(int day, const Restraint& restraint) {
  if (day % 2 == 0) Collect_();
  if (day % 4 == 0) Fight_();
  if (day % 6 == 0) SeaEvent_();
  if (day % 6 == 3) Discover_();
  if (day % 10 == 5) Land_();
  if (day % 16 == 8 && KeldTaskMgr::me->GetCurMainTaskId() != restraint.Task) Story_();
  if (day % 7 == 1) Tavern_(restraint.Saves);
  if (day % 7 == 0 && !restraint.Saves) {
    if (KeldPlayerAchieveData::me->GetCurARchieveLv() + 1 != restraint.Rank) Rank_();
    Buildings_();
    Ports_();
    Learning_();
  }
  if (day % 7 == 3 && !restraint.Saves) {
    Shipyard_();
    ManShips_();
    ShipLevels_();
    Guns_();
  }
  for (auto& team : Game().TradeFleet->GetWorkTradeFleets()) Caravan_(team);
  for (auto& team : Game().BattleFleet->AliveBattleTeams()) WarFleet_(team);
}

void Steward::Expand() {
  Collect_();
  Ports_();
}

bool Steward::Pay_(const Mats& cost) {
  if (!KeldGameUtils::CheckMats(cost)) return false;
  KeldGameUtils::UseMats(cost, false);
  return true;
}

bool Steward::Spare_(const Mats& cost) {
  Mats both = NextBuilding_();
  for (auto& [id, count] : cost) both[id] += count;
  return KeldGameUtils::CheckMats(both) && Pay_(cost);
}

bool Steward::CanRaise_(const std::string& id) {
  using Rules = KeldBuildingCalculator;
  auto building = KeldGameUtils::GetMainPortData()->GetBuilding(id);
  if (!building || building->Lv == 0 || building->CheckIsBuilding()) return false;
  return building->Lv < Rules::GetBuildingLevelMax(id) && Rules::CheckBuildingLevelUp(id, building->Lv + 1);
}

Steward::Mats Steward::NextBuilding_() {
  for (auto* id : {PortBuildingCfg::BuildingCommand, PortBuildingCfg::BuildingShipyard})
    if (CanRaise_(id))
      return KeldBuildingCalculator::GetBuildMatsCost(
          id, KeldGameUtils::GetMainPortData()->GetBuilding(id)->Lv + 1);
  return {};
}

bool Steward::IsAsked_(const std::string& deedType, const std::string& shipId) {
  for (auto& [id, deed] : KeldPlayerAchieveData::me->ChildAchieveDic)
    if (deed->Type == deedType && !deed->CheckComplete() && (shipId.empty() || deed->Pid == shipId))
      return true;
  return false;
}

std::string Steward::ScarceMine_() {
  auto stock = [](auto& mine) { return KeldGameUtils::GetMatCount(KeldConfig::KXMineCfg[mine].Str("mate")); };
  return std::ranges::min(KeldConfig::KXMineCfg.Keys(), {}, stock);
}

void Steward::Fame_(const char* deed) {
  KeldGameUtils::GetMat(KeldConfig::FameID, KeldConfig::KXFame[deed].AsInt(), false);
}

bool Steward::IsOpen_(const std::string& seaId) {
  auto sea = KeldWorldData::me->GetSeaById(seaId);
  return sea && !sea->CheckLocked();
}

// --- At home

void Steward::Collect_() {
  auto& force = *KeldForceData::Me;
  if (!force.CheckCollect(0.5f)) return;
  KeldGameUtils::GetMats({{KeldConfig::GoldID, force.GainGold()},
                          {KeldConfig::WoodId, force.GainWood()},
                          {KeldConfig::SilverId, force.GainSliver()},
                          {KeldConfig::CopperId, force.GainCopper()},
                          {KeldConfig::IronId, force.GainIron()}},
                         false);
}

void Steward::Buildings_(bool needsOffice) {
  for (std::string id : {PortBuildingCfg::BuildingCommand, PortBuildingCfg::BuildingShipyard}) {
    auto building = KeldGameUtils::GetMainPortData()->GetBuilding(id);
    if (building->CheckIsBuilding() && building->IsBuildingOver == 1) {
      building->BuildComplete();
      KeldAchieveTools::AchieveCount("upgrade", 1);
      if (id == PortBuildingCfg::BuildingCommand) {
        KeldForceData::Me->LevelUp();
        Fame_("1012");
      }
    }
    const bool mayWait = id == PortBuildingCfg::BuildingShipyard ? !AskedShip_().empty() : needsOffice;
    if (CanRaise_(id) && !mayWait && Pay_(KeldBuildingCalculator::GetBuildMatsCost(id, building->Lv + 1)))
      building->SetBuild(KeldConfig::KXBuildingInfoCfg[id][ToText(building->Lv + 1)].Int("time"));
  }
}

void Steward::Learning_() {
  if (!Game().TechMgr->ReserchLine.CheckIsResearch())
    if (auto unused = KeldForceData::Me->GetUnusedDiscovery(); !unused.empty())
      KeldTechTools::SetDiscoveryReserch(*unused.front());
  for (auto& node : Game().TechMgr->GetAllTechNodes())
    if (KeldTechTools::CheckNodeLvUpCondition(*node)) return KeldTechTools::LvUpTechNode(*node);
}

// His carrots buy the essences that captains need for their stars. While he saves up they also buy what his
// mines lack, and new offers.
void Steward::Tavern_(bool isSaving) {
  auto& store = *Game().StoreMgr;
  auto canPay = [](int carrots) { return KeldGameUtils::CheckMat(KeldConfig::CarrotId, -carrots); };
  for (bool isNew = true; isNew;) {
    const std::string lacking = KeldConfig::KXMineCfg[ScarceMine_()].Str("mate");
    for (auto& good : store.AllGoods)
      if (!good->CheckSellOut() && (good->Mid.starts_with("20") || (isSaving && good->Mid == lacking)) &&
          canPay(good->Cost.second))
        KeldPubStoreTools::BuyStoreGood(good);
    isNew = isSaving && store.RefreshCount.Cur > 0 && canPay(KeldConfig::RefreshStoreCost);
    if (isNew) KeldPubStoreTools::RefreshGoods();
  }
}

void Steward::Rank_() {
  for (auto& deed : KeldAchieveTools::GetSortedAchieveData()) {
    if (deed->CheckDone() || !deed->CheckComplete()) continue;
    KeldAchieveTools::GetChildAchReward(*deed);
    deed->SetDone();
  }
  if (!KeldAchieveTools::CheckAchieveUpgrade()) return;
  KeldAchieveTools::GetAchieveReward();
  KeldAchieveTools::SetAchieveDone();
}

}  // namespace KeldSea
