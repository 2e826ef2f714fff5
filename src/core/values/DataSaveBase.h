// What every record of a saved game is: it reads and writes its own JSON value. The record's constructor
// cannot fail; InitFromJson may, with a ParseError.
#pragma once

#include "engine/base/Json.h"
#include "engine/base/Number.h"

namespace KeldSea {

using ::ToText;  // or the mode's own overloads would hide the texts of numbers

class DataSaveBase {
 public:
  virtual ~DataSaveBase() = default;
  virtual void InitFromJson(const Json& data) = 0;
  virtual Json SaveToJson() = 0;
};

// A record that changes with time. The save root passes on each new game day and each new second of the
// clock.
class ITimeRefresh {
 public:
  virtual ~ITimeRefresh() = default;
  virtual void RefreshTimeData(int gameday) = 0;
  virtual void RefreshRealTimeData(long long timeTag) = 0;
};

}  // namespace KeldSea
