// What a player sees, for those who play without eyes: widgets by path or text, where they are, and the whole
// screen as text. Used by the script and the monkey (docs/playing.md).
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Json.h"
#include "engine/scene/Object.h"

struct Seen {
  // Visible objects whose path ends like this; `name[2]` keeps the second of those found so far.
  static std::vector<Object*> ByPath(std::string_view path);
  // Visible texts that show this, whole ones before those that only contain it.
  static std::vector<Object*> ByText(std::string_view text);
  static std::string TextOf(const Object* object);  // the first text on or below it, without tags
  static std::vector<Object*> Widgets();            // all that are visible and hear touches

  static Vector2 Middle(const Object* object);  // on the screen, in screen units
  // A tap on its middle reaches it, and it is not switched off. Otherwise `why` says what is in the way.
  static bool Usable(const Object* object, std::string* why = nullptr);
  static bool Uncovered(const Object* object, std::string* why = nullptr);  // also what takes no touches
  static void ScrollTo(const Object* object);

  static Json Tree();            // every visible object with its texts
  static std::string Summary();  // texts and buttons by screen, from the top one down
};
