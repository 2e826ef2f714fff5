// The game's page in the platform's store, and the one request to rate it there. The address is a setting.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class OpenURLMgr {
 public:
  static constexpr const char* AppraiseKey = "HasAppraise";  // a stored setting: asked already
  static std::string CustomerUrl();
  static std::string AppraiseUrl() { return CustomerUrl() + "/review"; }

  static void CallUs();
  static void GiveStar();
  static void Appraise(SimpleCallback callback);
};
