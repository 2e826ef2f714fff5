// The game's log lines. Levels count down: a message shows when its level is at most LogLv.
#pragma once

#include <string>

#include "engine/base/Json.h"

class tLog {
 public:
  static inline int LogLv = 3;

  // Anything that has a text: texts, numbers, JSON values. A tag makes a line of its own in front.
  static void Log(const Json& what, const std::string& tag = {}, int lv = 3);
  static void LogError(const Json& what, const std::string& tag = {});

  // Marks of authors in the code; they print nothing.
  static void LogRed(const Json&, int = 3) {}
  static void LogGreen(const Json&, int = 3) {}
  static void LogYellow(const Json&, int = 3) {}
};
