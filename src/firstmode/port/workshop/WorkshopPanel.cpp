#include "firstmode/port/workshop/WorkshopPanel.h"

#include "config/GameConfig.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/screens/PriceButton.h"

void WorkshopPanel::Open_(SimpleCallback onAct, SimpleCallback onExit) {
  SetSortingOrder(40);
  ExitCallback = std::move(onExit);
  btn_Act->SetClick(std::move(onAct));
  exitWidget =
      ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &WorkshopPanel::OnExit});
  HighLight = HighLightWidget::CreatMe(Grids.Get());
  HighLight->object()->Find<Element>("")->SetSize({140, 140});
  InitPages_(*Grids, "pos", PageCap, Count_(), *btn_LastPage, *btn_Nextpage);
  Show();
}

void WorkshopPanel::Show() {
  ShowAgain_(Count_());
  Choose(std::min(chosen, Count_() - 1));
}

void WorkshopPanel::Choose(int index) {
  const bool any = index >= 0;
  HighLight->object()->SetActive(any);
  object()->Find("root/ProductionArea")->SetActive(any);
  if (!any) return;
  chosen = index;
  ShowChosen_();
  PutAtCell_(*HighLight, chosen);
}

void WorkshopPanel::PutAtCell_(ViewObjBase& widget, int index) const {
  widget.SetLocalPos(Grids->Find("pos" + ToText(index % PageCap))->LocalPos());
}

void WorkshopPanel::ShowCost_(const WorkshopCost& cost, const std::string& label, bool isLocked) {
  ShowPrice(*btn_Act, label, cost.gold);
  if (isLocked) {
    btn_Act->SetInteractable(false);
    btn_Act->SetLabel("未解锁科技");
  }
  txt_Price->SetText(ToText(cost.gold));
  if (!cost.materials.empty())  // of one grade, which lies in one region; scales are on monsters
    txt_Mats->SetText(
        Format("所需材料（需要/现有），多在{0}", GameConfig::MateCfg[cost.materials[0].first].Str("sea")));

  const int count = std::min(CountOf(cost.materials), maxMatCount);
  for (int i = 0; i < maxMatCount; ++i) {
    Object& cell = *Mats->Find("mat" + ToText(i));
    cell.SetActive(i < count);
    if (i >= count) continue;
    const auto& [id, needed] = cost.materials[static_cast<size_t>(i)];
    WidgetIn_<MaterialWidget>(cell)->Show(id, needed);
  }
  constexpr float fitting = 4;  // side by side at full size
  const float scale = fitting / std::max(fitting, static_cast<float>(count));
  Mats->SetLocalScale({scale, scale});
}

void WorkshopPanel::OnExit() {
  ExitCallback();
  Kill();
}

void WorkshopPanel::Kill(SimpleCallback cb) {
  PanelBase::Kill(std::move(cb));
  exitWidget->KillSelf();
}
