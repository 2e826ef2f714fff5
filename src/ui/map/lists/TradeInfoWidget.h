// The caravans in short, for a place beside a chart: a list with a row for each, and a trade run in a single
// line. No chart has them yet.
#pragma once

#include "engine/base/Shared.h"
#include "ui/map/lists/FleetInfoList.h"

namespace KeldSea {

class TradeLineData;
class TradeTeamData;

class KeldMapTradeInfoWidget : public FleetInfoRow {
 public:
  using Team = Shared<TradeTeamData>;
  using FleetInfoRow::Init;
  void Init(Team team) { TradeTeam = std::move(team); }
  void RefreshInfo();

  Team TradeTeam;

 private:
  void ShowTrip_();
};

class TradeInfoWidget : public FleetInfoList<KeldMapTradeInfoWidget> {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/MapTradeInfo";
  static TradeInfoWidget* CreatMe(Object* parent);
};

class TradeLineInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/FleetInforCom";
  static TradeLineInfoWidget* CreatMe(Object* parent, Shared<TradeLineData> lineData);
  void Show();

  Shared<TradeLineData> LineData;

 private:
  Child<Image> img_Dot{this, "FleetName/FleetIcon"};
  Child<Text> txt_Name{this, "FleetName"}, txt_Good{this, "FleetName/Stock"},
      txt_Process{this, "FleetName/Time"};
};

}  // namespace KeldSea
