/*
 * Builds the ship with its sea and sky, moves it with the finger and swaps it for the next one.
 * Open_ comes first, since dragging, zooming and sliding use Root and ShipBodyObj. MakeBody_ and
 * RefreshShow both end in the heir's Furnish_, which fills the lists through AddCabin_ and
 * AddEquip_. During a slide isFreeze holds off drag and zoom until Arrive_.
 */
#include "core/views/cabins/ShipBodyBase.h"

#include <algorithm>

#include "core/ControlMgr.h"
#include "core/Global.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Canvas.h"

void ShipBodyBase::AimCamera(Camera& camera) {
  constexpr float Size = 4.8f, Height = 1280;  // on the least screen; taller ones show more sky and sea
  // A screen 1600 high gets 4.8 * 1600 / 1280 = 6, so the scale in pixels stays the same.
  camera.SetSize(Size * Canvas::ScreenSize().y / Height);
  camera.object()->SetLocalPos({0, -1.72f});
}

void ShipBodyBase::Open_(Object* parent) {
  Root = Object::Make("FleetViewRoot", parent);
  Root->SetLocalPos(OffsetPos);
  SeaObj = StagioUtils::CreateObj(SeaObjPath, Root.Get());
  SkyObj = StagioUtils::CreateObj(SkyObjPath, parent);
  MakeBody_(orignXpos);
}

void ShipBodyBase::MakeBody_(float x) {
  ShipBodyObj = StagioUtils::CreateObj(BodyPath_(), Root.Get());
  ShipBodyObj->SetLocalPos({x, 0});
  ShipBodyObj->SetLocalScale(normalShipSize);
  // Only forgotten, not destroyed: in a slide the old cabins leave with the old body, which
  // Arrive_ destroys.
  CabinList.clear();
  EquipList.clear();
  Furnish_();
}

void ShipBodyBase::RefreshShow() {
  for (auto& cabin : std::exchange(CabinList, {})) cabin->KillSelf();
  for (auto& piece : std::exchange(EquipList, {})) piece->Destroy();
  Furnish_();
}

CabinBase* ShipBodyBase::AddCabin_(Object* spot, const std::string& cabinId, const CabinCrew& crew,
                                   SimpleCallback onClick) {
  if (auto* placeholder = spot->Get<Picture>()) placeholder->SetEnabled(false);
  CabinBase* cabin = CabinBase::CreateCabin(cabinId, crew, spot, std::move(onClick));
  if (cabin) CabinList.emplace_back(cabin);
  return cabin;
}

void ShipBodyBase::AddEquip_(Object* spot, const std::string& res, const std::string& sprite) {
  EquipList.emplace_back(StagioUtils::CreateObj(res, spot));
  EquipList.back()->Find<Picture>("")->SetSprite(sprite);
}

// --- The player's hand

void ShipBodyBase::ViewUpdate() {
  for (auto& cabin : CabinList)
    if (cabin && cabin->object()->Visible()) cabin->CabinUpdate();
  if (isFreeze || !Global::Control) return;
  Vector2 drag = Global::Control->GetDeltaPos() * smoothRat, root = Root->LocalPos(),
          body = ShipBodyObj->LocalPos();
  // Up and down moves the whole root, sea included; sideways only the ship moves.
  Root->SetLocalPos({root.x, std::clamp(root.y + drag.y, minY, maxY)});
  ShipBodyObj->SetLocalPos({std::clamp(body.x + drag.x, shipMinX, shipMaxX), body.y});
}

void ShipBodyBase::Zoom_(float by) {
  // From 0.6 the steps up give 0.75, 0.9 and then 1, cut by the limit.
  if (!isFreeze)
    ShipBodyObj->SetLocalScale(std::clamp(ShipBodyObj->LocalScale().x + by, minShipSize, maxShipSize));
}

void ShipBodyBase::Reset() {
  ShipBodyObj->SetLocalScale(normalShipSize);
  Root->SetLocalPos(OffsetPos);
}

// --- The next ship

void ShipBodyBase::Slide_(bool fromLeft, SimpleCallback onComplete) {
  isFreeze = true;
  Reset();
  // Kept before MakeBody_ puts the new body into ShipBodyObj. The heir must already show the new
  // ship, as MakeBody_ asks it for path and furnishing.
  Ref<Object> oldBody = ShipBodyObj;
  MakeBody_(fromLeft ? minXPos : maxXPos);
  Tween::LocalMoveX(oldBody.Get(), fromLeft ? maxXPos : minXPos, changeTime);
  Tween::LocalMoveX(ShipBodyObj.Get(), orignXpos, changeTime)
      .OnEnd({this, &ShipBodyBase::Arrive_, oldBody, std::move(onComplete)});
}

void ShipBodyBase::Arrive_(Ref<Object> oldBody, SimpleCallback onComplete) {
  oldBody->Destroy();
  // Still frozen here. A callback that fails is logged and returns, so the freeze is lifted all
  // the same.
  onComplete();
  isFreeze = false;
}
