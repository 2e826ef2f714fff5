// Login with a typed account, in builds of the sub-channel "DEV".
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldDebugLogin : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Login/DebugLoginPanel";
  static constexpr const char* DebugAccountKey = "DebugAccountKey";  // a stored setting
  static KeldDebugLogin* CreatMe(SimpleCallback cb);

 private:
  void OnLogin_();

  Child<InputField> AccountInput{this, "Input"};
  Child<Button> LoginBtn{this, "LoginBtn"};
  SimpleCallback callback;
};

}  // namespace KeldSea
