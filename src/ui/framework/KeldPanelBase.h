// A panel that KeldUIManager opens by its type, one of each. The scene's clock stands while it is open.
//
// Derive, set it up in Init() and close it with Kill. What it shall show comes with an operation of its own,
// often an Init with parameters, which whoever opened it calls next.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "ui/framework/UIObjBase.h"

namespace KeldSea {

class KeldPanelBase : public UIObjBase {
 public:
  // The callback runs while the panel is still open. Panels that own others close those first, then call
  // this.
  virtual void Kill(SimpleCallback cb = {});

  std::string pKey;  // its type's name; empty during Init
};

}  // namespace KeldSea
