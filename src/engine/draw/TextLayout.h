// A text set into lines: tags read, wrapped at the box's width, every character with its place.
//
// Measured in screen units from the font's own numbers, so a text breaks alike on every screen and also
// without a window. Chinese breaks between any two characters except before closing and behind opening marks;
// words and numbers stay whole while they fit on a line. Short texts break where their reader pauses.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Vector2.h"

class Text;

struct TextStyle {
  float size = 28, least = 0;  // least: shrinks to fit the box, down to this; 0: it does not
  bool bold = false;
  float width = 0, height = 0;      // of the box; width 0: only line breaks end a line
  float align = 0.5f, rise = 0.5f;  // where it stands in the box: (0, 1) is the upper left
};

struct TextLayout {
  struct Glyph {
    char32_t letter;
    float x, y;  // its origin on the base line, from the box's lower left
    float size;
    int index;    // how many characters stand before it
    bool tinted;  // by a tag; else in the text's own colour
    Color color;
  };

  TextLayout(std::string_view text, const TextStyle& style);
  // Of a text component in its box; made anew only when something has changed.
  static const TextLayout& Of(const Text& text);

  std::vector<Glyph> glyphs;  // blanks and line breaks have none
  std::string plain;          // without tags
  int chars = 0;              // of `plain`
  int lines = 0;
  Vector2 size;     // what the lines take
  float scale = 1;  // below 1 when it had to shrink

 private:
  friend struct DrawAccess;
  TextStyle style_;
  unsigned version_ = 0;  // of the Text it was made for
};
