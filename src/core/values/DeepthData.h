// Counts how deep something is nested, such as open panels. Nobody counts with it yet.
#pragma once

namespace KeldSea {

class DeepthData {
 public:
  int Deepth = 0;

  void AddDeepth() { ++Deepth; }
  void ReduceDeepth() {
    if (Deepth > 0) --Deepth;
  }
  bool CheckDeepth() const { return Deepth == 0; }
};

}  // namespace KeldSea
