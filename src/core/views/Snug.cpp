#include "core/views/Snug.h"

#include <algorithm>

#include "engine/ui/Template.h"
#include "engine/ui/Widgets.h"

static const Behaviour<Snug> behavesSnug{
    "Snug", [](Snug& snug, const Values& values) { snug.Least = values.Number("least"); }};

void Snug::Start() {
  most_ = object()->element()->Size().y;
}

void Snug::LateUpdate() {
  Element* sheet = object()->element();
  const auto* list = object()->FindBelow<ScrollArea>();
  const float lacking = list->Content()->element()->Size().y - list->object()->element()->Size().y;
  sheet->SetHeight(std::clamp(sheet->Size().y + lacking, std::min(Least, most_), most_));
}
