// The deck editor: ten cards, exchanged one by one against the others that the player owns, under a cost
// limit that grows with his collection. It works on copies, which become his when he leaves within the limit.
#pragma once

#include <array>

#include "firstmode/cards/CardWidget.h"

class CardEditorPanel;

class CardGroupEditor : public ViewObjBase {
 public:
  using Ids = std::vector<std::string>;
  using Card = const Shared<CardData>&;

  static CardGroupEditor* CreatMe(Object* root, SimpleCallback onExit);  // a component of `root`
  static int ReachedCostStep();                                          // 0 to 4, by the cards owned
  static int GetCradOrder(const std::string& cardId);                    // the higher comes first

  int CardGroupCost() const;
  bool CheckCardCost() const { return CardGroupCost() <= MaxCardCost; }
  void ExchangeCard(const std::string& bagCard, const std::string& groupCard);
  void OpenCardCostPanel();
  void OnGroupCardClick(Card card);
  void OnBagCardClick(Card card);
  void OnExchangeClick(Card card);
  void CancelExchange() { isExchange = false; }
  void OnClose();
  void Kill();

  Ids CardGroup, CardBag, CardsNotGot;
  Ids CollectCards;  // the pages: the bag, then what he does not own
  int MaxCardCost = 0;
  bool isExchange = false;  // CurExchangeCard waits for a card of the deck

 private:
  void Init_();
  void RefreshData();
  void ShowDetails_(Card card, const Object& spot, bool canExchange);

  SimpleCallback ExitCb;
  Ref<CardEditorPanel> EditorPanel;
  Ref<CardInfoPanel> CardInfo;
  std::string CurExchangeCard;
};

class CardEditorPanel : public CardChoicePanel {
 public:
  static constexpr int GroupCap = 10, PageCap = 10;

  using PanelBase::Init;
  void Init(CardGroupEditor* father);
  void Show();
  void LastPage() { Turn_(-1); }
  void NextPage() { Turn_(1); }
  void GroupCardClick(CardWidget* cardWidget);
  void BagCardClick(CardWidget* cardWidget);
  void ShowExchange(const Shared<CardData>& card);
  void HideExchage();
  void CancelExchangeClick();
  void SetCloseBtnActive(bool isActive) { btn_Close->object()->SetActive(isActive); }
  Object* GetTopInfoPos() const { return TopCardInfoPos.Get(); }
  Object* GetBottonInfoPos() const { return BottomCardInfoPos.Get(); }

 private:
  using Cells = std::array<Ref<CardWidget>, PageCap>;
  void Fill_(Cells& cells, Object& area, const CardGroupEditor::Ids& ids, int first,
             void (CardEditorPanel::*click)(CardWidget*));
  void ShowCurPage();
  void Turn_(int by);

  Child<Button> btn_Close{this, "MiddleRoot/TopInfoArea/CloseBtn"},
      btn_CostHint{this, "MiddleRoot/TopInfoArea/CostExplainBtn"},
      btn_Cancel{this, "BottomRoot/PendingReplaceArea/CancelReplaceBtn"},
      btn_LastPage{this, "BottomRoot/TurnLeftBtn"}, btn_NextPage{this, "BottomRoot/TurnRightBtn"};
  Child<Object> cardGroupFather{this, "TopRoot/TopCardArea"},
      cardBagFather{this, "BottomRoot/BottomCardArea"}, TopCardInfoPos{this, "TopViewPos"},
      BottomCardInfoPos{this, "BottomViewPos"}, ExchangePanel{this, "BottomRoot/PendingReplaceArea"},
      pending_{this, "BottomRoot/PendingReplaceArea/CardPos"}, edge_{this, "BottomEdge/ClosePos"};
  Child<Text> txt_Cost{this, "MiddleRoot/TopInfoArea/CostData"},
      txt_CardBag{this, "MiddleRoot/BottomInfoArea/CostData"};
  Ref<CardGroupEditor> Father;
  Cells CardGroup, CardBag;
  Ref<CardWidget> exchangeCard;
  int curPage = 0, maxPage = 0;
};

// How the cost limit grows.
class CardConsumePanel : public PanelBase {
 public:
  static constexpr int Cap = 5;
  void Show(int cur);
  void OnConfirmClick() { Kill(); }

 protected:
  void Init() override;

 private:
  Child<Button> btn_Confirm{this, "OKButton"};
  Child<Object> marks_{this, "IntoduceArea"};
};
