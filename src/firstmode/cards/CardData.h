// What a card duel is played with: cards, the two sides with their hands, and the skills. A card in a hand is
// a copy of its own, so what a skill does to it lasts for one duel.
#pragma once

#include <string>
#include <vector>

#include "config/Table.h"
#include "engine/base/Shared.h"

class CardData {
 public:
  explicit CardData(const std::string& Id);
  void ChangePower(int pow) { Power += pow; }
  void SetPower(int pow) { Power = pow; }
  void ChangeAtk(int atk) { Atk += atk; }
  void SetAtk(int atk) { Atk = atk; }
  const Row& SkillRow() const;

  std::string ID;
  Row cfg;
  int Power, Atk;
};

class CardNpcData {
 public:
  static constexpr int DefaultHp = 32, HandSize = 5;

  explicit CardNpcData(const std::vector<std::string>& cardGroup) { BuildData(cardGroup); }
  explicit CardNpcData(const std::string& npcId);
  static bool PlayerHasAHand();  // with fewer cards in his deck nobody plays with him

  void BuildData(const std::vector<std::string>& cardGroup);
  void ChangeHp(int hp) { Hp = std::max(0, Hp + hp); }
  void RemoveCard(Shared<CardData> card) { std::erase(WorkCard, card); }

  std::vector<Shared<CardData>> WorkCard;  // the hand
  int Hp = 0;
  std::string NpcId;  // the computer's deck
};

class CardBattleNpc;

// The computer plays any card of its hand.
class CardBattlAIBase {
 public:
  explicit CardBattlAIBase(const CardBattleNpc& host) : Host(host) {}
  virtual ~CardBattlAIBase() = default;
  virtual Shared<CardData> PlayCard();

 private:
  const CardBattleNpc& Host;  // who owns it
};

class CardBattleNpc {
 public:
  explicit CardBattleNpc(Shared<CardNpcData> npcData) : NpcData(std::move(npcData)) {}
  void SetAIMod(Shared<CardBattlAIBase> aIMod) { AIMod = std::move(aIMod); }
  Shared<CardData> PlayCard() { return AIMod->PlayCard(); }

  Shared<CardNpcData> NpcData;
  Shared<CardBattlAIBase> AIMod;  // the player has none
};

class CardSkill {
 public:
  // The skill of `myCard`, which belongs to that side. False when it did not act.
  static bool CardSkillEffect(CardNpcData& cardNpc, CardData& myCard, CardData& enemyCard);
};

// What a computer's deck pays when it is beaten in a task.
struct DeckGift {
  explicit DeckGift(const std::string& deckId);
  int gold = 0;
  std::string card;
};
