// The cells that keep things apart when a sea is filled: 200 x 200 of 0.71 units, in blocks of 20 x 20.
// Nothing is placed in the outer ring of blocks but what drifts.
#pragma once

#include <cmath>
#include <vector>

#include "engine/base/Random.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

struct GridCell {
  int col = 0, row = 0;
};

class KeldGrid {
 public:
  static constexpr int Size = 200;
  static constexpr float CellSize = 0.71f;

  KeldGrid() : used_(Size * Size) {}
  bool Used(GridCell c) const { return used_[Index(c)]; }
  void SetUsed(GridCell c) { used_[Index(c)] = true; }

  static Vector2 Pos(GridCell c) {
    return {static_cast<float>(c.col) * CellSize, static_cast<float>(c.row) * CellSize};
  }
  static GridCell At(Vector2 pos) {
    return {static_cast<int>(std::floor(pos.x / CellSize)), static_cast<int>(std::floor(pos.y / CellSize))};
  }
  static bool Inside(GridCell c) { return c.col >= 0 && c.row >= 0 && c.col < Size && c.row < Size; }

 private:
  static size_t Index(GridCell c) { return static_cast<size_t>(c.col) * Size + static_cast<size_t>(c.row); }
  std::vector<bool> used_;
};

struct KeldGridHeap {
  int hc = 0, hr = 0;

  int MinCol() const { return hc * 20; }
  int MaxCol() const { return hc * 20 + 19; }
  int MinRow() const { return hr * 20; }
  int MaxRow() const { return hr * 20 + 19; }
  GridCell GetCenterGridIdx() const { return {MinCol() + 10, MinRow() + 10}; }
  GridCell GetRandomGridIdx() const {
    return {Random::Game().Range(MinCol(), MaxCol()), Random::Game().Range(MinRow(), MaxRow())};
  }
  Vector2 Center() const { return KeldGrid::Pos(GetCenterGridIdx()); }
  bool CheckGridInHeap(GridCell c) const {
    return c.col >= MinCol() && c.col <= MaxCol() && c.row >= MinRow() && c.row <= MaxRow();
  }
  void SetHeapUsed(KeldGrid& grid) const {
    for (int col = MinCol(); col <= MaxCol(); ++col)
      for (int row = MinRow(); row <= MaxRow(); ++row) grid.SetUsed({col, row});
  }

  static std::vector<KeldGridHeap> Inner() {  // the 64 blocks that things may stand in
    std::vector<KeldGridHeap> blocks;
    for (int hc = 1; hc <= 8; ++hc)
      for (int hr = 1; hr <= 8; ++hr) blocks.push_back({hc, hr});
    return blocks;
  }
};

// Takes the chosen places out of a list, whatever their order.
template <class T>
void TakeOut(std::vector<T>& list, const std::vector<int>& places) {
  std::vector<bool> out(list.size());
  for (int i : places) out[static_cast<size_t>(i)] = true;
  size_t i = 0;
  std::erase_if(list, [&](const T&) { return out[i++]; });
}

}  // namespace KeldSea
