// A side story has ended well: its name, and what the player got for it.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SideStoryCompletePanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& taskId, SimpleCallback closeCb);

  std::string TaskId;
  SimpleCallback CloseCallback;

 private:
  Child<Text> txt_Name{this, "root/Info/QuestName"};
  Child<Object> rewards_{this, "root/Info/Rewards/RewardItems"};
  Child<Button> btn_Close{this, "root/Mask"};
};

}  // namespace KeldSea
