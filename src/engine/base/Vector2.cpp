#include "engine/base/Vector2.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <string_view>

namespace {

struct Name {
  std::string_view name;
  uint32_t rgb;
};
constexpr Name Names[] = {
    {"aqua", 0x00FFFF},    {"black", 0x000000},    {"blue", 0x0000FF},      {"brown", 0xA52A2A},
    {"cyan", 0x00FFFF},    {"darkblue", 0x0000A0}, {"fuchsia", 0xFF00FF},   {"green", 0x008000},
    {"grey", 0x808080},    {"gray", 0x808080},     {"lightblue", 0xADD8E6}, {"lime", 0x00FF00},
    {"magenta", 0xFF00FF}, {"maroon", 0x800000},   {"navy", 0x000080},      {"olive", 0x808000},
    {"orange", 0xFFA500},  {"purple", 0x800080},   {"red", 0xFF0000},       {"silver", 0xC0C0C0},
    {"teal", 0x008080},    {"white", 0xFFFFFF},    {"yellow", 0xFFFF00},
};

Color FromBytes(uint32_t rgba) {
  auto part = [rgba](int shift) { return static_cast<float>(rgba >> shift & 255) / 255; };
  return {part(24), part(16), part(8), part(0)};
}

}  // namespace

bool Color::Parse(const std::string& text, Color& out) {
  auto* named = std::find_if(std::begin(Names), std::end(Names), [&](auto& n) { return n.name == text; });
  if (named != std::end(Names)) {
    out = FromBytes(named->rgb << 8 | 255);
    return true;
  }
  std::string digits = text.starts_with('#') ? text.substr(1) : text;
  if (digits.size() == 3 || digits.size() == 4) {
    std::string twice;
    for (char c : digits) twice.append(2, c);
    digits = twice;
  }
  if (digits.size() == 6) digits += "FF";
  if (digits.size() != 8) return false;
  uint32_t rgba = 0;
  auto [end, error] = std::from_chars(digits.data(), digits.data() + 8, rgba, 16);
  if (error != std::errc() || end != digits.data() + 8) return false;
  out = FromBytes(rgba);
  return true;
}
