// The panels of a duel: the table with both hands, a round's summary, and the result. CardUI drives them.
#pragma once

#include "firstmode/cards/CardWidget.h"
#include "firstmode/port/CardBattleKinds.h"

class CardBattlePanel : public CardChoicePanel {
 public:
  using Hand = std::vector<Ref<CardWidget>>;

  void Init_(const Shared<CardNpcData>& player, const Shared<CardNpcData>& enemy);
  void Show();
  void ShowRound();
  void ShowHp();
  void ShowCards(const Shared<CardData>& enemy, const Shared<CardData>& player);  // in the middle
  void RemoveEnemyCard(const Shared<CardData>& card) { Remove_(EnemyCards, card); }
  void RemovePlayerCard(const Shared<CardData>& card) { Remove_(PlayerCards, card); }
  void SetBattleStart(bool isActive) { BattleStart->SetActive(isActive); }
  void SetSlectHint(bool isActive) { SelectCardHint->SetActive(isActive); }
  void SetBattleInfoActive(bool isActive) { BattleInfo->SetActive(isActive); }
  void ClearTable();  // the result lies there
  void SetBattleInfo(const std::string& info, bool isAdd);
  void OnEnemyCardClick(CardWidget* cardWidget);
  void OnPlayerCardClick(CardWidget* cardWidget);

  Object* CarInfoPanelPos() const { return details_.Get(); }
  Object* RoundInfoPos() const { return summary_.Get(); }
  Object* PlyerHpHitPos() const { return PlayerHpFloatingPos.Get(); }
  Object* EnemyHpHitPos() const { return EnemyHpFloatingPos.Get(); }

  Ref<CardWidget> EnemyCard, PlayerCard;  // played in this round
  SimpleCallbackOf<CardWidget*> EnemyCardClick, PlayerCardClick;

 private:
  static Hand Deal_(const CardNpcData& side, Object& area, SimpleCallbackOf<CardWidget*> click);
  static void Remove_(Hand& hand, const Shared<CardData>& card);

  Child<Text> txt_Round{this, "TopRoot/RoundsData"}, txt_EnemyName{this, "TopRoot/InfoArea/NPCNameData"},
      txt_EnemyHp{this, "TopRoot/InfoArea/NPCHPData"}, txt_PlayerName{this, "BottomRoot/InfoArea/PlayerName"},
      txt_PlayerHp{this, "BottomRoot/InfoArea/PlayerHPData"},
      txt_BattleInfo{this, "BottomRoot/BattleInfoArea/Text"};
  Child<Image> img_Enemy{this, "TopRoot/InfoArea/face/icon"};
  Child<Object> BattleStart{this, "MiddleRoot/GameStartWidget"},
      SelectCardHint{this, "BottomRoot/SelectCardInfoArea"}, BattleInfo{this, "BottomRoot/BattleInfoArea"};
  Child<Object> EnemyCardsFather{this, "TopRoot/EnemyCardArea"},
      PlayerCardsFather{this, "BottomRoot/PlayerCardArea"}, EnemyCardPos{this, "MiddleRoot/EnemyCardPos"},
      PlayerCardPos{this, "MiddleRoot/PlayerCardPos"},
      EnemyHpFloatingPos{this, "TopRoot/InfoArea/HpFloatingPos"},
      PlayerHpFloatingPos{this, "BottomRoot/InfoArea/HpFloatingPos"},
      details_{this, "MiddleRoot/CardInfoPos"}, summary_{this, "MiddleRoot/RoundOverPos"};
  Shared<CardNpcData> PlayerData, EnemyData;
  Hand EnemyCards, PlayerCards;
};

class CardRoundOverPanel : public PanelBase {
 public:
  void Init_(int enemyHpChange, int myHpChange, SimpleCallback onClick);
  void Show(int enemyInjured, int myInjured);
  void OnClick();

 private:
  Child<Text> txt_MyInjured{this, "PlayerInjuryValueName"}, txt_EnemyInjured{this, "EnemyInjuryValueName"};
  Child<Button> btn_RoundContinue{this, "ContBtn"};
  SimpleCallback ContinueCb;
};

class CardBattleOverPanel : public PanelBase {
 public:
  // What was at stake; the panel works out what of it changes hands.
  void Show(CardBattleMod battleMod, CardBattleState battleState, int gold, const std::string& card);
  void OnConfirm() { ConfirmCb(); }

  SimpleCallback ConfirmCb;

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "Title"}, txt_OverInfo{this, "Info"},
      txt_RewardHint{this, "RewardArea/GoldCaptionData"}, txt_GLod{this, "RewardArea/GoldNumData"};
  Child<Object> CardPos{this, "RewardArea/CardPos"}, OtherReward{this, "RewardArea/CardCaption"},
      table_{this, "RewardArea/Table"}, cheaper_{this, "RewardArea/Cheaper"};
  Child<Button> btn_Confirm{this, "OKButton"};
};

// Rises for a second and goes.
class TextFloating : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/TextFloating";
  static TextFloating* CreatMe(const std::string& txt, Object* parent, SimpleCallback callback);
  void Show(const std::string& info) { txt_Info->SetText(info); }

 private:
  void OnMovingEnd();

  Child<Text> txt_Info{this, ""};
  SimpleCallback Callback;
};
