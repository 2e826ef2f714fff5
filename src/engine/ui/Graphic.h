// What elements show: images and texts.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Resources.h"
#include "engine/ui/Element.h"

// The common part: a colour that can be set any number of times, and a picture that can be switched off
// alone.
class Graphic : public Component {
 public:
  void SetColor(Color color) { color_ = color; }
  const Color& GetColor() const { return color_; }
  void SetAlpha(float alpha) { color_.a = alpha; }
  void ResetColor() { color_ = own_; }  // the template's

 protected:
  friend struct UiAccess;
  friend struct DrawAccess;
  Color color_, own_;
};

class Image : public Graphic {
 public:
  void SetSprite(std::string_view path);  // a missing one shows a stand-in
  void SetSprite(const Sprite* sprite) { sprite_ = sprite; }
  const Sprite* GetSprite() const { return sprite_; }
  void SetNativeSize();

  enum class Filling { None, Left, Bottom, Round, Right, Top };
  void SetFilling(Filling from) { filling_ = from; }
  void SetFill(float share);  // 0 to 1, values outside are clamped, not a number is empty
  float Fill() const { return fill_; }
  void SetGray(float gray) { gray_ = gray; }  // 0 full colour to 1
  float Gray() const { return gray_; }
  void SetTiled(bool on) { tiled_ = on; }
  void SetKeepAspect(bool on) { keepAspect_ = on; }
  void SetMirrored(bool on) { mirrored_ = on; }
  void SetRoundMask(bool on) { round_ = on; }  // shows only what lies in the largest circle: portraits

  // Narrows what takes touches: only where the picture's alpha is 0.1 or more, or inside a polygon (own
  // units).
  void SetTouchByAlpha(bool on) { touchByAlpha_ = on; }
  void SetTouchArea(std::vector<Vector2> polygon) { touchArea_ = std::move(polygon); }

 private:
  friend struct UiAccess;
  friend struct DrawAccess;
  const Sprite* sprite_ = nullptr;  // none: a plain rectangle of its colour
  Filling filling_ = Filling::None;
  float fill_ = 1, gray_ = 0;
  bool tiled_ = false, keepAspect_ = false, mirrored_ = false, round_ = false, touchByAlpha_ = false;
  std::vector<Vector2> touchArea_;
};

// Chinese and other text, wrapped at its box's width. <color=#RRGGBB>, <color=name> and <size=n> nest and
// work in any text. Setting the same text again costs nothing.
class Text : public Graphic {
 public:
  enum class Align { Left, Center, Right };
  enum class Rise { Top, Middle, Bottom };

  void SetText(std::string_view text);
  const std::string& GetText() const { return text_; }
  std::string PlainText() const;  // without tags
  void SetFontSize(int size);
  int FontSize() const { return fontSize_; }
  void SetBold(bool on);
  void SetAlign(Align align, Rise rise);
  void SetLeastSize(int size);  // shrinks to fit its box, down to this; 0: it does not
  void SetShown(int chars);     // only the first n characters, tags and wrapping as for all; -1: all
  int CharCount() const;        // without tags
  void SetOutline(Color color, float width);

  Vector2 WantedSize() const;  // of the text within the box's width
  void FitHeight();            // the element's height follows the text now
  // Follows it always; with a width up to `widest` before it wraps. 0: never.
  void SetFit(bool width, bool height, float widest = 0);
  // The colour to draw for one that was asked for, by code or by a tag: on paper the theme's own.
  Color Readable(Color asked) const;

 private:
  friend struct UiAccess;
  friend struct DrawAccess;
  void Changed();
  bool waits_ = false;  // to be measured
  std::string text_;
  int fontSize_ = 28, least_ = 0, shown_ = -1;
  bool bold_ = false, fitWidth_ = false, fitHeight_ = false;
  Align align_ = Align::Center;
  Rise rise_ = Rise::Middle;
  Color outline_{0, 0, 0, 0};
  float outlineWidth_ = 0, widest_ = 0;
  unsigned version_ = 1;
  mutable std::shared_ptr<struct TextLayout> layout_;
};
