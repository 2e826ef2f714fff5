// Raises the troop that a sailor leads on land.
#pragma once

#include "ui/sailor/SailorUpPanel.h"

namespace KeldSea {

class KeldTroopUpPanel : public SailorSkillUpPanel {
 public:
  void RefreshInfo() override;

 protected:
  const char* LvLimitHint_() const override { return "需要角色到达{0}级，才可升级此兵种。"; }
};

}  // namespace KeldSea
