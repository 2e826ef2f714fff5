// A skill beside its next level, only to read.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SailorAbilityData;

class KeldSailorSkillInfoPanel : public KeldPanelBase {
 public:
  void InitSeaSkill(const Shared<SailorAbilityData>& skill) { Show_(*skill, "root/Popup/Skill"); }
  void InitLandSkill(const Shared<SailorAbilityData>& skill) { Show_(*skill, "root/Popup/LandSkill"); }

 private:
  void Show_(const SailorAbilityData& skill, const char* block);
  void OnConfirm_() { Kill(); }
  Child<Button> btn_Confirm{this, "root/Popup/Confirm"};
};

}  // namespace KeldSea
