// A ship of the dock that can be tapped or dragged, with the number of its place when it sails with the
// exploring fleet. No screen uses it yet.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/DragCard.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldShipData;

class KeldDockShip : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Panel/Dock/WgarfShipWidget",
                              *ShipIconPath = "Sprite/Environment/Ships/{0}/1";
  static KeldDockShip* CreatMe(Object* parent);
  void Show(const Shared<KeldShipData>& ship);
  void SetInteractable(bool on);
  Object* GetFlagPos() const { return flagPos_.Get(); }

  Shared<KeldShipData> Ship;
  int Index = -1;
  SimpleCallbackOf<KeldDockShip*> ClickCallback, BeginDragCb;
  SimpleCallbackOf<const Shared<KeldShipData>&, Object*> DragEndCallback;  // and what lies under the finger

 private:
  void OnClick_();

  Child<Button> MainButton{this, ""};
  Child<Image> img_ShipIcon{this, "ShipIcon"};
  Child<Object> IndexGo{this, "ShipIndex"}, flagPos_{this, "FlagshipMark"};
  Child<Text> txt_ShipIndex{this, "ShipIndex/IndexText"};
};

}  // namespace KeldSea
