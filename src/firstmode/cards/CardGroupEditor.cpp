#include "firstmode/cards/CardGroupEditor.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/ui/Canvas.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<CardEditorPanel> madeCardEditorPanel{"Prefab/UI/Panel/Card/CardEditorPanel"};
static const MadeFrom<CardConsumePanel> madeCardConsumePanel{"Prefab/UI/Panel/Card/CostIntruducePanel"};

static void SortCards(CardGroupEditor::Ids& ids) {
  std::ranges::stable_sort(ids, std::greater(), CardGroupEditor::GetCradOrder);
}

CardGroupEditor* CardGroupEditor::CreatMe(Object* root, SimpleCallback onExit) {
  auto* editor = root->Add<CardGroupEditor>();
  editor->ExitCb = std::move(onExit);
  editor->Init_();
  return editor;
}

void CardGroupEditor::Init_() {
  CardGroup = MyFleetData().CardGroup;
  CardBag = MyFleetData().CardBag;
  CardsNotGot = GameConfig::CardCfg.Keys();
  for (const Ids* owned : {&CardGroup, &CardBag})
    for (auto& id : *owned) std::erase(CardsNotGot, id);
  SortCards(CardsNotGot);
  RefreshData();
  MaxCardCost = GameConfig::CardCostDic.Values().at(static_cast<size_t>(ReachedCostStep()));
  EditorPanel = UIManager::CreatePanel<CardEditorPanel>(object());
  if (!EditorPanel) return object()->Remove(this);
  EditorPanel->Init(this);
}

void CardGroupEditor::RefreshData() {
  SortCards(CardBag);
  CollectCards = CardBag;
  CollectCards.insert(CollectCards.end(), CardsNotGot.begin(), CardsNotGot.end());
}

int CardGroupEditor::ReachedCostStep() {
  int step = -1;
  for (auto& [owned, limit] : GameConfig::CardCostDic) step += MyFleetData().CardsCollectCount() >= owned;
  return step;
}

int CardGroupEditor::GetCradOrder(const std::string& cardId) {
  const Row& row = GameConfig::CardCfg[cardId];
  return GameConfig::RankDic.Get(row.Str("rare")) * 10 + row.Int("job");
}

int CardGroupEditor::CardGroupCost() const {
  int cost = 0;
  for (auto& id : CardGroup) cost += GameConfig::CardCfg[id].Int("cost");
  return cost;
}

// --- Exchanging

void CardGroupEditor::ShowDetails_(Card card, const Object& spot, bool canExchange) {
  if (!CardInfo) CardInfo = UIManager::CreatePanel<CardInfoPanel>(EditorPanel->object());
  CardInfo->SetPos(spot.Pos());
  CardInfo->CloseCb = {EditorPanel.Get(), &CardEditorPanel::ResetLastCard};
  CardInfo->Show(card, CardWidgetMod::EditorBig, !canExchange);
  if (canExchange) CardInfo->SetChoseTwo("替换卡牌", {this, &CardGroupEditor::OnExchangeClick});
}

void CardGroupEditor::OnBagCardClick(Card card) {
  ShowDetails_(card, *EditorPanel->GetTopInfoPos(), std::ranges::count(CardBag, card->ID) > 0);
}

void CardGroupEditor::OnExchangeClick(Card card) {
  isExchange = true;
  CurExchangeCard = card->ID;
  EditorPanel->ShowExchange(card);
  EditorPanel->ResetLastCard();
}

void CardGroupEditor::OnGroupCardClick(Card card) {
  if (!isExchange) return ShowDetails_(card, *EditorPanel->GetBottonInfoPos(), false);
  if (CardInfo) CardInfo->Kill();  // it may offer the card that is leaving the bag
  ExchangeCard(CurExchangeCard, std::string(card->ID));
  isExchange = false;
  EditorPanel->Show();
  EditorPanel->ResetLastCard();  // another card lies there now
  EditorPanel->HideExchage();
}

void CardGroupEditor::ExchangeCard(const std::string& bagCard, const std::string& groupCard) {
  auto slot = std::ranges::find(CardGroup, groupCard);
  if (slot == CardGroup.end() || std::erase(CardBag, bagCard) == 0) return;
  CardBag.push_back(groupCard);
  *slot = bagCard;
  tLog::Log(GameConfig::CardCfg[bagCard].Str("name"));
  tLog::Log(GameConfig::CardCfg[CardBag.back()].Str("name"));
  RefreshData();
}

void CardGroupEditor::OpenCardCostPanel() {
  UIManager::CreatePanel<CardConsumePanel>(object());
}

