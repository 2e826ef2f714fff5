#include "app/dev/firstmode/TownGuide.h"

#include "engine/draw/Window.h"
#include "engine/script/Script.h"
#include "engine/script/Seen.h"
#include "firstmode/port/PortMain.h"

bool TownGuide::Enter(const std::string& building, Events& events, std::string& why) {
  if (Lift_(events)) return true;
  if (step_ > 0) return Drag_(events), false;
  why = "the town is not open";
  if (!Global::portMain || Global::portMain->Freaze) return false;
  const Object* spot = Global::portMain->PortObj->object()->FindOptional("BuildSpots/" + building + "Spot");
  const Object* door = spot ? spot->FindOptional(building + "/body/Canvas/Button") : nullptr;
  if (!door) return why = "this town has no " + building, false;
  if (Seen::Usable(door, &why)) return Tap_(Seen::Middle(door), events), false;
  const Vector2 middle = Window::Units() / 2;
  way_ = (middle - Seen::Middle(door)) * (40 / std::max(1.f, Distance(middle, Seen::Middle(door))));
  return Drag_(events), false;
}

void TownGuide::Drag_(Events& events) {
  constexpr int Moves = 6;
  const auto kind = step_ == 0 ? RawInput::Down : step_ <= Moves ? RawInput::Move : RawInput::Up;
  events.push_back({kind, Window::Units() / 2 + way_ * static_cast<float>(std::min(step_, Moves)), {}});
  step_ = kind == RawInput::Up ? 0 : step_ + 1;
}

static bool EnterTownBuilding(const Script::Command& command, std::vector<RawInput>& events,
                              std::string& why) {
  static TownGuide guide;
  return guide.Enter(command.words[0], events, why);
}

[[maybe_unused]] static const bool entersBuildings =
    Script::Add("enter", "ws", "enter BUILDING [seconds]", EnterTownBuilding);
