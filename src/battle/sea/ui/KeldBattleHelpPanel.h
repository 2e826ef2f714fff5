// How a sea battle goes, in four pictures.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldBattleHelpPanel : public KeldPanelBase {
 public:
  static constexpr int PageCount = 4;
  using KeldPanelBase::Init;
  void Init(SimpleCallback exitCb);

  int CurPage = 0;

 private:
  void Turn_(int pages);
  void OnExit_();
  Child<Image> HelpImage_{this, "HelpImage"};
  Child<Button> btn_Left_{this, "LeftPageButton"}, btn_Right_{this, "RightPageButton"},
      btn_Exit_{this, "OKButton"};
  SimpleCallback ExitCb_;
};

}  // namespace KeldSea
