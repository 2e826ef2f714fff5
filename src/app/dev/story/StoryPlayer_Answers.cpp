// What the player says to whatever is on the screen. Each answers true when it has pressed something.
#include <utility>

#include "app/dev/story/Glance.h"
#include "app/dev/story/StoryPlayer.h"
#include "engine/base/Random.h"
#include "engine/script/Seen.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/team/LandTeamUI.h"
#include "game/sea/KXEventData.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/sea/scene/SeaEventDialog.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/TheGame.h"

namespace KeldSea {

bool StoryPlayer::Press_(Object* button) {
  if (button) Tap_(Seen::Middle(button), *events_);
  return button != nullptr;
}

bool StoryPlayer::Press_(const std::string& path) {
  for (Object* found : Seen::ByPath(path))
    if (Seen::Usable(found)) return Press_(found);
  return false;
}

bool StoryPlayer::Answer_(const Glance& glance) {
  if (Muster_(glance) || Provision_(glance) || Chart_(glance) || Fight_(glance)) return true;
  if (Press_(glance.Any({"\"保存"}))) return isSaved_ = true;
  if (IsNewcomer && TakeDeed_()) return true;
  // Of what he meets at sea he only wants what the story asks for.
  if (Object* no = glance.Any({"/NoBtn"}))
    if (auto* met = no->GetAbove<SeaEventDialog>())
      return Press_(met->EventData->ID == wantedEvent_ ? glance.Any({"/YesBtn"}) : no);
  // Much stronger pirates get their toll, unless he was after them.
  if (auto& met = SeaBattleDialog::me; IsNewcomer && !hunting_ && met &&
                                       met->enemyPower > 1.3f * met->myPower &&
                                       Press_(glance.Any({"\"交钱"})))
    return true;
  if (isCrossing_ && Press_(glance.Any({"KeldHintChoicePanel/root/RightBtn"}))) return true;
  return Press_(glance.Any({
      "KeldHintChoicePanel/root/LeftBtn",  // side stories
      "\"战斗",
      "\"接受",
      "\"接下",
      "\"交付",
      "\"再来一趟",
      "\"确认贸易",
      "\"确认",
      "\"好的",  // what he came for
      "/ConfirmBtn",
      "/CheckoutButton",
      "/MaskBtn",
      "FindTrove/Background",
      "ExploreResult/ExitBtn",
      "/Mask",  // results and gifts
      "SeasonReport/root/QuitBtn",
      "AchieveReward/root/MainBG",
      "RoleInfoPanel/root/CancelButton",
      "Encounter/Button",          // somebody waves
      "HistoricalEventPanel/Btn",  // the chronicle
      "TalkChoice_Cost/YesBtn",    // into the ruins
      "TalkChoice_1/YesBtn",
      "/NoBtn",
      "/background_btn",
  }));
}

// Ashore he walks on, takes the first answer and fights at double speed. Skills that glow are used at one of
// his next looks: were it always the first, another try would be the same fight again.
bool StoryPlayer::Fight_(const Glance& glance) {
  if (KeldGameUtils::IsInPort() || KeldGameUtils::IsInSeaScene()) return false;
  if (Press_(glance.Any({"LandBattleStart/root/StartBtn", "OpsArea/MoveBtn", "ChoiceGroup/LeftBtn"})))
    return true;
  if (Object* speed = glance.Any({"/TimeScaleBtn"}); speed && Seen::TextOf(speed) == "x1")
    return Press_(speed);
  for (Object* glow : Seen::ByPath("FireAnim")) {
    Object* skill = glow->Parent()->FindOptional("SkillButton");
    if (!skill && glow->Parent()->Name() == "CaptainSkillBtn") skill = glow->Parent();
    if (skill && Seen::Usable(skill)) return Random::Decor().Range(0, 2) == 0 || Press_(skill);
  }
  return false;
}

// Every captain gets a team, and the sailors are shared out among them.
bool StoryPlayer::Muster_(const Glance& glance) {
  Object* onward = glance.Any({"Buttons/Btn_Ok", "root/Btn_Ok"});
  auto* board = onward ? onward->GetAbove<LandTeamUI>() : nullptr;
  if (!board) {
    if (Seen::ByPath("LandTeamUI").empty()) return nextTeam_ = 0, isDeployed_ = false;
    return Press_(glance.Any({"KeldHintChoicePanel/root/RightBtn"}));
  }
  if (board->teamSelect || board->soldierDeploy) return Press_(onward);
  while (nextTeam_ < std::ssize(board->teamList) &&
         board->GetBattleTeamNum().Cur < std::ssize(MyFleet().Caps)) {
    auto cards = Seen::ByPath("ExploreLeaderBtn[" + std::to_string(nextTeam_ + 1) + "]/root/BG");
    if (!cards.empty() && !Seen::Usable(cards[0])) return Seen::ScrollTo(cards[0]), true;
    if (!board->teamList[static_cast<size_t>(nextTeam_++)] && !cards.empty()) return Press_(cards[0]);
  }
  return Press_(std::exchange(isDeployed_, true) ? onward : glance.Any({"/Btn_Deploy"}));
}

// With the harbour master or the boatman: he mends, hires and buys food, as far as he can, and sails.
bool StoryPlayer::Provision_(const Glance& glance) {
  constexpr int Attempts = 3;
  if (!KeldGameUtils::IsInPort()) return false;
  if (Object* back = glance.Any({"RepairFleet/BackBtn"})) {
    Object* mend = glance.Any({"root/All/Res/Btn"});
    return Press_(repairs_++ < Attempts && mend ? mend : back);
  }
  if (Object* mend = glance.Any({"WharfIndoor/UI/GuardBtn"});
      mend && repairs_ == 0 && MyFleet().GetEdtAmount().GetGap() > 0)
    return Press_(mend);
  if (Press_(glance.Any({"\"确定"}))) return true;
  for (auto [stock, button] : {std::pair{MyFleet().GetSailorAmount(), "FleetInfor/root/Sailor/Btn"},
                               {MyFleet().FoodAmount, "FleetInfor/root/Food/Btn"}})
    if (Object* buy = glance.Any({button}); buy && stock.GetGap() > 0 && ++supplies_[button] <= Attempts)
      return Press_(buy);
  return Press_(glance.Any({"\"继续出航", "\"出航"}));
}

}  // namespace KeldSea
