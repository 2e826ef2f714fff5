#include "firstmode/cards/CardPanels.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/GameMain.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/ui/Canvas.h"
#include "firstmode/cards/CardMain.h"
#include "firstmode/cards/CardUI.h"

static const MadeFrom<CardBattlePanel> madeCardBattlePanel{"Prefab/UI/Panel/Card/CardBattlePanel"};
static const MadeFrom<CardRoundOverPanel> madeCardRoundOverPanel{"Prefab/UI/Panel/Card/SettlementWidget"};
static const MadeFrom<CardBattleOverPanel> madeCardBattleOverPanel{"Prefab/UI/Panel/Card/BattleResultPanel"};
static const MadeFrom<TextFloating> madeTextFloating{TextFloating::ResPath};

// --- The table

void CardBattlePanel::Init_(const Shared<CardNpcData>& player, const Shared<CardNpcData>& enemy) {
  PlayerData = player;
  EnemyData = enemy;
  SetSortingOrder(70);
  SetBattleStart(false);
  SetSlectHint(false);
  SetBattleInfoActive(false);
  const float larger = 1 + (Canvas::ScreenSize().y - 1280) / 960;  // by a third on a tall screen
  for (Object* place : {EnemyCardPos.Get(), PlayerCardPos.Get()}) place->SetLocalScale({larger, larger});
  EnemyCards = Deal_(*enemy, *EnemyCardsFather, {this, &CardBattlePanel::OnEnemyCardClick});
  PlayerCards = Deal_(*player, *PlayerCardsFather, {this, &CardBattlePanel::OnPlayerCardClick});
  Show();
}

CardBattlePanel::Hand CardBattlePanel::Deal_(const CardNpcData& side, Object& area,
                                             SimpleCallbackOf<CardWidget*> click) {
  Hand hand;
  for (auto& card : side.WorkCard) {
    hand.push_back(
        CardWidget::CreatMe(card, CardWidgetMod::BattleSmall, area.Find("CardPos" + ToText(CountOf(hand)))));
    hand.back()->CilckCb = click;
  }
  return hand;
}

void CardBattlePanel::ClearTable() {
  SetBattleInfoActive(false);
  object()->Find("MiddleRoot")->SetActive(false);
}

void CardBattlePanel::Remove_(Hand& hand, const Shared<CardData>& card) {
  auto found = std::ranges::find_if(hand, [&](auto& widget) { return widget->cardData == card; });
  if (found == hand.end()) return;
  (*found)->KillSelf();
  hand.erase(found);
}

void CardBattlePanel::Show() {
  ShowRound();
  txt_PlayerName->SetText(GameConfig::MyName);
  const Row& opponent = GameConfig::NpcdeckCfg[EnemyData->NpcId];
  txt_EnemyName->SetText(opponent.Str("name"));
  img_Enemy->SetSprite(Icons::Role + opponent.Str("icon"));
  ShowHp();
}

void CardBattlePanel::ShowRound() {
  txt_Round->SetText(Format("{0}/3", Global::cardMain->CardBattleMgr->Round + 1));
}

void CardBattlePanel::ShowHp() {
  txt_PlayerHp->SetText(ToText(PlayerData->Hp));
  txt_EnemyHp->SetText(ToText(EnemyData->Hp));
}

void CardBattlePanel::ShowCards(const Shared<CardData>& enemy, const Shared<CardData>& player) {
  EnemyCard = CardWidget::CreatMe(enemy, CardWidgetMod::BattleBig, EnemyCardPos.Get());
  PlayerCard = CardWidget::CreatMe(player, CardWidgetMod::BattleBig, PlayerCardPos.Get());
}

void CardBattlePanel::SetBattleInfo(const std::string& info, bool isAdd) {
  const std::string before = isAdd ? txt_BattleInfo->GetText() : "";
  txt_BattleInfo->SetText(before.empty() ? info : before + "\n" + info);
}

void CardBattlePanel::OnEnemyCardClick(CardWidget* cardWidget) {
  tLog::Log("OnEnemyCardClick");
  if (Global::cardMain->cardUI->IsFreeze || !Pick_(cardWidget)) return;
  EnemyCardClick(cardWidget);
  cardWidget->SelectAndMove(false);
}

void CardBattlePanel::OnPlayerCardClick(CardWidget* cardWidget) {
  tLog::Log("OnPlayerCardClick");
  if (Global::cardMain->cardUI->IsFreeze || !Pick_(cardWidget)) return;
  PlayerCardClick(cardWidget);
  cardWidget->SelectAndMove(true);
}

// --- After a round

void CardRoundOverPanel::Init_(int enemyHpChange, int myHpChange, SimpleCallback onClick) {
  ContinueCb = std::move(onClick);
  btn_RoundContinue->SetClick({this, &CardRoundOverPanel::OnClick});
  Show(enemyHpChange, myHpChange);
}

void CardRoundOverPanel::Show(int enemyInjured, int myInjured) {
  auto told = [](int change) {
    return Format(change < 1 ? "受到伤害：{0}" : "受到治疗：{0}", std::abs(change));
  };
  txt_EnemyInjured->SetText(told(enemyInjured));
  txt_MyInjured->SetText(told(myInjured));
}

void CardRoundOverPanel::OnClick() {
  ContinueCb();
  Kill();
}

// --- After the duel

void CardBattleOverPanel::Init() {
  SetSortingOrder(100);
  btn_Confirm->SetClick({this, &CardBattleOverPanel::OnConfirm});
}

void CardBattleOverPanel::Show(CardBattleMod battleMod, CardBattleState battleState, int gold,
                               const std::string& card) {
  const bool isWin = battleState == CardBattleState::Win, isLoss = battleState == CardBattleState::Loss;
  const char* winInfo = battleMod == CardBattleMod::Bargaining ? "恭喜你杀价成功，购买的商品价格降低了！"
                                                               : "恭喜你赢得了比赛！";
  txt_Title->SetText(isWin ? "比赛获胜" : isLoss ? "比赛失败" : "比赛平局");
  txt_OverInfo->SetText(isWin ? winInfo : isLoss ? "很遗憾你输掉了比赛！" : "这场比赛没有分出胜负，双方平局");
  Global::Main->soundMgr->PlaySound(isWin ? SoundKey::Card_Win : SoundKey::Card_Loss);

  const int change = isWin ? gold : isLoss && battleMod != CardBattleMod::CardTask ? -gold : 0;
  txt_RewardHint->SetText(change < 0 ? "您失去了：" : "您获得了：");
  txt_GLod->SetText(ToText(std::abs(change)));
  if (!change) txt_GLod->SetFontSize(28);  // as its caption
  const bool hasCard = isWin && !card.empty();
  const bool isCheaper = isWin && !hasCard && battleMod == CardBattleMod::Bargaining;
  OtherReward->SetActive(hasCard);
  cheaper_->SetActive(isCheaper);
  table_->SetActive(!hasCard && !isCheaper);
  if (hasCard) CardWidget::CreatMe(card, CardWidgetMod::NormalSmall, CardPos.Get());
}

TextFloating* TextFloating::CreatMe(const std::string& txt, Object* parent, SimpleCallback callback) {
  auto* text = CreateAtSpot<TextFloating>(parent);
  text->Callback = std::move(callback);
  text->Show(txt);
  Tween::MoveBy(text->object(), {0, 100}, 1).OnEnd({text, &TextFloating::OnMovingEnd});
  return text;
}

void TextFloating::OnMovingEnd() {
  Callback();
  KillSelf();
}
