// A card duel over a town: at most three rounds, in each one card against one. The rules settle a round at
// once; the table (CardUI) plays it back and calls them again when the player goes on.
#pragma once

#include "core/Global.h"
#include "engine/base/Callback.h"
#include "firstmode/cards/CardData.h"
#include "firstmode/port/CardBattleKinds.h"

class CardUI;

class RoundCardBattle : public Held {
 public:
  using Card = Shared<CardData>;
  static constexpr int MaxRound = 3;

  RoundCardBattle(Shared<CardBattleNpc> player, Shared<CardBattleNpc> enemy)
      : player_(std::move(player)), enemy_(std::move(enemy)) {}

  // With the running duel's table.
  virtual void BattleStart();
  void RoundStart();
  void RoundEnd(const Card& myCard);  // the player has chosen
  void RoundEnd();                    // he has read the summary
  virtual void BattleEnd(CardBattleState battleOver);

  void SettleRound(const Card& myCard);
  void CardSkillEffect(CardData& myCard, CardData& enemyCard);
  void CardAccount(const CardData& myCard, const CardData& enemyCard);
  virtual CardBattleState CheckBattleOver() const;

  // Of the round played last.
  int Round = 0;
  bool MySkillEffected = false, EnemySkillEffected = false;
  Card myRoundCard, enemyRoundCard;
  int MyHpChange = 0, EnemyHpChange = 0;

 private:
  Shared<CardBattleNpc> player_, enemy_;
};

class CardMain {
 public:
  CardMain(CardBattleMod mod, const std::string& Id, SimpleCallbackOf<CardBattleState> battleEnd);
  void CardBattleEnd(CardBattleState cardBattle);  // the player has read the result
  void OnDestroy();

  CardBattleMod Mod;
  std::string NpcId;
  Shared<CardBattleNpc> Player, Enemy;
  Shared<RoundCardBattle> CardBattleMgr;
  Shared<CardUI> cardUI;

 private:
  SimpleCallbackOf<CardBattleState> BattleEndCb;
  Single<CardMain>::Seat seat_{Global::cardMain, this};
};
