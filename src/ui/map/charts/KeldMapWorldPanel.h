// The picture of the whole world: each sea is a cell in the colours of those who hold its ports, with a sign
// of what is to be done there. The finger moves it; a tap on a sea opens its map.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/UIObjBase.h"

namespace KeldSea {

class KeldMapPortWidget;
class KeldMapView;
class KeldTeamLocationIcon;
class MapFleetLineBase;
class WarTagWidget;
struct SeaSign;

// One sea of it.
class WorldMapGrid : public ViewObjBase {
 public:
  static WorldMapGrid* CreatMe(Object* obj, const std::string& mapId);

  std::string MapId;
  SimpleCallback_String ClickCb;
  const SeaSign* Sign = nullptr;  // if there is something to do

  void Show();
  void SetBtn(bool interactable, SimpleCallback_String cb);
  void SetHighLight(bool on) { fleet_->SetActive(on); }
  void OnClick();
  void ForceClick() { OnClick(); }

 private:
  Child<Button> btn_Main{this, ""};
  Child<Image> img_main{this, ""};
  Child<Image> shade_{this, "shade"};
  Child<Image> img_tab{this, "tab"};
  Child<Image> img_TabIcon{this, "tab/icon"};
  Child<Object> fleet_{this, "Fleet"};
};

class KeldMapWorldPanel : public UIObjBase {
 public:
  template <class T>
  static T* CreateMe(Object* parent, KeldMapView* view) {
    Object* made = Resources::Create(T::Res, parent);
    T* panel = made->Add<T>();
    panel->Build(view);
    return panel;
  }
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/KeldWorldMap";

  Ref<KeldMapView> MyMapView;
  Dic<std::string, WorldMapGrid*> MapGridsDic;
  std::vector<Shared<MapFleetLineBase>> WorldTradeLineViews, WorldBattleLineViews;
  Dic<std::string, Shared<MapFleetLineBase>> FactionBattleLineDic;  // by the fleet's id
  std::vector<Ref<WarTagWidget>> WarTags;
  std::vector<Ref<KeldMapPortWidget>> PortIcons;
  Ref<KeldTeamLocationIcon> ExploreIcon;
  bool IsWorldMod = true;  // not the closer look, which shows the ports
  bool StartChangeMod = false;

  virtual void Build(KeldMapView* view);
  virtual void OnWorldMapClick(const std::string& mapId);
  void SetGridHighLight(const std::string& mapId);
  void ResetGridHighLight();
  void OnChangeMod();
  void FocusOnPos(Vector2 worldPos, float seconds = 0);
  void Refresh();
  void Kill(SimpleCallback = {});
  Object* GetSeaGrid(const std::string& seaId) const;
  WorldMapGrid* GetMapGrid(const std::string& seaId) const { return MapGridsDic.Get(seaId); }
  static Vector2 TransformPortToGrid(Vector2 pos);  // a place on a sea, in its cell
  Vector2 GetMapPos(const std::string& seaId, Vector2 seaPos) const;
  Vector2 GetPortMapPos(const std::string& portId) const;
  Vector2 GetOverSeaPos() const { return GetLayer("OverSeaPos")->Pos(); }    // beyond all seas
  static Vector2 FreePlace(const Object& crowd, Vector2 wanted, float gap);  // the nearest
  Object* GetLayer(const char* name) const { return WorldMapBG->Find(name); }

 protected:
  // The seas alone, to be moved by the finger. Their regions' names have that template.
  void InitWorldMap(KeldMapView* view, const char* regionLook);
  Child<Object> WorldMapBG{this, "World/WorldMap/WorldMapBG"};
  std::vector<Rect> PlaceRegionNames_(std::vector<Rect> taken = {});
  static Vector2 TakeRoom_(const Rect& home, std::vector<Rect>& taken, float farthest);
  std::vector<Ref<Object>> RegionNames;

 private:
  void ShowExploreIcon_();
  void CreatFleets_();
  void CreatWarTags_();
  std::vector<MapFleetLineBase*> SailingFleets_() const;
  void CreatFactionBaseIcon_();
  void CreatKey_();
  void CheckCreatMapPortWidget_();
  void ShowDetails_(bool show);
  void ChangeEnd_();
  void OnDrag_(const Touch& touch);
  void MoveTo_(Vector2 at);
  Vector2 InBounds_(Vector2 at, float scale) const;

  Child<Object> Key{this, "Deep/key"}, Note{this, "Deep/note"};
  Child<Object> WorldMap{this, "World"};
  Child<Object> WorldMapOrign{this, "World/WorldMap/WorldMapBG/Orign"};
  Child<Object> SeaNames{this, "World/WorldMap/WorldMapBG/SeaNames"};
  Child<Object> TeamIconFather{this, "World/WorldMap/WorldMapBG/IconPos"};
  Child<Object> WarTagsFather{this, "World/WorldMap/WorldMapBG/WarTags"};
  Tween MoveTween, ScaleTween;
};

}  // namespace KeldSea
