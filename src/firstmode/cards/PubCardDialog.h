// The tavern's card player. He plays for one of three wagers and for the port's own card, and tells a winner
// where in this region another card is to be had.
#pragma once

#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/CardBattleKinds.h"

class PubCardDialog : public BuildingDialog {
 public:
  static inline int WagerGold = 0;  // of the duel being played

  explicit PubCardDialog(SimpleCallback onExit);
  static std::string PrizeOf(const std::string& port);  // its card, unless the player has it

 private:
  void InitData();
  void OpenCardPrepare();
  void ChangeWager(int wager);
  void StartCardBattle();
  void CardBattleEnd(CardBattleState BattleState);
  void CardBattleWin();
  void GetLossTalk();
  void Part_(Talks talks, const Talks& more);

  size_t WagerState = 0;
  Texts Wagers, CardGroups;
  std::string cardReward, otherPort;
};
