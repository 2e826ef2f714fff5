/*
 * Runs the tavern card game from the greeting to the payment. InitData reads the port's stakes,
 * decks and prize before the first words are said, and those lead to the preparation box. Starting
 * the duel closes the chat but not this dialog, which receives the result, moves the gold and
 * removes itself after a closing talk.
 */
#include "firstmode/cards/PubCardDialog.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/cards/CardPrepare.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/talks/QuestDialog.h"

// Two lookups: the port's "area" finds a map row, and that row's own "area" then names the region
// whose cards are listed.
static const Row& SeaOfPort(const std::string& port) {
  return GameConfig::MapCfg[GameConfig::PortCfg[port].Str("area")];
}

// The cards to be won in that port's region, by port.
static GameConfig::Texts RegionCards(const std::string& port) {
  return GameConfig::AreaCardMap.Get(SeaOfPort(port).Str("area"));
}

std::string PubCardDialog::PrizeOf(const std::string& port) {
  const std::string card = RegionCards(port).Get(port);
  // Empty both when the port has no card and when the player already has it.
  return card.empty() || MyFleetData().CheckCard(card) ? "" : card;
}

PubCardDialog::PubCardDialog(SimpleCallback onExit) : BuildingDialog("酒馆牌手", "1145", std::move(onExit)) {
  InitData();
  Say_(OneLine("nchat133"), {this, &PubCardDialog::OpenCardPrepare});
}

void PubCardDialog::InitData() {
  const std::string& here = Global::portMain->PortData->PortID;
  const Row wagers = GameConfig::WagerCfg.Get(GameConfig::PortCfg[here].Str("class"));
  // The two lists run in parallel: index 1 means the second deck played for the second stake, so
  // they need the same length.
  CardGroups = Split(wagers.Str("deck"), ',');
  Wagers = Split(wagers.Str("money"), ',');
  cardReward = PrizeOf(here);
  // Keeps the first other port in the region whose card the player lacks, or stays empty if there
  // is none.
  for (auto& [port, card] : RegionCards(here))
    if (otherPort.empty() && port != here && !MyFleetData().CheckCard(card)) otherPort = port;
}

void PubCardDialog::OpenCardPrepare() {
  auto* prepare = CardPrepare::CreatMe(GetChatWidgetSpot());
  prepare->ExitCb = {this, &PubCardDialog::Kill};
  prepare->PlayCardCb = {this, &PubCardDialog::StartCardBattle};
  prepare->InitPub(Wagers, {this, &PubCardDialog::ChangeWager});
}

void PubCardDialog::ChangeWager(int wager) {
  WagerState = static_cast<size_t>(wager);
  Say_(GameConfig::NpcdeckCfg[CardGroups.at(WagerState)].Str("talk"));
}

void PubCardDialog::StartCardBattle() {
  tLog::Log(CardGroups.at(WagerState));
  // Set before the duel starts, because the panel at its end reads this static to show the stake.
  WagerGold = ParseInt(Wagers.at(WagerState));
  Global::portMain->EnterCardBattle(CardBattleMod::Pub, CardGroups[WagerState],
                                    {this, &PubCardDialog::CardBattleEnd});
  chatobj->KillSelf();
}

void PubCardDialog::CardBattleEnd(CardBattleState BattleState) {
  // With a stake of 100 a win brings 100 and a loss takes 100. A draw moves no gold but still gets
  // the loser's talk below.
  if (BattleState != CardBattleState::Draw)
    GameUtils::GetMaterials(
        Format("{0},{1}", GameConfig::GoldId, BattleState == CardBattleState::Win ? WagerGold : -WagerGold),
        true);
  if (BattleState == CardBattleState::Win)
    CardBattleWin();
  else
    GetLossTalk();
  tLog::Log("卡牌战斗回调");
}

void PubCardDialog::CardBattleWin() {
  // Uses the prize settled on opening, since PrizeOf would check the bag anew and the talk below
  // still has to know that a card was won.
  if (!cardReward.empty()) MyFleetData().AddBagCard(cardReward);
  Part_(Talk(cardReward.empty() ? "25079" : "25080"),
        otherPort.empty() ? Talks()
                          : Talk("25081", {SeaOfPort(otherPort).Str("randomtypename"),
                                           GameConfig::PortCfg[otherPort].Str("name")}));
}

void PubCardDialog::GetLossTalk() {
  // The second line is added only while there is still a card here to be won.
  Part_(Talk("25082"), cardReward.empty() ? Talks() : Talk("25083"));
}

// The first list is taken by value because it is extended in place.
void PubCardDialog::Part_(Talks talks, const Talks& more) {
  talks.insert(talks.end(), more.begin(), more.end());
  QuestDialog::CreateMe(talks, true, {this, &PubCardDialog::Kill});
}
