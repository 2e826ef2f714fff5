// Reading and writing numbers, the same on every device: a point for decimals, whatever the locale.
#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// A text that is not what its reader asked for. Stops the operation that asked; the pass that ran it logs the
// message and goes on with the next one.
struct ParseError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Strict: blanks around and a sign are fine, "3.0" and "1e3" are no whole numbers, "1,200.5" and "1E-05" are
// decimals. Anything else throws.
int ParseInt(std::string_view text);
long long ParseLong(std::string_view text);
float ParseFloat(std::string_view text);
bool ParseBool(std::string_view text);
// Forbearing: false and 0.
bool TryInt(std::string_view text, int& value);
bool TryLong(std::string_view text, long long& value);
bool TryFloat(std::string_view text, float& value);
bool TryBool(std::string_view text, bool& value);

// Shortest text that reads back the same: a point, no exponent, no ".0".
std::string ToText(float value);
std::string ToText(double value);
std::string ToText(int value);
std::string ToText(long long value);

// To n decimals, half to even, of the single-precision value: -3.125 is -3.12, 1.005 is 1.
float Round(float value, int decimals);
// To the nearest whole number, half to even; not a number is 0, too large stops at the ends of int.
int RoundToInt(float value);
int FloorToInt(float value);
int CeilToInt(float value);
int CutToInt(float value);  // toward zero

// Fills {0}, {1}, {1:D2}, {0:00}, {0:0.0}, {0:P0}, {0:N0}. Numbers are given as text; a format reads them
// back. A placeholder without a value stays as it stands and is logged.
std::string Format(std::string_view pattern, const std::vector<std::string>& values);
template <class... A>
std::string Format(std::string_view pattern, const A&... values);

std::vector<std::string> Split(std::string_view text, char separator);  // empty pieces are kept
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string Replace(std::string text, std::string_view what, std::string_view with);
bool EqualsNoCase(std::string_view a, std::string_view b);  // letters a to z
std::string Lower(std::string_view text);                   // letters A to Z

// UTF-8 texts are counted in characters.
int CharCount(std::string_view text);
std::string SubChars(std::string_view text, int first, int count = -1);
// The code point that begins at byte `at`, which moves behind it; U+FFFD for broken bytes.
char32_t NextChar(std::string_view text, size_t& at);

namespace detail {
inline std::string ToValue(const std::string& v) {
  return v;
}
inline std::string ToValue(std::string_view v) {
  return std::string(v);
}
inline std::string ToValue(const char* v) {
  return v;
}
template <class T>
std::string ToValue(T v) {
  if constexpr (std::is_same_v<T, float> || std::is_same_v<T, double>)
    return ToText(v);
  else
    return ToText(static_cast<long long>(v));
}
}  // namespace detail

template <class... A>
std::string Format(std::string_view pattern, const A&... values) {
  return Format(pattern, std::vector<std::string>{detail::ToValue(values)...});
}

// The size of a list, as the whole number that rules count with.
template <class List>
int CountOf(const List& list) {
  return static_cast<int>(list.size());
}
