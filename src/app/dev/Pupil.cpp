// The script commands `follow`, `finger` and `fumble`: a player who knows nothing, taps where the tutorial's
// finger points and otherwise reads on. He taps no finger that stands beside its target or outside the
// screen.
#include <utility>

#include "battle/sea/KeldBattleMain.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/task/FTUEClickPanel.h"

namespace KeldSea {
namespace {

class Pupil {
 public:
  bool Fumbles = false;

  bool Learn(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
    if (std::exchange(line_, command.line) != command.line) taughtAt_ = Time::Real(), fingers_ = 0;
    if (std::exchange(isDown_, false)) return events.push_back({RawInput::Up, place_, {}}), false;
    bool isTaught = NewFTUEMgr::me && !NewFTUEMgr::me->StepEffects.empty(), counts = command.name == "finger";
    if (isTaught) taughtAt_ = Time::Real();
    why = counts ? "the finger has shown " + ToText(fingers_) + " times" : "the lesson does not end";
    if (!counts && (KeldBattleMain::Me || Time::Real() - taughtAt_ > BetweenScenes)) return true;
    if (!isTaught || Time::Real() - tappedAt_ < (Fumbles ? 0.06 : 0.4)) return false;
    Vector2 screen = Canvas::ScreenSize();
    Random& chance = Random::Decor();
    auto shown = Seen::ByPath("FTUE_Click_Anim/body/btn_Main");
    bool isShown = !shown.empty() && Seen::Uncovered(shown[0]);
    bool isLast = isShown && counts && fingers_ + 1 == ParseInt(command.words[0]);
    if (Fumbles && !isLast && chance.Range(0, 6) > 0)
      return Tap_({chance.Range(0.0f, screen.x), chance.Range(0.0f, screen.y)}, events);
    if (!isShown) return Tap_({screen.x / 2, screen.y * 0.6f}, events);
    if (!IsOnTarget_(*shown[0])) return why = "the finger points at nothing that can be seen", false;
    if (isLast) return true;
    ++fingers_;
    return Tap_(Canvas::ScreenPoint(shown[0]), events);
  }

 private:
  static constexpr double BetweenScenes =
      1.5;  // seconds in which one lesson has ended and the next not yet begun

  static bool IsOnTarget_(const Object& finger) {
    Ref<Object> target = finger.GetAbove<FTUEClickPanel>()->Target;
    Vector2 place = Canvas::ScreenPoint(&finger), screen = Canvas::ScreenSize();
    return target && target->Visible() && place.x > 0 && place.y > 0 && place.x < screen.x &&
           place.y < screen.y && Distance(place, Canvas::ScreenPoint(target.Get())) < 10;
  }

  bool Tap_(Vector2 place, std::vector<RawInput>& events) {
    place_ = place;
    tappedAt_ = Time::Real();
    isDown_ = true;
    events.push_back({RawInput::Move, place, {}});
    events.push_back({RawInput::Down, place, {}});
    return false;
  }

  Vector2 place_;
  double taughtAt_ = 0, tappedAt_ = 0;
  int line_ = 0, fingers_ = 0;
  bool isDown_ = false;
};

Pupil pupil;

bool Learn(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
  return pupil.Learn(command, events, why);
}
bool Fumble(const Script::Command&, std::vector<RawInput>&, std::string&) {
  return pupil.Fumbles = true;
}

[[maybe_unused]] const bool hasPupil = Script::Add("follow", "s", "follow [seconds]", Learn) &&
                                       Script::Add("finger", "ws", "finger N [seconds]", Learn) &&
                                       Script::Add("fumble", "", "fumble", Fumble);

}  // namespace
}  // namespace KeldSea