void CardGroupEditor::OnClose() {
  if (!CheckCardCost()) {
    UIManager::MessageBoxChoice(
        Format("当前上阵卡牌的使用圣水超过了{0}点，退出将不会保存当前牌组", MaxCardCost),
        {this, &CardGroupEditor::Kill}, {});
    return;
  }
  MyFleetData().SetAllCard(CardGroup, CardBag);
  Kill();
}

void CardGroupEditor::Kill() {
  ExitCb();
  EditorPanel->Kill();
  object()->Remove(this);
}

// --- Its panel

void CardEditorPanel::Init(CardGroupEditor* father) {
  Father = father;
  maxPage = std::max(0, CountOf(father->CollectCards) - 1) / PageCap;
  SetSortingOrder(70);
  btn_Close->SetClick({father, &CardGroupEditor::OnClose});
  btn_CostHint->SetClick({father, &CardGroupEditor::OpenCardCostPanel});
  btn_Cancel->SetClick({this, &CardEditorPanel::CancelExchangeClick});
  btn_LastPage->SetClick({this, &CardEditorPanel::LastPage});
  btn_NextPage->SetClick({this, &CardEditorPanel::NextPage});
  // The table's edge is nearer to the thumb where a tall screen shows it.
  if (Canvas::ScreenSize().y > 1500) btn_Close->object()->SetPos(edge_->Pos());
  HideExchage();
  Show();
}

void CardEditorPanel::Fill_(Cells& cells, Object& area, const CardGroupEditor::Ids& ids, int first,
                            void (CardEditorPanel::*click)(CardWidget*)) {
  for (size_t i = 0, at = static_cast<size_t>(first); i < cells.size(); ++i, ++at) {
    Ref<CardWidget>& cell = cells[i];
    if (at < ids.size() && !cell) {
      cell = CardWidget::CreatMe(ids[at], CardWidgetMod::EditorSmall, area.Find(Format("CardPos{0}", i)));
      cell->CilckCb = {this, click};
    }
    if (at < ids.size()) cell->Refresh(std::make_shared<CardData>(ids[at]));
    if (cell) cell->object()->SetActive(at < ids.size());
  }
}

void CardEditorPanel::Show() {
  const std::string cost = ToText(Father->CardGroupCost());
  txt_CardBag->SetText(Format("{0}/{1}", MyFleetData().CardsCollectCount(), GameConfig::CardCfg.Count()));
  txt_Cost->SetText(Format(
      "{0}/{1}", Father->CheckCardCost() ? cost : GameUtils::GetColorStr(cost, GameConfig::NegativeCol),
      Father->MaxCardCost));
  Fill_(CardGroup, *cardGroupFather, Father->CardGroup, 0, &CardEditorPanel::GroupCardClick);
  ShowCurPage();
}

void CardEditorPanel::ShowCurPage() {
  const int start = curPage * PageCap;
  tLog::Log(Format("{0}-{1}", start, std::min(start + PageCap, CountOf(Father->CollectCards)) - 1));
  Fill_(CardBag, *cardBagFather, Father->CollectCards, start, &CardEditorPanel::BagCardClick);
  btn_LastPage->object()->SetActive(curPage > 0);
  btn_NextPage->object()->SetActive(curPage < maxPage);
}

void CardEditorPanel::Turn_(int by) {
  if (curPage + by < 0 || curPage + by > maxPage) return;
  curPage += by;
  ShowCurPage();
  ResetLastCard();
}

void CardEditorPanel::GroupCardClick(CardWidget* cardWidget) {
  if (!Pick_(cardWidget)) return;
  if (!Father->isExchange) cardWidget->SelectAndMove(false);
  Father->OnGroupCardClick(Shared<CardData>(cardWidget->cardData));
}

void CardEditorPanel::BagCardClick(CardWidget* cardWidget) {
  if (!Pick_(cardWidget)) return;
  Father->OnBagCardClick(cardWidget->cardData);
  cardWidget->SelectAndMove(true);
}

void CardEditorPanel::ShowExchange(const Shared<CardData>& card) {
  ExchangePanel->SetActive(true);
  if (!exchangeCard) exchangeCard = CardWidget::CreatMe(card, CardWidgetMod::EditorSmall, pending_.Get());
  exchangeCard->Refresh(card);
  SetCloseBtnActive(false);
}

void CardEditorPanel::HideExchage() {
  ExchangePanel->SetActive(false);
  SetCloseBtnActive(true);
}

void CardEditorPanel::CancelExchangeClick() {
  Father->CancelExchange();
  HideExchage();
}

void CardConsumePanel::Init() {
  SetSortingOrder(99);
  btn_Confirm->SetClick({this, &CardConsumePanel::OnConfirmClick});
  Show(CardGroupEditor::ReachedCostStep());
}

void CardConsumePanel::Show(int cur) {
  for (int i = 0; i < Cap; ++i) marks_->Find("Mark" + ToText(i))->SetActive(i == cur);
}
