// A heap of anything: the element that the comparer ranks highest is on top.
//
// Element n has the parent n / 2 and the children 2n and 2n + 1, so the top's only other child is 1. Which of
// several equals comes first hangs on that layout, and with it the ways that fleets take.
#pragma once

#include <functional>
#include <stdexcept>
#include <utility>
#include <vector>

template <class T>
class PriorityQueue {
 public:
  using Comparer = std::function<int(const T&, const T&)>;  // above 0: the first ranks higher

  PriorityQueue() : PriorityQueue(16) {}
  explicit PriorityQueue(int capacity, Comparer c = {})
      : comparer(c ? std::move(c) : Comparer(Natural_)), heap(static_cast<size_t>(capacity)) {}
  explicit PriorityQueue(Comparer c) : PriorityQueue(16, std::move(c)) {}

  void Push(T v) {
    if (Count >= static_cast<int>(heap.size())) heap.resize(static_cast<size_t>(Count) * 2);
    At_(Count) = std::move(v);
    SiftUp(Count++);
  }
  T Pop() {
    T top = Top();
    At_(0) = std::move(At_(--Count));
    if (Count > 0) SiftDown(0);
    return top;
  }
  const T& Top() const {
    if (Count == 0) throw std::logic_error("优先队列为空");
    return heap[0];
  }

  void SiftUp(int n) {
    T v = At_(n);
    for (int parent = n / 2; n > 0 && comparer(v, At_(parent)) > 0; n = parent, parent /= 2)
      At_(n) = At_(parent);
    At_(n) = std::move(v);
  }
  void SiftDown(int n) {
    T v = At_(n);
    for (int child = n * 2; child < Count; n = child, child *= 2) {
      if (child + 1 < Count && comparer(At_(child + 1), At_(child)) > 0) ++child;
      if (comparer(v, At_(child)) >= 0) break;
      At_(n) = At_(child);
    }
    At_(n) = std::move(v);
  }

  int Count = 0;

 private:
  static int Natural_(const T& a, const T& b) {
    if constexpr (requires { a < b; }) return a < b ? -1 : b < a ? 1 : 0;
    return 0;
  }
  T& At_(int n) { return heap[static_cast<size_t>(n)]; }

  Comparer comparer;
  std::vector<T> heap;
};
