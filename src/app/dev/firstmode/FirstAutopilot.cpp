/*
 * Steers the fleet for the script one call at a time: Sail_ works out the goal from the command,
 * answers what is open while the sea is paused, and otherwise steers for the first point of way_.
 * Plan_ fills way_ by a search over the land grid, to which WithDangers adds boxes round dangers
 * unless pirates are the goal. Sail keeps one pilot, so the route, its goal and its age carry over
 * between calls. A command is finished when Sail returns true.
 */
#include "app/dev/firstmode/FirstAutopilot.h"

#include <algorithm>

#include "config/WorldMapConfig.h"
#include "core/GameMain.h"
#include "core/paths/AStarFindPath.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/ExploreViewMgr.h"
#include "firstmode/sea/Floating.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/PirateNpcFleet.h"

namespace {

constexpr const char *YesOfABox = "PromptPanel02/DetermineButton",
                     *FlotsamLeft = "FloatingObjectsPanel/Button (1)";

bool SceneIs(std::initializer_list<std::string_view> names) {
  return Global::Main && std::ranges::count(names, Global::Main->sceneMgr->CurSceneName) > 0;
}

bool Offers(const char* path) {
  return std::ranges::any_of(Seen::ByPath(path), [](Object* found) { return Seen::Usable(found); });
}

Vector2 SpotOf(const IslandViewObj& island, const char* child) {
  return island.object()->Find(child)->Pos();
}

// Without pirates the goal is the fleet's own position, so a hunt waits instead of taking the
// minimum of an empty range, which is undefined.
Vector2 NearestPirates(Vector2 at) {
  auto& all = Global::exploreMain->PirateFleet;
  return all.empty()
             ? at
             : std::ranges::min(all, {}, [&](auto& one) { return Distance(one->GetPos(), at); })->GetPos();
}

// The sea's land, and a wide berth round what is dangerous unless that is where the fleet is or wants to go.
AreaMapData WithDangers(Vector2 from, Vector2 goal) {
  const ExploreMain& sea = *Global::exploreMain;
  AreaMapData chart = *sea.areaData;
  auto avoid = [&](Vector2 pos, float berth) {
    const Rect area{pos.x - berth, pos.y - berth, 2 * berth, 2 * berth};
    // The box is square: a trap at (10, 10) with a berth of 2.5 blocks from 7.5 to 12.5 on both
    // axes. A box over the start or the goal would put an end of the route inside an obstacle.
    if (!area.Contains(from) && !area.Contains(goal)) chart.LoadMapObstacle(area);
  };
  for (auto& pirates : sea.PirateFleet) avoid(pirates->GetPos(), PirateNpcFleet::ChaseRange + 1.5f);
  for (auto& thing : chart.AreaFloating)
    if (!thing->IsLooted && thing->Type == Floating::PirateFloating) avoid(thing->Pos, 2.5f);
  if (sea.Monster) avoid(chart.AreaMonster->Pos, 3.5f);
  return chart;
}

}  // namespace

const IslandViewObj* FirstAutopilot::IslandOf_(const std::string& id) {
  for (auto& island : Global::exploreMain->viewMgr->IslandObjs)
    if ((island->PortObj && island->PortObj->data->PortID == id) ||
        (island->VillageObj && island->VillageObj->data->vid == id))
      return island.Get();
  return nullptr;
}

bool FirstAutopilot::IsWanted() {
  return SceneIs({"ExploreScene", "PortScene", "VillageScene", "FleetScene", "BattleScene", "PreScene"});
}

bool FirstAutopilot::Sail(const Script::Command& command, Events& events, std::string& why) {
  static FirstAutopilot pilot;
  return !pilot.Lift_(events) && pilot.Sail_(command, events, why);
}

