// The card of a sea event over the sea map: go there, or close. Whoever opens it decides what going there
// means.
#pragma once

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/map/controls/MapEventCard.h"

namespace KeldSea {

class MapEventControlPanel : public KeldPanelBase {
 public:
  void SetData(const Shared<KXEventData>& event);
  void SetPanelPos(bool isUp);  // at the top or at the foot of the screen
  void OnCloseClick();
  void OnNaviClick();

  Shared<KXEventData> EventData;
  SimpleCallback CloseCb;
  SimpleCallbackOf<const Shared<KXEventData>&> NavCb;

 protected:
  void Init() override;

 private:
  Child<Element> root_{this, "root"};
  Child<Button> btn_Close{this, "root/CloseBtn"};
  Child<Button> btn_Navi{this, "root/NaviBtn"};
};

}  // namespace KeldSea
