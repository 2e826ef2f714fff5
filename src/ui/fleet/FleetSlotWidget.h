// One place of a fleet: a ship, an empty place, or a locked one with the reason. A tap tells which place it
// is and what lies there.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSelectableShipIcon;
class KeldShipData;

class FleetSlotWidget : public ViewObjBase {
 public:
  using Ship = Shared<KeldShipData>;
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Panel/Fleet/FleetShipSlot";

  static FleetSlotWidget* CreatMe(Object* parent, int pos);
  void ShowShip(const Ship& ship);
  void ShowLock(const std::string& info);
  void ShowUnlock();  // empty
  void RefreshShow();
  void PlayArrive();  // the ship has just come
  void SetSelect(bool on) { LightUp->SetActive(on); }
  void SetBtnActive(bool on);
  void ShowFlagShipIcon(bool on);

  Ref<KeldSelectableShipIcon> ShipWidget;
  Ship shipData;  // none when the place is empty or locked
  bool canClick = true;
  int SlotPos = 0;
  SimpleCallbackOf<int, const Ship&> ClickCb;

 private:
  void OnClick_();
  void ShowOnly_(const Object* part);
  Child<Button> btn_Main{this, ""};
  Child<Object> Empty{this, "Empty"}, shipSpot_{this, "Ship"}, LockMask{this, "Lock"},
      LightUp{this, "LightUp"};
  Child<Text> txt_LockInfo{this, "Lock/Text"};
  Child<Image> img_Guest{this, "Lock"};  // who uses the berth meanwhile
};

}  // namespace KeldSea
