// Every widget, animation, effect and rule of movement on a few pages one can tap through.
#pragma once

class Gallery {
 public:
  static void Open();
};
