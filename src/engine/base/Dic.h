// A dictionary that keeps the order in which its keys were added.
//
// Tables, save records and weighted draws are walked in that order, so it is part of the rules. A replaced
// value keeps its key's place; a removed key that comes back goes to the end. Look-ups take constant time.
// Entries may be added, replaced and removed while somebody walks it: the walk then shows every entry that
// was there when it began and still is, and a removed one can be read until the walk ends.
#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

template <class K, class V>
class Dic {
  // Texts of a table are copied here and not where it is written: that compiles to much less.
  template <class T>
  using Given = std::conditional_t<std::is_same_v<T, std::string>, std::string_view, T>;

 public:
  using Entry = std::pair<const K, V>;

  Dic() = default;
  Dic(std::initializer_list<std::pair<Given<K>, Given<V>>> entries) {
    for (auto& [k, v] : entries) Set(K(k), V(v));
  }
  Dic(const Dic& o) {
    entries_.reserve(o.Count());
    for (auto& [k, v] : o) Append(k, v);
  }
  Dic(Dic&& o) noexcept { Swap(o); }
  Dic& operator=(Dic o) noexcept {
    Swap(o);
    return *this;
  }

  bool Has(const K& key) const { return Place(key) != None; }
  // The value, or nullptr.
  V* Find(const K& key) {
    size_t place = Place(key);
    return place == None ? nullptr : &entries_[place]->entry.second;
  }
  const V* Find(const K& key) const { return const_cast<Dic*>(this)->Find(key); }
  // The value, or `otherwise`.
  V Get(const K& key, V otherwise = V()) const {
    auto* v = Find(key);
    return v ? *v : otherwise;
  }
  // Adds an empty value when the key is new.
  V& operator[](const K& key) {
    if (V* v = Find(key)) return *v;
    return Append(key, V());
  }
  V& Set(const K& key, V value) {
    if (V* v = Find(key)) return *v = std::move(value);
    return Append(key, std::move(value));
  }
  // False, and nothing changes, when the key is there already.
  bool Add(const K& key, V value) {
    if (Has(key)) return false;
    Append(key, std::move(value));
    return true;
  }
  bool Remove(const K& key) {
    size_t place = Place(key);
    if (place == None) return false;
    --count_;
    if (walkers_ > 0) {
      entries_[place]->gone = anyGone_ = true;
    } else {
      entries_[place].reset();
      Close();
    }
    return true;
  }
  void Clear() {
    for (auto& e : entries_)
      if (e) e->gone = anyGone_ = true;
    count_ = 0;
    if (walkers_ == 0) Tidy();
  }
  size_t Count() const { return count_; }
  bool Empty() const { return count_ == 0; }

  std::vector<K> Keys() const {
    std::vector<K> keys;
    keys.reserve(Count());
    for (auto& [k, v] : *this) keys.push_back(k);
    return keys;
  }
  std::vector<V> Values() const {
    std::vector<V> values;
    values.reserve(Count());
    for (auto& [k, v] : *this) values.push_back(v);
    return values;
  }

  template <class D, class E>
  class Walk {
   public:
    Walk(D* dic, size_t at, size_t end) : dic_(dic), at_(at), end_(end) {
      if (dic_) ++dic_->walkers_;
      Skip();
    }
    Walk(const Walk& o) : Walk(o.dic_, o.at_, o.end_) {}
    Walk& operator=(const Walk&) = delete;
    ~Walk() {
      if (dic_ && --dic_->walkers_ == 0) dic_->Tidy();
    }
    E& operator*() const { return dic_->entries_[at_]->entry; }
    E* operator->() const { return &**this; }
    Walk& operator++() {
      ++at_;
      Skip();
      return *this;
    }
    friend bool operator==(const Walk& a, const Walk& b) {
      return a.Done() ? b.Done() : !b.Done() && a.at_ == b.at_;
    }

