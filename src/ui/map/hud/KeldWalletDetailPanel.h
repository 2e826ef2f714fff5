// The player's wallets, which expeditions on land and at sea cost.
#pragma once

#include "ui/map/hud/KeldRefillPanelBase.h"

namespace KeldSea {

class KeldWalletDetailPanel : public KeldRefillPanelBase {
 public:
  KeldWalletDetailPanel()
      : KeldRefillPanelBase("root/Bag/Own/OwnNum", "root/Bag/Time/Text", "root/Bag/BuyTimes/Num",
                            "root/Bag/BuyTimes/RemanTime") {}

 protected:
  Stock GetStock_() const override;
  void Buy_() override;
  void ShowUses_() override;

 private:
  Child<Text> txt_VillageCost{this, "root/Dec/UseWay/Village/VillageCost"};
  Child<Text> txt_PortCost{this, "root/Dec/UseWay/Port/PortCost"};
  Child<Text> txt_RobCost{this, "root/Dec/UseWay/HelpTrade/HelpTradeCost"};
  Child<Text> txt_TRockCost{this, "root/Dec/UseWay/TLand/TLandCost"};
  Child<Text> txt_MRockCost{this, "root/Dec/UseWay/FishMan/FishManCost"};
  Child<Text> txt_MonsterCost{this, "root/Dec/UseWay/SeaMonster/SeaMonsterCost"};
  Child<Text> txt_StormLandCost{this, "root/Dec/UseWay/Storm/HelpTradeCost"};
  Child<Text> txt_TransferCost{this, "root/Dec/UseWay/Transfer/SeaMonsterCost"};
};

}  // namespace KeldSea
