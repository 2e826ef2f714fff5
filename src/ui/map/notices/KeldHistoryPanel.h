// An event of the world's chronicle, told in three steps: how it began, its picture, how it ended.
#pragma once

#include "engine/ui/Widgets.h"
#include "game/task/KeldHistoryMgr.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldHistoryPanel : public KeldPanelBase {
 public:
  void SetData(const KeldHistoryData& history);

  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  void OnMainClick_();
  void ShowStep_(int step);

  Child<Text> txt_Title{this, "TitleBg/Text"};
  Child<Text> txt_Start{this, "Area1/TextData"};
  Child<Text> txt_End{this, "Area3/TextData"};
  Child<Image> img_Main{this, "Area2/Image"};
  Child<Object> go_Area2{this, "Area2"};
  Child<Object> go_Area3{this, "Area3"};
  Child<Button> btn_Main{this, "Btn"};
  Child<Text> txt_Btn{this, "Btn/Text"};
  int Step = 0;
};

}  // namespace KeldSea
