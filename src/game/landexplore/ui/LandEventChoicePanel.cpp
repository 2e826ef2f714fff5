/*
 * Leads through an event with two answers, page by page. CreateMe loads the event's row, splits
 * the drop into one outcome for each answer and writes all texts in advance. The confirm button
 * turns the pages until the answers take its place; ShowResult then reveals the chosen outcome and
 * brings the button back. EventCallback gets the choice only at the last press, after the result
 * was shown.
 */
#include "game/landexplore/ui/LandEventChoicePanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/landexplore/LandExploreEffectBase.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/ui/LandMatsView.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const ChoiceEventRes = "Prefab/KeldSeaMod/UI/LandExplore/LandEventsChoice";
static const char* const ChoiceGainStr = "你获得了{0}{1}";
static const MadeFrom<LandEventChoicePanel> choiceEventMade{ChoiceEventRes};

LandEventChoicePanel* LandEventChoicePanel::CreateMe(Id type, Id eventId, Id drop, SimpleCallback_Int cb) {
  auto* me = CreateObjBinding<LandEventChoicePanel>(ChoiceEventRes);
  me->Begin(type, eventId, drop);
  me->EventCallback = std::move(cb);
  me->LeftBtn->SetClick({me, &LandEventChoicePanel::ShowResult, true});
  me->RightBtn->SetClick({me, &LandEventChoicePanel::ShowResult, false});
  me->Title->SetText("遭遇");
  me->Info1->SetText(me->Say("info1"));
  me->Info2->SetText(me->Say("enda"));
  tLog::Log(drop, "DropInfo");
  // The drop reads "left;right", and the order must match the buttons. Resizing to 2 keeps both
  // indexes valid when a part is missing and ignores parts beyond the second.
  me->outcomes_ = Split(drop, ';');
  me->outcomes_.resize(2);
  me->LeftBtnText->SetText(me->Say("choice1"));
  me->LeftEffText->SetText(GetMatInfo(me->outcomes_[0]));
  me->RightBtnText->SetText(me->Say("choice2"));
  me->RightEffText->SetText(GetMatInfo(me->outcomes_[1]));
  return me;
}

std::string LandEventChoicePanel::GetMatInfo(const std::string& pair) {
  LandDropPair mat(pair);
  return "获得" + KeldGameUtils::GetSimpleNumStr(mat.count) + mat.Name();
}

// The visible areas serve as the state, so Area2 and Area3 have to start hidden. The first press
// shows the second text, the next one swaps the button for the answers, and once Area3 is open a
// press ends the event.
void LandEventChoicePanel::OnClickConfirm_() {
  if (!Area2->ActiveSelf()) return Area2->SetActive(true);
  if (!Area3->ActiveSelf()) return ShowChoice_(true);
  KillSelf();
  EventCallback(Choice);
}

// Answers and confirm button exclude each other, so the player can't page past the choice without
// making it.
void LandEventChoicePanel::ShowChoice_(bool on) {
  ChoiceGroup->SetActive(on);
  ConfirmBtn->object()->SetActive(!on);
}

void LandEventChoicePanel::ShowResult(bool isLeft) {
  ShowChoice_(false);
  ConfirmBtnText->SetText("退出");
  ResultText->SetText(Say(isLeft ? "ctext1" : "ctext2"));
  Area3->SetActive(true);
  // Only stored here; OnClickConfirm_ reports it later.
  Choice = isLeft ? LandExploreMain::FirstChoice : LandExploreMain::SecondChoice;
  ShowMats(outcomes_[isLeft ? 0 : 1]);
}

void LandEventChoicePanel::ShowMats(const std::string& pair) {
  LandDropPair mat(pair);
  // Index 0 places the item before the other children of the reward area, among them the text.
  LandMatsView::CreatMe(mat.id, mat.count, MatFather.Get())->object()->SetSiblingIndex(0);
  RewardText->SetText(Format(ChoiceGainStr, mat.count, mat.Name()));
}

void LandEventChoicePanel::ShowBuff(const std::string& buff) {
  img_Buff->object()->SetActive(true);
  LandExploreBuffToos::Show(buff, *img_Buff, *RewardText);
}

// The pair is read like an item's, but its id is looked up in the monster table, so it must exist
// there.
void LandEventChoicePanel::ShowEmployee(const std::string& pair) {
  LandDropPair troop(pair);
  RewardText->SetText(Format(ChoiceGainStr, troop.count, KeldConfig::KXLandMonsterCfg[troop.id].Str("name")));
}

}  // namespace KeldSea
