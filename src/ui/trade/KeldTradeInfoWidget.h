// One caravan of the fold-out list: its captain's face with the progress of its trip, and beside it, when the
// list is unfolded, where it is, what it trades and what that brings.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "ui/trade/FoldOutList.h"

namespace KeldSea {

class TradeTeamData;

class KeldTradeInfoWidget : public FoldOutLine {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Trade/TradeInfoWidget";
  using Team = Shared<TradeTeamData>;
  static KeldTradeInfoWidget* CreatMe(Object* parent);

  Team TradeTeam;  // none in an empty slot
  void SetData(const Team& team);

 private:
  void RefreshInfo_();
  void ShowFree_();
  void ShowSail_(const char* state, const char* done, bool isBack);
  void ShowTrade_();
  void ShowTrip_();

  Child<Object> empty_{this, "Detail/TradeEmptyInfo"}, free0_{this, "Detail/TradeUnuseedInfo"},
      trade_{this, "Detail/TradeLineInfo"}, sail_{this, "Detail/TradeSailoutInfo"},
      light_{this, "Detail/lightframe"};
  Child<Text> txt_FreePort{this, "Detail/TradeUnuseedInfo/Port"},
      txt_Last{this, "Detail/TradeUnuseedInfo/Last"};
  Child<Text> txt_Cap{this, "Detail/TradeLineInfo/Tradeline/Capname"};
  Child<Text> txt_From{this, "Detail/TradeLineInfo/Tradeline/from"},
      txt_To{this, "Detail/TradeLineInfo/Tradeline/des"},
      txt_Risk{this, "Detail/TradeLineInfo/Tradeline/risk"},
      txt_Buy{this, "Detail/TradeLineInfo/Priceinfo/buy"},
      txt_Sell{this, "Detail/TradeLineInfo/Priceinfo/sell"},
      txt_Profit{this, "Detail/TradeLineInfo/Priceinfo/profit"};
  Child<Object> prices_{this, "Detail/TradeLineInfo/Priceinfo"}, finish_{this, "Detail/TradeLineInfo/Finish"};
  Child<Text> txt_State{this, "Detail/TradeSailoutInfo/State"}, txt_Way{this, "Detail/TradeSailoutInfo/Way"};
};

}  // namespace KeldSea
