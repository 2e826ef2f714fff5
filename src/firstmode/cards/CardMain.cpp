#include "firstmode/cards/CardMain.h"

#include <utility>

#include "core/GameMain.h"
#include "core/MusicKey.h"
#include "core/SceneMgr.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "firstmode/cards/CardUI.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/WorldData.h"

void PortMain::EnterCardBattle(CardBattleMod battleMod, const std::string& id,
                               SimpleCallbackOf<CardBattleState> BattleEnd) {
  if (!Global::cardMain) CardPlayground = std::make_shared<CardMain>(battleMod, id, std::move(BattleEnd));
}

CardMain::CardMain(CardBattleMod mod, const std::string& Id, SimpleCallbackOf<CardBattleState> battleEnd)
    : Mod(mod),
      NpcId(Id),
      Player(std::make_shared<CardBattleNpc>(std::make_shared<CardNpcData>(MyFleetData().CardGroup))),
      Enemy(std::make_shared<CardBattleNpc>(std::make_shared<CardNpcData>(Id))),
      CardBattleMgr(MakeHeld<RoundCardBattle>(Player, Enemy)),
      BattleEndCb(std::move(battleEnd)) {
  Enemy->SetAIMod(std::make_shared<CardBattlAIBase>(*Enemy));
  cardUI = MakeHeld<CardUI>(Player->NpcData, Enemy->NpcData);
  CardBattleMgr->BattleStart();
}

void CardMain::CardBattleEnd(CardBattleState cardBattle) {
  Global::Main->soundMgr->PlaySceneMusic(Global::Main->sceneMgr->CurSceneName);
  RunGuarded([&] { std::exchange(BattleEndCb, {})(cardBattle); }, "the end of a card duel");
  OnDestroy();
}

void CardMain::OnDestroy() {
  cardUI->Kill();
  Global::cardMain.Leave(this);
}

// --- The rules

void RoundCardBattle::SettleRound(const Card& myCard) {
  CardNpcData &mine = *player_->NpcData, &theirs = *enemy_->NpcData;
  myRoundCard = myCard;
  ++Round;
  enemyRoundCard = enemy_->PlayCard();
  theirs.RemoveCard(enemyRoundCard);
  mine.RemoveCard(myRoundCard);
  const int myHp = mine.Hp, enemyHp = theirs.Hp;
  CardSkillEffect(*myRoundCard, *enemyRoundCard);
  CardAccount(*myRoundCard, *enemyRoundCard);
  MyHpChange = mine.Hp - myHp;
  EnemyHpChange = theirs.Hp - enemyHp;
}

void RoundCardBattle::CardSkillEffect(CardData& myCard, CardData& enemyCard) {
  auto mine = [&] { MySkillEffected = CardSkill::CardSkillEffect(*player_->NpcData, myCard, enemyCard); };
  auto theirs = [&] { EnemySkillEffected = CardSkill::CardSkillEffect(*enemy_->NpcData, enemyCard, myCard); };
  if (myCard.SkillRow().Int("speed") < enemyCard.SkillRow().Int("speed"))
    mine(), theirs();
  else
    theirs(), mine();
}

void RoundCardBattle::CardAccount(const CardData& myCard, const CardData& enemyCard) {
  if (enemyCard.Power >= myCard.Power) player_->NpcData->ChangeHp(-enemyCard.Atk);
  if (myCard.Power >= enemyCard.Power) enemy_->NpcData->ChangeHp(-myCard.Atk);
}

CardBattleState RoundCardBattle::CheckBattleOver() const {
  const int mine = player_->NpcData->Hp, theirs = enemy_->NpcData->Hp;
  if (mine > 0 && theirs > 0 && Round < MaxRound) return CardBattleState::Continue;
  return mine == theirs  ? CardBattleState::Draw
         : mine < theirs ? CardBattleState::Loss
                         : CardBattleState::Win;
}

// --- The rules and the table

void RoundCardBattle::BattleStart() {
  Global::cardMain->cardUI->StartBattle({this, &RoundCardBattle::RoundStart});
  Global::Main->soundMgr->PlayMusic(MusicKey::CardBattle);
}

void RoundCardBattle::RoundStart() {
  Global::cardMain->cardUI->NewRound();
}

void RoundCardBattle::RoundEnd(const Card& myCard) {
  SettleRound(myCard);
  Global::cardMain->cardUI->RoundEnd();
}

void RoundCardBattle::RoundEnd() {
  const CardBattleState state = CheckBattleOver();
  if (state == CardBattleState::Continue) return RoundStart();
  BattleEnd(state);
}

void RoundCardBattle::BattleEnd(CardBattleState battleOver) {
  static constexpr const char* Names[] = {"Continue", "Win", "Loss", "Draw"};
  tLog::Log(std::string("游戏结束") + Names[static_cast<int>(battleOver)]);
  Global::cardMain->cardUI->OpenBattleOverPanel(battleOver);
  Global::portMain->ExitCardBattle(battleOver);
}
