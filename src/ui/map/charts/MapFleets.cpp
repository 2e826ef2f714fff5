#include "ui/map/charts/MapFleets.h"

#include <optional>

#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"

namespace KeldSea {

// Where a fleet is: on a trip, or in a port.
struct Whereabouts {
  MapFleets::Line line;
  std::optional<MapTrip> trip;
  std::string port;
};

static std::string SeaOf(const std::string& port) {
  return port.empty() || port == "0" ? "" : KeldGameUtils::GetPortMapId(port);
}
static Vector2 PlaceOf(const std::string& port) {
  return port.empty() || port == "0" ? Vector2{} : KeldGameUtils::GetSeaPlacePos(port, SeaPlaceType::Port);
}

static Whereabouts Find(const Shared<TradeTeamData>& team) {
  Whereabouts at{
      std::make_shared<FleetLineView>(FleetLineStyle::TradeFleet, team->CapId), {}, team->HomePort};
  if (!TradeTools::CheckTeamOnTheWay(*team) || !team->DispatchData) return at;
  std::string from = TradeTools::GetTeamStartPort(*team), to = TradeTools::GetTeamEndPort(*team);
  auto trip = team->DispatchData;
  at.trip = {SeaOf(from),
             SeaOf(to),
             PlaceOf(from),
             PlaceOf(to),
             [trip] { return trip->GetProcess(); },
             [trip] { return KeldStrUtils::GetTradeDispatchStr(*trip); }};
  return at;
}

static Whereabouts Find(const Shared<KeldBattleTeamData>& team) {
  Whereabouts at{
      std::make_shared<FleetLineView>(FleetLineStyle::BattleFleet, team->GetFleetCap()), {}, team->HomePort};
  auto trip = team->DispatchData;
  if (!KeldBattleFleetTools::CheckBattleTeamOnTheWay(*team) || !trip) return at;
  using Tools = KeldBattleFleetTools;
  at.trip = {
      Tools::GetStartPosMapId(*trip),        Tools::GetEndPosMapId(*trip),
      Tools::GetStartPosMapPos(*trip),       Tools::GetEndPosMapPos(*trip),
      [trip] { return trip->GetProcess(); }, [trip] { return KeldStrUtils::GetBattleDispatchStr(*trip); }};
  return at;
}

static Whereabouts Find(const Shared<AttackNpcWarFleetData>& fleet) {
  Whereabouts at{std::make_shared<FactionLineView>(FleetLineStyle::BattleFleet, fleet->FactionID),
                 {},
                 KeldFactionTools::GetBFleetLocatePort(*fleet)};
  auto trip = fleet->DispatchData;
  if (!KeldFactionTools::CheckBattleTeamOnTheWay(*fleet) || !trip) return at;
  at.trip = {SeaOf(trip->SPort),
             SeaOf(trip->EPort),
             PlaceOf(trip->SPort),
             PlaceOf(trip->EPort),
             [trip] { return trip->GetProcess(); },
             [trip] { return KeldStrUtils::GetBattleDispatchStr(*trip); }};
  return at;
}

static void Stay(MapFleetLineBase& line, KeldMapView& view, const std::string& port) {
  line.Stay(view, PlaceOf(port));
}
static void Stay(MapFleetLineBase& line, KeldMapWorldPanel& world, const std::string& port) {
  line.Stay(world, world.GetPortMapPos(port));
}

template <class Map, class Fleet>
MapFleets::Line MapFleets::Show(Map& map, const Shared<Fleet>& fleet) {
  Whereabouts at = Find(fleet);
  if (at.trip)
    at.line->Sail(map, *at.trip);
  else if (!SeaOf(at.port).empty())
    Stay(*at.line, map, at.port);
  return at.line;
}

template MapFleets::Line MapFleets::Show(KeldMapView&, const Shared<TradeTeamData>&);
template MapFleets::Line MapFleets::Show(KeldMapView&, const Shared<KeldBattleTeamData>&);
template MapFleets::Line MapFleets::Show(KeldMapView&, const Shared<AttackNpcWarFleetData>&);
template MapFleets::Line MapFleets::Show(KeldMapWorldPanel&, const Shared<TradeTeamData>&);
template MapFleets::Line MapFleets::Show(KeldMapWorldPanel&, const Shared<KeldBattleTeamData>&);
template MapFleets::Line MapFleets::Show(KeldMapWorldPanel&, const Shared<AttackNpcWarFleetData>&);

}  // namespace KeldSea
