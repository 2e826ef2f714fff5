// The login of the distribution platform: who is logged in there, by id and nickname.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class TapTapMgr {
 public:
  static constexpr int ResultCode_Success = 0, ResultCode_Cancel = 1, ResultCode_Fail = 2;
  static inline std::string TapUserUID, TapUserNAME;  // empty while nobody is logged in

  static void Init();
  static void TapTapLogin(SimpleCallback_Int onResult);
  static void TapTapLogOut();
};
