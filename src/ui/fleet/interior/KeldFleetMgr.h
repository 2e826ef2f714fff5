// The ships' interior as an object of the running scene: a small world with a camera of its own, far from
// everything else. While it is open the scene behind takes no touches. GameMain's fleet loaders make it.
#pragma once

#include "core/views/ViewObjBase.h"
#include "ui/fleet/interior/KeldFleetMain.h"

namespace KeldSea {

class KeldFleetMgr : public ViewObjBase {
 public:
  static constexpr Vector2 Pos{10000, 10000};

  // Empty until one of FleetMain's set-ups has run. quitCb comes when the player leaves.
  static KeldFleetMgr* CreatMe(SimpleCallback quitCb);
  void OnQuit();

  Shared<KeldFleetMain> FleetMain;
  SimpleCallback QuitCb;

 protected:
  void FixedUpdate() override;  // the scene's own pass stands still behind the panels
  void OnDestroyed() override;
};

}  // namespace KeldSea
