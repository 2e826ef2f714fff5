// The waits of all objects, looked at once a frame. Those that end in the same frame run in the order they
// were started.
#pragma once

#include "engine/scene/Object.h"

class Delays {
 public:
  static Delay Start(Object* owner, SimpleCallback action, float seconds, bool realTime);
  static void Stop(Object* owner, Delay delay);
  static void StopAll(Object* owner);
  static void Run();
};
