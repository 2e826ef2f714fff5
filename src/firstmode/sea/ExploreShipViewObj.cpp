#include "firstmode/sea/ExploreShipViewObj.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "core/views/ShipWake.h"
#include "core/views/SmoothMove.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Camera.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/sea/IslandViewObj.h"
#include "ui/framework/widgets/NavigationWidget.h"

void MapShipView::ShowWake() {
  ShipWake::CreateMe(object());
  object()->Add<SmoothMove>();
}

void ExploreShipViewObj::Start() {
  MapShipView::Start();
  constexpr float Hero = 1.35f;  // larger than life; what it touches stays the same
  Renderer->object()->SetLocalScale({Hero, Hero});
}

void ExploreShipViewObj::GetShipCommand() {
  const ControlMgr& control = Global::Main->Control;
  if (!control.GetPressDown() || StagioUtils::IsClickUI()) return;
  SetMove();
  Vector2 finger = Camera::Main()->ScreenToWorld(control.GetTouchPos());
  SfxManager::PlaySFX("Click", finger, true);
  ChangeDirection(Utils::GetAnim8DirTag((finger - GetPos()).Unit()));
  TouchAgain(finger);
}

void ExploreShipViewObj::MovingUpdate() {
  if (IsMoving) {
    Vector2 next = GetPos() + FleetCalculator::CalculateFleetSpeed(*this);
    if (CheckMapBoundary(next)) SetPos(next);
  }
  NavigationUpdate();
}

void ExploreShipViewObj::SetNavigation(Vector2 target) {
  CancelNavigation();
  NavTarget = target;
  navigation = NavigationWidget::CreatMe(object());
  NavigationUpdate();
}

void ExploreShipViewObj::CancelNavigation() {
  if (navigation) navigation->KillSelf();
}

void ExploreShipViewObj::NavigationUpdate() {
  if (navigation) navigation->SetRotation(NavTarget - GetPos(), GameConfig::dirUp);
}

void ExploreShipViewObj::ShipTrigger(Collider& collision) {
  const std::string& tag = collision.object()->Tag();
  if (tag == GameConfig::ObjectTag_Port) {
    tLog::Log("碰到港口了！");
    OnEnterPort(collision.Owner<PortViewObj>()->data);
  } else if (tag == GameConfig::ObjectTag_Village) {
    tLog::Log("碰到村庄了！");
    OnEnterVillage(collision.Owner<VillageViewObj>()->data);
  }
}

void NpcFleetView::ShipCollision(Collider& collision) {
  if (collision.object()->Tag() == GameConfig::ObjectTag_MyShip) OnMeetMyShip();
}
