// What the workshop's four lists share: eight cells to a page of which one is chosen, the button that acts on
// it, and the way out. They spend and give nothing; their dialogs do.
#pragma once

#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/port/workshop/Cost.h"
#include "firstmode/screens/PagedPanel.h"

class WorkshopPanel : public PagedPanel {
 public:
  static constexpr int PageCap = 8, maxMatCount = 7;
  void Show();  // again; the choice stays where it can
  void Choose(int index);
  void OnExit();
  void Kill(SimpleCallback cb = {}) override;

 protected:
  void Open_(SimpleCallback onAct, SimpleCallback onExit);
  virtual int Count_() const = 0;
  virtual void ShowChosen_() = 0;
  void ShowCost_(const WorkshopCost& cost, const std::string& label, bool isLocked);
  void PutAtCell_(ViewObjBase& widget, int index) const;  // a child of Grids
  template <class Widget>
  static Widget* WidgetIn_(Object& cell) {
    return cell.Children().empty() ? Widget::CreatMe(&cell) : cell.Children()[0]->template Get<Widget>();
  }

  Child<Object> Grids{this, "root/ShipSelectionAreaWidge/Grids"};
  Child<Object> Mats{this, "root/ProductionArea/ConsumptionAreaWidget/Mats"};
  Child<Button> btn_Act{this, "root/ProductionArea/ConsumptionAreaWidget/AutomaticReportButton"};
  Child<Text> txt_Price{this, "root/ProductionArea/ConsumptionAreaWidget/AutomaticReportButton/CostData"};
  int chosen = 0;

 private:
  void OnTurned_() override { Choose(curPage * PageCap); }

  Child<Text> txt_Mats{this, "root/ProductionArea/ConsumptionAreaWidget/caption"};
  Child<Button> btn_LastPage{this, "root/ShipSelectionAreaWidge/LeftPageButton"},
      btn_Nextpage{this, "root/ShipSelectionAreaWidge/RightPageButton"};
  Ref<HighLightWidget> HighLight;
  Ref<ExitWidget> exitWidget;
  SimpleCallback ExitCallback;
};
