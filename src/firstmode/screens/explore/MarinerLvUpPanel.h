// Before the fleet enters a port: the sailors who have risen a level on the voyage, eight to a page.
#pragma once

#include "firstmode/screens/PagedPanel.h"

class SailorData;

class MarinerLvUpPanel : public PagedPanel {
 public:
  static constexpr int PageCap = 8;
  using PanelBase::Init;
  void Init(std::vector<Shared<SailorData>> mariners, SimpleCallback enterPort);
  void OnEnterPort();

 private:
  void ShowCell_(Object& cell, size_t index) override;

  Child<Object> MarinerFather{this, "SailorList"};
  Child<Button> btn_LastPage{this, "PageLeftBtn"}, btn_Nextpage{this, "PageRightBtn"},
      btn_EnterPort{this, "EnterButton"};
  std::vector<Shared<SailorData>> Mariners;
  SimpleCallback EnterPort;
};
