// The first mode's choice of a login channel on Apple's devices. Its TapTap button only closes it.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class IosLoginChannel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(SimpleCallback callback) { SuccessCB = std::move(callback); }
  SimpleCallback SuccessCB;

 protected:
  void Init() override;

 private:
  void OnTapLogin_();
  void OnAppleLogin_();

  Child<Button> TapLoginBtn{this, "TapTapLoginBtn"};
  Child<Button> AppleLoginBtnIoIosI{this, "AppleLoginBtn"};
};
