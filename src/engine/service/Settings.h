// Small values that are kept between runs, readable by the player's account only. Read as another kind than
// written, a key gives the default.
#pragma once

#include <string>
#include <string_view>

class Settings {
 public:
  static int GetInt(std::string_view key, int otherwise = 0);
  static float GetFloat(std::string_view key, float otherwise = 0);
  static std::string GetString(std::string_view key, std::string_view otherwise = {});
  static void SetInt(std::string_view key, int value);
  static void SetFloat(std::string_view key, float value);
  static void SetString(std::string_view key, std::string_view value);
  static bool Has(std::string_view key);
  static void Delete(std::string_view key);
};
