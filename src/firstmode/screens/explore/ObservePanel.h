// What the lookout sees: the fleets near the player's, four to a page, and which of them are close enough to
// fight.
#pragma once

#include "firstmode/screens/PagedPanel.h"

class NpcFleet;

class ObservePanel : public PagedPanel {
 public:
  static constexpr int PageCap = 4;
  using FleetCallback = SimpleCallbackOf<Shared<NpcFleet>>;
  using PanelBase::Init;
  void Init(std::vector<Shared<NpcFleet>> fleets, FleetCallback clickcb, SimpleCallback closeCallback);

  void OnCancel();
  void OnInfoClick(Shared<NpcFleet> fleet) { ClickCallback(std::move(fleet)); }

 private:
  void ShowCell_(Object& cell, size_t index) override;

  Child<Text> txt_Hint{this, "TipBG/TipText"};
  Child<Object> WidgetsFather{this, "Infos"};
  Child<Button> btn_Cancel{this, "CancelButton"}, btn_LastPage{this, "LeftPageButton"},
      btn_Nextpage{this, "RightPageButton"};
  std::vector<Shared<NpcFleet>> Fleets;
  FleetCallback ClickCallback;
  SimpleCallback CloseCallback;
};
