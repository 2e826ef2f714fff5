// The picture of the world as the office has it: no fleets and no routes, but a pin for each event on offer.
// Its seas do not open.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "ui/map/charts/KeldMapWorldPanel.h"

namespace KeldSea {

class KXEventData;

// The pin of one event; one that is done lies under a cover.
class WorldMapEventIcon : public ViewObjBase {
 public:
  using Event = Shared<KXEventData>;
  static constexpr const char* UIRes = "Prefab/KeldSeaMod/UI/Map/SeaEventLocation";
  static WorldMapEventIcon* CreatMe(Object* parent);

  Event EventData;
  SimpleCallbackOf<const Event&> ClickCb;

  void SetData(Event eventData);
  void Show();
  void OnClick() { ClickCb(EventData); }
  void SetScale(float scale) { object()->SetLocalScale(object()->LocalScale() * scale); }

 protected:
  void Init() override { btn_Main->SetClick({this, &WorldMapEventIcon::OnClick}); }

 private:
  Child<Button> btn_Main{this, "root/btn_Main"};
  Child<Text> txt_Lv{this, "root/btn_Main/LV/bg/TimeInfo"};
  Child<Image> img_Icon{this, "root/btn_Main/Bg/EventIcon"};
  Child<Object> go_Mask{this, "root/btn_Main/UseLess"};
};

class KeldOfficeWorldMapPanel : public KeldMapWorldPanel {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/KeldOfficeWorldMap";
  Dic<std::string, std::vector<Ref<WorldMapEventIcon>>> MapEventIconDic;  // by kind

  void Build(KeldMapView* view) override;
  void OnWorldMapClick(const std::string&) override {}
  void SelectEventsShow(const std::string& eventType);

 private:
  void CreatEventIcon_(const WorldMapEventIcon::Event& eventData);
  void PlaceNames_();
  bool HasOpen_(const std::string& sea) const;
  void ShowSeaNames_();
  void FocusOnOpen_(float seconds = 0);
  void EventClick_(const WorldMapEventIcon::Event& eventData);

  Child<Object> OfficeEventsFather{this, "World/WorldMap/WorldMapBG/OfficeEvents"};
};

}  // namespace KeldSea
