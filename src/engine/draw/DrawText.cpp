// How texts become shapes.
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Font.h"
#include "engine/draw/Window.h"
#include "engine/ui/TemplateStore.h"

namespace {
// Glyphs are made for few sizes: as on a still screen, and in small steps from there when something grows.
float GlyphPixels(float size, float scale) {
  float still = size * Window::PixelsPerUnit(), step = std::log(1.08f);
  return still * std::exp(step * std::round(std::log(std::max(size * scale, 0.1f) / still) / step));
}

// A text that stands upright and at its own size lies on whole pixels, so that it is sharp.
bool LiesStill(const Matrix& m) {
  float unit = Window::PixelsPerUnit();
  return std::fabs(m.a - unit) < 1e-3f && std::fabs(m.d + unit) < 1e-3f &&
         std::fabs(m.b) + std::fabs(m.c) < 1e-4f;
}
}  // namespace

const TextLayout& DrawAccess::Layout(const Text& text) {
  const Element* element = text.object()->element();
  Vector2 box = element ? element->Size() : Vector2{};
  const TextLayout* old = text.layout_.get();
  if (old && old->version_ == text.version_ && old->style_.width == box.x && old->style_.height == box.y)
    return *old;
  TextStyle style;
  style.size = static_cast<float>(text.fontSize_), style.least = static_cast<float>(text.least_);
  style.bold = text.bold_;
  style.width = box.x, style.height = box.y;
  style.align = static_cast<float>(text.align_) / 2, style.rise = 1 - static_cast<float>(text.rise_) / 2;
  text.layout_ = std::make_shared<TextLayout>(text.text_, style);
  text.layout_->version_ = text.version_;
  return *text.layout_;
}

void DrawAccess::Draw(const Text& text, const View& view, Brush& brush) {
  const TextLayout& layout = Layout(text);
  const Element* element = text.object()->element();
  if (!element || layout.glyphs.empty()) return;
  Rect own = element->OwnRect();
  Matrix m = view.toPixels * Matrix{1, 0, 0, 1, own.x, own.y};
  float scale = std::sqrt(std::fabs(m.a * m.d - m.b * m.c));
  if (scale <= 0) return;
  bool still = LiesStill(m);
  if (still) m.x = std::round(m.x), m.y = std::round(m.y);

  auto draw = [&](const TextLayout::Glyph& g, float outline, Color color) {
    // Most letters of a long list lie outside: their pictures are made when they are scrolled to.
    if (!brush.Sees(m, {g.x - g.size, g.y - g.size, 3 * g.size, 3 * g.size})) return;
    float pixels = GlyphPixels(g.size, scale);
    const GlyphPicture& p = Font::Glyph(g.letter, text.bold_, pixels, outline * pixels / g.size);
    if (!p.texture) return;
    color.a *= view.alpha;
    if (still) {
      Vector2 at = m.Point({g.x, g.y});
      Rect place{std::round(at.x) + p.left, -(std::round(at.y) - p.top + p.height), p.width, p.height};
      return brush.Quad(p.texture, false, Matrix{1, 0, 0, -1, 0, 0}, place, p.u0, p.v0, p.u1, p.v1, color);
    }
    float unit = g.size / pixels;
    Rect place{g.x + p.left * unit, g.y + (p.top - p.height) * unit, p.width * unit, p.height * unit};
    brush.Quad(p.texture, false, m, place, p.u0, p.v0, p.u1, p.v1, color);
  };
  bool outlined = text.outlineWidth_ > 0 && text.outline_.a > 0;  // then that is its ground
  auto readable = [&](Color asked) {
    return outlined ? TemplateStore::Readable(asked, text.outline_.g > 0.5f) : text.Readable(asked);
  };
  Color base = readable(text.color_), tag, tagDrawn = readable(tag);
  auto tinted = [&](Color asked) {
    if (!(asked == tag)) tag = asked, tagDrawn = readable(asked);
    return tagDrawn.WithAlpha(tagDrawn.a * base.a);
  };
  auto shown = [&](const TextLayout::Glyph& g) { return text.shown_ < 0 || g.index < text.shown_; };
  if (outlined)
    for (const auto& g : layout.glyphs)
      if (shown(g)) draw(g, text.outlineWidth_, text.outline_.WithAlpha(text.outline_.a * base.a));
  for (const auto& g : layout.glyphs)
    if (shown(g)) draw(g, 0, g.tinted ? tinted(g.color) : base);
}
