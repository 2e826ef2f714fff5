#include "ui/framework/talks/TalkBox.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Number.h"
#include "engine/draw/TextLayout.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Graphic.h"

void TalkBox::Seat(Image* icon, const std::string& folder, const std::string& portrait) {
  icon->SetSprite(folder + "bust/" + portrait);
  if (auto* stir = icon->object()->Get<Animator>()) {
    stir->SetRealTime(true);
    stir->Play("Begin");
  }
}

void TalkBox::Fit(Object* box, const std::vector<std::string>& lines) {
  constexpr int Least = 29;
  Text* words = box->Find<Text>("TalkTextObj/TalkText");
  const Vector2 room = box->Find("TalkTextObj")->element()->Size();
  const auto missing = [&](int size) {
    TextStyle style;
    style.size = static_cast<float>(size), style.width = room.x;
    float high = 0;
    for (const std::string& line : lines)
      high = std::max(high, TextLayout(Replace(line, "@", "\n"), style).size.y);
    return std::ceil(high) - room.y;
  };
  int size = words->FontSize();
  while (size > Least && missing(size) > 0) --size;
  words->SetFontSize(size);
  Element* sheet = box->element();
  if (const float more = missing(size); more > 0) sheet->SetHeight(sheet->Size().y + more);
}
