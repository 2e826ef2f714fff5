// The player's ways at sea: from sea to sea, into ports, to pirates and to islands that move.
#include <algorithm>
#include <utility>

#include "app/dev/story/StoryPlayer.h"
#include "config/GridPos.h"
#include "config/KeldConfig.h"
#include "engine/scene/Time.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static constexpr GridPos Quarters[] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}};

static bool IsOpenSea(const std::string& sea) {
  return !sea.empty() && !World().GetSeaById(sea)->CheckLocked();
}

// The last sea before `sea` on the shortest way from `other` that crosses no locked one.
static std::string Beside(const std::string& sea, const std::string& other) {
  std::vector<std::string> reached{other};
  for (size_t i = 0; i < reached.size(); ++i)
    for (GridPos quarter : Quarters) {
      const std::string next = KeldGameUtils::GetDirAdjoinMap(reached[i], quarter);
      if (next == sea) return reached[i];
      if (IsOpenSea(next) && std::ranges::find(reached, next) == reached.end()) reached.push_back(next);
    }
  return {};
}

static Vector2 Within(const Rect& sea, float margin, Vector2 place) {
  return {std::clamp(place.x, sea.xMin() + margin, sea.xMax() - margin),
          std::clamp(place.y, sea.yMin() + margin, sea.yMax() - margin)};
}

static Vector2 FleetPlace() {
  return KeldSeaMain::me->myFleet->GetPos();
}

bool StoryPlayer::BeOn_(const std::string& sea) {
  if (KeldGameUtils::IsInPort()) return Leave_(), false;
  if (World().CurSeaId == sea) return true;
  doing_ = "on the way to sea " + sea;
  if (!IsOpenSea(sea))
    doing_ = "sea " + sea + " is locked";
  else if (CutsShort)
    Refit_(), KeldGameEvent::AcrossSea(sea, {71, 3});
  else
    CrossEdge_(Beside(World().CurSeaId, sea));
  return false;
}

bool StoryPlayer::BeIn_(const std::string& portId) {
  if (KeldGameUtils::IsInPort() && KeldGameUtils::GetInPortId() == portId) return true;
  auto port = World().GetPortData(portId);
  if (port->WarState != PortWarState::Besieged) return SailTo_(portId), false;
  if (BeOn_(port->PortMap)) doing_ = "waiting for the siege of " + portId + " to end", Refit_();
  return false;
}

void StoryPlayer::SailTo_(const std::string& portId) {
  auto port = World().GetPortData(portId);
  if (!BeOn_(port->PortMap)) return;
  doing_ = "sailing to " + portId;
  Approach_(port->Pos, port.get());
}

// The last stretch is always sailed.
void StoryPlayer::Approach_(Vector2 goal, const KeldPortData* port) {
  if (CutsShort && !KeldSeaMain::me->myFleet->CanEnterPort) return;
  if (CutsShort && !std::exchange(isPlaced_, true)) {
    Vector2 near = goal + ((port ? port->DirPos : FleetPlace()) - goal).Unit() * (port ? 4 : 2.5f);
    KeldSeaMain::me->myFleet->SetPos(near.x, near.y);
    Refit_();
  }
  // Along an edge he would be asked again and again whether to sail on.
  auto& ship = *KeldSeaMain::me->myFleet->fleetView;
  const Vector2 at = FleetPlace(), inside = Within(ship.MoveRect, 1.5f, at);
  if (Distance(at, inside) > 0.01f) return Steer_(ship, inside, *events_);
  Head_(goal, port, *events_);
}

// What the ports on the way would have done.
void StoryPlayer::Refit_() {
  if (!CutsShort) return;
  MyFleet().Repair();
  MyFleet().SetMaxSailor();
  MyFleet().SupplyAll();
}

void StoryPlayer::CrossInto_(const std::string& sea) {
  if (!IsOpenSea(sea)) return EarnRank_();
  if (BeOn_(Beside(sea, World().CurSeaId))) CrossEdge_(sea);
}

void StoryPlayer::CrossEdge_(const std::string& next) {
  constexpr float Margin = 3;  // where no island lies
  doing_ = "crossing into " + next;
  const Rect& sea = KeldSeaMain::me->myFleet->fleetView->MoveRect;
  for (GridPos quarter : Quarters) {
    if (KeldGameUtils::GetDirAdjoinMap(World().CurSeaId, quarter) != next) continue;
    Vector2 out{static_cast<float>(quarter.x), static_cast<float>(quarter.y)},
        far = FleetPlace() + out * 1000;
    Vector2 edge = Within(sea, Margin, far);
    // Straight out from there: from a corner he would cross the other edge, and come back.
    isCrossing_ = Distance(FleetPlace(), edge + out * (Margin / 2)) <= Margin / 2 + 0.5f;
    if (!isCrossing_) return Approach_(edge, nullptr);
    Steer_(*KeldSeaMain::me->myFleet->fleetView, far, *events_);
  }
}

void StoryPlayer::Hunt_(const std::string& sea) {
  if (!BeOn_(sea)) return;
  auto& pirates = KeldSeaMain::me->PirateFleets;
  doing_ = "hunting " + std::to_string(pirates.size()) + " pirate fleets";
  if (pirates.empty()) return;
  hunting_ = true;
  auto nearest =
      std::ranges::min(pirates, {}, [](auto& fleet) { return Distance(fleet->GetPos(), FleetPlace()); });
  Approach_(nearest->GetPos(), nullptr);
}

void StoryPlayer::Meet_(const std::string& sea, const std::string& kind) {
  if (!BeOn_(sea)) return;
  doing_ = "looking for " + kind;
  wantedEvent_ = kind;
  for (auto& event : World().GetCurSeaData()->SeaEvents)
    if (event->ID == kind && !event->CheckIsDone()) return Approach_(event->Pos, nullptr);
  // It comes back within two hours, and shows when he sails in again.
  Wait_(2 * 3600);
  BeOn_(KeldGameUtils::GetPortMapId(KeldConfig::MainPort));
}

// The nearest village that nobody has explored; its people ask as soon as he lands.
void StoryPlayer::ExploreAny_() {
  auto villages = World().GetAllPorts();
  std::erase_if(villages, [](auto& port) {
    return port->CheckBuildComplete() || port->CheckExploreComplete() || !IsOpenSea(port->PortMap);
  });
  doing_ = "no village is left to explore";
  if (villages.empty()) return;
  auto distance = [](auto& port) { return KeldGameUtils::GetMapDis(World().CurSeaId, port->PortMap); };
  SailTo_(std::ranges::min(villages, {}, distance)->PortId);
}

}  // namespace KeldSea
