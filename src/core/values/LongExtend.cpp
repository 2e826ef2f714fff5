#include "core/values/LongExtend.h"

#include "engine/base/Number.h"

std::string LongExtend::ToHMS(long long seconds) {
  return Format("{0:00}:{1:00}:{2:00}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

std::string LongExtend::ToHM_CN(long long seconds) {
  if (seconds == 0) return "0分";
  long long hours = seconds / 3600, minutes = seconds / 60 % 60;
  std::string text;
  if (hours >= 1) text += ToText(hours) + "小时";
  if (minutes > 0) text += ToText(minutes) + "分";
  return text.empty() ? "1分" : text;
}

std::string LongExtend::ToSimple(long long number) {
  std::string digits = ToText(number), sign;
  if (number < 0) {
    sign = "-";
    digits.erase(0, 1);
  }
  if (digits.size() <= 5) return sign + digits;

  struct {
    size_t length;  // of numbers that use this unit
    const char* name;
  } units[] = {{6, "万"}, {7, "百万"}, {8, "千万"}, {9, "亿"}};
  auto& unit = units[std::min<size_t>(digits.size(), 9) - 6];
  size_t whole = digits.size() == 6 ? 2 : digits.size() - unit.length + 1;
  std::string text = sign + digits.substr(0, whole);
  if (digits[whole] != '0') text += std::string(".") + digits[whole];
  return text + unit.name;
}
