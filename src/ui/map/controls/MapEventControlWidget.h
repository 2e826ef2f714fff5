// The card of a sea event inside a talk, with room for the answers. Of an event that is done it counts down
// to when the sea renews it.
#pragma once

#include "engine/base/Shared.h"
#include "ui/map/controls/MapEventCard.h"

namespace KeldSea {

class MapEventControlWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Map/MapControl/MapEventWidget";
  static MapEventControlWidget* CreatMe(Object* parent);
  void SetData(const Shared<KXEventData>& event);
  void RefreshShow();
  Object* GetWidgetSpot() const { return spot_.Get(); }

  Shared<KXEventData> EventData;

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  Child<Object> refreshTime_{this, "root/RefreshTime"};
  Child<Text> txt_Time{this, "root/RefreshTime/Text"};
  Child<Object> spot_{this, "root/ChoiceSpot"};
};

}  // namespace KeldSea
