#include "app/dev/story/Glance.h"

#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Widgets.h"

Glance::Glance() {
  for (Canvas* canvas : Canvas::Shown())
    for (Button* button : canvas->object()->GetAllBelow<Button>())
      if (Object* object = button->object(); object->Visible() && Canvas::Of(object) == canvas)
        buttons_.push_back({object, object->Path()});
}

Object* Glance::Any(std::initializer_list<std::string_view> buttons) const {
  for (std::string_view wanted : buttons)
    for (auto& [object, path] : buttons_) {
      bool fits = wanted[0] == '"' ? Seen::TextOf(object) == wanted.substr(1) : path.ends_with(wanted);
      if (fits && Seen::Usable(object)) return object;
    }
  return nullptr;
}
