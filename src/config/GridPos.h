// A cell of the seas' grid, 9 x 9, or of the regions', 3 x 3.
#pragma once

#include <functional>

namespace KeldSea {

struct GridPos {
  int x = 0, y = 0;
  friend bool operator==(GridPos, GridPos) = default;
};

}  // namespace KeldSea

template <>
struct std::hash<KeldSea::GridPos> {
  size_t operator()(KeldSea::GridPos p) const { return std::hash<long long>()(p.x * 0x10001LL + p.y); }
};
