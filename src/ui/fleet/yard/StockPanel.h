// One side of the dock: what lies idle there, sixteen cards a page and filtered by kind, and the way to
// recycle the chosen one. The heirs say what the things are.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "ui/fleet/yard/CardList.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldFilterWidget.h"

namespace KeldSea {

template <class Data, class Card>
class StockPanel : public KeldPanelBase {
 public:
  using Item = Shared<Data>;
  static constexpr int PageCap = 16;

  Ref<CardList<Data, Card>> Grid;
  SimpleCallback CloseCb;  // the last one is gone

 protected:
  // `kinds`: the things' types with their labels, after "All".
  void Open_(const Dic<std::string, std::string>& kinds, const char* question) {
    SetSortingOrder(UIOrderLayer::UnderWindor);
    question_ = question;
    RecycleBtn->SetClick({this, &StockPanel::OnRecycle_});
    FilterWidget = KeldFilterWidget::CreatMe(filterSpot_.Get(), kinds, {this, &StockPanel::Filter_});
    Grid = grid_->template Add<CardList<Data, Card>>();
    Grid->SelectCb = {this, &StockPanel::OnSelect_};
    Grid->Open(PageCap, {this, &StockPanel::DressCard_});
    Refresh_();
  }

  virtual std::vector<Item> List_() = 0;  // all, in their order
  virtual std::string CountText_(size_t count) const = 0;
  virtual void DressCard_(Card& card, const Data& item) = 0;
  virtual void ShowDetail_(const Item& item) = 0;
  virtual std::string Name_(const Data& item) const = 0;
  virtual int RecycleGold_(const Data& item) const = 0;
  virtual void Recycle_(const Item& item) = 0;

  Child<Object> sheet_{this, "root/Detail/Sheet"};

 private:
  void Refresh_() {
    all_ = List_();
    if (all_.empty()) return CloseCb();
    txt_Num->SetText(CountText_(all_.size()));
    FilterWidget->ResetFilter();
    Grid->Show(all_);
    Grid->SelectFirstOfPage();
  }

  void Filter_(const std::string& kind) {
    std::vector<Item> shown = all_;
    if (kind != "All") std::erase_if(shown, [&](const Item& item) { return item->Type != kind; });
    Grid->Show(std::move(shown));
  }

  void OnSelect_(const Item& item) {
    ShowDetail_(item);
    txt_Gold->SetText(KeldGameUtils::GetSimpleNumStr(RecycleGold_(*item)));
  }

  // What goes stands above the question in large red letters: after each sale the next best lies ready. The
  // question is a little smaller than others, so that its clauses keep to their lines.
  void OnRecycle_() {
    const std::string name = KeldGameUtils::GetColorStr(Name_(*Grid->Cur), "FF0000");
    KeldUIManager::MessageBoxChoice(Format("<size=42>{0}</size>\n<size=30>{1}</size>", name, question_),
                                    {this, &StockPanel::Confirm_, Grid->Cur});
  }

  void Confirm_(const Item& item) {
    Recycle_(item);
    Refresh_();
  }

  std::vector<Item> all_;
  const char* question_ = "";
  Ref<KeldFilterWidget> FilterWidget;
  Child<Object> grid_{this, "root/Grid"}, filterSpot_{this, "root/Grid/FilterSpot"};
  Child<Text> txt_Num{this, "root/Grid/Num"}, txt_Gold{this, "root/Detail/RecycleBtn/num"};
  Child<Button> RecycleBtn{this, "root/Detail/RecycleBtn"};
};

}  // namespace KeldSea
