// What the login asks of the first mode's screens.
#pragma once

#include "core/Hook.h"

struct LoginHooks {
  static inline Hook<void()> OpenSaveList{"SaveLoadMgrPanel"};
};
