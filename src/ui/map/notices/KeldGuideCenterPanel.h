// The list of help topics.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldGuideCenterPanel : public KeldPanelBase {
 public:
  static const Dic<std::string, ShowHelpType> HelpTypeDic;  // by the name of its button

  SimpleCallback CloseCallback;
  SimpleCallbackOf<ShowHelpType> ShowHelpCallback;

  void OnGuidBtnClick(std::string name);
  void OnCloseClick();

 protected:
  void Init() override;

 private:
  Child<Object> ts_GuideList{this, "root/GuideList"};
  Child<Button> btn_Close{this, "root/CancelButton"};
};

}  // namespace KeldSea
