// The script's command `sail PORT`: steers the fleet with taps, round islands and pirates, reads what is said
// on the way, and ends in the port. `steer X Y` ends at that place of the sea, `roam` when the voyage has
// ended by itself: the crew starved or lost a fight, and somebody took them home. `hunt` goes for the nearest
// pirates until they talk. Ashore, `march` walks on to the next fight and `explore` to the end.
#include "app/dev/Autopilot.h"

#include <algorithm>

#include "app/dev/firstmode/FirstAutopilot.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/paths/AStarFindPath.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "engine/script/Seen.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldDialog.h"

using namespace KeldSea;

// Whoever talks is heard out; what somebody asks is declined, and pirates are given the slip.
void Autopilot::Answer_(std::vector<RawInput>& events) {
  if (TapAny_({"NoBtn", "LeftBtn", "YesBtn", "ConfirmBtn", "QuitBtn", "background_btn"}, events)) return;
  Tap_(Window::Units() / 2, events);
}

// Round what is in the way. Harbours lie within their island's box, so the way out leads past the harbour's
// mouth.
void Autopilot::Plan_(Vector2 goal, const KeldPortData* port) {
  KeldSeaMain& sea = *KeldSeaMain::me;
  Vector2 from = sea.myFleet->GetPos();
  planned_ = Time::Real();
  way_.clear();
  // Who touched the shore too soon after setting sail is let in when he comes again.
  if (port && Distance(from, port->Pos) < 1.6f) {
    way_ = {port->DirPos, port->Pos}, planned_ += 4;
    return;
  }
  for (auto& island : sea.viewMgr->IslandObjs)
    if (auto* harbour = island->GetPortObj(); harbour && island->GetAABB().Contains(from)) {
      if (port && harbour->data.get() == port) {
        const bool isBefore = from.y < port->DirPos.y + 0.5f || std::abs(from.x - port->Pos.x) < 1.3f;
        if (const Rect box = island->GetAABB(); !isBefore || from.y > port->Pos.y + 1) {  // land lies between
          const float side = from.x < box.Center().x ? box.xMin() - 1 : box.xMax() + 1;
          way_ = {{side, from.y}, {side, port->DirPos.y}, port->DirPos};
        }
        return way_.push_back(port->Pos);
      }
      way_.push_back(from = harbour->data->DirPos);
    }
  for (auto& other : sea.areaData->AreaPorts)  // whoever turns too close to a pier is back in port
    if (other.get() != port && from.y < other->Pos.y + 0.5f && Distance(from, other->Pos) < 2.8f &&
        std::abs(from.x - other->Pos.x) < 1.5f)
      way_.push_back(from = other->DirPos - Vector2{0, 1.5f});
  auto blocked = sea.areaData->MapObstacle;
  auto avoid = [&](Vector2 place, float berth) {
    for (float x = -berth; x <= berth; x += 0.7f)
      for (float y = -berth; y <= berth; y += 0.7f)
        if (GridCell at = KeldGrid::At(place + Vector2{x, y}); KeldGrid::Inside(at))
          blocked[static_cast<size_t>(at.row)][static_cast<size_t>(at.col)] = true;
  };
  for (auto& pirates : hunting_ ? decltype(sea.PirateFleets)() : sea.PirateFleets)
    avoid(pirates->GetPos(), 2);
  for (auto& other : sea.areaData->AreaPorts)  // a pier reaches out of its island's box
    if (other.get() != port) avoid(other->Pos - Vector2{0, 0.35f}, 1.5f);
  for (Vector2 turn : AStarFindPath::FindPath(KeldMapData::MapRect, blocked, KeldGrid::CellSize, from,
                                              port ? port->DirPos : goal))
    way_.push_back(turn);
  way_.push_back(port ? port->Pos : goal);
}

Vector2 Autopilot::Goal_(const Script::Command& command, const KeldPortData* port, Vector2 at) {
  if (port) return port->Pos;
  if (command.name == "hunt") {
    auto& all = KeldSeaMain::me->PirateFleets;
    auto next = std::min_element(all.begin(), all.end(), [&](auto& a, auto& b) {
      return Distance(a->GetPos(), at) < Distance(b->GetPos(), at);
    });
    return next == all.end() ? at : (*next)->GetPos();
  }
  if (command.name == "steer") return {ParseFloat(command.words[0]), ParseFloat(command.words[1])};
  // Of the first sea, where no islands are.
  auto side = [](bool east) { return Vector2{east ? 71.0f : 30.0f, 71.0f}; };
  if (Distance(at, side(east_)) < 1) east_ = !east_;
  return side(east_);
}

