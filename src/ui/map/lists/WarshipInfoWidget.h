// The war fleets in short, for a place beside a chart: a list with a row for each. No chart has them yet.
#pragma once

#include "engine/base/Shared.h"
#include "ui/map/lists/FleetInfoList.h"

namespace KeldSea {

class KeldBattleTeamData;

class KeldMapWarshipInfoWidget : public FleetInfoRow {
 public:
  using Team = Shared<KeldBattleTeamData>;
  using FleetInfoRow::Init;
  void Init(Team team) { BattleTeam = std::move(team); }
  void RefreshInfo();

  Team BattleTeam;

 private:
  void ShowTrip_(const char* onTheWay, const char* arrived);
};

class WarshipInfoWidget : public FleetInfoList<KeldMapWarshipInfoWidget> {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/MapWarshipInfo";
  static WarshipInfoWidget* CreatMe(Object* parent);
};

}  // namespace KeldSea
