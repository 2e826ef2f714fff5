// How a battle of the first mode has ended: the loot or the losses, and the fleet as it is now. It grants
// nothing itself.
#pragma once

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class ShipData;

class BattleEndingPanel : public PanelBase {
 public:
  using Mats = Dic<std::string, int>;
  static constexpr int MaxMatCap = 7, ShipCap = 9, ShipsInTwoRows = 6;
  static constexpr float maxSliderWidth = 90;
  static constexpr const char *TripleHint = "获得三倍奖励", *WaitePlunderHint = "等待1月或者7月刷新",
                              *PlunderHint = "是否进行搜刮，搜刮后将获得三倍奖励",
                              *Losshint = "你的舰队一共损失了{0}点耐久，{1}名水手";

  void ShowWin(const Mats& Matinfos);
  void ShowLoss(int staLoss, int sailorLoss);
  void ShowMats(const Mats& Matinfos);  // gold, reputation, and the first seven others

  SimpleCallback PlunderCb, ConfirmCallback;

 protected:
  void Init() override;

 private:
  void ShowMat(int index, const std::string& matType, int count);
  void ShowShips();
  void ShowShip(const ShipData& shipData, int Index);
  void ShowPlunder();
  void OnConfirm();
  void OnPlunder();

  Child<Image> HeadImage{this, "root/CombatResultsImage"};
  Child<Image> picture_{this, "root/Scene/scene"};
  Child<Object> WinInfo{this, "root/WinInfo"}, LossInfo{this, "root/LossInfo"},
      MatsFather{this, "root/WinInfo/MaterialList"}, ShipsFather{this, "root/ShipInfoArea/ShipList"};
  Child<Text> txt_Gold{this, "root/WinInfo/GoldData"}, txt_BattleRep{this, "root/WinInfo/PrestigeData"},
      txt_LossInfo{this, "root/LossInfo/Describe (2)"}, txt_TripleHint{this, "root/TripleHint"};
  Child<Button> btn_Plunder{this, "root/PlunderBtn"}, btn_Confirm{this, "root/DetermineBtn"};
};
