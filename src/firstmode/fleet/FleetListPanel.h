// A list of the fleet scene: five rows to a page, and a quit button on the fleet's bar that goes with it.
#pragma once

#include "firstmode/fleet/FleetUI.h"
#include "firstmode/screens/PagedPanel.h"

class FleetListPanel : public PagedPanel {
 public:
  static constexpr int PageCap = 5;

  void Kill(SimpleCallback cb = {}) override {
    PagedPanel::Kill(std::move(cb));
    exitWidget->KillSelf();
  }

 protected:
  // Makes the rows, still empty, and the quit button.
  template <class Row>
  std::vector<Row*> InitWidgets(SimpleCallback onExit) {
    OnExitCallback = std::move(onExit);
    std::vector<Row*> rows;
    for (int i = 0; i < PageCap; ++i) rows.push_back(CreateAtSpot<Row>(list_->Find(Format("pos{0}", i))));
    InitPages_(*list_, "pos", PageCap, 0, *btn_LastPage, *btn_Nextpage);
    exitWidget = FleetUI::AddExit({this, &FleetListPanel::OnExit});
    return rows;
  }

  Ref<ExitWidget> exitWidget;

 private:
  void OnExit() {
    Kill();
    OnExitCallback();
  }

  SimpleCallback OnExitCallback;
  Child<Object> list_{this, "root/List"};
  Child<Button> btn_LastPage{this, "root/TurnLeftBtn"}, btn_Nextpage{this, "root/TurnRightBtn"};
};
