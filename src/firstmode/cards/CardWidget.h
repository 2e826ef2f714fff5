// The face of one card, in a hand, on the table or in the deck editor; and the sheet that shows one large.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/scene/Tween.h"
#include "firstmode/cards/CardData.h"
#include "firstmode/frame/SmallWidgets.h"
#include "ui/framework/PanelBase.h"

// The Editor modes turn cards the player lacks into prints, the Big modes add the info text and
// the name below, and the Battle modes hide the cost. NormalSmall does none of these.
enum class CardWidgetMod { EditorSmall, EditorBig, BattleSmall, BattleBig, NormalSmall };

// Numbers and pictures are written only by Refresh, so a later change to the shared card's Atk or
// Power does not appear until it is called again.
class CardWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Panel/Card/ACard",
                              *IconPath = "Sprite/UI/Icon/Icon_cards/",
                              *CardAtlasPath = "Sprite/UI/CardAtlas";

  static CardWidget* CreatMe(const Shared<CardData>& card, CardWidgetMod cardMod, Object* parent);
  // Makes new data from the id, for callers that have only that, such as the prize shown before a
  // task duel.
  static CardWidget* CreatMe(const std::string& cardId, CardWidgetMod cardMod, Object* parent) {
    return CreatMe(std::make_shared<CardData>(cardId), cardMod, parent);
  }
  void Refresh(const Shared<CardData>& card);

  // Each calls back when its clip has played.
  void PlayHit(SimpleCallback callback) { Play_("Hit", std::move(callback)); }
  // The duel plays this on the card that strikes unhurt and PlayHit on a card that takes damage.
  void PlayCardZoom(SimpleCallback callback) { Play_("CardZoom", std::move(callback)); }
  void PlayNumZoom(SimpleCallback callback) { Play_("NumZoom", std::move(callback)); }
  // Here skill is the text to display, not an id.
  void PlaySkillLaunch(const std::string& skill, SimpleCallback callback);

  void SelectAndMove(bool isMoveUp);
  void SetHighLight(bool isHighlight) { HighLight->SetActive(isHighlight); }
  void Reset();
  // Passes itself along, so that one handler can serve a whole hand and still know which card was
  // touched.
  void OnClick() { CilckCb(this); }

  Shared<CardData> cardData;
  SimpleCallbackOf<CardWidget*> CilckCb;

 private:
  void InitMod();
  void Play_(const char* clip, SimpleCallback callback);

  Child<Image> img_Icon{this, "CardShow/CardImage"}, img_Over{this, "CardShow/Over"},
      img_Printed{this, "CardShow/Printed"}, img_Bg{this, "CardShow/BG"}, img_Frame{this, "CardShow/Frame"},
      img_Job{this, "CareerIcon"}, img_Skill{this, "SkillIcon"};
  Child<Text> txt_Pow{this, "Pow/Data"}, txt_Atk{this, "Atk/Data"}, txt_Info{this, "InfoData"},
      txt_UnderName{this, "LargeSizeNameData"}, txt_MidName{this, "SmallSizeNameData"},
      txt_Cost{this, "Cost/Data"}, txt_Skill{this, "Skill/SkillNameData"};
  Child<Button> btn_Main{this, "MainButton"};
  Child<Object> Cost{this, "Cost"}, HighLight{this, "CardShow/HighLight"}, Shadow{this, "CardShow/Shadow"};
  Child<Animator> animator{this, ""};
  CardWidgetMod CardMod = CardWidgetMod::NormalSmall;
  // Kept so that Reset can stop a move halfway.
  Tween MoveTween;
};

// A panel on which one card at a time is picked out.
class CardChoicePanel : public PanelBase {
 public:
  void ResetLastCard();

 protected:
  bool Pick_(CardWidget* card);  // false when it is the one picked already

 private:
  // Null while nothing is picked; written only by Pick_ and ResetLastCard.
  Ref<CardWidget> LastShowCard;
};

// Either a plain view with a way out, or an offer to choose the card. An offer needs both
// SetChoseTwo, for the label and the action, and Show with SingleChose false, which reveals the
// button.
class CardInfoPanel : public PanelBase {
 public:
  using CardCallback = SimpleCallbackOf<const Shared<CardData>&>;

  void Show(const Shared<CardData>& card, CardWidgetMod cardMod, bool SingleChose);  // with only a way out
  void SetChoseTwo(const std::string& buttonName, CardCallback btnClick);
  void OnClose();
  void OnSelected();

  // Called on closing without a choice; a choice calls SelectedCb instead.
  SimpleCallback CloseCb;

 protected:
  void Init() override;

 private:
  Child<Object> cardPos{this, "CardPos"};
  Child<Button> btn_CardClose0{this, "EnemyCloseBtn"}, btn_CardClose1{this, "PlayerCloseBtn"},
      btn_CardSelected{this, "PlayerPlayBtn"};
  Child<Text> txt_CardInfo{this, "InfoArea/IntroduceData"}, txt_CardSkillName{this, "InfoArea/SkillTitle"},
      txt_CardSkillInfo{this, "InfoArea/SkillCaptionData"};
  // Remembered from Show, so that OnSelected can hand over the card on display.
  Shared<CardData> Card;
  Ref<CardWidget> cardWidget;
  CardCallback SelectedCb;
};
