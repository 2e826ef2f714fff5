// The first mode's panels by their type, one of each; the login and the cloud save use its boxes, too.
// Nothing here ever stops a clock.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/scene/Object.h"
#include "ui/framework/boxes/LoadingMsgPanel.h"

class HintChoicePanel;
class HintPanel;
class PanelBase;

class UIManager {
 public:
  // nullptr when that type is already open or unknown.
  template <class T>
  static T* CreatePanel(Object* trans = nullptr);
  static PanelBase* GetPanel(const std::string& pKey);
  static void DestoryPanel(const std::string& pKey);
  // Told by a panel that has gone; another of its type may be open by then.
  static void OnDestoryPanel(const std::string& pKey);

  static HintPanel* MessageBox(const std::string& info, SimpleCallback cb = {});
  static HintChoicePanel* MessageBoxChoice(const std::string& info, SimpleCallback cb,
                                           SimpleCallback cancelCb = {});
  static void CheckCanvasMod(Object* parent);  // the black frame of wide and very tall screens

  // One loading screen at a time; the callback runs when it goes.
  static void ShowLoadingPanel(LoadingType type, const std::string& msg, SimpleCallback cb = {});
  static void KillLoadingPanel();

  static const Dic<std::string, std::string> PathName;  // type name to template, below Prefab/UI/Panel/

 private:
  static Object* MakePanel_(const std::string& key, Object* trans);
  static void Opened_(const std::string& key, PanelBase* panel);
  static inline Dic<std::string, Ref<PanelBase>> UIPanelDic_;
  static inline Ref<LoadingMsgPanel> LoadingPanel_;
};

template <class T>
T* UIManager::CreatePanel(Object* trans) {
  std::string key = TypeName(typeid(T).name());
  Object* made = MakePanel_(key, trans);
  if (!made) return nullptr;
  T* panel = made->Add<T>();
  Opened_(key, panel);
  return panel;
}
