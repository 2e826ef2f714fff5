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
  Text* words = box->Find<Text>("TalkTextObj/TalkText");
  const Vector2 room = box->Find("TalkTextObj")->element()->Size();
  TextStyle style;
  style.size = static_cast<float>(words->FontSize()), style.least = 29;
  style.width = room.x, style.height = room.y;
  float high = room.y;
  for (const std::string& line : lines) {
    const TextLayout set(Replace(line, "@", "\n"), style);
    style.size *= set.scale;
    high = std::max(high, std::ceil(set.size.y));
  }
  words->SetFontSize(RoundToInt(style.size));
  box->element()->SetHeight(box->element()->Size().y + high - room.y);
}
