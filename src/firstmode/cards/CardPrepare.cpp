/*
 * Fills the box shown before a card duel and passes its button presses on. Init wires the shared
 * buttons and the player's record, then the caller picks InitPub, InitBargain or InitTask, which
 * switches on its own area. In a pub duel the add and reduce buttons step an index through the
 * wager list, report it to the caller and redraw.
 */
#include "firstmode/cards/CardPrepare.h"

#include "config/GameConfig.h"
#include "engine/base/Number.h"
#include "firstmode/cards/CardGroupEditor.h"
#include "firstmode/cards/CardWidget.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<CardPrepare> madeCardPrepare{CardPrepare::ResPath};

void CardPrepare::Init() {
  btn_Cancel->SetClick({this, &CardPrepare::OnCancel});
  btn_CardEditor->SetClick({this, &CardPrepare::OnEditor});
  btn_PlayCard->SetClick({this, &CardPrepare::OnPlayCard});
  txt_CardBattleC->SetText(ToText(MyFleetData().CardBattleC));
  // The rate is a fraction, so 0.5 is shown as 50.0%.
  txt_CardWinC->SetText(Format("{0:0.0}%", MyFleetData().BattleWinRat() * 100));
}

void CardPrepare::InitPub(const std::vector<std::string>& wager, SimpleCallback_Int onChangeWager) {
  Wager = wager;
  OnChangeWager = std::move(onChangeWager);
  PubInfo->SetActive(true);
  btn_Add->SetClick({this, &CardPrepare::OnAddClick});
  btn_Reduce->SetClick({this, &CardPrepare::OnReduceClick});
  // The labels need at least three wagers, because at() throws on a shorter list.
  txt_Chip0->SetText(wager.at(0));
  txt_Chip1->SetText(wager.at(1));
  txt_Chip2->SetText(wager.at(2));
  ShowPubInfo();
}

void CardPrepare::Step_(int by) {
  // A step past either end is dropped without a callback: with three wagers the index stays within
  // 0 to 2.
  if (WagerSta + by < 0 || WagerSta + by >= CountOf(Wager)) return;
  // The index moves before the callback gets it, so the caller and the redraw below both see the
  // new value.
  OnChangeWager(WagerSta += by);
  ShowPubInfo();
}

void CardPrepare::ShowPubInfo() {
  txt_Wager->SetText(Wager[static_cast<size_t>(WagerSta)]);
  // One is added so that the lowest wager still fills part of the bar: with three wagers it shows
  // 1/3, 2/3 and 1.
  img_Chip->SetFill(static_cast<float>(WagerSta + 1) / static_cast<float>(Wager.size()));
}

void CardPrepare::InitBargain(const GoodsData& goods) {
  const int price = TradeCaculator::GetTotalBuyPrice(goods);
  BargainInfo->SetActive(true);
  txt_GoodName->SetText(GameConfig::GoodsCfg.Get(goods.id)->good);
  txt_GoodCount->SetText(ToText(goods.Count) + "份");
  txt_BuyPrice->SetText(ToText(price) + "金币");
  txt_BarginPrice->SetText(ToText(CeilToInt(static_cast<float>(price) * GameConfig::BargainRat)) + "金币");
}

void CardPrepare::InitTask(const std::string& deckId) {
  TaskInfo->SetActive(true);
  if (const DeckGift gift(deckId); !gift.card.empty())
    CardWidget::CreatMe(gift.card, CardWidgetMod::BattleSmall, CardPos.Get());
}

void CardPrepare::OnEditor() {
  CardGroupEditor::CreatMe(Global::portMain->portUI->GetUIRootTransform(), {});
}
