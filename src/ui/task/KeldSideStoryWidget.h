// One side story in the list: its title, what to do next, and how far it has come.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSideTaskObj;

class KeldSideStoryWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Task/FameTask/SideTaskItem";
  static KeldSideStoryWidget* CreatMe(Object* parent, const Shared<KeldSideTaskObj>& task);

  Shared<KeldSideTaskObj> TaskObj;

  void RefreshInfo();
  void OnClick();
  void SetNewTask(bool isNew) { go_NewTask->SetActive(isNew); }

 private:
  Child<Text> txt_Title{this, "TitleText"};
  Child<Text> txt_Info{this, "Target/Targettext"};
  Child<Text> txt_Count{this, "Target/Targettext/num"};
  Child<Object> go_Complete{this, "Target/complete"};
  Child<Object> go_Uncomplete{this, "Target/none"};
  Child<Object> go_NewTask{this, "New"};
  Child<Image> img_Icon{this, "TitleIcon"};
  Child<Button> btn_Click{this, ""};
};

}  // namespace KeldSea
