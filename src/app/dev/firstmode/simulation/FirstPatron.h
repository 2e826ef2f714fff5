// What a journey through the first mode's story need not do by taps: hire, stock, mend, and wait for what a
// step asks for. He touches no task, and gives no ships: those are earned (FirstSteward).
#pragma once

#include <string>

class FirstPatron {
 public:
  // Officers, crew, supplies and repairs.
  static void Refit();
  // What a step's status asks for, where that is gold, reputation or a level. Tells what he has given.
  static void Provide(const std::string& status);

 private:
  static void Staff_();
};
