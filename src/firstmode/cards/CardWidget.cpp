/*
 * Draws a card from its data, plays its clips, keeps track of the one card picked on a panel, and
 * runs the sheet that shows a card large. Refresh does the drawing and InitMod then hides the
 * texts that do not suit the widget's mode. The sheet builds a fresh widget at each Show, and
 * either of its outcomes reports through a callback and then removes it.
 */
#include "firstmode/cards/CardWidget.h"

#include "engine/scene/Resources.h"
#include "firstmode/records/WorldData.h"

// The four names are the ones the Play methods pass to Play_, so a renamed clip has to change in
// both places.
static const MadeFrom<CardWidget> madeCardWidget{CardWidget::ResPath,
                                                 {"Hit", "CardZoom", "NumZoom", "SkillLaunch"}};
static const MadeFrom<CardInfoPanel> madeCardInfoPanel{"Prefab/UI/Panel/Card/ViewCardsWidget"};

CardWidget* CardWidget::CreatMe(const Shared<CardData>& card, CardWidgetMod cardMod, Object* parent) {
  auto* widget = CreateAtSpot<CardWidget>(parent);
  // Has to come before Refresh and InitMod, as both read the mode.
  widget->CardMod = cardMod;
  widget->btn_Main->SetClick({widget, &CardWidget::OnClick});
  widget->Refresh(card);
  widget->InitMod();
  return widget;
}

void CardWidget::Refresh(const Shared<CardData>& card) {
  cardData = card;
  const Row& row = card->cfg;
  // Names are lowered to match the atlas: a rare of "A" asks for "cardbg_a". The icon path below
  // keeps the id's own case.
  auto inAtlas = [](const std::string& name) { return Format("{0}/{1}", CardAtlasPath, Lower(name)); };
  img_Bg->SetSprite(inAtlas("cardbg_" + row.Str("rare")));
  img_Frame->SetSprite(inAtlas("cardframe_" + row.Str("rare")));
  img_Icon->SetSprite(IconPath + card->ID);
  img_Job->SetSprite(inAtlas("cardcareer_" + row.Str("job")));
  img_Skill->SetSprite(inAtlas(row.Str("skill")));
  txt_Atk->SetText(ToText(card->Atk));
  txt_Pow->SetText(ToText(card->Power));
  txt_Info->SetText(row.Str("info"));
  txt_UnderName->SetText(row.Str("name"));
  txt_MidName->SetText(row.Str("name"));
  txt_Cost->SetText(row.Str("cost"));
  // What the collection lacks is a faint print on the album's paper.
  const bool print = (CardMod == CardWidgetMod::EditorSmall || CardMod == CardWidgetMod::EditorBig) &&
                     !MyFleetData().CheckCard(card->ID);
  Shadow->SetActive(print);
  img_Icon->SetGray(print ? 1.0f : 0.0f);
  const std::string over = IconPath + card->ID + "-over";  // of what no frame can hold, unless it is printed
  // The extra picture is optional. When it exists, either img_Over or the grey img_Printed shows
  // it; when it does not, both are hidden, which also clears what an earlier Refresh left.
  const bool hasOver = Resources::HasSprite(over);
  img_Over->object()->SetActive(hasOver && !print);
  img_Printed->object()->SetActive(hasOver && print);
  img_Printed->SetGray(1);
  if (hasOver) (print ? img_Printed : img_Over)->SetSprite(over);
}

void CardWidget::InitMod() {
  const bool isBig = CardMod == CardWidgetMod::EditorBig || CardMod == CardWidgetMod::BattleBig;
  txt_Info->object()->SetActive(isBig);
  txt_UnderName->object()->SetActive(isBig);
  txt_MidName->object()->SetActive(!isBig);
  // The cost stays visible in the editor modes and in NormalSmall.
  Cost->SetActive(CardMod != CardWidgetMod::BattleSmall && CardMod != CardWidgetMod::BattleBig);
}

// The callback is not tied to the clip itself: it is a delay of the clip's length, started along
// with it. An empty callback starts no delay.
void CardWidget::Play_(const char* clip, SimpleCallback callback) {
  animator->Play(clip);
  if (callback) DelayDo(std::move(callback), StagioUtils::GetAnimatorClipLength(animator.Get(), clip));
}

void CardWidget::PlaySkillLaunch(const std::string& skill, SimpleCallback callback) {
  txt_Skill->SetText(skill);
  Play_("SkillLaunch", std::move(callback));
}

void CardWidget::SelectAndMove(bool isMoveUp) {
  SetHighLight(true);
  MoveTween = Tween::LocalMoveY(object(), isMoveUp ? 20 : -20, 0.2f);
}

void CardWidget::Reset() {
  // Stopped first, or a tween still under way would carry the card off again after its position is
  // set.
  MoveTween.Kill();
  SetHighLight(false);
  SetLocalPos(0, 0);
}

void CardChoicePanel::ResetLastCard() {
  if (LastShowCard) LastShowCard->Reset();
  LastShowCard = nullptr;
}

// The old pick is put back before the new one is stored, because ResetLastCard clears
// LastShowCard. In the other order the new card would be reset and forgotten.
bool CardChoicePanel::Pick_(CardWidget* card) {
  if (LastShowCard == card) return false;
  ResetLastCard();
  LastShowCard = card;
  return true;
}

// --- One card, large

void CardInfoPanel::Init() {
  btn_CardClose0->SetClick({this, &CardInfoPanel::OnClose});
  btn_CardClose1->SetClick({this, &CardInfoPanel::OnClose});
  btn_CardSelected->SetClick({this, &CardInfoPanel::OnSelected});
}

void CardInfoPanel::Show(const Shared<CardData>& card, CardWidgetMod cardMod, bool SingleChose) {
  Card = card;
  // The sheet can be shown again while open, so the card from the last Show has to go first.
  cardWidget->KillSelf();
  cardWidget = CardWidget::CreatMe(card, cardMod, cardPos.Get());
  txt_CardInfo->SetText(card->cfg.Str("info"));
  txt_CardSkillName->SetText(card->SkillRow().Str("name"));
  txt_CardSkillInfo->SetText(card->SkillRow().Str("info"));
  // With SingleChose the sheet has one close button; without it, the other close button and the
  // choose button.
  btn_CardClose0->object()->SetActive(SingleChose);
  btn_CardClose1->object()->SetActive(!SingleChose);
  btn_CardSelected->object()->SetActive(!SingleChose);
}

void CardInfoPanel::SetChoseTwo(const std::string& buttonName, CardCallback btnClick) {
  btn_CardSelected->SetLabel(buttonName);
  SelectedCb = std::move(btnClick);
}

void CardInfoPanel::OnClose() {
  // The callback is a member of this panel, so it runs before the panel is removed.
  CloseCb();
  Kill();
}

void CardInfoPanel::OnSelected() {
  SelectedCb(Card);
  Kill();
}
