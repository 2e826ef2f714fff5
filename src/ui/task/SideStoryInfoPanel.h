// What a side story is about, and what to do next.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

class Row;

namespace KeldSea {

class KeldSideTaskObj;

class SideStoryInfoPanel : public KeldPanelBase {
 public:
  // What a running task shows stands in the row of the one before it: it told where to go.
  static const Row& RowOf(const KeldSideTaskObj& task);

  Shared<KeldSideTaskObj> TaskObj;
  void ShowTask(const Shared<KeldSideTaskObj>& task);

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "root/Popup/Title/BG/Title"};
  Child<Text> txt_SubTitle{this, "root/Popup/Title/BG/Subtitle"};
  Child<Text> txt_Info{this, "root/Popup/ContentInfo"};
  Child<Text> txt_Target{this, "root/Popup/Target/Target"};
  Child<Button> btn_Confrim{this, "root/Popup/Button_Ok"};
};

}  // namespace KeldSea
