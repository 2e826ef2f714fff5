// The side stories that are under way, five at most, and a word about where the next one may wait.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/task/TaskPanel.h"

namespace KeldSea {

class KeldSideStoryWidget;

class KeldSideTaskPanel : public TaskPanel {
 public:
  SimpleCallback ExitCb;
  std::vector<Ref<KeldSideStoryWidget>> SideTaskWidgets;

  void Show();
  void OnExit();

 protected:
  void Init() override;

 private:
  static std::string Hint_(int running);
  Child<Text> txt_SideTaskC{this, "root/Sidestory/Title/Limit/limit/num"};
  Child<Text> txt_TaskTalk{this, "root/Sidestory/Empty/Dialog/BG/Text"};
  Child<Object> SideTasksFather{this, "root/Sidestory/ScrollView/Viewport/Content/AchieveList"};
  Child<Button> btn_Exit{this, "btn_Close"};
  bool closing_ = false;
};

}  // namespace KeldSea
