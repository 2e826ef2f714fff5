#include "engine/script/Monkey.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Hit.h"
#include "engine/ui/Widgets.h"

namespace {

constexpr int MovesOfADrag = 12;

std::vector<std::string>& Spared() {
  static auto* all = new std::vector<std::string>;
  return *all;
}

std::map<std::string, bool (*)()>& Watched() {
  static auto* all = new std::map<std::string, bool (*)()>;
  return *all;
}

bool IsSpared(const std::string& path) {
  return std::ranges::any_of(Spared(),
                             [&](auto& part) { return (path + "/").find(part + "/") != path.npos; });
}

bool LeadsBack(const Object& widget) {
  return std::ranges::any_of(std::array{"Return", "Back", "Close", "Quit", "Exit"},
                             [&](const char* word) { return widget.Name().find(word) != std::string::npos; });
}

bool IsOnScreen(const Object& object) {
  const Canvas* canvas = Canvas::Of(&object);
  return canvas && canvas->OuterKind() != Canvas::Kind::World;
}

// The screen that a touch there would reach; none where the world lies open.
const Canvas* ScreenAt(Vector2 place) {
  const Object* under = Hit::First(place).object;
  return under && IsOnScreen(*under) ? Canvas::Of(under) : nullptr;
}

}  // namespace

bool Monkey::Spare(const char* path) {
  Spared().push_back(path);
  return true;
}

bool Monkey::Watch(const char* what, bool (*holds)()) {
  Watched()[what] = holds;
  return true;
}

Monkey::Monkey(double seconds, unsigned seed) : seconds_(seconds), began_(Time::Real()) {
  chance_.Seed(seed);
}

double Monkey::Played() const {
  return Time::Real() - began_;
}

// Not while it is open whether there is a way on.
bool Monkey::IsDone() const {
  constexpr int Harmless = 30;  // seconds
  return Played() >= seconds_ && !isDown_ && stay_ < Harmless &&
         std::ranges::all_of(states_, [](auto& state) { return state.second < Harmless; });
}

void Monkey::Play(std::vector<RawInput>& events) {
  if (Played() >= looks_ + 1) LookAround_();
  if (Played() < resting_) return;
  isDown_ ? GoOn_(events) : Begin_(events);
}

// Once a second.
void Monkey::LookAround_() {
  const Canvas* top = ScreenAt(Window::Units() / 2);
  const std::string screen = top ? top->object()->Name() : Scenes::Name();
  ++looks_, ++scenes_[Scenes::Name()], ++screens_[screen];
  if (top) ++presses_[door_];  // what has kept him long is no longer new
  stay_ = screen == std::exchange(screen_, screen) ? stay_ + 1 : 0;
  if (stay_ >= LongestStay) deadEnd_ = Format("no touch has led away from {0} for {1} s", screen, stay_);
  for (auto& [what, holds] : Watched()) {
    int& lasted = states_[what];
    lasted = holds() ? lasted + !top : 0;  // what he does in sheets takes as long as it likes
    if (lasted >= LongestState) deadEnd_ = Format("{0} for {1} s", what, lasted);
  }
}

void Monkey::Begin_(std::vector<RawInput>& events) {
  if (InputField::Focused() && !OneIn_(3)) return Type_(events);
  if (!Steer_()) Fiddle_();
  const Object* under = Hit::First(from_).object;
  const std::string path = under ? under->Path() : "";
  if (IsSpared(path)) return;
  if (!ScreenAt(Window::Units() / 2)) door_ = path;
  LogLine(Format("monkey at {0} s: {1} {2},{3} {4}", looks_, from_ == to_ ? "tap" : "drag",
                 static_cast<int>(from_.x), static_cast<int>(from_.y), path));
  std::fflush(stdout);  // a crash leaves the way to it
  if (OneIn_(60)) events.push_back({RawInput::Wheel, from_, {}, chance_.Range(-5.0f, 5.0f)});
  events.push_back({RawInput::Down, from_, {}});
  isDown_ = true, ++touches_;
  moves_ = from_ == to_ ? MovesOfADrag : 0;
  if (from_ == to_) resting_ = Played() + hold_;
}

void Monkey::GoOn_(std::vector<RawInput>& events) {
  if (moves_ < MovesOfADrag) {
    events.push_back(
        {RawInput::Move, from_ + (to_ - from_) * (static_cast<float>(++moves_) / MovesOfADrag), {}});
    if (moves_ == MovesOfADrag) resting_ = Played() + hold_;
    return;
  }
  events.push_back({RawInput::Up, to_, {}});
  isDown_ = false;
  resting_ = Played() + pause_;
}

