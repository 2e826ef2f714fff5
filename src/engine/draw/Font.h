// The typeface of the game, regular and bold: measures in screen units, and draws glyphs into atlas pages.
#pragma once

#include <vector>

#include "engine/draw/Texture.h"

// Where a glyph stands in its atlas page, and how far its picture lies from its origin, in pixels.
struct GlyphPicture {
  Texture* texture = nullptr;  // none: nothing to draw
  float u0 = 0, v0 = 0, u1 = 0, v1 = 0;
  float left = 0, top = 0, width = 0, height = 0;
};

class Font {
 public:
  // How far the next character stands, as a share of the size. Logs once what the font lacks.
  static float Advance(char32_t letter, bool bold);
  // `outline` in pixels; 0: the glyph itself.
  static const GlyphPicture& Glyph(char32_t letter, bool bold, float pixels, float outline);
  // A white spot of the first atlas page, so that plain rectangles are drawn together with texts.
  static const GlyphPicture& White();
  static void NextFrame();  // makes room when the pages are full
  static void Close();
};
