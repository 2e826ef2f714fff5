#include "game/faction/AttackNpcWarFleetData.h"

#include "config/Table.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/SavedId.h"

namespace KeldSea {

AttackNpcWarFleetData::AttackNpcWarFleetData(std::string factionId, std::string npcId, int npcLv)
    : ID(Utils::RandomString(4, true)),
      FactionID(std::move(factionId)),
      NPCFleetId(std::move(npcId)),
      NPCFleetLv(npcLv) {}

void AttackNpcWarFleetData::InitFromJson(const Json& data) {
  ID = data["id"].AsString();
  FactionID = SavedId(data["fac"], KeldConfig::KXFactionCfg);
  NPCFleetId = data["fid"].AsString();
  NPCFleetLv = ParseInt(SavedId(data["flv"], KeldConfig::KXFleetLvCfg));
  State = static_cast<BattleTeamAction>(data["state"].AsInt());
  SiegePort = data["siege"].AsString();
  if (data.Has("dispatch")) DispatchData = std::make_shared<BattleTeamDispatchData>(data["dispatch"]);
  if (State == BattleTeamAction::DispatchBattle && !DispatchData)
    throw ParseError("fleet " + ID + " has no trip");
}

Json AttackNpcWarFleetData::SaveToJson() {
  Json data = Json::Object({{"id", ID},
                            {"fac", FactionID},
                            {"fid", NPCFleetId},
                            {"flv", NPCFleetLv},
                            {"state", static_cast<int>(State)},
                            {"siege", SiegePort}});
  if (DispatchData) data["dispatch"] = DispatchData->SaveToJson();
  return data;
}

const Row* AttackNpcWarFleetData::GetCfg() const {
  auto faction = FactionManager::me->GetFactionObj(FactionID);
  return faction ? faction->WarFleetCfg().Find(NPCFleetId) : nullptr;
}

void AttackNpcWarFleetData::SetDispatchBattle(Shared<BattleTeamDispatchData> trip) {
  DispatchData = std::move(trip);
  State = BattleTeamAction::DispatchBattle;
}

void AttackNpcWarFleetData::NpcFleetDataUpdate() {
  if (State == BattleTeamAction::DispatchBattle) DispatchBattleUpdate_();
}

void AttackNpcWarFleetData::DispatchBattleUpdate_() {
  if (!DispatchData->CheckComplete()) return;
  tLog::LogGreen("派遣到达港口，开始围城", 3);
  SetSiege_(DispatchData->EPort);
  DispatchData = nullptr;
}

void AttackNpcWarFleetData::SetSiege_(const std::string& port) {
  SiegePort = port;
  State = BattleTeamAction::Siege;
  KeldFactionTools::WarFleetSiegePort(ID, port);
}

void AttackNpcWarFleetData::Kill() {
  if (State == BattleTeamAction::Siege) KeldFactionTools::WarFleetUnsiegePort(ID, SiegePort);
}

}  // namespace KeldSea
