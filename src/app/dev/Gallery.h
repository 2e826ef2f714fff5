// Every widget, animation, effect and rule of movement on a few pages one can tap through. A page is a
// template and the component that gives it life; add both to `Pages` in the source.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"

class Gallery : public Component {
 public:
  static void Open();

 protected:
  void Init() override;

 private:
  void Show(int page);
  Child<Object> tabs_{this, "bar/tabs"};
  Child<Text> title_{this, "title/Text"};
  std::vector<Ref<Button>> buttons_;
  Ref<Object> page_;
};
