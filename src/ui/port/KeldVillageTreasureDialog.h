// A village has one treasure a season, and somebody who parts with it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPortData;
class TreasureVillageBuyWidget;

class KeldVillageTreasureDialog : public TownDialog {
 public:
  static constexpr const char *CanBuyTalk = "fnchat205", *NoTreasureTalk = "fnchat208",
                              *BuySuccessTalk = "fnchat206", *BuyFailTalk = "fnchat207",
                              *NoGoldTalk = "fnchat219", *RoomFullTalk = "fnchat220";
  static KeldVillageTreasureDialog* CreatMe(Object* parent, Shared<KeldPortData> pData,
                                            SimpleCallback exitCb);

  Shared<KeldPortData> PortData;
  Ref<TreasureVillageBuyWidget> BuyWidget;
  void OpenBuyWidget();
  void OnBuy();
  void OnClose();
};

}  // namespace KeldSea
