#include "game/task/NewFTUEMgr.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/task/FTUEStepData.h"
#include "game/task/KeldFTUETools.h"

namespace KeldSea {

static constexpr const char* UIOpenStateNames[] = {
    "MainTaskOpen", "MapBtnOpen",  "PortBtnOpen", "TradeOpen", "SailorBtnOpen",
    "FleetBtnOpen", "HelpBtnOpen", "AchieveOpen", "LogOpen",   "WarshipOpen"};

static std::string TriggerName(TaskState state) {
  return state == TaskState::Close ? "Close" : state == TaskState::Open ? "Open" : "Done";
}

static void Open(FTUEStepData& step) {
  step.State = TaskState::Open;
  tLog::Log("开启了新手引导：" + step.ID);
}

NewFTUEMgr::NewFTUEMgr() {
  for (int key = 0; key < static_cast<int>(std::size(UIOpenStateNames)); ++key) UIOpenStateDic.Set(key, 0);
  for (auto& [id, row] : KeldConfig::KXFTUECfg) AddNewStep_(id);
  me = this;
}

NewFTUEMgr::NewFTUEMgr(const Json& data) {
  NewFTUEMgr::InitFromJson(data);
  me = this;
}

NewFTUEMgr::~NewFTUEMgr() {
  me.Leave(this);
}

void NewFTUEMgr::AddNewStep_(Text id) {
  auto step = FtueStepDic.Set(id, std::make_shared<FTUEStepData>(id));
  if (step->PreStep() == "0") Open(*step);
}

void NewFTUEMgr::InitFromJson(const Json& data) {
  const Json& steps = data["steps"];
  for (auto& [id, row] : KeldConfig::KXFTUECfg)
    if (steps.Has(id))
      FtueStepDic.Set(id, std::make_shared<FTUEStepData>(steps[id]));
    else
      AddNewStep_(id);
  UIOpenStateDic.Clear();
  for (auto& [key, isOpen] : data["openui"].Entries()) UIOpenStateDic.Set(ParseInt(key), isOpen.AsInt());
}

Json NewFTUEMgr::SaveToJson() {
  Json steps = Json::Object(), ui = Json::Object();
  for (auto& [id, step] : FtueStepDic) steps[id] = step->SaveToJson();
  for (auto& [key, isOpen] : UIOpenStateDic) ui[ToText(key)] = isOpen;
  return Json::Object({{"steps", steps}, {"openui", ui}});
}

// --- Steps

template <class Test>
bool NewFTUEMgr::Trigger_(Test test) {
  for (auto& [id, step] : FtueStepDic)
    if (step->State == TaskState::Open && test(*step)) {
      DoFtueStep(step);
      return true;
    }
  return false;
}

using Step = FTUEStepData;

bool NewFTUEMgr::Trigger_NewGame() {
  return Trigger_([](Step& step) { return step.TriggerNewGame(); });
}
bool NewFTUEMgr::Trigger_EnterPort(Text portId, int isPort) {
  return Trigger_([&](Step& step) { return step.TriggerEnterPort(portId, isPort); });
}
bool NewFTUEMgr::Trigger_Task(Text stepId) {
  return Trigger_([&](Step& step) { return step.TriggerTask(stepId); });
}
bool NewFTUEMgr::Trigger_TouchPort(Text portId) {
  return Trigger_([&](Step& step) { return step.TriggerTouchPort(portId); });
}
bool NewFTUEMgr::Trigger_LandBattle(Text battleId) {
  return Trigger_([&](Step& step) { return step.TriggerLandBattle(battleId); });
}
bool NewFTUEMgr::Trigger_PortBattle(Text portId) {
  return Trigger_([&](Step& step) { return step.TriggerPortBattle(portId); });
}

void NewFTUEMgr::OpenFtueStep(Text stepId) {
  if (stepId == "0") return;
  auto step = FtueStepDic.Get(stepId);
  if (!step || step->State != TaskState::Close)
    return tLog::LogError(
        Format("该新手引导{0}不可开启,状态：{1}", stepId, step ? TriggerName(step->State) : "null"));
  Open(*step);
  if (!step->TriggerLimeted()) DoFtueStep(step);
}

void NewFTUEMgr::DoFtueStep(const Shared<FTUEStepData>& step) {
  step->State = TaskState::Done;
  tLog::Log("完成了新手引导：" + step->ID);
  // The script does not hold its owner, or a game that ends during a lesson would never be let go.
  auto script =
      KeldFTUETools::CreatFtueEffect(step->ID, [next = step->NextStep()] { me->OpenFtueStep(next); });
  if (script && !script->IsComplete) StepEffects.push_back(script);
}

TaskState NewFTUEMgr::GetFTUEState(Text stepId) const {
  auto step = FtueStepDic.Get(stepId);
  return step ? step->State : TaskState::Close;
}

// A script may end, and another begin, while the others have their turn.
void NewFTUEMgr::FtueEffectUpdate() {
  auto running = StepEffects;
  for (auto& script : running) script->Update();
}

void NewFTUEMgr::RemoveStepEffect(const FTUEEffectBase& effect) {
  if (std::erase_if(StepEffects, [&](auto& script) { return script.get() == &effect; }) == 0)
    tLog::LogError("移除失败");
}

// --- What the main screen shows

bool NewFTUEMgr::CheckUIOpenState(UIOpenState key) {
  return UIOpenStateDic[static_cast<int>(key)] == 1;
}

void NewFTUEMgr::OpenUIState(UIOpenState key) {
  if (int* isOpen = UIOpenStateDic.Find(static_cast<int>(key)))
    *isOpen = 1;
  else
    tLog::LogError(std::string("传入id错误：") + UIOpenStateNames[static_cast<int>(key)]);
}

}  // namespace KeldSea
