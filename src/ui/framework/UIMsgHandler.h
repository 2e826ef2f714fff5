// A scene's UI as its own screens see it: they send it messages by name and know nothing else of it.
#pragma once

#include <string>

namespace KeldSea {

class UIMsgHandler {
 public:
  virtual ~UIMsgHandler() = default;
  virtual void HandleUIMsg(const std::string& msg) = 0;
  virtual void RegistUIHandler() = 0;
};

}  // namespace KeldSea
