// One entry of the diary, told in full.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldLogData;

class KeldLogDetialPanel : public KeldPanelBase {
 public:
  void SetData(const Shared<KeldLogData>& entry);

  Shared<KeldLogData> LogData;
  SimpleCallback OKCb;

 protected:
  void Init() override;

 private:
  void OnOKClick_();
  Child<Text> txt_Intro{this, "root/Detail/ContentInfoBG/ContentInfo"};
  Child<Text> txt_Detail{this, "root/Detail/DataBG/Data"};
  Child<Button> btn_Ok{this, "root/Detail/Button_Ok"};
};

}  // namespace KeldSea
