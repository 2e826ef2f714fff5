#include "engine/ui/Graphic.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/TextLayout.h"
#include "engine/ui/TemplateStore.h"
#include "engine/ui/UiAccess.h"

// --- Image

void Image::SetSprite(std::string_view path) {
  const Sprite* sprite = Resources::GetSprite(path);
  sprite_ = sprite ? sprite : Resources::Missing();
}

void Image::SetNativeSize() {
  if (sprite_ && object()->element()) object()->element()->SetSize({sprite_->width, sprite_->height});
}

void Image::SetFill(float share) {
  fill_ = std::isnan(share) ? 0 : std::clamp(share, 0.0f, 1.0f);
}

// --- Text

void Text::Changed() {
  ++version_;
  UiAccess::Await(this);
}

void Text::SetText(std::string_view text) {
  if (text_ == text) return;
  text_ = text;
  Changed();
}

std::string Text::PlainText() const {
  return TextLayout::Of(*this).plain;
}
int Text::CharCount() const {
  return TextLayout::Of(*this).chars;
}

void Text::SetFontSize(int size) {
  if (size < 1 || size == fontSize_) return;
  fontSize_ = size;
  Changed();
}

void Text::SetBold(bool on) {
  if (on == bold_) return;
  bold_ = on;
  Changed();
}

void Text::SetAlign(Align align, Rise rise) {
  if (align == align_ && rise == rise_) return;
  align_ = align, rise_ = rise;
  Changed();
}

void Text::SetLeastSize(int size) {
  if (size == least_) return;
  least_ = size;
  Changed();
}

void Text::SetShown(int chars) {
  shown_ = chars;
}

void Text::SetOutline(Color color, float width) {
  outline_ = color, outlineWidth_ = width;
}

void Text::SetFit(bool width, bool height, float widest) {
  fitWidth_ = width, fitHeight_ = height, widest_ = widest;
  Changed();
}

Vector2 Text::WantedSize() const {
  TextStyle style;
  style.size = static_cast<float>(fontSize_);
  style.bold = bold_;
  const Element* e = object()->element();
  style.width = fitWidth_ ? widest_ : e ? e->Size().x : 0;
  // Rounded up, so that the box never breaks a line that it was measured by.
  Vector2 size = TextLayout(text_, style).size;
  return {std::ceil(size.x), std::ceil(size.y)};
}

void Text::FitHeight() {
  if (Element* e = object()->element()) e->SetHeight(WantedSize().y);
}

Color Text::Readable(Color asked) const {
  const Element* e = object()->element();
  return TemplateStore::Readable(asked, e && e->OnPaper());
}
