// The paper of the first mode's three message boxes, as high as its text.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class PromptPanel : public PanelBase {
 protected:
  void ShowInfo_(const std::string& info) {
    SetSortingOrder(100);
    const float before = info_->Size().y;
    txt_info->SetText(info);
    txt_info->FitHeight();
    paper_->SetHeight(paper_->Size().y + info_->Size().y - before);
  }

 private:
  Child<Text> txt_info{this, "Info"};
  Child<Element> info_{this, "Info"}, paper_{this, "root"};
};