   private:
    bool Done() const { return !dic_ || at_ >= end_; }
    void Skip() {
      while (!Done() && !dic_->Alive(at_)) ++at_;
    }
    D* dic_;
    size_t at_, end_;
  };
  auto begin() { return Walk<Dic, Entry>(this, first_, entries_.size()); }
  auto end() { return Walk<Dic, Entry>(nullptr, 0, 0); }
  auto begin() const { return Walk<const Dic, const Entry>(this, first_, entries_.size()); }
  auto end() const { return Walk<const Dic, const Entry>(nullptr, 0, 0); }

  friend bool operator==(const Dic& a, const Dic& b) {  // same entries in the same order
    if (a.Count() != b.Count()) return false;
    auto i = a.begin(), j = b.begin();
    for (; !(i == a.end()); ++i, ++j)
      if (!(i->first == j->first) || !(i->second == j->second)) return false;
    return true;
  }

 private:
  template <class D, class E>
  friend class Walk;

  struct Node {
    Node(const K& key, V value) : entry(key, std::move(value)) {}
    Entry entry;
    bool gone = false;  // removed during a walk
  };

  static constexpr size_t None = -1;
  static constexpr size_t Few = 8;  // so many are found faster by looking at each

  bool Alive(size_t place) const { return entries_[place] && !entries_[place]->gone; }
  // Where the entry of a key stands, or None.
  size_t Place(const K& key) const {
    if (slots_.empty()) {
      for (size_t i = first_; i < entries_.size(); ++i)
        if (Alive(i) && entries_[i]->entry.first == key) return i;
      return None;
    }
    for (size_t slot = Hash(key);; ++slot) {
      uint32_t place = slots_[slot & (slots_.size() - 1)];
      if (place == 0) return None;
      if (Alive(place - 1) && entries_[place - 1]->entry.first == key) return place - 1;
    }
  }
  V& Append(const K& key, V value) {
    if (entries_.empty()) entries_.reserve(Few);
    entries_.push_back(std::make_unique<Node>(key, std::move(value)));
    ++count_;
    if (2 * entries_.size() > slots_.size() && entries_.size() > Few)
      Index();
    else if (!slots_.empty())
      TakeSlot(entries_.size() - 1);
    return entries_.back()->entry.second;
  }
  static size_t Hash(const K& key) {
    // Numbers hash to themselves: spread them, since only the last bits choose the slot.
    return static_cast<size_t>((std::hash<K>()(key) * 0x9E3779B97F4A7C15ull) >> 20);
  }
  void TakeSlot(size_t place) const {
    size_t slot = Hash(entries_[place]->entry.first);
    while (slots_[slot & (slots_.size() - 1)] != 0) ++slot;
    slots_[slot & (slots_.size() - 1)] = static_cast<uint32_t>(place + 1);
  }
  void Index() const {
    size_t size = 32;
    while (size < 4 * entries_.size()) size *= 2;
    slots_.assign(size, 0);
    for (size_t i = first_; i < entries_.size(); ++i)
      if (Alive(i)) TakeSlot(i);
  }
  // After the last walk.
  void Tidy() const {
    if (!anyGone_) return;
    anyGone_ = false;
    for (size_t i = first_; i < entries_.size(); ++i)
      if (!Alive(i)) entries_[i].reset();
    Close();
  }
  // Removed entries leave holes that a walk skips; they are closed when they outnumber the rest.
  void Close() const {
    while (first_ < entries_.size() && !entries_[first_]) ++first_;
    if (entries_.size() < 2 * count_ + Few && count_ > 0) return;
    if (entries_.size() == count_) return;
    std::erase(entries_, nullptr);
    first_ = 0;
    if (count_ > Few)
      Index();
    else
      slots_.clear();
  }
  void Swap(Dic& o) noexcept {
    entries_.swap(o.entries_);
    slots_.swap(o.slots_);
    std::swap(first_, o.first_);
    std::swap(count_, o.count_);
    std::swap(anyGone_, o.anyGone_);
  }

  mutable std::vector<std::unique_ptr<Node>> entries_;
  mutable std::vector<uint32_t> slots_;  // place + 1 by hash, 0 for none; empty while there are few
  mutable size_t first_ = 0;             // nothing but holes in front of it
  size_t count_ = 0;
  mutable bool anyGone_ = false;
  mutable int walkers_ = 0;
};
