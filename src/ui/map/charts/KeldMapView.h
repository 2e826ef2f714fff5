// The map of one sea, as every kind of map shows it: islands under their fog, ports, events, the fleet. It
// leads over to the picture of the whole world and back, and passes taps on to the map that owns it. What it
// draws it reads from the world when a sea is opened.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/UIMsgHandler.h"
#include "ui/framework/UIObjBase.h"
#include "ui/map/charts/ChartPlaces.h"

namespace KeldSea {

class KXEventData;
class KeldIslandUIView;
class KeldMapBase;
class KeldMapData;
class KeldMapPortWidget;
class KeldMapUIPanel;
class KeldMapWorldPanel;
class KeldOfficeMapPanel;
class KeldOfficeWorldMapPanel;
class KeldTeamLocationIcon;
class KeldUIFog;
class MapEventWidget;
class MapFleetLineBase;
class MapPirateTagWidget;
class WarTagWidget;

enum class KeldMapUIState { SeaMap = 0, WorldMap = 1 };

class KeldMapView : public UIObjBase, public UIMsgHandler {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Map/KeldSeaMapView";
  static KeldMapView* CreatMe(KeldMapBase* mgr, SimpleCallback quitCb);

  Shared<KeldMapBase> Manager;
  KeldMapUIState State = KeldMapUIState::SeaMap;
  std::string CurMapId;
  Rect MapRect;  // of the map's own space
  ChartPlaces Places;
  SimpleCallback QuitCb;
  Ref<KeldMapWorldPanel> WorldPanel;
  Ref<KeldMapUIPanel> MapUIPanel;
  Ref<KeldOfficeWorldMapPanel> OfficeWorldPanel;  // the office's chart has these two in their place
  Ref<KeldOfficeMapPanel> OfficePanel;
  Ref<KeldTeamLocationIcon> PlayerWidget;
  Ref<KeldUIFog> UIFog;
  std::vector<Ref<KeldMapPortWidget>> PortWidgets;
  std::vector<Ref<MapEventWidget>> EventTags;
  std::vector<Ref<MapPirateTagWidget>> PirateTags;
  std::vector<Ref<KeldIslandUIView>> Islands;
  std::vector<Ref<WarTagWidget>> WarTags;
  std::vector<Shared<MapFleetLineBase>> TradeLineViews, BattleLineViews, FactionLineViews;
  Child<Object> MapRectTs{this, "SeaMap/MapRect"};
  Child<Object> TagsFather{this, "SeaMap/MapRect/Tags"};
  Child<Object> MarksFather{this, "SeaMap/MapRect/Marks"};
  Child<Object> NavFather{this, "SeaMap/MapRect/Nav"};

  void CreatWorldPanel();
  void CreatMapUIPanel();
  void CreatOfficeMap();
  void SelectOfficeEventType(const std::string& eventType);
  void OnOfficeEventClick(const Shared<KXEventData>& eventData);
  void InitMap(KeldMapUIState mapState, const std::string& mapId);
  void EnterSeaMap(const std::string& mapId);  // the owner may refuse it
  void EnterWorldMap();
  void ChangeState(KeldMapUIState state);
  void FocusOnMark(Vector2 seaPos);
  Shared<KeldMapData> GetCurMapData() const;
  KeldMapPortWidget* GetFtuePortPos(const std::string& portId) const;
  Vector2 ToMap(Vector2 seaPos) const;  // a place on the sea, in the map's space
  Vector2 ToSea(Vector2 mapPos) const;
  void RefreshPortWidgets();
  void Refresh();  // each real second
  void Kill();
  void HandleUIMsg(const std::string& uiMsg) override;
  void RegistUIHandler() override;

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  void OnMapClick_();
  void CreatMapWidgets_();
  void CreatSea_();
  void CreatPlayer_();
  void CreatPorts_();
  void PlaceNames_();
  void CreatTags_();
  void CreatFleets_();
  void PlaceClocks_();
  void CreatWarTags_();
  void ClearMapWidgets_();

  Dic<std::string, SimpleCallback> UIFucDic;
  Child<ScrollArea> Scroll{this, "SeaMap"};
  Child<Button> ClickArea{this, "SeaMap/MapRect/ClickArea"};
  Child<Object> MapView{this, "SeaMap/MapRect/MapView"};
  Child<Object> FogFather{this, "SeaMap/MapRect/MapFog"};
  Child<Object> Tales{this, "SeaMap/MapRect/Tales"}, Afloat{this, "SeaMap/MapRect/Water/Afloat"};
  Child<Object> Frame{this, "SeaMap/MapRect/Fog"};
  Child<Object> PortsFather{this, "SeaMap/MapRect/Ports"};
  Child<Object> PlayerIconFather{this, "SeaMap/MapRect/PlayerIcon"};
  Child<Object> WarTagsFather{this, "SeaMap/MapRect/WarTags"};
  Child<Object> PiratesFather{this, "SeaMap/MapRect/Pirates"};
};

}  // namespace KeldSea
