// Asks before a sailor is turned back into what was invested: the sailor goes, a main role begins again at
// level 1.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldSailorData;

enum class SailorConvertType { NormalSailor = 0, LeadingSailor = 1 };

class SailorConvertPanel : public KeldPanelBase {
 public:
  void SetData(const Shared<KeldSailorData>& sailor);
  void Show();
  void OnCancel() { Kill(); }
  void OnConvert();

  Shared<KeldSailorData> sailorData;
  SailorConvertType ConvertType = SailorConvertType::NormalSailor;
  SimpleCallback ConvertCb;  // after the conversion

 protected:
  void Init() override;

 private:
  void ShowRefund_(Dic<std::string, int> refund);
  Child<Text> txt_Title{this, "root/Title/Text"}, txt_Hint{this, "root/Hint"};
  Child<Object> MatsFather{this, "root/Back/Items"}, fragSpot_{this, "root/Back/Frag"},
      CostMatsFather{this, "root/Cost/Items"};
  Child<Button> btn_Cancel{this, "root/CancelBtn"}, btn_Convert{this, "root/ConvertBtn"};
};

}  // namespace KeldSea
