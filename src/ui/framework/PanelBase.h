// A panel of the first mode. UIManager opens it by its type, one of each, and forgets it however it goes.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Callback.h"

class PanelBase : public ViewObjBase {
 public:
  void SetSortingOrder(int so);
  virtual void Kill(SimpleCallback cb = {});  // the callback runs first
  virtual void OnKill() { KillCallback(); }   // once its object has gone

  std::string pKey;             // its type's name; empty during Init
  SimpleCallback KillCallback;  // for whoever opened it

 protected:
  void OnDestroyed() override;
};
