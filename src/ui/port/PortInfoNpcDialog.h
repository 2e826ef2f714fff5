// The informant sells what she knows of the current sea: all its events, for as long as the game lasts.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldMapData;

class PortInfoNpcDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat221", *BuyTalk = "fnchat222", *NoInfoTalk = "fnchat223",
                              *NotBuyTalk = "fnchat224", *NoGoldTalk = "fnchat225";
  static constexpr int InfoCostt = 20000;
  static PortInfoNpcDialog* CreatMe(Object* parent, SimpleCallback quitCb);

  Shared<KeldMapData> MapData;
  SimpleCallback BuyInfoCb;

  void InitDialog();
  void OpenBuyWidget();
  void OnClickBuy();
  void OnBuyInfo();
  void OnBuyInfoQuit();
  void OnNotBuyInfo() { SayAndQuit_(NotBuyTalk); }
};

}  // namespace KeldSea
