// How everything in the second mode speaks to the player: panels by their type, hints, message boxes, talks.
//
// Panels: one of each type; the scene's clock stands while any is open (HUD bars do not count). Hints, system
// messages and story talks wait in queues and come one after the other.
//
// Without a screen, when rules are tested, nothing opens: each call is noted in Notes, the first answer is
// taken and the callback runs.
//
// Its sources go by theme: KeldUIManager.cpp (panels), _Table (their templates), _Hints, _Talks, _Boxes.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Single.h"
#include "engine/scene/Object.h"
#include "ui/framework/boxes/SystemHintData.h"

namespace KeldSea {

class KeldCostChoicePanel;
class KeldDialog;
class KeldHintChoicePanel;
class KeldHintPanel;
class KeldMainUIObj;
class KeldNpcChat;
class KeldPanelBase;
class KeldSceneUIBase;
class KeldTradeHintPanel;
class MaskPanel;
class UIObjBase;
struct KeldNpcTalkStruct;

class KeldUIManager {
 public:
  // --- Panels. nullptr when that type is already open or unknown: every caller copes.
  template <class T>
  static T* CreatePanel(Object* trans = nullptr);  // no parent: under the current scene UI's root
  template <class T>
  static T* CreateMainUIObj(Object* trans = nullptr);
  template <class T>
  static T* GetPanel() {
    return dynamic_cast<T*>(GetPanel(NameOf_<T>()));
  }
  static KeldPanelBase* GetPanel(const std::string& pKey);
  template <class T>
  static bool CheckPanel() {
    return IsOpen_(NameOf_<T>());
  }
  static void DestoryPanel(const std::string& pKey);    // the back half of KeldPanelBase::Kill
  static void OnDestoryPanel(const std::string& pKey);  // forgets it, destroys nothing
  static void ClearAllPanel();
  static const Dic<std::string, std::string> PathName;  // type name to template

  // --- The scene's screens
  static inline Single<KeldSceneUIBase> CurSecenUI;
  static void SetCurSceneUI(KeldSceneUIBase* SceneUI) { CurSecenUI = SceneUI; }
  static Object* GetSceneUIRoot();  // where dialogs of one's own hang; nullptr without a scene UI
  static void ShowUI();
  static void HideUI();                        // what is open now; what opens later shows
  static void CheckCanvasMod(Object* parent);  // the black frame of wide screens; the first mode's own

  // --- What is open and stops the clock. Destroyed objects do not count.
  static void AddUIObj(UIObjBase* obj);
  static void RemoveUIObj(UIObjBase* obj);
  static bool IsUIEmpty() { return ShowUIDeepth() == 0; }
  static int ShowUIDeepth();
  static void PrintSceneUI();
  static void CloseAll();  // panels are killed, the rest is destroyed without its callbacks

  // --- Around a scene switch
  static void OnSceneChange();  // before the old scene goes
  static void Flush();          // the new one has its root
  static void OnSceneShown();   // the switch has ended: system messages go on

  // --- Short texts that rise and fade, half a second apart; the eleventh that waits is dropped.
  static void FloatingHint(const std::string& info, bool isLoop = true);  // false: at once, beside the queue
  static void FloatingHintPop();
  static void FloatingHintQueue();
  // Messages that must be confirmed, one after the other, above everything.
  static void SystemMessageBox(const std::string& info, SimpleCallback cb = {},
                               const std::string& btnInfo = "确认");
  static void SystemMessageDequeue();

  // --- Boxes
  static KeldHintPanel* MessageBox(const std::string& info, SimpleCallback cb = {},
                                   const std::string& btnInfo = "确认");
  static KeldTradeHintPanel* TradeMessageBox(const std::string& info, SimpleCallback cb = {},
                                             const std::string& btnInfo = "确认");
  static KeldHintChoicePanel* MessageBoxChoice(const std::string& info, SimpleCallback cb,
                                               SimpleCallback cancelCb = {});
  static KeldCostChoicePanel* MessageCostChoice(const std::string& info, const Dic<std::string, int>& cost,
                                                SimpleCallback cb, SimpleCallback cancelCb = {});
  static MaskPanel* CreaMaskPanel(Object* parent = nullptr);  // blocks touches

  // --- Story talks, one after the other. The callback runs after the talk has closed.
  using Talks = std::vector<KeldNpcTalkStruct>;
  static void CreatKeldDialog(const std::string& talkId, SimpleCallback cb = {});
  static void CreatKeldDialog(const Talks& talkStruct, SimpleCallback cb = {});
  static void CreatFTUEDialog(const std::string& talkId, SimpleCallback cb = {});
  static void CreatMainRoleDialog(const std::string& talkId, SimpleCallback cb = {});
  static void CreatTaskTalk(const std::string& talkId, SimpleCallback cb = {});
  static void CreatSideTaskDialog(const std::string& talkId, SimpleCallback cb = {});
  static void TalkDialogPop();
  static void TalkDialogQueue();

  // --- A conversation with one person. endCb: the line has been read; without one the box closes with
  // "好的".
  static KeldNpcChat* CreatNpcChat(const KeldNpcTalkStruct& talkStruct, SimpleCallback killCb = {},
                                   SimpleCallback endCb = {});
  static KeldNpcChat* CreatNpcChat(const std::string& talkId, SimpleCallback killCb = {},
                                   SimpleCallback endCb = {});

  // --- Without a screen
  static bool HasScreen();
  static inline std::vector<std::string> Notes;

 private:
  template <class T>
  static std::string NameOf_();
  static bool Note_(const std::string& what, const std::string& text);  // true: there is no screen
  static Object* MakePanel_(const std::string& key, Object* trans);
  static Object* MakeObject_(const std::string& key, Object* trans);
  static void Opened_(const std::string& key, KeldPanelBase* panel);
  static bool IsOpen_(const std::string& key);
  static void QueueTalk_(const std::string& name, const Talks& talks, SimpleCallback cb);

  static inline Dic<std::string, Ref<KeldPanelBase>> UIPanelDic_;
  static inline std::vector<Ref<UIObjBase>> AllUIObjs_;
  static constexpr size_t MaxFloatingHintCount_ = 10;
  static inline std::deque<std::string> FloatingHintList_;
  static inline bool FloatingHintShow_ = false;
  static inline std::deque<SystemHintData> SystemHintQueue_;
  static inline bool SystemHintShow_ = false, switching_ = false;
  static inline std::deque<Ref<KeldDialog>> TalkDialogList_;
  static inline bool TalkDialogShow_ = false;
};

template <class T>
std::string KeldUIManager::NameOf_() {
  std::string name = TypeName(typeid(T).name());
  return name.substr(name.rfind(':') + 1);
}

template <class T>
T* KeldUIManager::CreatePanel(Object* trans) {
  std::string key = NameOf_<T>();
  Object* made = MakePanel_(key, trans);
  if (!made) return nullptr;
  T* panel = made->Add<T>();
  Opened_(key, panel);
  return panel;
}

template <class T>
T* KeldUIManager::CreateMainUIObj(Object* trans) {
  Object* made = MakeObject_(NameOf_<T>(), trans);
  return made ? made->Add<T>() : nullptr;
}

}  // namespace KeldSea
