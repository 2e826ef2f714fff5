// A war fleet of a computer nation. In the world it is only a row of its nation's fleet table and a level: it
// travels to a port and besieges it. A sea battle makes ships of it when the player fights it.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class BattleTeamDispatchData;
enum class BattleTeamAction;

class AttackNpcWarFleetData : public DataSaveBase {
 public:
  AttackNpcWarFleetData(std::string factionId, std::string npcId, int npcLv);
  explicit AttackNpcWarFleetData(const Json& data) { AttackNpcWarFleetData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string ID, FactionID;
  std::string NPCFleetId;
  int NPCFleetLv = 0;
  BattleTeamAction State{};                     // Stay, DispatchBattle or Siege
  Shared<BattleTeamDispatchData> DispatchData;  // only on the way
  std::string SiegePort;

  BattleTeamAction SetState(BattleTeamAction state) { return State = state; }
  void ChangeState(BattleTeamAction state) { State = state; }
  const Row* GetCfg() const;  // none when its nation is gone
  void SetDispatchBattle(Shared<BattleTeamDispatchData> trip);
  void NpcFleetDataUpdate();
  void Kill();  // lifts its siege

 private:
  void DispatchBattleUpdate_();
  void SetSiege_(const std::string& port);
};

}  // namespace KeldSea
