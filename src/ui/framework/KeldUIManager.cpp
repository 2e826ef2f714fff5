#include "ui/framework/KeldUIManager.h"

#include <algorithm>

#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/scene/Resources.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/KeldSystemHintPanel.h"

namespace KeldSea {

// --- Panels

static Object* FromTemplate(const std::string& key, Object* trans) {
  const std::string* path = KeldUIManager::PathName.Find(key);
  if (!path) {
    LogFault("此预制体不在列表中：" + key);
    return nullptr;
  }
  // A hidden root takes nothing new: what opens now is meant to be seen.
  auto& scene = KeldUIManager::CurSecenUI;
  bool toRoot = !trans || (scene && trans == scene->UIRoot);
  return Resources::Create(*path, toRoot ? KeldUIManager::GetSceneUIRoot() : trans);
}

Object* KeldUIManager::MakePanel_(const std::string& key, Object* trans) {
  if (Note_("panel", key)) return nullptr;
  if (IsOpen_(key)) {
    tLog::LogError("重复创建");
    return nullptr;
  }
  return FromTemplate(key, trans);
}

Object* KeldUIManager::MakeObject_(const std::string& key, Object* trans) {
  Object* made = FromTemplate(key, trans);
  if (made) tLog::Log("创建MainUIObj" + key);
  return made;
}

void KeldUIManager::Opened_(const std::string& key, KeldPanelBase* panel) {
  panel->pKey = key;
  UIPanelDic_[key] = panel;
  panel->SetFather();
  tLog::Log("创建Panel" + key);
}

// A panel that went with its scene is no longer open.
bool KeldUIManager::IsOpen_(const std::string& key) {
  const Ref<KeldPanelBase>* panel = UIPanelDic_.Find(key);
  return panel && *panel;
}

KeldPanelBase* KeldUIManager::GetPanel(const std::string& pKey) {
  if (IsOpen_(pKey)) return UIPanelDic_[pKey].Get();
  tLog::Log("获取UI Panel为Null ：" + pKey);
  return nullptr;
}

void KeldUIManager::DestoryPanel(const std::string& pKey) {
  if (!IsOpen_(pKey)) return tLog::LogError("没有这个UIObject，请检查。key：" + pKey);
  UIPanelDic_[pKey]->KillSelf();
  UIPanelDic_.Remove(pKey);
}

void KeldUIManager::OnDestoryPanel(const std::string& pKey) {
  UIPanelDic_.Remove(pKey);
}

// The last first: a dialog tells the panel that has opened it.
void KeldUIManager::ClearAllPanel() {
  const auto keys = UIPanelDic_.Keys();
  for (const std::string& key : std::vector(keys.rbegin(), keys.rend())) {
    if (IsOpen_(key)) UIPanelDic_[key]->Kill();
    UIPanelDic_.Remove(key);
  }
}

// --- The scene's screens

Object* KeldUIManager::GetSceneUIRoot() {
  return CurSecenUI ? CurSecenUI->OpenRoot() : nullptr;
}

void KeldUIManager::ShowUI() {
  if (CurSecenUI) CurSecenUI->ShowUI();
}

void KeldUIManager::HideUI() {
  if (CurSecenUI) CurSecenUI->HideUI();
}

void KeldUIManager::CheckCanvasMod(Object* parent) {
  UIManager::CheckCanvasMod(parent);
}

// --- What is open

void KeldUIManager::AddUIObj(UIObjBase* obj) {
  if (std::find(AllUIObjs_.begin(), AllUIObjs_.end(), obj) != AllUIObjs_.end())
    return LogFault("重复添加UI OBj：" + obj->object()->Path());
  AllUIObjs_.emplace_back(obj);
}

void KeldUIManager::RemoveUIObj(UIObjBase* obj) {
  std::erase_if(AllUIObjs_, [](const Ref<UIObjBase>& o) { return !o; });
  // Whoever was destroyed first has left already.
  if (!obj->Gone() && !std::erase(AllUIObjs_, Ref<UIObjBase>(obj)))
    LogFault("UI OBJ 没有被main UI管理：" + obj->object()->Path());
}

int KeldUIManager::ShowUIDeepth() {
  return static_cast<int>(
      std::count_if(AllUIObjs_.begin(), AllUIObjs_.end(), [](auto& o) { return static_cast<bool>(o); }));
}

void KeldUIManager::PrintSceneUI() {
  for (const Ref<UIObjBase>& o : AllUIObjs_)
    if (o) tLog::LogGreen(o->object()->Path());
}

void KeldUIManager::CloseAll() {
  ClearAllPanel();
  for (const Ref<UIObjBase>& o : std::exchange(AllUIObjs_, {})) o->KillSelf();
}

// --- Around a scene switch

void KeldUIManager::OnSceneChange() {
  switching_ = true;
  if (KeldSystemHintPanel* open = GetPanel<KeldSystemHintPanel>()) {
    SystemHintQueue_.push_front(open->Data);  // asked again when the new scene shows
    open->Kill();
  }
  SystemHintShow_ = false;
}

void KeldUIManager::Flush() {
  FloatingHintShow_ = TalkDialogShow_ = false;
  FloatingHintList_.clear();
  TalkDialogList_.clear();
}

void KeldUIManager::OnSceneShown() {
  switching_ = false;
  SystemMessageDequeue();
}

// --- Without a screen

// The game runs, or a test has made a scene's screens.
bool KeldUIManager::HasScreen() {
  return Global::Main || (CurSecenUI && CurSecenUI->UIRoot);
}

bool KeldUIManager::Note_(const std::string& what, const std::string& text) {
  if (HasScreen()) return false;
  Notes.push_back(what + ": " + text);
  return true;
}

}  // namespace KeldSea

bool Hooks::HasOpenPanels() {
  using namespace KeldSea;
  return !KeldUIManager::IsUIEmpty();
}

void Hooks::OnSceneChange() {
  using namespace KeldSea;
  KeldUIManager::OnSceneChange();
}

void Hooks::Flush() {
  using namespace KeldSea;
  KeldUIManager::Flush();
}

void Hooks::ClosePanels() {
  using namespace KeldSea;
  if (KeldUIManager::CurSecenUI) KeldUIManager::CurSecenUI->Clear();
}

void Hooks::OnSceneShown() {
  using namespace KeldSea;
  KeldUIManager::OnSceneShown();
}
