// Tells what an ability does.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SailorAbilityData;

class KeldSailorAbilityPreviewPanel : public KeldPanelBase {
 public:
  void Init(const Shared<SailorAbilityData>& ability, SimpleCallback exitCb = {});
  void RefreshInfo();
  void OnReturnClick();

  Shared<SailorAbilityData> AbilityData;
  SimpleCallback ExitCb;  // after it has closed

 protected:
  using KeldPanelBase::Init;

 private:
  Child<Text> txt_Name{this, "root/Popup/BG/Name"}, txt_Level{this, "root/Popup/BG/Level/Text"},
      txt_Status{this, "root/Popup/BG/Values/Status"}, txt_Value{this, "root/Popup/BG/Values/Cur"},
      txt_Info{this, "root/Popup/BG/Des"};
  Child<Button> btn_Cancel{this, "root/Popup/BG/Button_Cancel"};
};

}  // namespace KeldSea
