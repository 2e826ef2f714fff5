/*
 * Draws the market's offer, its buy and sell panels and their confirmation sheets. Each is made
 * with its callbacks and then filled by a Show or Refersh that can be called again after a trade.
 * The figures come from the goods passed in, the fleet's records and the trade calculator; the
 * panels change none of them, and leave the trading to the dialog behind the callbacks. The small
 * functions at the top keep goods looking alike across the panels.
 */
#include "firstmode/port/market/MarketPanels.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<MarketWeidget> madeMarketWeidget{MarketWeidget::ResPath};
static const MadeFrom<MarketBuyPanel> madeMarketBuyPanel{MarketBuyPanel::ResPath};
static const MadeFrom<MarketBuyConfirmPanel> madeMarketBuyConfirmPanel{
    "Prefab/UI/Panel/Market/ConfirmPurchasePanel"};
static const MadeFrom<MarketSellPanel> madeMarketSellPanel{MarketSellPanel::ResPath};
static const MadeFrom<MarketSellConfirmPanel> madeMarketSellConfirmPanel{MarketSellConfirmPanel::ResPath};

static std::string AboutGoods(const GoodsData& goods, const char* column) {
  return GameConfig::GoodsJsonCfg.Cell(goods.id, column);
}

// How prices of that type stand in this port, against the usual.
static std::string PriceLevel(const GoodsData& goods) {
  const PriceTable& prices = Global::GameWorldData->TownPort->PricesOf(AboutGoods(goods, "goodtype"));
  // A timeRat of 1.25 reads 125%, and 0.875 gives 87.5, which rounds to 88%.
  return Format("{0}%", static_cast<int>(std::lround(prices.timeRat * 100)));
}

static std::string HoldState() {
  return Format("{0}/{1}", MyFleetData().GetGoodsAmount(), MyFleetData().GetGoodsSupAmount());
}

static void ShowGoodsPicture(const Object& view, const GoodsData& goods) {
  view.Find<Image>("Picture/icon")->SetSprite("Sprite/UI/Icon/Icon_goods/" + goods.id);
}

// All but the price.
static void ShowGoodsRow(const Object& row, const GoodsData& goods) {
  ShowGoodsPicture(row, goods);
  row.Find<Text>("GoodsNameData")->SetText(AboutGoods(goods, "good"));
  row.Find<Text>("GoodsTypeData")->SetText(AboutGoods(goods, "goodtypename"));
  row.Find<Text>("ProfitMarginData")->SetText(PriceLevel(goods));
  row.Find<Text>("NumData")->SetText(ToText(goods.Count));
}

// The colour and arrow follow isLoss alone, not the sign of value, so a caller can show a plain
// price and still colour it by its profit.
static void ShowGainOrLoss(Text& text, int value, bool isLoss) {
  text.SetText(Format("<color={0}>{1}</color>", isLoss ? "#FF6D7D" : "#00FF00", value));
  text.object()->Find<Image>("arrow")->SetSprite(isLoss ? "Sprite/UI/common/arrow_red"
                                                        : "Sprite/UI/common/arrow_green");
}

// --- The offer

MarketWeidget* MarketWeidget::CreatMe(const GoodsData& goodsObj, Object* parent, SimpleCallback onCancel,
                                      SimpleCallback onBuy, SimpleCallback onSell) {
  auto* widget = CreateAtSpot<MarketWeidget>(parent);
  widget->btnCancel->SetClick(std::move(onCancel));
  widget->btnBuy->SetClick(std::move(onBuy));
  widget->btnSell->SetClick(std::move(onSell));
  // Ends the making by drawing once; the dialog calls Show again after each trade.
  widget->Show(goodsObj);
  return widget;
}

void MarketWeidget::Show(const GoodsData& goods) {
  // The buy button is itself the row of goods, so the row's texts are looked up beneath it.
  ShowGoodsRow(*btnBuy->object(), goods);
  btnBuy->object()->Find<Text>("UnitPriceData")->SetText(ToText(TradeCaculator::CalculateBuyPrice(goods.id)));
  capacityState->SetText(HoldState());
  // With no cargo there is nothing to pick from, so selling is switched off.
  btnSell->SetInteractable(!MyFleetData().CargeList.empty());
}

// --- Buying

MarketBuyPanel* MarketBuyPanel::CreatMe(const GoodsData& goodsObj, Object* parent,
                                        Callback<int()> getSupplyCount, Callback<int()> getMaxNum,
                                        SimpleCallback cancelCallBack, SimpleCallback_Int buyCallBack) {
  auto* panel = CreateAtSpot<MarketBuyPanel>(parent);
  // Both functions must be in place before Show below, which calls them for its numbers.
  panel->GetSupplyCount = std::move(getSupplyCount);
  panel->GetMaxNum = std::move(getMaxNum);
  panel->BuyCallBack = std::move(buyCallBack);
  panel->btnCancel->SetClick(std::move(cancelCallBack));
  panel->btnSell0->SetClick({panel, &MarketBuyPanel::OnBuyClick_, 0.25f});
  panel->btnSell1->SetClick({panel, &MarketBuyPanel::OnBuyClick_, 0.5f});
  panel->btnSell2->SetClick({panel, &MarketBuyPanel::OnBuyClick_, 1.0f});
  panel->Show(goodsObj);
  return panel;
}

