// Cards of ships or of equipment, a page at a time, of which one is chosen. The cards are made once and only
// filled anew. It goes on an object that looks like `card-pages`.
#pragma once

#include <vector>

#include "ui/fleet/KeldEquiIcon.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/widgets/PageView.h"

namespace KeldSea {

template <class Data, class Card>
class CardList : public ViewObjBase {
 public:
  using Item = Shared<Data>;

  // `dress` finishes a card after it was filled, with what only this list shows.
  void Open(int perPage, SimpleCallbackOf<Card&, const Data&> dress) {
    dress_ = std::move(dress);
    pageView = object()->template Add<PageView>();
    pageView->InitPageView(perPage, 0, {this, &CardList::MakeCard_}, {this, &CardList::FillCard_});
  }

  // The page stays as far as it can, and so does the choice.
  void Show(std::vector<Item> items) {
    Shown = std::move(items);
    pageView->RefreshObjCount(static_cast<int>(Shown.size()));
  }
  void ShowAndSelectFirst(std::vector<Item> items) {
    Show(std::move(items));
    if (!Shown.empty()) Select(Shown.front());
  }
  void SelectFirstOfPage() {
    if (!Shown.empty()) Select(Shown[pageView->GetCurPageFirst()]);
  }
  void Select(const Item& item) {
    Cur = item;
    SelectCb(Cur);
    UpdateView();
  }
  void UpdateView() { pageView->ShowCurPage(); }

  std::vector<Item> Shown;
  Item Cur;
  Ref<PageView> pageView;
  SimpleCallbackOf<const Item&> SelectCb;

 private:
  static constexpr bool OfShips = std::is_same_v<Data, KeldShipData>;

  ViewObjBase* MakeCard_(Object* slot) {
    Card* card = Card::CreatMe(slot);
    if constexpr (OfShips)
      card->SelectCb = {this, &CardList::Select};
    else
      card->ClickCb = {this, &CardList::Select};
    return card;
  }

  void FillCard_(ViewObjBase* view, int index) {
    auto& card = static_cast<Card&>(*view);
    const Item& item = Shown[index];
    if constexpr (OfShips)
      card.SetShipData(item);
    else
      card.SetEquipData(item);
    card.SetSelect(item == Cur);
    dress_(card, *item);
  }

  SimpleCallbackOf<Card&, const Data&> dress_;
};

using ShipCards = CardList<KeldShipData, KeldSelectableShipIcon>;
using EquipCards = CardList<KeldEquipData, KeldEquiIcon>;

}  // namespace KeldSea
