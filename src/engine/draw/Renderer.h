// The one SDL renderer: of the window, or, without one, made when the first picture is asked for.
#pragma once

#include <string>

struct SDL_Renderer;
class Object;

class Renderer {
 public:
  static SDL_Renderer* Get();  // nullptr before there is one
  static bool Open();          // without a window: the same drawing in memory; false when nothing can draw
  static void Close();

  // Draws the frame as it stands now into a PNG; with `only`, just that object and what hangs below it.
  static bool Save(const std::string& file, const Object* only = nullptr);
};
