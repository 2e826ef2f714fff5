// A game without the lessons, for quick starts, tests and the simulation. The story goes on in such a game as
// in any other: where it waits for a lesson, that lesson's outcome is supplied from here.
#pragma once

#include <string>

#include "engine/base/Callback.h"

namespace KeldSea {

class SkippedTutorial {
 public:
  // Of a new game: home is the player's port, the first village is being built, all buttons and the story are
  // open.
  static void Skip();

  static void OnLessonDue(const std::string& stepId);  // a task has handed out one that will not run
  static void OnCaravanSent(SimpleCallback endCb);     // the first one counts as the lesson of trade

 private:
  static bool IsPast_(const std::string& stepId);
};

}  // namespace KeldSea
