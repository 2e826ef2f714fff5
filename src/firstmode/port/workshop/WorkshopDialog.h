// What the workshop's boss and engineer have in common: a card of counts, lists that take the box's place
// while they are open, and a question, the payment and the hammering for everything that is made.
#pragma once

#include <functional>

#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/workshop/WorkshopPanel.h"
#include "ui/framework/UIManager.h"

class WorkshopDialog : public BuildingDialog {
 protected:
  using BuildingDialog::BuildingDialog;
  virtual void ShowCounts_() = 0;

  template <class Panel, class... Args>
  void OpenList_(Args&&... args) {
    auto* panel = UIManager::CreatePanel<Panel>();
    if (!panel) return;
    Hide();
    list_ = panel;
    showList_ = [list = Ref<Panel>(panel)] {  // the list holds this dialog, which must not hold it in turn
      if (list) list->Show();
    };
    panel->Init(std::forward<Args>(args)..., SimpleCallback(this, &WorkshopDialog::ShowChatUI));
  }
  // `make` runs once the player has agreed and paid.
  void Offer_(const std::string& question, const WorkshopCost& cost, SimpleCallback make,
              const char* endTalk);

  Ref<PanelBase> list_;
  SimpleCallback showList_;  // again

 private:
  void ShowChatUI();
  void Make_(const WorkshopCost& cost, SimpleCallback make, const char* endTalk);
};
