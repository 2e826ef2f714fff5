// The first mode's choice of a login channel.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class AndroidLoginChannel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(SimpleCallback callback) { SuccessCB = std::move(callback); }
  SimpleCallback SuccessCB;  // the server has let the player in

 protected:
  void Init() override;

 private:
  void OnTapLogin_();
  void OnTapResult_(int result);
  void OnWxLogin_();
  void OnWxInstalled_(bool installed);

  Child<Button> TapLoginBtn{this, "TapTapLoginBtn"};
  Child<Button> WxLoginBtn{this, "WxLoginBtn"};
};
