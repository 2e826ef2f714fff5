// The player's policy books, which trade lines and attacks cost.
#pragma once

#include "ui/map/hud/KeldRefillPanelBase.h"

namespace KeldSea {

class KeldPolicyBookDetailPanel : public KeldRefillPanelBase {
 public:
  KeldPolicyBookDetailPanel()
      : KeldRefillPanelBase("root/Book/Own/OwnNum", "root/Book/Time/Text", "root/Book/BuyTimes/Num",
                            "root/Book/BuyTimes/RemanTime") {}

 protected:
  Stock GetStock_() const override;
  void Buy_() override;
  void ShowUses_() override;

 private:
  Child<Text> txt_TradeCost{this, "root/Dec/UseWay/Trade/TradeCost"};
  Child<Text> txt_BattleCost{this, "root/Dec/UseWay/Attack/BattleCost"};
};

}  // namespace KeldSea
