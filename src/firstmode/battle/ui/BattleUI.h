// The screen of the first mode's sea battle. It puts the bars, the map and the banners together, holds the
// rudder and the two switches, and leads through the talks before and after the battle to the result.
#pragma once

#include "engine/base/Dic.h"
#include "engine/scene/Object.h"

class BattleDown;
class BattleEndingPanel;
class BattleHead;
class BattleMain;
class BattleMap;
class CountDown;

class BattleUI : public Held {
 public:
  using Mats = Dic<std::string, int>;
  static constexpr const char* LossTalk = "80253";

  explicit BattleUI(BattleMain& battle);
  void OnDestory();

  void Update();       // the map and the clock
  void RefreshData();  // sailors and durability of both sides
  void ShowBattleHint(const std::string& Info, const std::string& why = {});
  void ShowHelpPanel();
  void SetBattleWidgetsVisible(bool show);  // all but the head bar; a duel keeps them hidden
  void SetDownPartVisible(bool show);
  void SetBattleMapVisible(bool show);

  // --- The helm: each frame of holding a button lays the rudder one degree further.
  void OnTurnLeft() { SetDegree_(std::max(SailDegree - 1, -SteerLimit)); }
  void OnTurnRight() { SetDegree_(std::min(SailDegree + 1, SteerLimit)); }
  void OnResetDegree() { SetDegree_(0); }
  void OnBattleTimeScale();
  void OnSwitchAIMod();

  // --- The end (BattleUI_Result.cpp)
  void ShowBattleWin(const Mats& drops, SimpleCallback onSucceed);
  void ShowBattleLoss(int StaLoss, int SailorLoss, SimpleCallback onFailed);
  void InitTaskWinTalk_();

  Ref<Object> RootUIObj;
  float SailDegree = 0, SteerLimit = 50;  // negative: to the left
  Mats Drops;

 private:
  void InitHeadUI_();
  void InitDownUI_();
  void InitOpenTalk_();
  void SetDegree_(float degree);
  void RefreshSwitches_();
  void EnemyTalk_(const char* column, SimpleCallback end = {}) const;

  void OpenResult_(bool won, SimpleCallback confirm);
  void Plunder();
  void WinConfirm(SimpleCallback onSucceed);
  void InitLossTalk();

  BattleMain& battle_;
  Ref<BattleHead> head_;
  Ref<BattleDown> down_;
  Ref<BattleMap> battleMap;
  Ref<CountDown> countDown;
  Ref<BattleEndingPanel> endingUI;
};
