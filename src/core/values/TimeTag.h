// Values that remember when they began to count: by game days (TimeTag_...) or by seconds of the server clock
// (RealTimeTag_...). A tag that was never set holds the largest value of its type: test for it before adding.
#pragma once

#include <limits>
#include <string>
#include <type_traits>

#include "core/values/DataSaveBase.h"
#include "engine/base/Number.h"

namespace KeldSea {

template <class Tag>
class TimeTagOf {
 public:
  static constexpr Tag Unset = std::numeric_limits<Tag>::max();

  virtual ~TimeTagOf() = default;
  TimeTagOf() = default;
  TimeTagOf(const TimeTagOf&) = default;
  TimeTagOf& operator=(const TimeTagOf&) = default;

  Tag TimeTag = Unset;

  virtual void SetTimeTag(Tag timeTag) { TimeTag = timeTag; }
  bool IsUnset() const { return TimeTag == Unset; }
};

using TimeTagBase = TimeTagOf<int>;
using RealTimeTagBase = TimeTagOf<long long>;

// Saved as "value,tag", decimals with two places.
template <class Base, class T>
class TimeTagValue : public Base {
 public:
  explicit TimeTagValue(T value) : Value(value) {}
  explicit TimeTagValue(const std::string& data) {
    auto pieces = Split(data, ',');
    pieces.resize(2);  // an empty piece does not parse
    if constexpr (std::is_same_v<T, int>)
      Value = ParseInt(pieces[0]);
    else
      Value = ParseFloat(pieces[0]);
    if constexpr (std::is_same_v<Base, TimeTagBase>)
      this->TimeTag = ParseInt(pieces[1]);
    else
      this->TimeTag = ParseLong(pieces[1]);
  }

  T Value;

  void ChangeValue(T value) { Value = value; }
  void AddValue(T value) { Value += value; }
  std::string SaveToJson() const {
    if constexpr (std::is_same_v<T, int>)
      return Format("{0},{1}", Value, this->TimeTag);
    else
      return Format("{0},{1}", Round(Value, 2), this->TimeTag);
  }
};

using TimeTag_Int = TimeTagValue<TimeTagBase, int>;
using TimeTag_Float = TimeTagValue<TimeTagBase, float>;
using RealTimeTag_Int = TimeTagValue<RealTimeTagBase, int>;
using RealTimeTag_Float = TimeTagValue<RealTimeTagBase, float>;

// A saved day, or a number of days. One that no game reaches would overflow what is reckoned with it.
int SavedDays(const Json& saved);

// Something that runs over a number of game days: a siege, a port's chaos, a war fleet's recovery.
class DayProcessData : public DataSaveBase {
 public:
  DayProcessData(int sday, int useDays) : UseDays(useDays), StartDay(sday) {}
  explicit DayProcessData(const Json& data) { DayProcessData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  int UseDays = 0, StartDay = 0;

  bool CheckComplete() const;
  int GetRemainDays() const;
  float GetProcess() const;  // 0 at the start, 1 when complete; not a number for a length of 0
  void UpdateSDay();         // starts again today
};

}  // namespace KeldSea
