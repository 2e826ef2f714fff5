// The table of the running duel: it turns touches into the player's choice, and plays each settled round
// back: skills, numbers, the strike, what it cost, and the summary.
#pragma once

#include "firstmode/cards/CardPanels.h"

class CardUI : public Held {
 public:
  CardUI(const Shared<CardNpcData>& player, const Shared<CardNpcData>& enemy);

  void StartBattle(SimpleCallback StartBattleComplete);
  void NewRound();
  void RoundEnd();
  void OpenBattleOverPanel(CardBattleState battleState);
  void Kill() { RootObj->Destroy(); }

  void EnemyCardClick(CardWidget* cardWidget) { ShowDetails_(*cardWidget, true); }
  void PlayerCardClick(CardWidget* cardWidget) { ShowDetails_(*cardWidget, false); }
  void PalyCard(const Shared<CardData>& card);

  bool IsFreeze = true;  // the hands take no touches

 private:
  void ShowDetails_(const CardWidget& cardWidget, bool isEnemys);
  // Each is started by the end of the one before.
  void CardSkillEffect();
  void ShowCardNum();
  void ShowCardAtk();
  void ShowChangeHp();
  void ShowRoundEndPanel();

  Ref<Object> RootObj;
  Ref<CardBattlePanel> BattlePanel;
  Ref<CardInfoPanel> cardInfoPanel;
};
