// Before a duel, in the opponent's talk box: the player's record, what is at stake, and three buttons.
#pragma once

#include <string>
#include <vector>

#include "firstmode/frame/SmallWidgets.h"

class GoodsData;

// One box serves three kinds of duel. It decides nothing about the duel itself: leaving and
// playing go straight to callbacks that the caller supplies.
class CardPrepare : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Card/BattlePreparationPanel";
  static CardPrepare* CreatMe(Object* parent) { return CreateAtSpot<CardPrepare>(parent); }

  // One of these three.
  void InitPub(const std::vector<std::string>& wager, SimpleCallback_Int onChangeWager);
  void InitBargain(const GoodsData& goods);
  void InitTask(const std::string& deckId);

  void OnCancel() { ExitCb(); }
  void OnEditor();  // every opponent lets the player change his deck first
  void OnPlayCard() { PlayCardCb(); }
  void OnAddClick() { Step_(1); }
  void OnReduceClick() { Step_(-1); }

  // The buttons read these at the moment of the press, so they can be assigned after the box has
  // been made and its Init has run.
  SimpleCallback ExitCb, PlayCardCb;

 protected:
  void Init() override;

 private:
  // Takes +1 or -1 from the two wager buttons.
  void Step_(int by);
  void ShowPubInfo();

  Child<Text> txt_CardBattleC{this, "InfoArea/SessionsNumData"}, txt_CardWinC{this, "InfoArea/WinRateData"};
  // Each variant only switches its own area on and none switches another off, so a box should be
  // given just one of them.
  Child<Object> PubInfo{this, "PubPreparationArea"}, BargainInfo{this, "BargainPreparationArea"},
      TaskInfo{this, "TaskPreparationArea"}, CardPos{this, "TaskPreparationArea/CardPos"};
  Child<Button> btn_Add{this, "PubPreparationArea/IncreaseBtn"},
      btn_Reduce{this, "PubPreparationArea/DecreaseBtn"};
  Child<Text> txt_Wager{this, "PubPreparationArea/BetAmountData"},
      txt_Chip0{this, "PubPreparationArea/BetAmount (1)"},
      txt_Chip1{this, "PubPreparationArea/BetAmount (2)"},
      txt_Chip2{this, "PubPreparationArea/BetAmount (3)"};
  Child<Image> img_Chip{this, "PubPreparationArea/Bar"};
  Child<Text> txt_GoodName{this, "BargainPreparationArea/BuyGoodsNameData"},
      txt_GoodCount{this, "BargainPreparationArea/BuyGoodsNumData"},
      txt_BuyPrice{this, "BargainPreparationArea/PriceData"},
      txt_BarginPrice{this, "BargainPreparationArea/DiscountPriceData"};
  Child<Button> btn_Cancel{this, "CancelBtn"}, btn_CardEditor{this, "EditorBtn"},
      btn_PlayCard{this, "GameStartBtn"};
  // Copied from the caller; the order is the one the buttons step through.
  std::vector<std::string> Wager;
  // Index into Wager. The starting 0 is not reported through OnChangeWager, so a caller that keeps
  // its own index has to start at 0 too.
  int WagerSta = 0;
  // Gets the new index, not the amount of gold.
  SimpleCallback_Int OnChangeWager;
};
