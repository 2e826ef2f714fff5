// A fleet on a map: on its way with a route, or lying in a port as an icon alone. The player's fleets show
// their captain, those of other nations their emblem. Whoever makes one kills it.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "ui/map/charts/MapLineView.h"

namespace KeldSea {

class KeldMapView;
class KeldMapWorldPanel;
enum class TeamIconType;

struct MapTrip {
  std::string StartSea, EndSea;  // no start: from beyond the world
  Vector2 StartPos, EndPos;      // on those seas
  FloatSimpleCallback GetRat;
  StringSimpleCallback GetTime;
};

class MapFleetLineBase {
 public:
  virtual ~MapFleetLineBase() = default;

  Ref<MapLineView> LineView;
  Ref<KeldTeamLocationIcon> LocationIcon;

  // On the map of a sea, a route to or from another one ends at its edge.
  void Sail(KeldMapView& view, const MapTrip& trip);
  void Sail(KeldMapWorldPanel& world, const MapTrip& trip);
  void Stay(KeldMapView& view, Vector2 seaPos);
  void Stay(KeldMapWorldPanel& world, Vector2 worldPos);
  void Show(bool isShow);
  void Refresh();
  void Kill();

 protected:
  explicit MapFleetLineBase(FleetLineStyle style) : style_(style) {}
  virtual void Dress_(KeldTeamLocationIcon& icon, TeamIconType type) const = 0;

 private:
  void MakeIcon_(Object* parent, bool isWorld);
  const char* Layer_() const { return style_ == FleetLineStyle::TradeFleet ? "TradeLines" : "BattleLines"; }
  FleetLineStyle style_;
};

class FleetLineView : public MapFleetLineBase {
 public:
  FleetLineView(FleetLineStyle style, std::string capId)
      : MapFleetLineBase(style), capId_(std::move(capId)) {}

 protected:
  void Dress_(KeldTeamLocationIcon& icon, TeamIconType type) const override;

 private:
  std::string capId_;
};

class FactionLineView : public MapFleetLineBase {
 public:
  FactionLineView(FleetLineStyle style, std::string factionId)
      : MapFleetLineBase(style), factionId_(std::move(factionId)) {}

 protected:
  void Dress_(KeldTeamLocationIcon& icon, TeamIconType type) const override;

 private:
  std::string factionId_;
};

}  // namespace KeldSea
