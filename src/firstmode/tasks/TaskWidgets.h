// The two sheets that tell what there is to do: the story's next step, and the side tasks and jobs that the
// player holds, which he may give up.
#pragma once

#include <vector>

#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/records/GameTaskObj.h"

using GiveUpCallback = SimpleCallbackOf<const Shared<GameTaskObj>&>;

class MainTaskWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Story/MainStoryWidget", *MainTaskTalk = "nchat131";
  static MainTaskWidget* CreatMe(Object* parent, SimpleCallback onExit);
  void OnClose();

 private:
  Child<Text> txt_Title{this, "Task/Title"}, txt_Info{this, "Task/StoryIntreduceData"},
      txt_Target{this, "Task/StoryTipsData"}, txt_Talk{this, "NPCTalkData"};
  Child<Button> btn_Close{this, "CloseButton"};
  SimpleCallback OnExit;
};

class SideTaskItem : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Story/SideTaskItem";
  static SideTaskItem* CreatMe(Object* parent) { return CreateAtSpot<SideTaskItem>(parent); }
  void Show(const Shared<GameTaskObj>& taskObj, const GiveUpCallback& cancelCallback);  // or of none

 private:
  Child<Object> EmptyTask{this, "EmptyTask"}, TaskInfo{this, "TaskInfo"};
  Child<Text> txt_MainTitle{this, "TaskInfo/Title"}, txt_Title{this, "TaskInfo/StoryNameData"},
      txt_Info{this, "TaskInfo/StoryIntreduceData"}, txt_Progress{this, "TaskInfo/Progress"};
  Child<Button> btn_Cancel{this, "TaskInfo/GiveupBtn"};
};

class SideTaskWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Story/SideStoryWidget", *NoTaskTalk = "nchat132";
  static constexpr int Cap = 5;
  static SideTaskWidget* CreatMe(Object* parent, GiveUpCallback giveUp, SimpleCallback onExit);
  void Show();
  void OnClose();

 private:
  static std::string Rumour_();

  Child<Text> txt_Talk{this, "NPCTalkData"};
  Child<Button> btn_Close{this, "CloseButton"};
  Child<Object> TaskInfosFather{this, "TaskList"};
  std::vector<Ref<SideTaskItem>> sideTaskItems;
  GiveUpCallback GiveUpTask;
  SimpleCallback ExitCallback;
};

// Opens the list, and asks before a task is given up.
class SideTaskUI : public Held {
 public:
  explicit SideTaskUI(SimpleCallback onExit);
  void OnGiveUp(const Shared<GameTaskObj>& taskObj);
  void GiveUpSideTaskConfirm(const Shared<GameTaskObj>& taskObj);
  void Kill() { OnExit(); }

 private:
  static void RefreshTownPeople_();  // defined beside the town

  SimpleCallback OnExit;
  Ref<SideTaskWidget> SideTask;
};
