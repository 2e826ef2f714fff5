// A player without a plan, for finding faults. He presses what can be pressed, by preference what he has
// pressed least; taps, drags, holds and types anywhere; and for a while now and then keeps to one heading, as
// one steers. The same seed touches alike. He gives up when a screen has no way on.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Random.h"
#include "engine/scene/Passes.h"

class Monkey {
 public:
  static constexpr double LongestStay = 240;   // seconds before one and the same screen
  static constexpr double LongestState = 540;  // in a state that is watched

  // What he leaves alone, by its path: a button that ends the game.
  static bool Spare(const char* path);
  // A state that screens may come and go in, but that must end: a battle, a clock that stands still.
  static bool Watch(const char* what, bool (*holds)());

  Monkey(double seconds, unsigned seed);
  void Play(std::vector<RawInput>& events);  // one frame
  double Played() const;
  bool IsDone() const;
  const std::string& DeadEnd() const { return deadEnd_; }  // empty while there is a way on
  std::string Report() const;                              // where the time went

 private:
  enum class Liking { Any, New, World, WayBack };
  void LookAround_();
  void Begin_(std::vector<RawInput>& events);
  void GoOn_(std::vector<RawInput>& events);
  bool Steer_();
  void Fiddle_();
  void Type_(std::vector<RawInput>& events);
  Liking Fancy_();
  int Rank_(const Object& widget, Liking liking);
  Vector2 Anywhere_();
  Vector2 AnyWidget_(Liking liking);
  bool OneIn_(int times) { return chance_.Range(0, times) == 0; }

  Random chance_;
  double seconds_, began_, resting_ = 0;
  Vector2 from_, to_;  // of the touch
  float hold_ = 0, pause_ = 0;
  int moves_ = 0, touches_ = 0;
  bool isDown_ = false;
  Vector2 heading_;  // none while he does not steer
  double moodEnds_ = 0;
  std::map<std::string, int> presses_;
  std::string door_;  // what he pressed last while no screen was open

  std::string screen_, deadEnd_;
  int looks_ = 0, stay_ = 0;
  std::map<std::string, int> states_, scenes_, screens_;  // seconds
};
