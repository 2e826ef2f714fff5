// The second mode's choice of a login channel, behind the tick for the agreements.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldAndroidLogin : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Login/AndroidLoginChannel";
  static KeldAndroidLogin* CreatMe(SimpleCallback cb);  // cb: the server has let the player in

 private:
  void Prepare_(SimpleCallback cb);
  void OnAgreeSwitch_();
  void OnTapLogin_();
  void OnWxLogin_();
  void OnWxInstalled_(bool installed);

  Child<Button> btn_TapLogin{this, "root/TapTapLoginBtn"};
  Child<Button> btn_WxLogin{this, "root/WxLoginBtn"};
  Child<Button> btn_Agreement{this, "root/InfoText/TapArea"};
  Child<Button> btn_AgreeSwitch{this, "root/InfoText/Choose"};
  Child<Object> go_Agree{this, "root/InfoText/Choose/Agree"};
  SimpleCallback SuccessCb;
};

}  // namespace KeldSea
