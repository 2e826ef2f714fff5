// Trading with the market's two people. The chairman sells the port's goods, lets the player bargain by a
// duel of cards, and buys any cargo. The vendor sells the black market's goods to those of rank and of the
// port's nation.
#pragma once

#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/CardBattleKinds.h"
#include "firstmode/port/market/MarketPanels.h"

// Buying, as both do it: an amount, a confirmation, the payment.
class GoodsSellerDialog : public BuildingDialog {
 public:
  int GetSupplyCount() { return goodsObj.Count; }
  int GetMaxBuyNum();

 protected:
  // What the crew says when nothing can be bought.
  struct Refusals {
    Texts LackSupplyTalk, LackGoldsTalk, WarehouseFullTalk, GoodsKindTalk;
  };
  GoodsSellerDialog(std::string name, std::string icon, SimpleCallback onExit, bool isBlack,
                    Refusals refusals);

  const Texts* Refusal_() const;  // none when something can be bought
  void OpenBuyPanel_(SimpleCallback onCancel);
  void OnBuyCountClick(int count);
  virtual void OnBargainClick() {}
  virtual void OnBuyConfirmClick() = 0;
  bool Buy_();  // departGoods, at its total

  const Shared<PortData> portData;
  GoodsData goodsObj;  // the port's stock
  const std::string sGoods;
  Shared<GoodsData> departGoods;
  Ref<MarketBuyPanel> marketBuy;
  Ref<MarketBuyConfirmPanel> marketBuyConfirm;

 private:
  bool HasRoomForKind_() const;

  const bool isBlack_;
  const Refusals refusals_;
};

class MarketDialog : public GoodsSellerDialog {
 public:
  static constexpr const char *CardWinTalk = "25086", *CardLossTalk = "25085", *CardLockedTalk = "25088",
                              *BargainTalk = "25084";
  static constexpr const char* PromisedHint = "{0}已经答应给代理人了。\n还要在这里卖掉吗？";
  MarketDialog(const std::string& icon, SimpleCallback onExit);
  void CardBattleEnd(CardBattleState state);

 private:
  void OpenMarketPanel();
  void OnBuyClick();
  void OnBuyCancelClick() { marketBuy->KillSelf(); }
  void OnBuyConfirmClick() override;

  void OnBargainClick() override;
  void Bargain_();
  void ShowPurchase_();
  void LowerPrice_();

  void OnSellClick();
  void OnSellGoodsClick(int index);
  void OnSellConfirmClick(Shared<GoodsData> parcel);
  void OnSellCancelClick();

  const std::string cardDeck;
  Ref<MarketWeidget> marketPanel;
  Ref<MarketSellPanel> marketSell;
};

class BlackMarketDialog : public GoodsSellerDialog {
 public:
  static constexpr int FleetTitleLimit = 6;
  static constexpr const char *TitleOrNationTalk = "25098", *NationDiffTalk = "25099";
  BlackMarketDialog(const std::string& icon, SimpleCallback onExit);

 private:
  bool CanOpenBuyPanel();  // or else says why not, and ends
  void OpenBuyPanel();
  void OnBuyConfirmClick() override;
};
