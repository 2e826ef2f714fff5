// The tutorial: a chain of scripted steps. A step that is open starts at the event it waits for; when its
// script has ended, the next one opens. Also remembers which parts of the main screen the tutorial has shown
// so far.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "game/task/KeldTaskObjBase.h"

namespace KeldSea {

class FTUEEffectBase;
class FTUEStepData;

enum class UIOpenState {
  MainTaskOpen = 0,
  MapBtnOpen = 1,
  PortBtnOpen = 2,
  TradeOpen = 3,
  SailorBtnOpen = 4,
  FleetBtnOpen = 5,
  HelpBtnOpen = 6,
  AchieveOpen = 7,
  LogOpen = 8,
  WarshipOpen = 9,
};

class NewFTUEMgr : public DataSaveBase, public Held {
 public:
  using Text = const std::string&;

  static constexpr const char* Step001 = "Step001";
  static constexpr const char* Step002 = "Step002";
  static constexpr const char* Step004 = "Step004";
  static constexpr const char* Step005 = "Step005";
  static constexpr const char* Step007 = "Step007";
  static constexpr const char* Step009 = "Step009";
  static constexpr const char* Step016 = "Step016";
  static constexpr const char* Step018 = "Step018";
  static constexpr const char* Step025 = "Step025";
  static constexpr const char* Step029 = "Step029";
  static constexpr const char* Step031 = "Step031";

  inline static Single<NewFTUEMgr> me;

  NewFTUEMgr();
  explicit NewFTUEMgr(const Json& data);
  ~NewFTUEMgr() override;
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Dic<std::string, Shared<FTUEStepData>> FtueStepDic;
  std::vector<Shared<FTUEEffectBase>> StepEffects;  // running scripts
  Dic<int, int> UIOpenStateDic;                     // 1: shown

  // --- Events. True: a step has started.
  bool Trigger_NewGame();
  bool Trigger_EnterPort(Text portId, int isPort);
  bool Trigger_Task(Text stepId);
  bool Trigger_TouchPort(Text portId);
  bool Trigger_LandBattle(Text battleId);
  bool Trigger_PortBattle(Text portId);

  void OpenFtueStep(Text stepId);
  void DoFtueStep(const Shared<FTUEStepData>& step);
  TaskState GetFTUEState(Text stepId) const;
  void FtueEffectUpdate();
  void RemoveStepEffect(const FTUEEffectBase& effect);

  bool CheckUIOpenState(UIOpenState key);
  void OpenUIState(UIOpenState key);

 private:
  template <class Test>
  bool Trigger_(Test test);
  void AddNewStep_(Text id);
};

}  // namespace KeldSea
