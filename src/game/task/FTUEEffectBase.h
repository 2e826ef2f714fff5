// The script of one tutorial step. While it runs, the scene is guided: the player does only what the script
// asks for.
//
// Derive, begin in Start, follow in Update, and call Complete at the end. Made by Run, since a script may
// start with what needs its whole class.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class FTUEEffectBase : public Held {
 public:
  template <class T>
  static Shared<FTUEEffectBase> Run(SimpleCallback cb) {
    Shared<FTUEEffectBase> script = MakeHeld<T>();
    script->Begin_(std::move(cb));
    return script;
  }

  SimpleCallback EndCb;
  bool IsComplete = false;

  virtual void Start() {}
  virtual void Update() {}
  virtual void Complete();

 private:
  void Begin_(SimpleCallback cb);
};

}  // namespace KeldSea
