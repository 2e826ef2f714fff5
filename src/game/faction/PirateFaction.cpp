#include "game/faction/PirateFaction.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/FactionManager.h"
#include "game/faction/ForceFactionAI.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/PirateFactionAI.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

PirateFaction::PirateFaction(const std::string& factionId)
    : FactionBase(factionId), FactionMap(KeldGameUtils::GetPortMapId(FactionCfg().Str("base"))) {}

void PirateFaction::SetAIMod() {
  AI = std::make_shared<PirateFactionAI>(*this);
}

void PirateFaction::DestoryFleet(const std::string& fleetId) {
  FactionBase::DestoryFleet(fleetId);
  CheckFactionLoss();
}

void PirateFaction::OccupyPort(const std::string& portid) {
  FactionBase::OccupyPort(portid);
  if (State == FactionState::Homeless) State = FactionState::City;
}

void PirateFaction::LosePort(const std::string& portid) {
  FactionBase::LosePort(portid);
  CheckFactionLoss();
}

void PirateFaction::CheckFactionLoss() {
  switch (State) {
    case FactionState::City:
      return LoseFactionWithoutPort_();
    case FactionState::Homeless:
      if (LiveWarFleet.Empty()) FactionManager::me->DestoryFaction(FactionId, true);
      return;
    case FactionState::Force:
      tLog::LogError("未处理该类型：Force");
  }
}

BlackPirateFaction::BlackPirateFaction(const std::string& factionId) : FactionBase(factionId) {
  State = FactionState::City;
  LoadCfg_();
}

void BlackPirateFaction::LoadCfg_() {
  BasePort = FactionCfg().Str("base");
  MaxPortCount = FactionCfg().Int("maxport");
  auto& port = KeldConfig::KXPortCfg[BasePort];
  BaseRegion = port.Str("area");
  BaseSea = port.Str("map");
}

void BlackPirateFaction::Open() {
  FactionBase::Open();
  OccupyTablePorts_();
}

void BlackPirateFaction::SetAIMod() {
  AI = std::make_shared<BlackPirateAI>(*this);
}

int BlackPirateFaction::GetAttkDiffLv(const std::string& port) {
  return FactionBase::GetAttkDiffLv(port) + AtkDiffLvAdd;
}

// They strike at once.
void BlackPirateFaction::OpenAction() {
  FactionBase::OpenAction();
  AI->MakeAction();
  UpdateDecDay();
}

void BlackPirateFaction::LosePort(const std::string& portid) {
  FactionBase::LosePort(portid);
  CheckFactionLoss();
}

}  // namespace KeldSea
