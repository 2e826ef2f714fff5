/*
 * Runs the screen of a card duel. A click opens a detail sheet, and the card chosen there goes to
 * the duel's rules. RoundEnd then lays both cards out and starts a chain of skill, number, strike,
 * hit point and summary steps, each begun by a callback from the one before. Closing the chain
 * falls to the summary panel, whose callback tells the rules that the round is over.
 */
#include "firstmode/cards/CardUI.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/SoundMgr.h"
#include "firstmode/cards/CardMain.h"
#include "firstmode/cards/PubCardDialog.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/PortData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static RoundCardBattle& DuelRules() {
  // Looked up at each call and dereferenced unchecked, so cardMain and its CardBattleMgr must
  // exist for as long as a playback step can still run.
  return *Global::cardMain->CardBattleMgr;
}
static void PlayCardSound(SoundKey key) {
  Global::Main->soundMgr->PlaySound(key);
}

CardUI::CardUI(const Shared<CardNpcData>& player, const Shared<CardNpcData>& enemy)
    : RootObj(Object::Make("CardUI")), BattlePanel(UIManager::CreatePanel<CardBattlePanel>(RootObj.Get())) {
  BattlePanel->Init_(player, enemy);
  BattlePanel->EnemyCardClick = {this, &CardUI::EnemyCardClick};
  BattlePanel->PlayerCardClick = {this, &CardUI::PlayerCardClick};
}

void CardUI::StartBattle(SimpleCallback StartBattleComplete) {
  BattlePanel->SetBattleStart(true);
  BattlePanel->DelayDo(std::move(StartBattleComplete), 2);
}

// --- Choosing

void CardUI::NewRound() {
  BattlePanel->EnemyCard->KillSelf();
  BattlePanel->PlayerCard->KillSelf();
  BattlePanel->ShowRound();
  BattlePanel->SetSlectHint(true);
  BattlePanel->SetBattleStart(false);
  BattlePanel->SetBattleInfoActive(false);
  // Touches are let in after the table has been reset; RoundEnd shuts them out again.
  IsFreeze = false;
}

void CardUI::ShowDetails_(const CardWidget& cardWidget, bool isEnemys) {
  // A sheet that is still open is reused, so clicking a second card changes its contents instead
  // of stacking another sheet.
  if (!cardInfoPanel) cardInfoPanel = UIManager::CreatePanel<CardInfoPanel>(BattlePanel->CarInfoPanelPos());
  PlayCardSound(SoundKey::Card_Select);
  // Runs when the sheet is closed without a choice; choosing goes through the sheet's other
  // callback and does not reset the picked card.
  cardInfoPanel->CloseCb = {BattlePanel.Get(), &CardBattlePanel::ResetLastCard};
  // An enemy's card gets no action, and the flag given to Show below hides the button as well.
  if (!isEnemys) cardInfoPanel->SetChoseTwo("选择出战", {this, &CardUI::PalyCard});
  cardInfoPanel->Show(cardWidget.cardData, CardWidgetMod::BattleBig, isEnemys);
}

void CardUI::PalyCard(const Shared<CardData>& card) {
  DuelRules().RoundEnd(card);
}

// --- A round, played back

void CardUI::RoundEnd() {
  const RoundCardBattle& round = DuelRules();
  IsFreeze = true;
  BattlePanel->SetSlectHint(false);
  // Both cards leave their hands before they are laid on the table, so neither is seen in two
  // places.
  BattlePanel->RemoveEnemyCard(round.enemyRoundCard);
  BattlePanel->RemovePlayerCard(round.myRoundCard);
  BattlePanel->ShowCards(round.enemyRoundCard, round.myRoundCard);
  BattlePanel->SetBattleInfoActive(true);
  BattlePanel->SetBattleInfo("", false);
  CardSkillEffect();
}

void CardUI::CardSkillEffect() {
  // The step to run afterwards must start once, whether zero, one or two skills took effect. The
  // first launch takes it and leaves it empty, so a second launch is silent and carries no
  // callback. With no launch it is still whole, and the call at the end moves on at once.
  SimpleCallback next{this, &CardUI::ShowCardNum};
  auto launch = [&](CardWidget& widget) {  // the first one sounds and leads on
    const CardData& card = *widget.cardData;
    BattlePanel->SetBattleInfo(Format(card.SkillRow().Str("message"), card.cfg.Str("name")), true);
    if (next) PlayCardSound(SoundKey::Card_Skill);
    widget.PlaySkillLaunch(card.SkillRow().Str("name"), std::exchange(next, {}));
  };
  if (DuelRules().EnemySkillEffected) launch(*BattlePanel->EnemyCard);
  if (DuelRules().MySkillEffected) launch(*BattlePanel->PlayerCard);
  next();
}

