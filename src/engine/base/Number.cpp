#include "engine/base/Number.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

#include "engine/base/Log.h"

namespace {

bool IsDigit(char c) {
  return c >= '0' && c <= '9';
}

std::string_view Trim(std::string_view text) {
  constexpr std::string_view blanks = " \t\n\v\f\r";
  size_t first = text.find_first_not_of(blanks);
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

template <class T>
bool ReadWhole(std::string_view text, T& value) {
  text = Trim(text);
  if (text.starts_with('+')) {
    text.remove_prefix(1);
    if (text.starts_with('-')) return false;
  }
  T read = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
  if (error != std::errc() || end != text.data() + text.size()) return false;
  value = read;
  return true;
}

// Leaves digits, one point and an exponent: no blanks, no plus, no group separators. Empty when it is no
// decimal.
std::string PlainDecimal(std::string_view text) {
  text = Trim(text);
  std::string plain;
  size_t at = 0, digits = 0;
  if (text.starts_with('+') || text.starts_with('-')) {
    if (text[at++] == '-') plain += '-';
  }
  for (; at < text.size() && (IsDigit(text[at]) || (text[at] == ',' && digits > 0)); ++at)
    if (text[at] != ',') plain += text[at], ++digits;
  if (at < text.size() && text[at] == '.')
    for (plain += text[at++]; at < text.size() && IsDigit(text[at]); ++at) plain += text[at], ++digits;
  if (digits == 0) return {};
  if (at < text.size() && (text[at] == 'e' || text[at] == 'E')) {
    plain += 'e';
    if (++at < text.size() && (text[at] == '+' || text[at] == '-')) {
      if (text[at++] == '-') plain += '-';
    }
    if (at == text.size()) return {};
    for (; at < text.size() && IsDigit(text[at]); ++at) plain += text[at];
  }
  return at == text.size() ? plain : std::string();
}

bool ReadDecimal(std::string_view text, float& value) {
  std::string plain = PlainDecimal(text);
  if (plain.empty()) return false;
  float read = 0;
  auto [end, error] = std::from_chars(plain.data(), plain.data() + plain.size(), read);
  if (error == std::errc::result_out_of_range) {
    double wide = 0;  // tells too large from too small to matter
    std::from_chars(plain.data(), plain.data() + plain.size(), wide);
    if (std::abs(wide) >= 1 || (wide == 0 && plain.find("e-") == plain.npos)) return false;
    read = 0;
  } else if (error != std::errc() || end != plain.data() + plain.size()) {
    return false;
  }
  value = read;
  return true;
}

bool ReadTruth(std::string_view text, bool& value) {
  text = Trim(text);
  bool yes = EqualsNoCase(text, "true");
  if (!yes && !EqualsNoCase(text, "false")) return false;
  value = yes;
  return true;
}

template <class T>
T Strict(bool (*read)(std::string_view, T&), std::string_view text, const char* kind) {
  T value{};
  if (!read(text, value)) throw ParseError("not a " + std::string(kind) + ": \"" + std::string(text) + '"');
  return value;
}

template <class T>
bool Forbearing(bool (*read)(std::string_view, T&), std::string_view text, T& value) {
  if (read(text, value)) return true;
  value = T{};
  return false;
}

template <class T>
std::string Shortest(T value) {
  if (std::isnan(value)) return "NaN";
  if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
  if (value == 0) return "0";  // also -0
  char text[400];
  return {text, std::to_chars(text, std::end(text), value, std::chars_format::fixed).ptr};
}

int ToInt(double value) {
  if (std::isnan(value)) return 0;
  return static_cast<int>(
      std::clamp<double>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

// Digits before the point are filled up with zeros to `whole`, those behind cut down to `least` while they
// are 0.
std::string Decimals(double value, size_t whole, int least, int most, bool groups) {
  char buffer[400];
  std::string text(
      buffer, std::to_chars(buffer, std::end(buffer), std::abs(value), std::chars_format::fixed, most).ptr);
  size_t point = std::min(text.find('.'), text.size());
  size_t shortest = least > 0 ? point + 1 + least : point;
  while (text.size() > shortest && (text.back() == '0' || text.back() == '.')) text.pop_back();
  if (point < whole) {
    text.insert(0, whole - point, '0');
    point = whole;
  }
  if (groups)
    for (size_t at = point; at > 3; at -= 3) text.insert(at - 3, 1, ',');
  if (value < 0 && text.find_first_of("123456789") != text.npos) text.insert(0, 1, '-');
  return text;
}

// One value by one format: "D2", "F1", "N0", "P0", or a picture such as "00", "0.0", "0.##", "0.0%".
std::string Formatted(const std::string& value, std::string_view format) {
  std::string plain = PlainDecimal(value);
  if (format.empty() || plain.empty()) return value;
  double number = 0;
  std::from_chars(plain.data(), plain.data() + plain.size(), number);

  int digits = 0;
  char kind = format[0] & ~0x20;
  if (std::string_view("DFNP").find(kind) != std::string_view::npos) {
    std::string_view count = format.substr(1);
    if (!count.empty() && (!TryInt(count, digits) || digits < 0 || digits > 30)) return value;
    if (count.empty() && kind != 'D') digits = 2;
    if (kind == 'D') return Decimals(number, std::max(digits, 1), 0, 0, false);
    if (kind == 'P') return Decimals(number * 100, 1, digits, digits, true) + '%';
    return Decimals(number, 1, digits, digits, kind == 'N');
  }
  bool percent = format.ends_with('%');
  if (percent) format.remove_suffix(1);
  size_t point = std::min(format.find('.'), format.size());
  std::string_view behind = format.substr(std::min(point + 1, format.size()));
  if (format.find_first_not_of("0#.") != format.npos || format.size() > 30) return value;
  return Decimals(percent ? number * 100 : number, std::count(format.begin(), format.begin() + point, '0'),
                  static_cast<int>(std::count(behind.begin(), behind.end(), '0')),
                  static_cast<int>(behind.size()), false) +
         (percent ? "%" : "");
}

}  // namespace

int ParseInt(std::string_view text) {
  return Strict(ReadWhole<int>, text, "whole number");
}
long long ParseLong(std::string_view text) {
  return Strict(ReadWhole<long long>, text, "whole number");
}
float ParseFloat(std::string_view text) {
  return Strict(ReadDecimal, text, "number");
}
bool ParseBool(std::string_view text) {
  return Strict(ReadTruth, text, "truth value");
}

bool TryInt(std::string_view text, int& value) {
  return Forbearing(ReadWhole<int>, text, value);
}
bool TryLong(std::string_view text, long long& value) {
  return Forbearing(ReadWhole<long long>, text, value);
}
bool TryFloat(std::string_view text, float& value) {
  return Forbearing(ReadDecimal, text, value);
}
bool TryBool(std::string_view text, bool& value) {
  return Forbearing(ReadTruth, text, value);
}

std::string ToText(float value) {
  return Shortest(value);
}
std::string ToText(double value) {
  return Shortest(value);
}
std::string ToText(int value) {
  return std::to_string(value);
}
std::string ToText(long long value) {
  return std::to_string(value);
}

float Round(float value, int decimals) {
  // In double precision the product is exact, so only true halves go to the even neighbour.
  double scale = std::pow(10.0, std::clamp(decimals, 0, 12));
  double scaled = value * scale;
  if (!(std::abs(scaled) < 1e15)) return value;  // has no decimals to lose
  return static_cast<float>(std::nearbyint(scaled) / scale);
}
int RoundToInt(float value) {
  return ToInt(std::nearbyint(value));
}
int FloorToInt(float value) {
  return ToInt(std::floor(value));
}
int CeilToInt(float value) {
  return ToInt(std::ceil(value));
}
int CutToInt(float value) {
  return ToInt(value);
}

std::string Format(std::string_view pattern, const std::vector<std::string>& values) {
  std::string out;
  for (size_t at = 0; at < pattern.size();) {
    size_t open = std::min(pattern.find('{', at), pattern.size());
    out += pattern.substr(at, open - at);
    at = open;
    if (at == pattern.size()) break;
    size_t close = pattern.find('}', open);
    std::string_view inside = close == pattern.npos ? "" : pattern.substr(open + 1, close - open - 1);
    size_t colon = std::min(inside.find(':'), inside.size());
    int index = 0;
    if (colon == 0 || !IsDigit(inside[0]) || !TryInt(inside.substr(0, colon), index)) {
      out += pattern[at++];  // a brace of the text itself
      continue;
    }
    at = close + 1;
    if (static_cast<size_t>(index) < values.size()) {
      out += Formatted(values[index], inside.substr(std::min(colon + 1, inside.size())));
    } else {
      out += pattern.substr(open, at - open);
      LogOnce("No value for {" + std::string(inside) + "} in \"" + std::string(pattern) + '"');
    }
  }
  return out;
}

std::vector<std::string> Split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  for (size_t at = 0;;) {
    size_t end = text.find(separator, at);
    pieces.emplace_back(text.substr(at, end - at));
    if (end == text.npos) return pieces;
    at = end + 1;
  }
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string out;
  for (size_t i = 0; i < pieces.size(); ++i) {
    if (i > 0) out += separator;
    out += pieces[i];
  }
  return out;
}

std::string Replace(std::string text, std::string_view what, std::string_view with) {
  if (what.empty()) return text;
  for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += with.size())
    text.replace(at, what.size(), with);
  return text;
}

bool EqualsNoCase(std::string_view a, std::string_view b) {
  return a.size() == b.size() && Lower(a) == Lower(b);
}
std::string Lower(std::string_view text) {
  std::string out(text);
  for (char& c : out)
    if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
  return out;
}

int CharCount(std::string_view text) {
  int count = 0;
  for (size_t at = 0; at < text.size(); ++count) NextChar(text, at);
  return count;
}

std::string SubChars(std::string_view text, int first, int count) {
  size_t from = 0;
  for (; first > 0 && from < text.size(); --first) NextChar(text, from);
  if (count < 0) return std::string(text.substr(from));
  size_t to = from;
  for (; count > 0 && to < text.size(); --count) NextChar(text, to);
  return std::string(text.substr(from, to - from));
}

char32_t NextChar(std::string_view text, size_t& at) {
  constexpr char32_t broken = 0xFFFD;
  if (at >= text.size()) return broken;
  auto byte = [&](size_t i) -> unsigned { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0; };
  unsigned lead = byte(at);
  size_t more = lead < 0x80 ? 0 : lead < 0xC2 ? 4 : lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : lead < 0xF5 ? 3 : 4;
  char32_t c = more == 0 ? lead : lead & (0x3F >> more);
  for (size_t i = 1; i <= more; ++i) {
    if (more == 4 || (byte(at + i) & 0xC0) != 0x80) {
      ++at;
      return broken;
    }
    c = c << 6 | (byte(at + i) & 0x3F);
  }
  bool wrong =
      (more == 2 && c < 0x800) || (more == 3 && c < 0x10000) || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000);
  at += wrong ? 1 : more + 1;
  return wrong ? broken : c;
}
