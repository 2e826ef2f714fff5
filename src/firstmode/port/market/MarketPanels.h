// The market's five views: the offer, the amount to buy and its confirmation, the cargo to sell and its
// confirmation. Prices are those of the port whose town is open.
#pragma once

#include "firstmode/port/ChatWidget.h"
#include "firstmode/records/GoodsData.h"
#include "ui/framework/PanelBase.h"

class PortData;

class MarketWeidget : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Market/LocalSpecialtyInfoPanel";
  static MarketWeidget* CreatMe(const GoodsData& goodsObj, Object* parent, SimpleCallback onCancel,
                                SimpleCallback onBuy, SimpleCallback onSell);
  void Show(const GoodsData& goods);

 private:
  Child<Button> btnBuy{this, "GoodsList/GoodsPostion01"}, btnCancel{this, "CancelButton"},
      btnSell{this, "SellButton"};
  Child<Text> capacityState{this, "WarehouseCapacityData"};
};

class MarketBuyPanel : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Market/BuyGoodsPanel";
  static MarketBuyPanel* CreatMe(const GoodsData& goodsObj, Object* parent, Callback<int()> getSupplyCount,
                                 Callback<int()> getMaxNum, SimpleCallback cancelCallBack,
                                 SimpleCallback_Int buyCallBack);
  void Show(const GoodsData& goods);
  void SetTitle(const std::string& text);

 private:
  int Share_(float fraction) const;  // of the most that can be bought; one at least
  void OnBuyClick_(float fraction);

  Child<Text> title{this, "Title"}, goodsName{this, "WarehouseCapacityName"},
      goodsType{this, "WarehouseCapacityData"}, price{this, "MessageArea/UnitPriceData"},
      percent{this, "MessageArea/ProfitMarginData"}, count{this, "MessageArea/SupplyData"},
      capacity{this, "MessageArea/ResidualQuantityData"}, maxBuyCount{this, "AvailableForPurchaseData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnSell0{this, "25PercentButton"},
      btnSell1{this, "50PercentButton"}, btnSell2{this, "100PercentButton"};
  Callback<int()> GetMaxNum, GetSupplyCount;
  SimpleCallback_Int BuyCallBack;
};

class MarketBuyConfirmPanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const GoodsData& goodsObj, SimpleCallback onBargain, SimpleCallback onConfirm);
  void Refersh(const GoodsData& goods);
  void SetBargainButton(bool on) { btnBargain->SetInteractable(on); }

 private:
  Child<Text> goodsName{this, "MessageArea/BuyGoodsNameData"}, price{this, "MessageArea/PriceData"},
      count{this, "MessageArea/BuyGoodsNumData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnBargain{this, "BargainButton"},
      btnConfirm{this, "DetermineButton"};
};

// The player's cargo.
class MarketSellPanel : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Market/SellGoodsPanel";
  static MarketSellPanel* CreatMe(Object* parent, SimpleCallback_Int onSell, SimpleCallback onCancel);
  void Show();
  void OnSellClick(int index) { OnSell(index); }

 private:
  Child<Object> rows_{this, "GoodsList"};
  Child<Text> capacityState{this, "WarehouseCapacityData"};
  Child<Button> btnCancel{this, "CancelButton"};
  SimpleCallback_Int OnSell;
};

class MarketSellConfirmPanel : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Market/ConfirmToSellPanel";
  static MarketSellConfirmPanel* CreatMe(const GoodsData& goods, Object* parent, SimpleCallback onConfirm);

 private:
  void Show(const GoodsData& goods);

  Child<Text> goodsName{this, "GoodsName"}, goodsType{this, "GoodsTypeName"},
      percent{this, "MessageArea02/ProfitMarginData"}, count{this, "MessageArea02/TotalCargoData"},
      sellPrice{this, "MessageArea02/SellingPriceData"}, buyPrice{this, "MessageArea02/BuyingPriceData"},
      tSellPrice{this, "MessageArea02/TotalSellingPriceData"}, tProfit{this, "MessageArea02/TotalProfitData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnConfirm{this, "SellButton"};
};
