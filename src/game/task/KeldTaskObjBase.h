// A task of the story: which event completes it (its trigger), what must hold before that counts (its
// conditions), and how often it has happened. Both are texts of its table row:
//
//   trigger      "7,8015,1#3"        the third won battle against pirates in sea 8015
//   conditions   "1,6601,500;2,3"    500 gold and three ships
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "config/Table.h"
#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"

namespace KeldSea {

enum class TaskState { Close = 0, Open = 1, Done = 2 };

enum class TaskTriggerType {
  TaskNpc = 1,
  EnterPort = 2,
  ExitPort = 3,
  TriggerPort = 4,
  EnterBuilding = 5,
  EnterSea = 6,
  SeaBattleWin = 7,
  LandBattleWin = 8,
  SeaEventWin = 9,
  FTUE = 10,
  Trade = 11,
  StayPort = 12,
};

enum class TaskCondionType {
  HaveMats = 1,
  ExploreFleet = 2,
  AreaPirate = 3,
  PortCondion = 4,
  TradeFleet = 5,
  BuildingLv = 6,
  AreaNationPort = 7,
  NationLoss = 8,
  SeaNationPort = 9,
  AIFaction = 10,
  AIFactionNotInArea = 11,
  Date = 12,
};

class KeldTaskObjBase : public DataSaveBase {
 public:
  using Text = const std::string&;

  std::string Id;
  TaskState State = TaskState::Close;
  std::optional<PairDataInt> Counter;
  std::string TaskType;  // "0" the main task, "1" a side task

  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  // --- Events. True: this one completes the task.
  virtual bool TaskNpcTrigger(Text portId, Text npcPos);
  virtual bool FTUETrigger(int step);
  virtual bool EnterPortTrigger(Text portId, int isPort);
  virtual bool TradeCompleteTrigger(Text sport, Text eport, int profit, float profitRat, float risk);
  virtual bool TouchPortTrigger(Text portId);
  virtual bool ExitPortTrigger(Text portId);
  virtual bool EnterBuildingTrigger(Text portId, Text bid, int lv);
  virtual bool EnterSeaTrigger(Text seaId);
  virtual bool SeaBattleTrigger(Text seaId, Text batType, Text portId);
  virtual bool LandBattleTrigger(Text seaId);
  virtual bool SeaEventTrigger(Text seaId, Text eventId);

  // --- Conditions (KeldTaskObjBase_Conditions.cpp)
  virtual bool CheckConditions();
  virtual bool CheckDefaultCondition();  // the fleet has a ship
  bool CheckCondition(Text condition);
  virtual bool CheckCondionMats(Text matId, int count);
  virtual bool CheckExploreFleetCount(int count);
  virtual bool CheckTradeFleetCount(int count);
  virtual bool CheckNatoinLoss(Text factionId);
  virtual bool CheckAIFaction(Text factionId, Text mode);
  virtual bool CheckAIFactionNotInArea(Text areaId, Text factionId);
  virtual bool CheckTriggerDate(Text unit, int value);
  virtual bool CheckBuildingLv(Text bid, int lv);
  virtual bool CheckSeaNationPort(Text seaId, int count);
  virtual bool CheckSeaAllNationPort(Text seaId);
  virtual bool CheckAreaAllNationPort(Text areaId);
  virtual bool CheckAreaNationPort(Text areaId, int count);
  virtual bool CheckAreaPirateEmpty(Text areaId);
  virtual bool CheckPortCondtion(Text portId, Text mode);

  // --- Its row
  virtual std::string GetAcceptHint() const = 0;
  virtual std::string GetConditions() const = 0;
  virtual std::string GetTriggerInfo() const = 0;
  virtual std::string GetGiftsInfo() const = 0;

  virtual void TriggerTask() { State = TaskState::Open; }
  virtual void CompleteTask() { State = TaskState::Done; }
  virtual void CancelTask() { State = TaskState::Close; }
  virtual bool CanAccept() { return true; }
  virtual bool CanComplete() { return false; }

 protected:
  explicit KeldTaskObjBase(std::string taskType) : TaskType(std::move(taskType)) {}
  void StartCounter_();  // when its trigger has a count

 private:
  using Fields = std::vector<std::string>;
  template <class Fits>
  bool Trigger_(TaskTriggerType type, Fits fits);
  bool CounterTask_();
};

}  // namespace KeldSea
