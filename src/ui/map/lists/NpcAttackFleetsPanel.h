// The war fleets of computer nations that besiege a port, each as it would enter a battle.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class AttackNpcWarFleetData;

class NpcAttackFleetsPanel : public KeldPanelBase {
 public:
  SimpleCallback ExitCb;

  void ShowFleets(const std::vector<Shared<AttackNpcWarFleetData>>& attackNpcs);
  void OnExit();

 protected:
  void Init() override;

 private:
  Child<Object> FleetsFather{this, "root/Popup/scroll/List/mask/Content"};
  Child<Button> btn_Exit{this, "root/Popup/ReturnBtn"};
};

}  // namespace KeldSea
