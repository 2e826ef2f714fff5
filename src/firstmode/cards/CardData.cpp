#include "firstmode/cards/CardData.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "firstmode/records/GameTaskMgr.h"
#include "firstmode/records/WorldData.h"

CardData::CardData(const std::string& Id)
    : ID(Id), cfg(GameConfig::CardCfg[Id]), Power(cfg.Int("pow")), Atk(cfg.Int("atk")) {}

const Row& CardData::SkillRow() const {
  return GameConfig::CardSkillCfg[cfg.Str("skill")];
}

CardNpcData::CardNpcData(const std::string& npcId) : NpcId(npcId) {
  BuildData(GameConfig::NpcdeckCfg[npcId].Texts("card"));
}

bool CardNpcData::PlayerHasAHand() {
  return CountOf(MyFleetData().CardGroup) >= HandSize;
}

void CardNpcData::BuildData(const std::vector<std::string>& cardGroup) {
  WorkCard.clear();
  for (int place : Utils::GetRandomFromList(HandSize, CountOf(cardGroup)))
    WorkCard.push_back(std::make_shared<CardData>(cardGroup[static_cast<size_t>(place)]));
  Hp = DefaultHp;
}

Shared<CardData> CardBattlAIBase::PlayCard() {
  return Random::Game().OneOf(Host.NpcData->WorkCard);
}

bool CardSkill::CardSkillEffect(CardNpcData& cardNpc, CardData& myCard, CardData& enemyCard) {
  struct Counter {  // against one kind of card
    const char* job;
    int atk, power;
  };
  static const Dic<std::string, Counter> counters{{"cskill001", {"1", 1, 1}}, {"cskill002", {"1", 2, 2}},
                                                  {"cskill003", {"2", 0, 2}}, {"cskill004", {"2", 0, 4}},
                                                  {"cskill005", {"3", 2, 0}}, {"cskill006", {"3", 3, 0}}};
  struct Theft {  // pays with hit points, strikes with a value of the other card, and weakens that
    int cost;
    int CardData::* value;
    int times, powerLeft;
  };
  static const Dic<std::string, Theft> thefts{
      {"cskill007", {4, &CardData::Atk, 1, 0}},   {"cskill008", {4, &CardData::Power, 1, 0}},
      {"cskill009", {6, &CardData::Atk, 2, 0}},   {"cskill011", {4, &CardData::Atk, 2, 1}},
      {"cskill012", {2, &CardData::Power, 1, 1}}, {"cskill013", {2, &CardData::Atk, 1, 1}}};

  const std::string& skill = myCard.cfg.Str("skill");
  if (const Counter* counter = counters.Find(skill)) {
    if (enemyCard.cfg.Str("job") != counter->job) return false;
    myCard.ChangeAtk(counter->atk);
    myCard.ChangePower(counter->power);
  } else if (const Theft* theft = thefts.Find(skill)) {
    cardNpc.ChangeHp(-theft->cost);
    myCard.SetAtk(theft->times * (enemyCard.*theft->value));
    enemyCard.SetPower(theft->powerLeft);
  } else if (skill == "cskill010" || skill == "cskill014") {
    if (skill == "cskill014") cardNpc.ChangeHp(-2);
    enemyCard.SetAtk(0);
  } else if (skill == "cskill015") {
    cardNpc.ChangeHp(3);
  } else {
    return tLog::LogError("技能未处理:" + skill), false;
  }
  return true;
}

DeckGift::DeckGift(const std::string& deckId) {
  for (const std::string& gift : Split(GameConfig::NpcdeckCfg[deckId].Str("gift"), '/')) {
    const auto fields = Split(gift, ',');
    if (fields[0] == GameTaskMgr::GetMats && fields.at(1) == GameConfig::GoldId)
      gold = ParseInt(fields.at(2));
    if (fields[0] == GameTaskMgr::GetCard) card = fields.at(1);
  }
}
