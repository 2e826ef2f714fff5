/*
 * Fills the panel around a fleet's ship with its captain, its main cannon, the fleet's name and
 * the pages of places. Init has to run before the Show methods for captain, cannon and places,
 * since it makes the widgets they fill. A tap on a place goes to SelectSlotShip_, which reports
 * the ship through ShipClickCb and then moves the mark. What the taps lead to is up to the owner,
 * who sets the callbacks.
 */
#include "ui/fleet/interior/KeldFleetPanel.h"

#include "engine/base/Number.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/state/KeldGameUtils.h"
#include "ui/fleet/FleetSlotWidget.h"
#include "ui/fleet/interior/KeldCannonSoltInfo.h"
#include "ui/fleet/interior/KeldFleetSinglePanel.h"
#include "ui/fleet/interior/KeldFleetViewPanel.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"

namespace KeldSea {

static const MadeFrom<KeldFleetPanel> madeKeldFleetPanel{"Prefab/KeldSeaMod/UI/Panel/Fleet/KeldFleetPanel"};
static const MadeFrom<KeldFleetSinglePanel> madeKeldFleetSinglePanel{
    "Prefab/KeldSeaMod/UI/Panel/Fleet/DockFleetPanel"};
static const MadeFrom<KeldFleetViewPanel> madeKeldFleetViewPanel{
    "Prefab/KeldSeaMod/UI/Panel/Fleet/KeldFleetViewPanel"};

void KeldFleetPanel::Init(std::vector<Ship> shipLs, int maxc) {
  ShipLs = std::move(shipLs);
  MaxShipC = maxc;
  // An empty list leaves CurShip null, and then no place is marked.
  if (!ShipLs.empty()) CurShip = ShipLs.front();

  // The lambdas look CapCb and RemoveCapCb up at the tap, so the owner can set them after Init.
  btn_Cap->SetClick({this, [this] { CapCb(); }});
  btn_RemoveCap->SetClick({this, [this] { RemoveCapCb(); }});
  CapIcon = KeldAtlasSailorWidget::CreatMe(ts_Role.Get());
  CapIcon->object()->GetOrAdd<AlphaGroup>()->SetTouchable(false);  // the tap is the holder's
  cannonSoltInfo = fire_->Add<KeldCannonSoltInfo>();
  cannonSoltInfo->ClickCb = {this, [this](const Slot& slot) { CannonSlotClickCb(slot); }};
  pageView = slots_->Add<PageView>();
  pageView->InitPageView(PageGap, SlotCount, {this, &KeldFleetPanel::CreatSlot_},
                         {this, &KeldFleetPanel::RefreshSlotIcon_});
}

// --- The shown ship

void KeldFleetPanel::ShowCap(const KeldShipData& ship) {
  bool hasCap = ship.CheckCap();
  if (hasCap) {
    CapIcon->SetSailorData(ship.Cap);
    CapIcon->SetShowPart(false);
  }
  ts_Role->SetActive(hasCap);
  ts_Empty->SetActive(!hasCap);
  btn_RemoveCap->SetInteractable(hasCap);
}

void KeldFleetPanel::ShowShipCannon(const KeldShipData& ship) {
  Slot slot = ship.GetCannonSlotData();
  // A ship without a cannon slot hides the whole holder, and the widget in it keeps its old data
  // unseen.
  fire_->SetActive(slot != nullptr);
  if (slot) cannonSoltInfo->SetData(slot);
}

// --- The fleet

void KeldFleetPanel::ShowTeamInfo(const std::string& capId) {
  txt_TeamName->SetText(KeldStrUtils::GetFleetTeamName(capId));
}

void KeldFleetPanel::ShowCurBagShips() {
  txt_ShipCount->SetText(Format("{0}/{1}", ShipLs.size(), MaxShipC));
  pageView->ShowCurPage();
}

bool KeldFleetPanel::CheckShipRepair_() const {
  return KeldGameUtils::CheckNeedRepair(ShipLs);
}

ViewObjBase* KeldFleetPanel::CreatSlot_(Object* holder) {
  // The -1 only holds until RefreshSlotIcon_ gives the widget its real position.
  auto* slot = FleetSlotWidget::CreatMe(holder, -1);
  slot->ClickCb = {this, &KeldFleetPanel::SelectSlotShip_};
  return slot;
}

void KeldFleetPanel::RefreshSlotIcon_(ViewObjBase* view, int pos) {
  auto* slot = static_cast<FleetSlotWidget*>(view);
  slot->SlotPos = pos;
  // With a limit of 5 and three ships, positions 0 to 2 show ships, 3 and 4 are open but empty,
  // and 5 to 7 are locked. Position 5 asks for the level that unlocks a team of 6. The lock is
  // tested first, so it wins over a ship in the list.
  if (pos >= MaxShipC)
    slot->ShowLock(Format(UnlockStr, KeldFleetCaculator::GetTeamUnlockLv(pos + 1)));
  else if (pos >= std::ssize(ShipLs))
    slot->ShowUnlock();
  else
    slot->ShowShip(ShipLs[pos]);
  // Without the first test an empty place would match an empty CurShip and be marked.
  slot->SetSelect(slot->shipData && slot->shipData == CurShip);
}

void KeldFleetPanel::SelectSlotShip_(int /*pos*/, const Ship& ship) {
  if (!ship) return;
  ShipClickCb(ship);
  CurShip = ship;
  // The mark is worked out from CurShip in RefreshSlotIcon_, so it moves only when the page is
  // drawn again.
  pageView->ShowCurPage();
}

}  // namespace KeldSea