void CardUI::ShowCardNum() {
  BattlePanel->EnemyCard->PlayNumZoom({});
  // Both cards zoom together, but only one carries the callback, or the strike would be played
  // twice.
  BattlePanel->PlayerCard->PlayNumZoom({this, &CardUI::ShowCardAtk});
}

// The greater Power strikes and only the weaker side is hit; equal Power means both are. With
// Power 5 against 3 the player's card zooms, the enemy's is hit and the text quotes the player's
// Atk. In each branch just one clip gets the next step.
void CardUI::ShowCardAtk() {
  const CardData &mine = *DuelRules().myRoundCard, &theirs = *DuelRules().enemyRoundCard;
  CardWidget &myCard = *BattlePanel->PlayerCard, &theirCard = *BattlePanel->EnemyCard;
  const SimpleCallback next{this, &CardUI::ShowChangeHp};
  PlayCardSound(SoundKey::Card_Hit);
  if (mine.Power == theirs.Power) {
    myCard.PlayHit({});
    theirCard.PlayHit(next);
    BattlePanel->SetBattleInfo(
        Format("势均力敌，同时出手\n敌方受到{0}伤害，我方受到{1}伤害", mine.Atk, theirs.Atk), true);
  } else if (mine.Power < theirs.Power) {
    myCard.PlayHit(next);
    theirCard.PlayCardZoom({});
    BattlePanel->SetBattleInfo(Format("敌方力量占优，敌方出手\n我方受到敌方{0}伤害", theirs.Atk), true);
  } else {
    myCard.PlayCardZoom(next);
    theirCard.PlayHit({});
    BattlePanel->SetBattleInfo(Format("我方力量占优，我方出手\n敌方受到我方{0}伤害", mine.Atk), true);
  }
}

void CardUI::ShowChangeHp() {
  // A gain of 3 becomes "+3" in the positive colour, a loss goes through GetColorNumber, and no
  // change gives an empty text.
  auto told = [](int change) {
    if (change > 0) return GameUtils::GetColorStr("+" + ToText(change), GameConfig::PositiveCol);
    return change < 0 ? GameUtils::GetColorNumber(change) : "";
  };
  BattlePanel->ShowHp();
  // Made even when the text is empty, because the player's floating text is what leads on to the
  // summary.
  TextFloating::CreatMe(told(DuelRules().MyHpChange), BattlePanel->PlyerHpHitPos(),
                        {this, &CardUI::ShowRoundEndPanel});
  TextFloating::CreatMe(told(DuelRules().EnemyHpChange), BattlePanel->EnemyHpHitPos(), {});
}

void CardUI::ShowRoundEndPanel() {
  if (auto* summary = UIManager::CreatePanel<CardRoundOverPanel>(BattlePanel->RoundInfoPos()))
    summary->Init_(DuelRules().EnemyHpChange, DuelRules().MyHpChange, [] { DuelRules().RoundEnd(); });
}

void CardUI::OpenBattleOverPanel(CardBattleState battleState) {
  BattlePanel->ClearTable();
  Ref<CardBattleOverPanel> panel = UIManager::CreatePanel<CardBattleOverPanel>(RootObj.Get());
  // The state is captured by value, since this method has returned by the time the player
  // confirms.
  panel->ConfirmCb = [battleState] { Global::cardMain->CardBattleEnd(battleState); };
  const CardMain& duel = *Global::cardMain;
  if (duel.Mod == CardBattleMod::CardTask) {
    const DeckGift gift(duel.NpcId);
    panel->Show(duel.Mod, battleState, gift.gold, gift.card);
  } else if (duel.Mod == CardBattleMod::Pub) {
    // PrizeOf gives nothing for a card the player has, so it must be asked before a win puts the
    // card in the bag.
    panel->Show(duel.Mod, battleState, PubCardDialog::WagerGold,
                PubCardDialog::PrizeOf(PortMain::LastPort->PortID));
  } else {
    panel->Show(duel.Mod, battleState, 0, "");
  }
}
