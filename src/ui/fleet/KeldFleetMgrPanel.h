// The hub's tab bar: one tab for each kind of fleet, and the way out.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class RedDotControl;

class KeldFleetMgrPanel : public KeldPanelBase {
 public:
  static constexpr Color SelectCol{1, 1, 1, 1}, NormalCol{0.29f, 0.674f, 0.968f, 1};

  void RefreshShow();  // the red dots
  void HideBtns() { go_Choose->SetActive(false); }
  void ForceQuit() { OnQuit(); }
  void OnQuit() { QuitCb(); }
  void OnExplore() { Choose_(ExploreCb, txt_Explore); }
  void OnTrade() { Choose_(TradeCb, txt_Trade); }
  void OnWar();

  SimpleCallback QuitCb, ExploreCb, TradeCb, WarCb;
  Ref<RedDotControl> ExploreRedDot, TradeRedDot, BattleRedot;
  bool IsWarLock = false;  // when it opened

 protected:
  void Init() override;

 private:
  void ShowBtnTxt_();
  void Choose_(const SimpleCallback& open, const Child<Text>& label);
  void Light_(const Child<Text>& label, bool on);
  Child<Object> go_Choose{this, "root/Choose"}, go_WarLock{this, "root/Choose/Warship/Lock"};
  Child<Text> txt_Explore{this, "root/Choose/Adeventure/Text"}, txt_Trade{this, "root/Choose/Trade/Text"},
      txt_War{this, "root/Choose/Warship/Text"};
  Child<Button> btn_Explore{this, "root/Choose/Adeventure"}, btn_Trade{this, "root/Choose/Trade"},
      btn_War{this, "root/Choose/Warship"}, btn_Quit{this, "root/QuitBtn"};
};

}  // namespace KeldSea
