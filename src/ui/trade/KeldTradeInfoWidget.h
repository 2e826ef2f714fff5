// One caravan of the fold-out list: its captain's face with the progress of its trip, and beside it, when the list is
// unfolded, where it is, what it trades and what that brings.
#pragma once

#include <memory>
#include <string>

#include "core/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class TradeTeamData;

class KeldTradeInfoWidget : public ViewObjBase {
 public:
  using Team = std::shared_ptr<TradeTeamData>;
  using LineCallback = SimpleCallbackOf<KeldTradeInfoWidget*>;
  static KeldTradeInfoWidget* CreatMe(Object* parent, bool showDetail);

  Team TradeTeam;  // none in an empty slot
  LineCallback IconCallback, DetailCallback;
  void SetData(const Team& team);
  void SetDetailShow(bool isShow);
  Object* GetIconPos() const { return btn_Icon->object(); }

 private:
  void RefreshInfo_();
  void ShowFree_();
  void ShowSail_(const char* state, const char* done, bool isBack);
  void ShowTrade_();
  void ShowTime_(const std::string& done);
  bool isDetail_ = false;

  Child<Button> btn_Icon{this, "IconInfo"}, btn_Detail{this, "TradeInfo"};
  Child<Object> add_{this, "IconInfo/Add"}, free_{this, "IconInfo/Free"}, progress_{this, "IconInfo/Progress"};
  Child<Image> img_Cap{this, "IconInfo/CapIcon"}, img_Fill{this, "IconInfo/Progress/fill"};
  Child<Text> txt_Time{this, "IconInfo/Progress/Num"};
  Child<Object> empty_{this, "TradeInfo/TradeEmptyInfo"}, free0_{this, "TradeInfo/TradeUnuseedInfo"},
      trade_{this, "TradeInfo/TradeLineInfo"}, sail_{this, "TradeInfo/TradeSailoutInfo"}, light_{this, "TradeInfo/lightframe"};
  Child<Text> txt_FreePort{this, "TradeInfo/TradeUnuseedInfo/Port"}, txt_Last{this, "TradeInfo/TradeUnuseedInfo/Last"};
  Child<Text> txt_From{this, "TradeInfo/TradeLineInfo/Tradeline/from"}, txt_To{this, "TradeInfo/TradeLineInfo/Tradeline/des"},
      txt_Risk{this, "TradeInfo/TradeLineInfo/Tradeline/risk"}, txt_Buy{this, "TradeInfo/TradeLineInfo/Priceinfo/buy"},
      txt_Sell{this, "TradeInfo/TradeLineInfo/Priceinfo/sell"}, txt_Profit{this, "TradeInfo/TradeLineInfo/Priceinfo/profit"};
  Child<Object> prices_{this, "TradeInfo/TradeLineInfo/Priceinfo"}, finish_{this, "TradeInfo/TradeLineInfo/Finish"};
  Child<Text> txt_State{this, "TradeInfo/TradeSailoutInfo/State"}, txt_Way{this, "TradeInfo/TradeSailoutInfo/Way"};
};

}  // namespace KeldSea
