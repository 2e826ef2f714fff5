// Those who stand in the streets because they have something to offer: fame's herald, the adventurer, the
// informant, whoever begins a side story, and the keeper of the log books. A mark over their heads tells
// whether there is something new.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"
#include "game/port/scene/KeldNPCView.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

class TaskBubble : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/Task/MainTaskTip",
                              *UnReadIconRes = "Sprite/KeldSea/UI/Common/Task_Yellow",
                              *FinishIconRes = "Sprite/KeldSea/UI/Common/Task_Green";
  static TaskBubble* CreatMe(Object* parent);
  void Show(KeldTaskState state);
  bool Flip() override;

 private:
  Child<Image> img_Icon{this, "ExclamatoryMark"};
};

// What they have in common: a figure, a mark, and a touch.
class TownNpc : public ViewObjBase {
 public:
  SimpleCallback ClickCb;
  Ref<KeldNPCView> Npc;
  Ref<TaskBubble> Bubble;
  virtual void OnClick(std::string) { ClickCb(); }
  void RefreshShow(KeldTaskState state) { Bubble->Show(state); }

 protected:
  template <class T>
  static T* Make_(const char* name, const std::string& npcId, Object* parent, SimpleCallback cb) {
    T* npc = Object::Make(name, parent)->Add<T>();
    npc->ClickCb = std::move(cb);
    npc->Stand_(npcId);
    return npc;
  }
  void Stand_(const std::string& npcId);
};

class ForceTaskNpc : public TownNpc {
 public:
  static constexpr const char* ForceNpcId = "Carriage";
  static ForceTaskNpc* CreatMe(SimpleCallback cb, Object* parent);
};
class PortExploreNpc : public TownNpc {
 public:
  static constexpr const char* ExploreNpcId = "Adventure";
  static PortExploreNpc* CreatMe(SimpleCallback cb, Object* parent) {
    return Make_<PortExploreNpc>("PortExploreNpc", ExploreNpcId, parent, std::move(cb));
  }
};
class PortInfoNpc : public TownNpc {
 public:
  static constexpr const char* ForceNpcId = "Detection";
  static PortInfoNpc* CreatMe(SimpleCallback cb, Object* parent) {
    return Make_<PortInfoNpc>("PortInfoNpc", ForceNpcId, parent, std::move(cb));
  }
};
class VillageTreasureNpc : public TownNpc {
 public:
  static constexpr const char* TreasureNpcId = "Treasure";
  static VillageTreasureNpc* CreatMe(SimpleCallback cb, Object* parent);
};
class KeldSideTaskNpc : public TownNpc {
 public:
  std::string NpcPos;  // the spot, by which the story knows them
  SimpleCallbackOf<KeldSideTaskNpc*> TaskCb;
  static KeldSideTaskNpc* CreatMe(const std::string& npcPos, const std::string& npcId,
                                  SimpleCallbackOf<KeldSideTaskNpc*> cb, Object* parent);
  void OnClick(std::string) override { TaskCb(this); }
};

class KeldSaveNpc : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/BuildPort/BuildPortBuilding/Save/SaveNpc";
  static KeldSaveNpc* CreatMe(SimpleCallback cb, Object* parent);
  SimpleCallback ClickCb;
  void OnClick() { ClickCb(); }

 private:
  Child<Object> btn_Main{this, "Pot/Canvas/Button"};
};

}  // namespace KeldSea
