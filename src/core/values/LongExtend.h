// Texts of whole numbers that screens show: durations in seconds, and amounts cut to a few digits.
#pragma once

#include <string>

class LongExtend {
 public:
  static std::string ToHMS(long long seconds);    // 25:01:01, hours are not wrapped
  static std::string ToHM_CN(long long seconds);  // 1小时1分; "0分" only for 0
  // 99999, 12.3万, 1.2百万, 1.2千万, 12.3亿: digits are cut, never rounded.
  static std::string ToSimple(long long number);
};
