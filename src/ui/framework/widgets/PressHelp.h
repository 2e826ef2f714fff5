// What darkens under a finger, and explains itself in a bubble while it is held.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class WidgetHelpInfo;

class PressHelp : public ViewObjBase {
 public:
  static constexpr Color DarkColor{0.5f, 0.5f, 0.5f, 1};
  std::string Info;

 protected:
  // `pressed` hears the finger, the bubble opens at `helpPos`, `parts` darken.
  void Watch(Object* pressed, Object* helpPos, std::vector<Ref<Graphic>> parts);

 private:
  void Darken(Object*);
  void Brighten(Object*);
  void ShowHelp(Object*);
  void HideHelp(Object*);
  Ref<Object> helpPos_;
  std::vector<Ref<Graphic>> parts_;
  std::vector<Color> colors_;  // while they are dark: their own
  Ref<WidgetHelpInfo> widgetHelp_;
};

}  // namespace KeldSea
