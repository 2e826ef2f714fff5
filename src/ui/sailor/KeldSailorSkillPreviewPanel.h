// Tells what a skill does.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SailorAbilityData;

class KeldSailorSkillPreviewPanel : public KeldPanelBase {
 public:
  void Init(const Shared<SailorAbilityData>& skill, SimpleCallback exitCb = {});
  void OnReturnClick();

  Shared<SailorAbilityData> AbilityData;
  SimpleCallback ExitCb;  // after it has closed

 protected:
  using KeldPanelBase::Init;

 private:
  Child<Text> txt_Title{this, "root/Popup/BG/Title/Text"}, txt_Name{this, "root/Popup/BG/Cur/Name"},
      txt_Level{this, "root/Popup/BG/Cur/Level"}, txt_Info{this, "root/Popup/BG/Cur/Des"},
      txt_Cool{this, "root/Popup/BG/Cur/Cool"}, txt_Pow{this, "root/Popup/BG/Cur/Pow"};
  Child<Button> btn_Cancel{this, "root/Popup/BG/Button_Cancel"};
};

}  // namespace KeldSea
