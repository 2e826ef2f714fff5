/*
 * Furnishes the picture of a ship with its cabins, crew and equipment, and passes taps on them to
 * the fleet's UI. CabinManager chooses the view and the crew for a cabin, for the player's own
 * ships and for KeldShipData alike. ShipBodyView matches each cabin and slot to a spot of the body
 * by name and binds the record itself to the tap. isFreeze guards both the taps and the change of
 * ship.
 */
#include "firstmode/fleet/ShipBodyView.h"

#include "config/GameConfig.h"
#include "core/Global.h"
#include "core/views/SpriteButton.h"
#include "engine/draw/Picture.h"
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/port/workshop/EquipmentWidget.h"
#include "firstmode/records/SailorData.h"
#include "game/fleet/KeldShipData.h"

CabinBase* CabinManager::CreatCabin(const ShipData* ship, const CabinData& cabin, Object* spot,
                                    SimpleCallback onClick) {
  // Engine cabins have a view for each engine type, so the type is joined to the id; other cabins
  // go by their type alone.
  const std::string id = cabin.Type == GameConfig::EngCabin ? cabin.Type + cabin.EngineeType : cabin.Type;
  CabinBase* view = CabinBase::CreateCabin(id, CabinCrew::OfFirstMode(cabin.Role ? cabin.Role->cid : ""),
                                           spot, std::move(onClick));
  // Creation may yield no view and the ship may be null, and both are allowed. The gun is drawn
  // only when the cannon slot holds one.
  if (view && ship && cabin.Type == GameConfig::CannonCabin)
    if (auto cannon = ship->GetCannonSlotData())
      view->ShowCannon(GameConfig::EquipCfg[cannon->Id].Str("icon"));
  return view;
}

CabinBase* CabinManager::KeldCreatCabin(const KeldSea::KeldShipData& ship, const std::string& cabinType,
                                        Object* spot, SimpleCallback onClick) {
  // Only the captain's cabin shows a particular person; every other cabin gets the plain sailor.
  const std::string crew = cabinType == GameConfig::CapCabin ? ship.Cap : CabinCrew::PlainSailor;
  return CabinBase::CreateCabin(cabinType, CabinCrew::OfSecondMode(crew), spot, std::move(onClick));
}

CabinBase* CabinManager::KeldEnginCabin(const KeldSea::KeldShipData& ship, const std::string& engineType,
                                        Object* spot, SimpleCallback onClick) {
  return KeldCreatCabin(ship, GameConfig::EngCabin + engineType, spot, std::move(onClick));
}

// --- Cabins and equipment

Object* ShipBodyView::SpotOf_(const std::string& kind, size_t index) const {
  // Spots are numbered from 0 within their kind, so the second of a kind ends in 1. A body without
  // that spot gives null, and Furnish_ then leaves the cabin or slot undrawn.
  return ShipBodyObj->FindOptional(Format("body/{0}{1}", kind, index));
}

void ShipBodyView::Furnish_() {
  for (auto& [kind, cabins] : shipData->CabinDic)
    for (size_t i = 0; i < cabins.size(); ++i)
      if (Object* spot = SpotOf_(kind, i)) InitCabin_(*spot, cabins[i]);
  for (auto& [kind, slots] : shipData->SlotDic)
    for (size_t i = 0; i < slots.size(); ++i)
      if (Object* spot = SpotOf_(kind, i)) InitSlot_(*spot, slots[i]);
}

void ShipBodyView::InitCabin_(Object& spot, const Shared<CabinData>& cabin) {
  const SimpleCallback open{this, &ShipBodyView::OnCabinClick, cabin};
  // The spot and the cabin's view get the same action, so a tap on either opens the cabin.
  // GetOrAdd keeps a spot from getting a second button.
  spot.GetOrAdd<SpriteButton>()->onClick = open;
  // Only the drawing is turned off; ShowLvUpHint_ still takes the picture's size to place its
  // hint.
  spot.Find<Picture>("")->SetEnabled(false);
  ShowLvUpHint_(spot, shipData->CanCabinLvUp(*cabin));
  // A cargo cabin is not marked when nobody is in it.
  ShowEmptyMark_(spot, !cabin->Role && cabin->Type != GameConfig::CargoCabin);
  if (auto* view = CabinManager::CreatCabin(shipData.get(), *cabin, &spot, open))
    CabinList.emplace_back(view);
}

void ShipBodyView::ShowLvUpHint_(Object& spot, bool isShown) {
  auto* hint = spot.GetBelow<LvUpHintWidget>();
  // Created when first needed and afterwards only switched on or off, so a spot never gathers
  // several hints.
  if (!hint && isShown) {
    const Vector2 size = spot.Find<Picture>("")->Size();
    hint = LvUpHintWidget::CreatMe(&spot);
    // Half the width and minus half the height from the spot's origin: a picture of 200 by 100
    // puts the hint at (100, -50).
    hint->SetLocalPos(size.x / 2, -size.y / 2);
    hint->SetOrder(1001);
  }
  if (hint) hint->object()->SetActive(isShown);
}

void ShipBodyView::ShowEmptyMark_(Object& spot, bool isShown) {
  Object* mark = spot.FindOptional("SailorIcon");
  if (!mark) {
    mark = StagioUtils::CreateObj(SailorEmptyIcon, &spot);
    // Raised only on creation. Each part keeps its place among the others, so 5 becomes 305; doing
    // this on every call would add another 300 each time.
    for (Picture* part : mark->GetAllBelow<Picture>()) part->SetOrder(part->Order() + 300);
  }
  mark->SetActive(isShown);
}

void ShipBodyView::InitSlot_(Object& spot, const Shared<ShipSlotData>& slot) {
  // An empty slot can be tapped too; only the icon depends on there being equipment.
  spot.GetOrAdd<SpriteButton>()->onClick = {this, &ShipBodyView::OnSlotClick, slot};
  if (slot->Equip) AddEquip_(&spot, equipmentPath, EquipmentWidget::IconPath + slot->Equip->Cfg.Str("icon"));
}

// --- Taps. While a ship slides away its spots belong to another ship than shipData, so frozen means deaf.

void ShipBodyView::OnCabinClick(const Shared<CabinData>& cabin) {
  if (isFreeze) return;
  Root->SetActive(false);
  // The tapped cabin is noted before the panel opens, so it is already known to whatever the panel
  // sets off.
  curCabin = cabin;
  Global::fleetMain->fleetUI->OpenCabinPanel(cabin, shipData);
}

void ShipBodyView::OnSlotClick(const Shared<ShipSlotData>& slot) {
  if (!isFreeze) Global::fleetMain->fleetUI->OnSlotClick(slot);
}

void ShipBodyView::ChangeShipBody(const Shared<ShipData>& ship, bool isLeft, SimpleCallback onComplete) {
  tLog::Log("展示" + ship->ID + "舰船");
  // A request during a slide is dropped: shipData stays as it was and onComplete is not called, so
  // a caller must not count on hearing back.
  if (isFreeze) return;
  // Set before the slide begins, which is why taps stay blocked until the spots match this ship
  // again.
  shipData = ship;
  Slide_(isLeft, std::move(onComplete));
}
