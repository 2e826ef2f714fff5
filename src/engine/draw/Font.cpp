#include "engine/draw/Font.h"

#include <ft2build.h>

#include <algorithm>
#include <cstring>
#include <unordered_map>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Resources.h"

namespace {
constexpr int PageSize = 1024, MostPages = 8;

// One typeface file, or the other one when it is missing.
struct Face {
  FT_Face face = nullptr;
  std::unordered_map<char32_t, float> advances;
  int pixels64 = 0;
};

// A page fills in rows from above; each row is as high as its highest glyph.
struct GlyphPage {
  std::unique_ptr<Texture> texture = std::make_unique<Texture>(PageSize, PageSize);
  int x = 8, y = 0, rowHeight = 8;

  bool Place(int width, int height, int& left, int& top) {
    if (x + width > PageSize) x = 0, y += rowHeight, rowHeight = 0;
    if (y + height > PageSize) return false;
    left = x, top = y;
    x += width;
    rowHeight = std::max(rowHeight, height);
    return true;
  }
};

struct Fonts {
  FT_Library library = nullptr;
  FT_Stroker stroker = nullptr;
  Face faces[2];
  std::vector<GlyphPage> pages;
  std::unordered_map<uint64_t, GlyphPicture> glyphs;
  GlyphPicture white;
  bool opened = false, full = false;

  void Open();
  void AddPage();
  GlyphPicture Draw(Face& face, char32_t letter, int pixels64, int outline64);
  void Close();
};
Fonts fonts;

void Fonts::Open() {
  if (opened) return;
  opened = true;
  if (FT_Init_FreeType(&library)) return LogError("FreeType cannot start");
  const char* names[2] = {"LXGWWenKai-Regular.ttf", "LXGWWenKai-Bold.ttf"};
  for (int i = 0; i < 2; ++i)
    for (const std::string& folder :
         {Resources::Folder() + "/fonts/", std::string("/usr/share/fonts/truetype/lxgw-wenkai/")})
      if (!faces[i].face && FT_New_Face(library, (folder + names[i]).c_str(), 0, &faces[i].face))
        faces[i].face = nullptr;
  for (int i = 0; i < 2; ++i) {
    if (!faces[i].face) LogError(std::string("Font ") + names[i] + " is missing");
    if (!faces[i].face && faces[1 - i].face) {
      faces[i].face = faces[1 - i].face;
      FT_Reference_Face(faces[i].face);
    }
  }
  FT_Stroker_New(library, &stroker);
}

void Fonts::AddPage() {
  GlyphPage page;
  uint8_t spot[7 * 7 * 4];  // and a clear edge
  std::memset(spot, 255, sizeof spot);
  page.texture->Write(0, 0, 7, 7, spot);
  pages.push_back(std::move(page));
}

GlyphPicture Fonts::Draw(Face& face, char32_t letter, int pixels64, int outline64) {
  GlyphPicture picture;
  if (!face.face) return picture;
  if (face.pixels64 != pixels64) FT_Set_Char_Size(face.face, 0, face.pixels64 = pixels64, 72, 72);
  FT_Glyph glyph = nullptr;
  if (FT_Load_Char(face.face, letter, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) ||
      FT_Get_Glyph(face.face->glyph, &glyph))
    return picture;
  if (outline64) {
    FT_Stroker_Set(stroker, outline64, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
  }
  if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
    FT_Done_Glyph(glyph);
    return picture;
  }
  auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
  const FT_Bitmap& bitmap = drawn->bitmap;
  int width = static_cast<int>(bitmap.width) + 2, height = static_cast<int>(bitmap.rows) + 2;  // a clear edge
  int left = 0, top = 0;
  if (bitmap.width > 0 && width <= PageSize && height <= PageSize) {
    if (pages.empty()) AddPage();
    if (!pages.back().Place(width, height, left, top)) {
      full = pages.size() >= MostPages;
      AddPage();
      pages.back().Place(width, height, left, top);
    }
    std::vector<uint8_t> rgba(size_t(width) * height * 4, 255);
    for (int y = 0; y < height; ++y)
      for (int x = 0; x < width; ++x) {
        bool inside =
            x > 0 && y > 0 && x <= static_cast<int>(bitmap.width) && y <= static_cast<int>(bitmap.rows);
        rgba[(size_t(y) * width + x) * 4 + 3] = inside ? bitmap.buffer[(y - 1) * bitmap.pitch + x - 1] : 0;
      }
    picture.texture = pages.back().texture.get();
    picture.texture->Write(left, top, width, height, rgba.data());
    constexpr float page = PageSize;
    picture.u0 = left / page, picture.v0 = top / page;
    picture.u1 = (left + width) / page, picture.v1 = (top + height) / page;
    picture.left = static_cast<float>(drawn->left - 1), picture.top = static_cast<float>(drawn->top + 1);
    picture.width = static_cast<float>(width), picture.height = static_cast<float>(height);
  }
  FT_Done_Glyph(glyph);
  return picture;
}

void Fonts::Close() {
  for (Face& f : faces)
    if (f.face) FT_Done_Face(f.face);
  if (stroker) FT_Stroker_Done(stroker);
  if (library) FT_Done_FreeType(library);
  *this = Fonts();
}
}  // namespace

float Font::Advance(char32_t letter, bool bold) {
  fonts.Open();
  Face& face = fonts.faces[bold];
  auto [it, isNew] = face.advances.try_emplace(letter, 1.0f);
  if (!isNew || !face.face) return it->second;
  FT_UInt index = FT_Get_Char_Index(face.face, letter);
  if (!index) {
    char code[16];
    std::snprintf(code, sizeof code, "U+%04X", static_cast<unsigned>(letter));
    LogOnce(std::string("The font has no glyph for ") + code);
  }
  if (FT_Load_Glyph(face.face, index, FT_LOAD_NO_SCALE) == 0)
    it->second = static_cast<float>(face.face->glyph->metrics.horiAdvance) / face.face->units_per_EM;
  return it->second;
}

const GlyphPicture& Font::Glyph(char32_t letter, bool bold, float pixels, float outline) {
  fonts.Open();
  int pixels64 = std::clamp(static_cast<int>(pixels * 4 + 0.5f) * 16, 4 * 64, 400 * 64);
  int outline64 = std::clamp(static_cast<int>(outline * 4 + 0.5f) * 16, 0, 63 * 64);
  uint64_t key = uint64_t(letter) | uint64_t(bold) << 21 | uint64_t(pixels64 / 16) << 22 |
                 uint64_t(outline64 / 16) << 40;
  auto it = fonts.glyphs.find(key);
  if (it == fonts.glyphs.end())
    it = fonts.glyphs.emplace(key, fonts.Draw(fonts.faces[bold], letter, pixels64, outline64)).first;
  return it->second;
}

const GlyphPicture& Font::White() {
  if (fonts.pages.empty()) fonts.AddPage();
  fonts.white = {fonts.pages[0].texture.get(),
                 4.0f / PageSize,
                 4.0f / PageSize,
                 4.0f / PageSize,
                 4.0f / PageSize,
                 0,
                 0,
                 1,
                 1};
  return fonts.white;
}

void Font::NextFrame() {
  if (!fonts.full) return;
  fonts.pages.clear();
  fonts.glyphs.clear();
  fonts.full = false;
}

void Font::Close() {
  fonts.Close();
}
