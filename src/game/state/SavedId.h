// An id in a save, looked up while it is read: one that its table lacks refuses the save now, and does not
// fail a screen or a day later.
#pragma once

#include "config/KeldConfig.h"

namespace KeldSea {

inline std::string SavedId(const Json& saved, const Table& table) {
  static_cast<void>(table[saved.AsString()]);  // throws, naming table and id
  return saved.AsString();
}

inline std::string SavedIdOrNone(const Json& saved, const Table& table) {
  return saved.AsString().empty() ? "" : SavedId(saved, table);
}

}  // namespace KeldSea
