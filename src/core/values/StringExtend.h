// The other names of ParseInt and its like in engine/base/Number.h, which most of the code calls. The strict
// forms throw ParseError, the forms that end in Try answer false and 0.
#pragma once

#include "engine/base/Number.h"

class StringExtend {
 public:
  static int PInt(std::string_view text) { return ParseInt(text); }
  static long long PLong(std::string_view text) { return ParseLong(text); }
  static float PFloat(std::string_view text) { return ParseFloat(text); }
  static bool PBool(std::string_view text) { return ParseBool(text); }
  static bool PIntTry(std::string_view text, int& value) { return TryInt(text, value); }
  static bool PFloatTry(std::string_view text, float& value) { return TryFloat(text, value); }
  static bool PBoolTry(std::string_view text, bool& value) { return TryBool(text, value); }
};
