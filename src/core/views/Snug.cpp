#include "core/views/Snug.h"

#include <algorithm>

#include "engine/ui/Template.h"
#include "engine/ui/Widgets.h"

static const Behaviour<Snug> behavesSnug{
    "Snug", [](Snug& snug, const Values& values) { snug.Least = values.Number("least"); }};

void Snug::Start() {
  Element* sheet = object()->element();
  const auto* list = object()->FindBelow<ScrollArea>();
  const float most = sheet->Size().y,
              spare = list->object()->element()->Size().y - list->Content()->element()->Size().y;
  sheet->SetHeight(std::clamp(most - spare, Least, most));
}
