// A new side story has begun.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SideStoryAcceptPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  // The using line above keeps the base's Init visible, which this overload would otherwise hide.
  void Init(const std::string& taskId, SimpleCallback closeCb);

  // Run when the mask is pressed, after Kill.
  SimpleCallback CloseCallback;

 private:
  Child<Text> txt_Name{this, "root/Info/QuestName"};
  Child<Text> txt_Info{this, "root/Info/Info"};
  Child<Button> btn_Close{this, "root/Mask"};
};

}  // namespace KeldSea
