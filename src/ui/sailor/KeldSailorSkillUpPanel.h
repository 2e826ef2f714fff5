// Raises a sailor's skill, for battles at sea or on land: what it does now, and what it will do.
#pragma once

#include "ui/sailor/SailorUpPanel.h"

namespace KeldSea {

class KeldSailorSkillUpPanel : public SailorSkillUpPanel {
 public:
  void RefreshInfo() override;

 protected:
  const char* LvLimitHint_() const override { return "需要角色到达{0}级，才可升级此技能。"; }
};

}  // namespace KeldSea
