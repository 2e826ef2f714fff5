// What the loaders of both modes share.
#pragma once

#include "config/Table.h"
#include "core/tLog.h"

// A row with a wrong cell is logged and left out; the others count.
template <class F>
void Each(const Table& table, F use) {
  for (auto& [id, row] : table) {
    try {
      use(id, row);
    } catch (const ParseError& error) {
      tLog::LogError(error.what());
    }
  }
}

inline std::vector<std::string> WithoutNull(std::vector<std::string> texts) {
  std::erase(texts, "null");
  return texts;
}
