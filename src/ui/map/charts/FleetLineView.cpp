#include "ui/map/charts/FleetLineView.h"

#include <algorithm>
#include <limits>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "game/state/KeldGameUtils.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"

namespace KeldSea {

void FleetLineView::Dress_(KeldTeamLocationIcon& icon, TeamIconType type) const {
  icon.SetCapShow(capId_, type);
}
void FactionLineView::Dress_(KeldTeamLocationIcon& icon, TeamIconType type) const {
  icon.SetFactionShow(factionId_, type);
}

void MapFleetLineBase::MakeIcon_(Object* parent, bool isWorld) {
  LocationIcon = KeldTeamLocationIcon::CreatMe(parent);
  Dress_(*LocationIcon, style_ == FleetLineStyle::TradeFleet ? TeamIconType::Trade : TeamIconType::Battle);
  LocationIcon->SetRootPosOffset(isWorld);
  LocationIcon->SetScale(isWorld ? 0.4f : 0.6f);
}

void MapFleetLineBase::Sail(KeldMapView& view, const MapTrip& trip) {
  bool isFrom = trip.StartSea == view.CurMapId, isTo = trip.EndSea == view.CurMapId;
  if (!isFrom && !isTo)
    return tLog::LogError("非本海域路线" + view.CurMapId + ":" + trip.StartSea + "-" + trip.EndSea);
  Vector2 start = view.ToMap(trip.StartPos), end = view.ToMap(trip.EndPos);
  FloatSimpleCallback progress = trip.GetRat;
  if (isFrom != isTo) {
    // Who leaves has gone over the edge; who comes waits there until he has arrived.
    // In the north he keeps a little off it: his face stands above his pin.
    constexpr float Head = 90;
    const auto edge = [&view](Vector2 port, Vector2 to) {
      Vector2 at = Utils::GetRectIntersection(port, to, view.MapRect);
      return Vector2{at.x, std::min(at.y, view.MapRect.yMax() - Head)};
    };
    Vector2 way = trip.StartSea.empty()
                      ? Vector2{-1, 1}
                      : KeldGameUtils::GetSeaPlaceDis(trip.StartPos, trip.StartSea, trip.EndPos, trip.EndSea);
    if (isFrom) {
      end = edge(start, way);
      progress = [] { return 1.0f; };
    } else {
      start = edge(end, -way);
      progress = [rat = trip.GetRat] { return rat() < 1 ? 0.0f : 1.0f; };
    }
  }
  Object* map = view.MapRectTs.Get();
  LineView = MapLineView::CreatMe(map->Find(Layer_()), style_, map->WorldPoint(start), map->WorldPoint(end),
                                  progress, trip.GetTime);
  if (isFrom == isTo)
    LineView->arrowLine->PlayArrowAnim();
  else
    LineView->HideArrowLine();
  MakeIcon_(map->Find("TeamIcons"), false);
  LineView->SetCapIcon(LocationIcon.Get());
}

void MapFleetLineBase::Sail(KeldMapWorldPanel& world, const MapTrip& trip) {
  Vector2 start =
      trip.StartSea.empty() ? world.GetOverSeaPos() : world.GetMapPos(trip.StartSea, trip.StartPos);
  LineView = MapLineView::CreatMe(world.GetLayer(Layer_()), style_, start,
                                  world.GetMapPos(trip.EndSea, trip.EndPos), trip.GetRat, trip.GetTime);
  LineView->arrowLine->PlayArrowAnim();
  MakeIcon_(world.GetLayer("IconPos"), true);
  LineView->SetCapIcon(LocationIcon.Get());
}

// Side by side beside the port, the next rows below and above, but where a face covers no name and all of it,
// with its pin and sign, is off the chart's frame. Two rows have room beside the home port, far in the south.
void MapFleetLineBase::Stay(KeldMapView& view, Vector2 seaPos) {
  constexpr Vector2 Neighbour{38, 40}, Row{178, 80};
  constexpr float West = -72, East = 110, Foot = -66;  // the player's own fleet lies close to the east
  constexpr float Habit = 60, Rows[] = {0, -1, 1, 2, 3, 4, 5, 6};
  constexpr int InRow = 4;
  Object* icons = view.MapRectTs->Find("TeamIcons");
  const Vector2 port = view.ToMap(seaPos);
  const auto inTheWay = [&](float middle) {
    return view.Places.InTheWay({port.x + middle - Row.x / 2, port.y + Foot, Row.x, Row.y});
  };
  const bool isEast = inTheWay(East + 1.5f * Neighbour.x) < inTheWay(West - 1.5f * Neighbour.x);
  Vector2 berth;
  float least = std::numeric_limits<float>::max();
  float habit = 0;
  for (float row : Rows)
    for (int place = 0; place < InRow; ++place, habit += Habit) {
      const float along = Neighbour.x * static_cast<float>(place);
      const Vector2 at = port + Vector2{isEast ? East + along : West - along, Foot + Neighbour.y * row};
      const auto isThere = [&](Object* other) { return Distance(other->LocalPos(), at) < 1; };
      const Rect whole{at.x - 31, at.y - 8, 72, 86};
      const float beyond = whole.width * whole.height - ChartPlaces::Covered(whole, view.MapRect);
      const float cost = habit + view.Places.BehindFace(at) + 2 * beyond;
      if (cost < least && std::ranges::none_of(icons->Children(), isThere)) least = cost, berth = at;
    }
  MakeIcon_(icons, false);
  LocationIcon->SetLocalPos(berth);
}

void MapFleetLineBase::Stay(KeldMapWorldPanel& world, Vector2 worldPos) {
  constexpr float Neighbour = 40, Waiting = 0.75f;  // less than those under way
  Object* icons = world.GetLayer("IconPos");
  const Vector2 berth = KeldMapWorldPanel::FreePlace(*icons, icons->LocalPoint(worldPos), Neighbour);
  MakeIcon_(icons, true);
  LocationIcon->SetScale(Waiting);
  LocationIcon->SetLocalPos(berth);
}

void MapFleetLineBase::Show(bool isShow) {
  if (LineView) LineView->object()->SetActive(isShow);
  if (LocationIcon) LocationIcon->object()->SetActive(isShow);
}

void MapFleetLineBase::Refresh() {
  if (LineView) LineView->Refresh();
}

void MapFleetLineBase::Kill() {
  if (LineView) LineView->KillSelf();
  if (LocationIcon) LocationIcon->KillSelf();
}

}  // namespace KeldSea
