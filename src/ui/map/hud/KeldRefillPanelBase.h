// A currency of action that fills up by itself: how much the player holds, when the next one comes, what it
// is needed for, and a button that buys more with carrots. Wallets and policy books each have such a panel.
#pragma once

#include <string>

#include "core/values/PairDataInt.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldRefillPanelBase : public KeldPanelBase {
 public:
  SimpleCallback ExitCb;

 protected:
  // Where the numbers stand in the template.
  KeldRefillPanelBase(const char* own, const char* refill, const char* buys, const char* buysRefill)
      : txt_Num(this, own), txt_Recover(this, refill), txt_BuyNum(this, buys), txt_BuyDay(this, buysRefill) {}

  struct Stock {
    const char* name;
    int count, max;
    bool full;
    std::string recover, fullInfo;  // the line of the next refill, and what stands there when full
    std::string hint;               // the rule
    PairDataInt buys;
    long long buysRefill;  // seconds
    int buyPrice, buyCount;
  };
  virtual Stock GetStock_() const = 0;
  virtual void Buy_() = 0;
  virtual void ShowUses_() = 0;

  void Init() override;
  void OnDestroyed() override;

 private:
  void ShowInfo_();
  void OnBuy_();
  void OnClose_();
  Child<Text> txt_Num, txt_Recover, txt_BuyNum, txt_BuyDay;
  Child<Text> txt_BuyPrice{this, "root/YesBtn/cost/num"};
  Child<Text> txt_BuyCount{this, "root/YesBtn/Text"};
  Child<Text> txt_Hint{this, "root/RecoverTime/RecoveryDec"};
  Child<Button> btn_Close{this, "root/LeftBtn"};
  Child<Button> btn_Buy{this, "root/YesBtn"};
};

}  // namespace KeldSea
