// A computer nation, band or city state: its relation with the player, its ports, its war fleets at sea, and
// how often it decides. What it decides is up to its AI. One class for each kind derives from it.
//
// Made in two steps: the constructor reads the tables, then Open() lets a new one take its first ports, or
// Load() reads a saved one.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

class Row;
class Table;

namespace KeldSea {

class AttackNpcWarFleetData;
class FactionAIBase;
class NpcTradeFleetData;

enum class FactionState { Homeless = 0, City = 1, Force = 2 };
enum class FactionWarState { Normal = 0, War = 1 };

class FactionBase : public DataSaveBase {
 public:
  using Fleet = Shared<AttackNpcWarFleetData>;

  explicit FactionBase(const std::string& factionId);
  ~FactionBase() override;
  virtual void Open() { SetAIMod(); }
  void Load(const Json& save);
  void InitFromJson(const Json& save) override;
  Json SaveToJson() override;

  Shared<FactionAIBase> AI;
  std::string FactionId, FactionType;
  int DecisionCycle = 0;
  float DevelopLv = 0;
  int RoundActionLimit = 1;
  std::vector<std::string> OwnPorts;
  Dic<std::string, Fleet> LiveWarFleet;
  int DecisionDay = 0;  // of the last decision; 0 for none yet
  int RelationNum = 0;  // -100 to 100; an enemy of the player below 0
  int IsOpenAction = 0;
  FactionState State = FactionState::Homeless;
  int BeAttacked = 0;  // the player attacked one of its ports this month
  FactionWarState WarState = FactionWarState::Normal;
  int TradeBeAttacked = 0, TradeBeAttackedMonth = 0;  // the player robbed its merchants

  const Row& FactionCfg() const;
  const Table& WarFleetCfg() const;  // both empty when it has none
  const Table& TradeFleetCfg() const { return TradeFleetCfgOf(FactionId); }
  static const Table& TradeFleetCfgOf(const std::string& factionId);  // its merchants outlive a nation

  virtual void SetAIMod();
  Shared<NpcTradeFleetData> SelectSettleTradeFleetData();

  // --- Strength of its fleets
  virtual int GetAttkDiffLv(const std::string& port);
  virtual int GetDefDiffLv(const std::string& port);
  virtual int GetTradeDiffLv(const std::string& map);
  virtual int GetDevelopLv();
  void ChangeDevLv(float dev) { DevelopLv = dev; }
  void Editor_SetDevelopLv(float dev) { DevelopLv = dev; }

  // --- The player
  virtual int SetRelationNum(int num);
  virtual int AddRelationNum(int add);
  virtual bool CanDiplomacy();
  void SetAttacked() { BeAttacked = 1; }
  bool CheckAttacked() const { return BeAttacked == 1; }
  void ResetAttackedRecord() { BeAttacked = 0; }
  void BeAttackedTrade();
  bool CheckTradeBeAttacked() const { return TradeBeAttacked == 1; }
  void RecoverTrade() { TradeBeAttacked = 0; }
  void CheckRefreshTrade();

  // --- Decisions
  virtual bool CanMakeDecision();
  virtual void UpdateDecDay();
  virtual void OpenAction() { IsOpenAction = 1; }
  bool CheckOpenAction() const { return IsOpenAction == 1; }
  void ResetDecCycle(int decCycle) { DecisionCycle = decCycle; }
  void ChangeRoundActionLimit(int limit);
  virtual void FactionUpdate();
  virtual void OnMonthStart() { ResetAttackedRecord(); }
  void SetState(FactionState state) { State = state; }
  void SetWarState(FactionWarState warState) { WarState = warState; }

  // --- Fleets and ports. The port's own owner is changed by whoever calls.
  virtual bool SendWarFleet(const Fleet& warFleet);
  virtual void DestoryFleet(const std::string& fleetId);
  virtual void OccupyPort(const std::string& portid);
  virtual void LosePort(const std::string& portid);
  virtual void Kill();

 protected:
  bool OwnsPort_(const std::string& portid) const;
  void OccupyTablePorts_();  // those that are its own in a new world, its base left out
  void LoseFactionWithoutPort_();

 private:
  void AddWarFleet_(const Fleet& fleet);
};

}  // namespace KeldSea
