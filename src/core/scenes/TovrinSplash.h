// The maker's logo: its clip plays by itself, then the callback runs and the logo goes.
#pragma once

#include "core/views/ViewObjBase.h"

class TovrinSplash : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/UI/TovrinSplash";
  static TovrinSplash* CreateMe(SimpleCallback callback);

 protected:
  void Init() override;

 private:
  void OnAnimEnd_();
  SimpleCallback cb_;
};
