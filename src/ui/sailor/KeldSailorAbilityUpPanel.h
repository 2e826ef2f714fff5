// Raises one of a sailor's three abilities.
#pragma once

#include "ui/sailor/SailorUpPanel.h"

namespace KeldSea {

class KeldSailorAbilityUpPanel : public SailorUpPanel {
 public:
  void Init(const Sailor& sailor, int slot, SimpleCallback exitCb);
  void RefreshInfo() override;
  void OnSkillUpClick();

  int AbiIndex = 0;

 protected:
  using SailorUpPanel::Init;
};

}  // namespace KeldSea
