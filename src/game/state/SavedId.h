// An id in a save, looked up while it is read: one that its table lacks refuses the save now, and does not
// fail a screen or a day later.
#pragma once

#include "config/KeldConfig.h"
#include "engine/base/Log.h"

namespace KeldSea {

inline std::string SavedId(const Json& saved, const Table& table) {
  static_cast<void>(table[saved.AsString()]);  // throws, naming table and id
  return saved.AsString();
}

inline std::string SavedIdOrNone(const Json& saved, const Table& table) {
  return saved.AsString().empty() ? "" : SavedId(saved, table);
}

// One record of many that a later table dropped, or that fits nowhere, costs only itself.
inline bool LeftOut(bool isUnknown, const Json& saved) {
  if (isUnknown) LogError("unknown, and left out of the save: " + saved.AsString());
  return isUnknown;
}

}  // namespace KeldSea