bool Autopilot::Sail(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
  if (Lift_(events)) return false;
  if (!KeldWorldData::me) return why = "no game has begun", false;
  if (!NewFTUEMgr::me->StepEffects.empty()) return true;       // a lesson takes over
  if (!Seen::ByPath("ExploreTeamBoard").empty()) return true;  // or a fight ashore
  const bool toPort = command.name == "sail";
  hunting_ = command.name == "hunt";
  auto port = toPort ? KeldWorldData::me->GetCurSeaData()->GetPortData(command.words[0]) : nullptr;
  why = toPort && !port ? "there is no port " + command.words[0] + " on this sea" : "it is not there yet";
  if (command.name == "roam" && KeldGameUtils::IsInPort()) return true;
  if (toPort && port && KeldGameUtils::GetInPortId() == port->PortId)
    return Global::Main->sceneMgr->CurSceneName == SceneMgr::KeldPortScene;
  if (KeldGameUtils::IsInPort() && Time::Real() - tapped_ > 1)  // driven into a port or village on the way
    TapAny_({"NoBtn", "TalkChoice_3/RightBtn", "background_btn", "Sail/Canvas/Button",
             "WharfIndoor/UI/SailBtn", "Buildings/kxb_006/kxb_006"},
            events);
  if (!KeldSeaMain::me || (toPort && !port)) return false;
  if (hunting_ && SeaBattleDialog::me) return true;
  if (KeldSeaMain::me->TimerPause) return why = "something is open", Answer_(events), false;

  const Vector2 at = KeldSeaMain::me->myFleet->GetPos();
  const Vector2 goal = Goal_(command, port.get(), at);
  if (command.name == "steer" && Distance(at, goal) < 1) return planned_ = -100, true;
  Head_(goal, port.get(), events);
  return false;
}

void Autopilot::Head_(Vector2 goal, const KeldPortData* port, std::vector<RawInput>& events) {
  const Vector2 at = KeldSeaMain::me->myFleet->GetPos();
  if (Time::Real() - planned_ > 2 || way_.empty()) Plan_(goal, port);
  while (way_.size() > 1 && Distance(at, way_[0]) < 0.9f) way_.erase(way_.begin());
  Steer_(*KeldSeaMain::me->myFleet->fleetView, way_[0], events);
}

// Taps on through whatever is said, until nobody has spoken for a moment or an answer is wanted. While a
// scene is covered, nobody can.
bool Autopilot::Listen(std::vector<RawInput>& events) {
  if (Lift_(events) || !Seen::ByPath("Cover/Mask").empty()) return false;
  for (const char* answer : {"RightBtn", "YesBtn"})
    for (Object* button : Seen::ByPath(answer))
      if (Seen::Usable(button)) return true;
  for (Object* page : Seen::ByPath("background_btn"))
    if (Seen::Usable(page)) {
      Tap_(Seen::Middle(page), events);
      return false;
    }
  return Time::Real() - tapped_ > 1.5;
}

static Object* UsableButton(std::initializer_list<const char*> paths) {
  for (const char* path : paths)
    for (Object* found : Seen::ByPath(path))
      if (Seen::Usable(found)) return found;
  return nullptr;
}

// Reads every event and takes its first answer. In a fight it uses each skill as soon as it glows.
bool Autopilot::March(bool fights, std::vector<RawInput>& events) {
  if (Lift_(events)) return false;
  if (UsableButton({"ExploreResult/MaskBtn", "ExploreResult/ExitBtn"})) return true;
  Object* next = UsableButton({"LandBattleStart/root/StartBtn"});
  if (next && !fights) return true;
  if (!next)
    next = UsableButton({"OpsArea/MoveBtn", "ChoiceGroup/LeftBtn", "root/ConfirmBtn", "BlackBG/MaskBtn"});
  for (Object* skill : Seen::ByPath("CaptainSkillBtn"))
    if (!next && skill->Find("FireAnim")->Visible()) next = skill;
  if (next) Tap_(Seen::Middle(next), events);
  return false;
}

namespace {

Autopilot pilot;
bool March(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
  why = "the party is still on its way";
  return pilot.March(command.name == "explore", events);
}
bool Listen(const Script::Command&, std::vector<RawInput>& events, std::string& why) {
  why = "somebody still talks";
  return pilot.Listen(events);
}
bool Sail(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
  if (FirstAutopilot::IsWanted()) return FirstAutopilot::Sail(command, events, why);
  return pilot.Sail(command, events, why);
}
[[maybe_unused]] const bool added = Script::Add("sail", "ws", "sail PORT [seconds]", Sail) &&
                                    Script::Add("steer", "nns", "steer X Y [seconds]", Sail) &&
                                    Script::Add("march", "s", "march [seconds]", March) &&
                                    Script::Add("explore", "s", "explore [seconds]", March) &&
                                    Script::Add("listen", "s", "listen [seconds]", Listen) &&
                                    Script::Add("hunt", "s", "hunt [seconds]", Sail) &&
                                    Script::Add("roam", "s", "roam [seconds]", Sail);

}  // namespace
