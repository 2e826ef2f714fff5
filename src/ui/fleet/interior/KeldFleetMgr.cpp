/*
 * Makes the interior's scene object, drives its updates, and keeps the main camera from picking
 * until OnQuit reports the exit and takes everything down.
 */
#include "ui/fleet/interior/KeldFleetMgr.h"

#include "core/GameMain.h"
#include "engine/draw/Camera.h"

namespace KeldSea {

KeldFleetMgr* KeldFleetMgr::CreatMe(SimpleCallback quitCb) {
  Camera::Main()->SetPicks(false);
  auto* mgr = Object::Make("KeldFleetMgr")->Add<KeldFleetMgr>();
  mgr->SetPos(Pos);
  mgr->QuitCb = std::move(quitCb);
  mgr->FleetMain = MakeHeld<KeldFleetMain>(mgr->object(), SimpleCallback{mgr, &KeldFleetMgr::OnQuit});
  return mgr;
}

void KeldFleetMgr::FixedUpdate() {
  FleetMain->FleetMainUpdate();
}

void KeldFleetMgr::OnQuit() {
  QuitCb();
  Camera::Main()->SetPicks(true);
  FleetMain->Kill();
  KillSelf();
}

void KeldFleetMgr::OnDestroyed() {
  // FleetMain must still be set here, since it tells me which object is leaving.
  KeldFleetMain::me.Leave(FleetMain.get());
  FleetMain = nullptr;  // it holds the way back here
}

}  // namespace KeldSea
