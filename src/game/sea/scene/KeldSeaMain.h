// The sailing scene: one sea with the player's fleet, its islands and ports, who and what is on it, and the
// calendar.
//
// It builds everything in a fixed order, passes each step on, stands still while a panel is open, and hands
// the scene over when the fleet enters a port, crosses into another sea or can sail no further. Views refer
// to the records of the save and keep nothing themselves. Its sources: KeldSeaMain.cpp (building), _Steps.
#pragma once

#include <string>
#include <vector>

#include "config/KeldConfig.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/scene/Object.h"

class SeaCamera;

namespace KeldSea {

class ExploreFleetData;
class KXEventData;
class KeldFloatingView;
class KeldMapData;
class KeldNpcTradeFleet;
class KeldPirateFleet;
class KeldSeaFleet;
class KeldSeaUI;
class KeldSeaView;
class KeldWeatherData;
class NpcTradeFleetData;
class SeaEventBase;

class KeldSeaMain : public KeldSceneMainBase {
 public:
  static constexpr const char *TipFoodTalk = "20002", *LackFoodTalk = "20003", *ExhaustFoodTalk = "20004";
  static constexpr float RobTradeFleetDis = 3.5f;

  inline static Single<KeldSeaMain> me;

  KeldSeaMain();
  ~KeldSeaMain() override;
  void Open();  // builds the scene; once, right after the constructor

  Ref<SeaCamera> ExploreCamera;
  Shared<KeldMapData> areaData;
  Shared<KeldWeatherData> weatherData;
  std::string CurWeather;
  Shared<ExploreFleetData> myFleetData;
  Shared<KeldSeaView> viewMgr;
  Shared<KeldSeaFleet> myFleet;
  Shared<KeldSeaUI> seaUI;
  std::vector<Shared<KeldPirateFleet>> PirateFleets;
  std::vector<Shared<KeldNpcTradeFleet>> TradeFleets;
  std::vector<Ref<KeldFloatingView>> Floatings;
  std::vector<Shared<SeaEventBase>> SeaEvents;
  bool TimerPause = false;
  int DayOfFrame = KeldConfig::SailDayTime;
  float ShowDis = 0;  // for the arrow to a port that nobody has found yet

  void NormalUpdate() override;
  void NormalFixedUpdate() override;
  void GuideFixedUpdate() override;
  bool CheckSceneEmpty() override;
  void OnTimePause() override { TimerPause = true; }
  void OnTimeContinue() override;
  void Kill() override;

  void SetTimePause(bool pause) { TimerPause = pause; }
  // Who meets the fleet asks first: true while somebody speaks or the sea is hidden. The meeting comes later.
  bool PutOff(SimpleCallback meeting);
  void ShowHelpInfo();
  void OnExitSea();      // before the next scene is asked for
  void UpdateFogData();  // what the fleet has seen, into the sea's record
  bool RemovePirateFleet(KeldPirateFleet* fleet);
  void RefreshPirateFleet();
  void RefreshFloatings();
  Shared<SeaEventBase> GetSeaEvent(const Shared<KXEventData>& data) const;
  std::vector<Shared<NpcTradeFleetData>> GetRobTradeFleetLs() const;

 private:
  void InitFloatings_();
  void InitSeaEvents_();
  void InitPirates_();
  void SpawnTradeFleet_(size_t index);
  void SailingDay_();
  void DayEnd_();
  void WeatherDay_();
  void PortTraceUpdate_(Vector2 pos);
  bool CheckSailFaild_();

  std::vector<SimpleCallback> putOff_;
  bool lost_ = false;  // the fleet; the way home has begun
};

}  // namespace KeldSea
