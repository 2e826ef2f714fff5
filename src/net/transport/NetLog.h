// Every log line about a request, a reply or a platform login goes through here: who the player is stays out
// of the log, and long texts and lists, such as saves, are cut short.
#pragma once

#include <string>

#include "engine/base/Json.h"

class NetLog {
 public:
  static void Log(const Json& what, const std::string& tag = {});
  static Json Masked(const Json& value);  // without "uid", "openid", "name" and "nickname"
  static constexpr const char* Hidden = "***";
};
