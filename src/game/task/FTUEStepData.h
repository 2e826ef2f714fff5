// One step of the tutorial: what starts it, and whether it has been done.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "game/task/KeldTaskObjBase.h"

namespace KeldSea {

// Is_ compares these values with the number that leads the type column, so they must stay in step
// with the table.
enum class FTUETriggerType {
  None = 0,
  NewGame = 1,
  EnterPort = 2,
  FTUELandBattle = 3,
  Task = 4,
  TouchPort = 5,
  PortBattle = 6
};

// The Trigger methods are virtual, so a derived step can answer an event by its own rule.
class FTUEStepData : public DataSaveBase {
 public:
  explicit FTUEStepData(const std::string& id) : ID(id) {}
  // Names the class because a constructor does not dispatch to an override in a derived class.
  explicit FTUEStepData(const Json& data) { FTUEStepData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;  // "Step001,2"
  Json SaveToJson() override;

  std::string ID;
  TaskState State = TaskState::Close;

  virtual bool TriggerNewGame() const { return Is_(FTUETriggerType::NewGame); }
  virtual bool TriggerEnterPort(const std::string& portId, int isPort) const;
  // Compares with the step's own ID; the other events that pass an id compare it with the table.
  virtual bool TriggerTask(const std::string& stepId) const {
    return Is_(FTUETriggerType::Task) && stepId == ID;
  }
  virtual bool TriggerTouchPort(const std::string& portId) const {
    return Is_(FTUETriggerType::TouchPort, portId);
  }
  virtual bool TriggerLandBattle(const std::string& battleId) const {
    return Is_(FTUETriggerType::FTUELandBattle, battleId);
  }
  virtual bool TriggerPortBattle(const std::string& portId) const {
    return Is_(FTUETriggerType::PortBattle, portId);
  }

  const std::string& TriggerInfo() const;
  const std::string& PreStep() const;
  const std::string& NextStep() const;
  bool TriggerLimeted() const { return TriggerInfo() != "0"; }  // it waits for an event

 private:
  bool Is_(FTUETriggerType type) const;
  // The place is the second field, as x in "5,x".
  bool Is_(FTUETriggerType type, const std::string& place) const;
};

}  // namespace KeldSea
