// The look-out names the merchants who sail near the fleet, and the player may rob one. That costs a wallet
// and friendship with the merchant's nation; a won battle brings a treasure.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class NpcTradeFleetData;
class NpcTradeLsWidget;
class NpcTradeRobWidget;

class KeldNpcTradeDialog : public TownDialog {
 public:
  using Merchant = Shared<NpcTradeFleetData>;
  static constexpr const char *NoFleetTalk = "fnchat359", *OpentFleetTalk = "fnchat360",
                              *RobFleetTalk = "fnchat361";
  static KeldNpcTradeDialog* CreatMe(Object* parent);
  void Kill() { Close_(); }  // the widgets go with the conversation

  std::vector<Merchant> TradeFleets;  // as they were when it opened
  Merchant SelectFleet;
  Ref<NpcTradeLsWidget> TradeLsWidget;
  Ref<NpcTradeRobWidget> RobWidget;

 protected:
  void Init() override;

 private:
  void ShowTradeFleetInfos();
  void ShowRobTradeFleet();
  void RobTradeFleet();
};

}  // namespace KeldSea
