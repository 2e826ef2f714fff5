// The adventurer signs people up for the ruins below a port. He wants to see a title first, and two wallets.
#pragma once

#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class PortExploreNpcDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat293", *LackWalletTalk = "fnchat294", *LockTalk = "fnchat358",
                              *LeftBtnStr = "不感兴趣", *RightBtnStr = "报名参加";
  static constexpr int Wallets = 2;
  static PortExploreNpcDialog* CreatMe(Object* parent, const std::string& portId, SimpleCallback quitCb);

  std::string PortId;
  SimpleCallback ExploreCb;

  bool CheckUnLock() const;
  void OnExplore();
  void OnClose() { Quit(); }

 private:
  void ShowChoice_();
};

}  // namespace KeldSea
