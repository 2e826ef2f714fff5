#include "ui/framework/talks/TalkBox.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Number.h"
#include "engine/draw/TextLayout.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Resources.h"
#include "engine/ui/Graphic.h"

// As the pictures name it; empty: his usual face.
static std::string MoodOf(const std::string& line) {
  const auto has = [&line](const char* words) { return line.find(words) != std::string::npos; };
  if (has("哈哈") || has("嘿嘿")) return "laughing";
  std::string last;  // how it ends tells most
  size_t end = 0;
  for (const char* sign : {"。", "！", "？", "…"})
    if (size_t at = line.rfind(sign); at != std::string::npos && at >= end) end = at, last = sign;
  if (last == "！") return "loud";
  if (last == "？") return "doubtful";
  if (line.find("！") != line.rfind("！")) return "loud";
  return has("……") ? "wistful" : "";
}

void TalkBox::Seat(Image* icon, const std::string& folder, const std::string& portrait,
                   const std::string& line) {
  const std::string bust = folder + "bust/" + portrait, moved = bust + "-" + MoodOf(line);
  icon->SetSprite(Resources::HasSprite(moved) ? moved : bust);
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
