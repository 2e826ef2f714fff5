#include "ui/fleet/FleetSlotWidget.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/scene/Tween.h"
#include "ui/fleet/KeldSelectableShipIcon.h"

namespace KeldSea {

static const char* const GuestPath = "Sprite/KeldSea/Berth/guest{0}";
static const MadeFrom<FleetSlotWidget> madeFleetSlotWidget{FleetSlotWidget::ResPath};

FleetSlotWidget* FleetSlotWidget::CreatMe(Object* parent, int pos) {
  auto* slot = StagioUtils::CreateObjBinding<FleetSlotWidget>(ResPath, parent);
  slot->SlotPos = pos;
  slot->ShipWidget = KeldSelectableShipIcon::CreatMe(slot->shipSpot_.Get());
  slot->ShipWidget->SetClickable(false);
  slot->ShipWidget->Moor();
  slot->btn_Main->SetClick({slot, &FleetSlotWidget::OnClick_});
  slot->ShowUnlock();
  return slot;
}

void FleetSlotWidget::ShowOnly_(const Object* part) {
  for (Object* one : {&*Empty, &*shipSpot_, &*LockMask}) one->SetActive(one == part);
}

void FleetSlotWidget::ShowShip(const Ship& ship) {
  shipData = ship;
  ShowOnly_(shipSpot_.Get());
  ShipWidget->SetShipData(ship);
  ShipWidget->ShowBarAndCap();
}

void FleetSlotWidget::ShowLock(const std::string& info) {
  shipData = nullptr;
  txt_LockInfo->SetText(info);
  img_Guest->SetSprite(Format(GuestPath, SlotPos));
  ShowOnly_(LockMask.Get());
}

void FleetSlotWidget::ShowUnlock() {
  shipData = nullptr;
  ShowOnly_(Empty.Get());
}

void FleetSlotWidget::RefreshShow() {
  if (shipData) ShipWidget->SetShipData(shipData);
}

void FleetSlotWidget::PlayArrive() {
  shipSpot_->SetLocalScale({1.16f, 1.16f});
  Tween::Scale(shipSpot_.Get(), 1, 0.25f);
}

// Then it gives no sound or movement either, and no plus asks for a tap.
void FleetSlotWidget::SetBtnActive(bool on) {
  canClick = on;
  btn_Main->SetEnabled(on);
  if (!on) Empty->SetActive(false);
}

void FleetSlotWidget::ShowFlagShipIcon(bool on) {
  ShipWidget->SetFlagShip(on);
}

void FleetSlotWidget::OnClick_() {
  if (canClick) ClickCb(SlotPos, shipData);
}

}  // namespace KeldSea
