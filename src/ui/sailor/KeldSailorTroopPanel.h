// Tells what a troop is worth: a sailor's, or one of the monsters that stand against it.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldSailorData;

class KeldSailorTroopPanel : public KeldPanelBase {
 public:
  void SetData(int level, const Shared<KeldSailorData>& sailor, const std::string& troopId);
  void SetMonsterData(const std::string& troopId, int level, int count);

  int Level = 0, TeamCount = 0;
  std::string SoldierID;
  Shared<KeldSailorData> SailorData;  // none: a monster

 protected:
  void Init() override;

 private:
  void OnConfirm_() { Kill(); }
  Child<Object> card_{this, "root/Popup/BG/Card"};
  Child<Button> btn_Confirm{this, "root/Popup/BG/Button_Cancel"};
};

}  // namespace KeldSea
