#include "game/sea/scene/KeldExploreShipViewObj.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Camera.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/widgets/NavigationWidget.h"

namespace KeldSea {

static constexpr Vector2 Up{0, 1};

void KeldExploreShipViewObj::Start() {
  StopMoving();
  shipRender = Renderer;
  constexpr float Hero = 1.45f;  // larger than life; what it touches stays the same
  Renderer->object()->SetLocalScale({Hero, Hero});
}

// --- Steering

void KeldExploreShipViewObj::GetShipCommand() {
  const ControlMgr& control = Global::Main->Control;
  const bool isBelowDeck = !Camera::Main()->Picks();
  if (isAuto || isBelowDeck || !control.GetPressDown() || StagioUtils::IsClickUI()) return;
  Vector2 finger = Camera::Main()->ScreenToWorld(control.GetTouchPos());
  SetMove();
  SfxManager::PlaySFX("Click", finger, true);
  ChangeDirection(Utils::GetAnim8DirTag((finger - GetPos()).Unit()));
  if (!KeldSeaMain::me->TimerPause) TouchAgain(finger);
}

void KeldExploreShipViewObj::SetAutoMove(Vector2 target) {
  isAuto = true;
  SetMove();
  ChangeDirection(Utils::GetAnim8DirTag((target - GetPos()).Unit()));
}

void KeldExploreShipViewObj::MovingUpdate() {
  CheckPos();
  if (IsMoving) {
    KeldPlayerGameData::Me->FleetData->SetShipDir(CurDir);  // the speed follows from the record
    Vector2 next = GetPos() + KeldFleetCaculator::CalculateSailSpeed() * KeldConfig::KnotUnit;
    if (CheckMapBoundary(next)) SetPos(next);
  }
  if (isNavigation && navigation) navigation->SetRotation(NavTarget - GetPos(), Up);
}

// --- The arrow that points where the fleet is bound

void KeldExploreShipViewObj::SetNavigation(float x, float y) {
  if (navigation) navigation->KillSelf();
  NavTarget = {x, y};
  navigation = NavigationWidget::CreatMe(object());
  navigation->SetRotation(NavTarget - GetPos(), Up);
  isNavigation = true;
}

void KeldExploreShipViewObj::CancelNavigation() {
  isNavigation = false;
  if (navigation) navigation->KillSelf();
  navigation = nullptr;
}

Object* KeldExploreShipViewObj::GetBody() const {
  return object()->Find("body");
}

void KeldExploreShipViewObj::ShipTrigger(Collider& collision) {
  if (collision.object()->Tag() != "Port") return;
  tLog::Log("碰到港口了！");
  if (auto* port = collision.Owner<KeldPortViewObj>()) OnEnterPort(port->data);
}

}  // namespace KeldSea
