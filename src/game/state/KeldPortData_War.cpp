#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

void KeldPortData::Besieged(const std::string& fleetId) {
  if (WarState != PortWarState::Besieged) {
    WarState = PortWarState::Besieged;
    BesiegeData = std::make_shared<PortBesiegeData>(TimeTagTools::GetGameDay(), KeldConfig::PortBesiegeDays);
  }
  BesiegeData->AddBesiegeFleet(fleetId);
  if (KeldGameUtils::IsMyForcePort(*this))
    KeldGameLogsTools::AddLog_EnemyFleetSiege(*this);
  else if (auto fleet = KeldFactionTools::GetWarFleetById(fleetId))
    KeldGameLogsTools::AddLog_PirateFleetSiege(*fleet);
}

void KeldPortData::UnBesieged(const std::string& fleetId) {
  if (WarState != PortWarState::Besieged) return;
  BesiegeData->RemoveBesiegeFleet(fleetId);
  if (!BesiegeData->CheckkBesiegeFleet()) LiftSiege_();
}

void KeldPortData::LiftSiege_() {
  WarState = PortWarState::Normal;
  BesiegeData = nullptr;
}

void KeldPortData::SetChaos() {
  BesiegeData = nullptr;
  ChaosData = std::make_shared<DayProcessData>(TimeTagTools::GetGameDay(), KeldConfig::PortChaosDays);
  WarState = PortWarState::Chaos;
}

int KeldPortData::GetChaosRemainDay() const {
  return ChaosData ? ChaosData->GetRemainDays() : 0;
}

void KeldPortData::LossDef(int loss) {
  PortDefence->ReduceSta(loss);
  SetDefRecover();
}

// A running recovery keeps its first day.
void KeldPortData::SetDefRecover() {
  if (CheckDefRecover()) return;
  DefenceRecover.ChangeValue(1);
  DefenceRecover.SetTimeTag(TimeTagTools::GetGameDay());
}

int KeldPortData::GetRecoverDay() const {
  if (!CheckDefRecover()) return 0;
  return std::max(0, DefenceRecover.TimeTag + KeldConfig::PortDefRecoverDay - TimeTagTools::GetGameDay());
}

void KeldPortData::RecoverDef() {
  tLog::Log(PortId + "恢复了城防", "", 3);
  PortDefence->RecoverSta();
  DefenceRecover.ChangeValue(0);
}

std::string KeldPortData::GetPortDefLv() const {
  return KeldConfig::KXDiffCfg[PortMap].Str("deflv");
}

void KeldPortData::PortWarRefresh() {
  if (WarState == PortWarState::Besieged) {
    if (!BesiegeData->CheckComplete()) return;
    if (KeldFactionTools::GetSiegeFleetOfPort(PortId).empty()) return LiftSiege_();  // left out of the save
    if (KeldFactionTools::PortBesiegedAccount(PortId)) {
      if (BesiegeData) BesiegeData->UpdateSDay();
    } else {
      tLog::LogRed(PortId + "因为被围攻而沦陷", 3);
    }
    return;
  }
  if (CheckDefRecover() && GetRecoverDay() < 1) RecoverDef();
  if (WarState == PortWarState::Chaos && ChaosData->CheckComplete()) {
    WarState = PortWarState::Normal;
    ChaosData = nullptr;
  }
}

}  // namespace KeldSea
