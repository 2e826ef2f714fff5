// A map that is open for something: to find one's way, to plan a trade route, to send a fleet. It owns the
// view and decides what a tap on the sea, a port or an event does; a delegate that is empty means that such
// taps do nothing.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class KXEventData;
class KeldMapData;
class KeldMapView;

class KeldMapBase : public Held {
 public:
  using Event = Shared<KXEventData>;
  using ClickMapCall = SimpleCallbackOf<Vector2>;  // on the screen
  using ClickPortCall = SimpleCallback_String;
  using ClickSeaEventCall = SimpleCallbackOf<const Event&>;

  KeldMapBase(Object* parent, SimpleCallback exitCb) : UIRoot(parent), ExitCb(std::move(exitCb)) {}
  virtual void Open();  // makes the view and chooses the first screen; once, right after the constructor

  Ref<Object> UIRoot;
  Ref<KeldMapView> MapView;
  SimpleCallback ExitCb;
  ClickPortCall OnPortClickCall;
  ClickMapCall OnMapClickCall;
  ClickSeaEventCall OnEventClickCall, OnOfficeEventClickCall;

  virtual void CreatMapView();
  virtual void Init() { SetupMapClickAction(); }
  virtual void InitMapView();
  virtual void SetupMapClickAction();
  virtual void ClearMapClickAction();  // they lead back here, and would keep the map in memory for ever
  virtual bool CheckEnterRegionMap(const std::string& mapId);
  virtual void EnterRegionMap() {}
  virtual bool ShowsProfits() const { return false; }  // at the ports
  virtual void EnterWorldMap();
  virtual void ReSelect() {}
  virtual void OnClickMap(Vector2) {}
  virtual void OnClickPort(const std::string&) {}
  virtual void OnClickSeaEvent(const Event&) {}
  virtual void OnClickOfficeEvent(const Event&) {}
  virtual void HideMapUI();
  virtual void RecoverMapUI();
  virtual void Kill();

  void OnMapClick(Vector2 pos) { OnMapClickCall(pos); }
  void OnPortClick(const std::string& portId) { OnPortClickCall(portId); }
  void OnSeaEventClick(const Event& eventData) { OnEventClickCall(eventData); }
  void OnOfficeEventClick(const Event& eventData) { OnOfficeEventClickCall(eventData); }
  Shared<KeldMapData> GetCurSeaMapData() const;
  static void UpdateFogData();
};

}  // namespace KeldSea
