// What a journey through the first mode's story need not earn: gold, reputation, ships, levels, crew and
// supplies. He touches no task, and gives no more ships than the fleet's reputation allows.
#pragma once

#include <string>

class FirstPatron {
 public:
  // "2110:3,2105:2": ships by id and level, the flagship first, each with that main gun. They take the place
  // of all but the first ship of the game.
  static void Muster(const std::string& ships, const std::string& gun);
  // Officers, crew, supplies and repairs.
  static void Refit();
  // What a step's status asks for, where that is gold, reputation or a level. Tells what he has given.
  static void Provide(const std::string& status);

 private:
  static void Staff_();
};
