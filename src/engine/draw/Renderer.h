// The one SDL renderer: of the window, or, without one, made when the first picture is asked for.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct SDL_Renderer;
class Object;

class Renderer {
 public:
  static SDL_Renderer* Get();  // nullptr before there is one
  static bool Open();          // without a window: the same drawing in memory; false when nothing can draw
  static void Close();

  struct Shot {
    int width = 0, height = 0;
    std::vector<uint8_t> rgba;  // rows from above
  };
  // Draws the frame as it stands now; with `only`, just that object and what hangs below it, cut to what is
  // seen.
  static Shot Take(const Object* only = nullptr);
  static float TimesOver();  // how often the last frame painted the screen
  static bool Save(const std::string& file, const std::vector<Shot>& sideBySide);
  static bool Save(const std::string& file, const Object* only = nullptr) { return Save(file, {Take(only)}); }
};
