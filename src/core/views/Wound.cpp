#include "core/views/Wound.h"

#include "engine/ui/Template.h"

static const Behaviour<Wound> behavesWound{
    "Wound", [](Wound& wound, const Values& values) { wound.Below = values.Number("below"); }};

void Wound::Show(const Object& monster, int left, int whole) {
  for (const auto* wound : monster.GetAllBelow<Wound>())
    wound->object()->SetActive(static_cast<float>(left) < wound->Below * static_cast<float>(whole));
}
