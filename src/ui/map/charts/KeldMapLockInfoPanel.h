// Why a region is still closed: the rank and the story task that open it.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldMapLockInfoPanel : public KeldPanelBase {
 public:
  void SetData(const std::string& areaId);
  void Confirm() { Kill(); }

 protected:
  void Init() override;

 private:
  Child<Button> btn_Main{this, "root/RightBtn"};
  Child<Text> txt_Title{this, "root/Des/Title"};
  Child<Text> txt_Task{this, "root/Des/Task"};
};

}  // namespace KeldSea
