// A market's sheet with several treasures to choose from. No market shows it yet.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

class KeldPortData;

// One of them, or the place of one that is sold.
class KeldTreasureWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Treasure/TreasureItem";
  static KeldTreasureWidget* CreatMe(Object* parent);
  void ShowEmpty() { TreasureId.clear(), SetOffered_(false); }
  void ShowInfo(const std::string& tid, int pos, const std::string& pid);
  void SetSelectShow(bool shown) { choiced_->SetActive(shown); }
  void OnClick() { ClickCb(this); }

  std::string TreasureId, PortId;  // no treasure: sold
  int Pos = 0;                     // on the sheet
  SimpleCallbackOf<KeldTreasureWidget*> ClickCb;

 private:
  void SetOffered_(bool offered);
  Child<Button> btn_{this, "BG"};
  Child<Object> info_{this, "BG/Info"}, soldOut_{this, "BG/SoldOut"}, choiced_{this, "BG/Choiced"};
};

class TreasureMarketBuyWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Treasure/TreasureMarketBuy";
  static TreasureMarketBuyWidget* CreatMe(Object* parent, Shared<KeldPortData> pData);
  void RefreshInfo(const std::vector<std::string>& treasures);
  void OnSelecet(KeldTreasureWidget* widget);
  void OnBuyClick();
  void OnCloseClick() { CloseCb(); }

  Shared<KeldPortData> PortData;
  std::vector<Ref<KeldTreasureWidget>> TreasureWidgets;
  Ref<KeldTreasureWidget> CurSelect;
  SimpleCallback_Int BuyCb;  // the chosen one's place
  SimpleCallback CloseCb;

 private:
  Ref<KeldTalkChoice_Two> choice_;
};

}  // namespace KeldSea