bool FirstAutopilot::Sail_(const Script::Command& command, Events& events, std::string& why) {
  constexpr float Alongside = 2.4f;
  const std::string &name = command.name, place = command.words.empty() ? "" : command.words[0];
  why = "it is not there yet";
  if (!Global::exploreMain) {  // `sail` ends in its town
    const auto& town = Global::GameWorldData->TownPort;
    return name == "sail" && (Global::villageMain || (town && town->PortID == place));
  }
  const Vector2 at = Global::exploreMain->myShip->GetPos();
  // A comma tells a point from a name: reach 12,40 is parsed as coordinates, while a word without
  // one has to be a port or village id of this sea.
  const bool toHarbour = name == "sail" || (name == "reach" && place.find(',') == std::string::npos);
  const IslandViewObj* harbour = toHarbour ? IslandOf_(place) : nullptr;
  if (toHarbour && !harbour) return why = "there is no port or village " + place + " on this sea", false;
  const Vector2 goal = harbour           ? SpotOf(*harbour, "body/PortPos")
                       : name == "hunt"  ? NearestPirates(at)
                       : name == "reach" ? StagioUtils::StrToVector2(place)
                                         : Vector2{ParseFloat(place), ParseFloat(command.words.at(1))};
  const bool isThere = Distance(at, goal) < Alongside;

  if (Global::exploreMain->isPause) {
    // Both hunt and reach end with the question still open, which leaves the answer to the script.
    // A sail goes on to Answer_, which agrees to dock only when the harbour is near.
    if (name == "hunt" && Offers("YesBtn")) return true;
    if (name == "reach" && isThere && (Offers(YesOfABox) || Floating::CurFloating)) return true;
    return why = "something is open", Answer_(harbour && isThere, events), false;
  }
  if (name == "steer" && Distance(at, goal) < 1) return true;
  // A harbour that is touched in the first moments asks nothing, and would have to be touched anew.
  if (harbour && Distance(at, goal) < 2 * Alongside && !Global::exploreMain->myShip->CanEnterPort)
    return false;
  // planned_ starts at -100, so the first call plans. Later a route lasts 2 seconds, or less if
  // the goal moves by more than 1, as hunted pirates may. Each way out of Plan_ appends the goal
  // and the loop below keeps one point, so way_[0] exists.
  if (Time::Real() - planned_ > 2 || Distance(goal, goal_) > 1) Plan_(goal, harbour, name != "hunt");
  while (way_.size() > 1 && Distance(at, way_[0]) < 0.9f) way_.erase(way_.begin());
  Steer_(*Global::exploreMain->myShip->fleetView, way_[0], events);
  return false;
}

void FirstAutopilot::Answer_(bool isDocking, Events& events) {
  if (isDocking && TapAny_({YesOfABox}, events)) return;
  if (Floating::CurFloating && Floating::CurFloating->floatingData->Type == Floating::RobFloating &&
      TapAny_({FlotsamLeft}, events))
    return;
  // Refusals and closing buttons come last, reached only when neither the docking button nor the
  // one for RobFloating was tapped.
  TapAny_({"NoBtn", "PromptPanel02/CancelButton", "FloatingObjectsPanel/Button (2)",
           "HistoricalEventPanel/Button (1)", "OKBtn", "EnterButton", "background_btn"},
          events);
}

// Harbours lie within their island's box, so the ways in and out lead past the harbour's mouth.
void FirstAutopilot::Plan_(Vector2 goal, const IslandViewObj* harbour, bool isWary) {
  constexpr const char* Mouth = "body/AABB/DirPos";
  const ExploreMain& sea = *Global::exploreMain;
  Vector2 from = sea.myShip->GetPos();
  planned_ = Time::Real();
  goal_ = goal;
  way_.clear();
  // With the mouth 3 from the harbour, a fleet 3.5 from the harbour and 1 from the mouth goes
  // straight in (3.5 < 4 and 1 < 2). Sending it to the mouth again would turn it back at each new
  // plan.
  if (harbour && Distance(from, goal) < Distance(SpotOf(*harbour, Mouth), goal) + 1 &&
      Distance(from, SpotOf(*harbour, Mouth)) < 2)
    return way_.push_back(goal);
  // The assignment inside push_back moves from to the mouth, so the search below starts there and
  // not at the berth.
  for (auto& island : sea.viewMgr->IslandObjs)
    if ((island->PortObj || island->VillageObj) && island->GetAABB().Contains(from) &&
        Distance(from, SpotOf(*island, Mouth)) < 3)
      way_.push_back(from = SpotOf(*island, Mouth));
  const auto blocked = isWary ? WithDangers(from, goal).MapGrids : sea.areaData->MapGrids;
  for (Vector2 turn : AStarFindPath::FindPath(AreaMapData::MapRect, blocked, WorldMapConfig::GridPixSize,
                                              from, harbour ? SpotOf(*harbour, Mouth) : goal))
    way_.push_back(turn);
  way_.push_back(goal);
}

[[maybe_unused]] static const bool reachesPlaces =
    Script::Add("reach", "ws", "reach PORT or X,Y [seconds]", FirstAutopilot::Sail);
[[maybe_unused]] static const bool watchesFirstSea =
    Monkey::Watch("the first mode's sea has stood still",
                  [] { return Global::exploreMain && Global::exploreMain->isPause; });
