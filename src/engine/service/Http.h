// Form posts. Several may be under way; answers come on the main thread, in the order in which they arrive.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/base/Callback.h"

struct HttpReply {
  bool ok = false;  // a reply with status 200 to 299
  int status = 0;   // 0: none came
  std::string body;
  std::string error;  // what went wrong, when not ok
};

class Http {
 public:
  using Pairs = std::vector<std::pair<std::string, std::string>>;
  static void Post(const std::string& address, const Pairs& form, const Pairs& headers, float timeOut,
                   SimpleCallbackOf<const HttpReply&> callback);
};