void MarketBuyPanel::Show(const GoodsData& goods) {
  ShowGoodsPicture(*object(), goods);
  goodsName->SetText(AboutGoods(goods, "good"));
  goodsType->SetText("类型：" + AboutGoods(goods, "goodtypename"));
  price->SetText(ToText(TradeCaculator::CalculateBuyPrice(goods.id)));
  count->SetText(ToText(GetSupplyCount()));
  capacity->SetText(ToText(MyFleetData().GetEmptyCargeCount()));
  percent->SetText(PriceLevel(goods));
  // Asked anew at each Show, so the amounts on the buttons follow the gold, space and stock left
  // after a purchase.
  maxBuyCount->SetText(Format("当前可买入{0}份", GetMaxNum()));
  btnSell0->SetLabel(Format("{0}份", Share_(0.25f)));
  btnSell1->SetLabel(Format("{0}份", Share_(0.5f)));
  btnSell2->SetLabel(Format("{0}份", GetMaxNum()));
}

void MarketBuyPanel::SetTitle(const std::string& text) {
  // An empty text leaves the title as it is.
  if (!text.empty()) title->SetText(text);
}

int MarketBuyPanel::Share_(float fraction) const {
  // The floor of 1 keeps a small share from becoming a purchase of nothing: with 1 to be had, a
  // quarter is 0.25 and still buys one. With 20, the buttons give 5, 10 and 20.
  return std::max(1, CutToInt(static_cast<float>(GetMaxNum()) * fraction));
}

void MarketBuyPanel::OnBuyClick_(float fraction) {
  tLog::Log(Format("点击买{0}", fraction));
  // The share is worked out at the click by the same function that made the label, and only the
  // amount is passed on; the dialog makes the parcel.
  BuyCallBack(Share_(fraction));
}

void MarketBuyConfirmPanel::Init(const GoodsData& goodsObj, SimpleCallback onBargain,
                                 SimpleCallback onConfirm) {
  SetSortingOrder(100);
  btnCancel->SetClick({this, [this] { Kill(); }});
  // Bargaining does not close the sheet. Its owner hides it and may show it again with a new
  // total.
  btnBargain->SetClick([onBargain] {
    tLog::Log("点击杀价");
    onBargain();
  });
  btnConfirm->SetClick({this, [this, onConfirm] {
                          // The sheet closes before the purchase runs, so the owner's handler has
                          // only its own panels to deal with.
                          Kill();
                          onConfirm();
                        }});
  Refersh(goodsObj);
}

// Prints the total stored in the parcel and works out nothing, so a new total must be set on the
// parcel before this is called.
void MarketBuyConfirmPanel::Refersh(const GoodsData& goods) {
  ShowGoodsPicture(*object(), goods);
  goodsName->SetText(AboutGoods(goods, "good"));
  price->SetText(Format("{0}金币", goods.TotalBuyPrice));
  count->SetText(Format("{0}份", goods.Count));
}

// --- Selling

MarketSellPanel* MarketSellPanel::CreatMe(Object* parent, SimpleCallback_Int onSell,
                                          SimpleCallback onCancel) {
  auto* panel = CreateAtSpot<MarketSellPanel>(parent);
  panel->OnSell = std::move(onSell);
  panel->CloseBy_(*panel->btnCancel, std::move(onCancel));
  panel->Show();
  return panel;
}

void MarketSellPanel::Show() {
  const auto& cargo = MyFleetData().CargeList;
  // Shown only while the fleet could still take another kind.
  object()->Find("Hold")->SetActive(CountOf(cargo) < FleetData::MaxCargeType);
  for (int i = 0; i < FleetData::MaxCargeType; ++i) {
    // Rows are named from 1, so place 0 in the cargo is GoodsPostion01.
    Object* row = rows_->Find(Format("GoodsPostion0{0}", i + 1));
    row->SetActive(i < CountOf(cargo));
    // Rows past the end of the cargo are hidden and skipped here, which keeps the index below in
    // range.
    if (!row->ActiveSelf()) continue;
    const GoodsData& parcel = *cargo[static_cast<size_t>(i)];
    ShowGoodsRow(*row, parcel);
    // The number is the selling price, the colour the profit: red when it would sell at a loss,
    // green when it gains or breaks even.
    ShowGainOrLoss(*row->Find<Text>("UnitPriceData"), parcel.GetSellPrice(), parcel.GetProfit() < 0);
    // The row sends its place, not its parcel, so the list has to be shown again after each sale;
    // otherwise a row could stand for the wrong parcel or for none.
    row->Find<Button>("")->SetClick({this, &MarketSellPanel::OnSellClick, i});
  }
  capacityState->SetText(HoldState());
}

MarketSellConfirmPanel* MarketSellConfirmPanel::CreatMe(const GoodsData& goods, Object* parent,
                                                        SimpleCallback onConfirm) {
  auto* panel = CreateAtSpot<MarketSellConfirmPanel>(parent);
  // Cancel only closes the sheet; the list beneath needs no word of it, as nothing has changed.
  panel->CloseBy_(*panel->btnCancel);
  panel->CloseBy_(*panel->btnConfirm, std::move(onConfirm));
  panel->Show(goods);
  return panel;
}

// Sets the unit prices of selling and buying beside the totals, so the player sees where the
// profit or loss comes from.
void MarketSellConfirmPanel::Show(const GoodsData& goods) {
  ShowGoodsPicture(*object(), goods);
  goodsName->SetText(AboutGoods(goods, "good"));
  goodsType->SetText(AboutGoods(goods, "goodtypename"));
  percent->SetText(PriceLevel(goods));
  count->SetText(ToText(goods.Count));
  sellPrice->SetText(ToText(goods.GetSellPrice()));
  buyPrice->SetText(ToText(goods.GetUnitBuyPrice()));
  tSellPrice->SetText(ToText(goods.GetTotalPrice()));
  const int profit = goods.GetTotalProfits();
  // The sign is dropped because the colour and arrow carry it: a loss of 120 shows as a red 120. A
  // profit of 0 is green.
  ShowGainOrLoss(*tProfit, std::abs(profit), profit < 0);
}
