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

  // While this is on, new waits in scaled time count fixed steps and end at the beginning of one, and so does
  // every clip that moves a collider: what happens then depends neither on the frame rate nor on the speed.
  static void CountInSteps(bool on);
  static bool CountsInSteps();
  static void RunStep();

 private:
  static void RunDue(bool ofSteps);
};