// In the mood for it, and while no screen is in the way: beside the middle, where a ship would be.
bool Monkey::Steer_() {
  const Vector2 middle = Window::Units() / 2;
  const bool isNewMood = Played() >= moodEnds_;
  if (isNewMood) moodEnds_ = Played() + chance_.Range(15.0f, 60.0f);
  if (isNewMood || (heading_ != Vector2{} && OneIn_(6))) {
    const float turn = chance_.Range(0.0f, 6.2832f);
    heading_ = isNewMood && !OneIn_(3) ? Vector2{} : Vector2{std::cos(turn), std::sin(turn)} * 170;
  }
  if (heading_ == Vector2{} || ScreenAt(middle + heading_)) return false;
  if (OneIn_(4) && std::ranges::any_of(Seen::Widgets(), [](Object* o) { return LeadsBack(*o); }))
    return false;
  const bool isDrag = OneIn_(3);
  to_ = middle + heading_;
  from_ = isDrag ? middle - heading_ : to_;
  hold_ = isDrag ? chance_.Range(0.0f, 3.0f) : 0;
  pause_ = chance_.Range(0.5f, 3.0f);
  return true;
}

void Monkey::Fiddle_() {
  const int kind = chance_.Range(0, 20);
  from_ = to_ = kind < 3 ? Anywhere_() : AnyWidget_(Fancy_());
  if (kind == 0 || kind == 3) to_ = Anywhere_();
  if (kind == 4) to_ = AnyWidget_(Liking::Any);
  hold_ = OneIn_(15) ? chance_.Range(0.0f, 2.0f) : 0;
  pause_ = OneIn_(5) ? 0 : chance_.Range(0.0f, 0.8f);
}

// The better he knows a screen, the sooner he leaves it.
Monkey::Liking Monkey::Fancy_() {
  constexpr int Boring = 200;  // seconds
  const Canvas* top = ScreenAt(Window::Units() / 2);
  if (!top && !OneIn_(4)) return OneIn_(2) ? Liking::World : Liking::New;
  const int known = heading_ != Vector2{} ? Boring : screens_[screen_];
  if (chance_.Range(0, 2 * Boring) < std::min(known, Boring)) return Liking::WayBack;
  return OneIn_(2) ? Liking::New : Liking::Any;
}

// The lowest is taken.
int Monkey::Rank_(const Object& widget, Liking liking) {
  constexpr int Last = 1 << 20;
  if (liking == Liking::WayBack) return !LeadsBack(widget);
  if (liking == Liking::Any) return 0;
  if (liking == Liking::World ? IsOnScreen(widget) : LeadsBack(widget)) return Last;
  return presses_[widget.Path()];
}

void Monkey::Type_(std::vector<RawInput>& events) {
  static const char* const words[] = {"洛小帆",
                                      "11010519491231002X",
                                      "0",
                                      "-1",
                                      "99999999999999999999",
                                      " ",
                                      "<color=red>{0}%s",
                                      "'\"\\,;/",
                                      "海🐒海海海海海海海海海海海海海海海海"};
  if (!OneIn_(4))
    for (int i = CharCount(InputField::Focused()->GetText()); i > 0; --i)
      events.push_back({RawInput::Key, {}, "Backspace"});
  const std::string word = words[chance_.Range(0, static_cast<int>(std::size(words)))];
  LogLine(Format("monkey at {0} s: type {1}", looks_, word));
  events.push_back({RawInput::Char, {}, word});
  if (OneIn_(2)) events.push_back({RawInput::Key, {}, "Return"});
}

// The very edges too.
Vector2 Monkey::Anywhere_() {
  const Vector2 screen = Window::Units();
  auto along = [&](float length) { return std::clamp(chance_.Range(-10.0f, length + 10), 0.0f, length); };
  return {along(screen.x), along(screen.y)};
}

// The middle of one that a finger reaches. Asking that is dear, so it is asked of few.
Vector2 Monkey::AnyWidget_(Liking liking) {
  const Vector2 screen = Window::Units();
  const Rect all{0, 0, screen.x, screen.y};
  struct Choice {
    int rank;
    Object* object;
  };
  std::vector<Choice> choices;
  for (Object* object : Seen::Widgets())
    if (all.Contains(Seen::Middle(object))) {
      choices.push_back({Rank_(*object, liking), object});
      std::swap(choices.back(), choices[chance_.Range(0, static_cast<int>(choices.size()))]);
    }
  std::ranges::stable_sort(choices, {}, &Choice::rank);
  for (auto [rank, object] : choices) {
    const Vector2 place = Seen::Middle(object);
    const Object* under = Hit::First(place).object;
    if (under && under->IsBelow(object)) return ++presses_[object->Path()], place;
  }
  return Anywhere_();
}

std::string Monkey::Report() const {
  auto list = [](const std::map<std::string, int>& all) {
    std::string text;
    for (auto& [name, seconds] : all) text += Format(" {0}={1};", name, seconds);
    return text;
  };
  return Format("The monkey played {0} s with {1} touches.\nIn scenes:{2}\nBefore screens:{3}", looks_,
                touches_, list(scenes_), list(screens_));
}
