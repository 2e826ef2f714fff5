// A dictionary that keeps the order in which its keys were added.
//
// Tables, save records and weighted draws are walked in that order, so it is part of the rules. A replaced
// value keeps its key's place; a removed key that comes back goes to the end. Look-ups take constant time.
// Entries may be added, replaced and removed while somebody walks it: the walk then shows every entry that
// was there when it began and still is.
#pragma once

#include <cstddef>
#include <deque>
#include <functional>
#include <initializer_list>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

template <class K, class V>
class Dic {
 public:
  using Entry = std::pair<const K, V>;

  Dic() = default;
  Dic(std::initializer_list<std::pair<K, V>> entries) {
    for (auto& [k, v] : entries) Set(k, v);
  }
  Dic(const Dic& o) {
    for (auto& [k, v] : o) Set(k, v);
  }
  Dic(Dic&& o) noexcept { Swap(o); }
  Dic& operator=(Dic o) noexcept {
    Swap(o);
    return *this;
  }

  bool Has(const K& key) const { return places_.count(key) > 0; }
  // The value, or nullptr.
  V* Find(const K& key) {
    auto it = places_.find(key);
    return it == places_.end() ? nullptr : &entries_[it->second - gone_]->second;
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
    auto it = places_.find(key);
    if (it == places_.end()) return false;
    entries_[it->second - gone_].reset();
    places_.erase(it);
    if (walkers_ == 0) Tidy();
    return true;
  }
  void Clear() {
    places_.clear();
    for (auto& e : entries_) e.reset();
    if (walkers_ == 0) Tidy();
  }
  size_t Count() const { return places_.size(); }
  bool Empty() const { return places_.empty(); }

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
    E& operator*() const { return *dic_->entries_[at_]; }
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
      while (!Done() && !dic_->entries_[at_]) ++at_;
    }
    D* dic_;
    size_t at_, end_;
  };
  auto begin() { return Walk<Dic, Entry>(this, 0, entries_.size()); }
  auto end() { return Walk<Dic, Entry>(nullptr, 0, 0); }
  auto begin() const { return Walk<const Dic, const Entry>(this, 0, entries_.size()); }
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

  V& Append(const K& key, V value) {
    places_.emplace(key, entries_.size() + gone_);
    entries_.emplace_back(std::in_place, key, std::move(value));
    return entries_.back()->second;
  }
  // Removed entries leave holes that a walk skips; they are closed when they outnumber the rest.
  void Tidy() const {
    while (!entries_.empty() && !entries_.front()) {
      entries_.pop_front();
      ++gone_;
    }
    if (entries_.size() < 16 || entries_.size() < 2 * places_.size()) return;
    std::deque<std::optional<Entry>> rest;
    places_.clear();
    gone_ = 0;
    for (auto& e : entries_)
      if (e) {
        places_.emplace(e->first, rest.size());
        rest.emplace_back(std::in_place, e->first, std::move(e->second));
      }
    entries_.swap(rest);
  }
  void Swap(Dic& o) noexcept {
    entries_.swap(o.entries_);
    places_.swap(o.places_);
    std::swap(gone_, o.gone_);
  }

  mutable std::deque<std::optional<Entry>> entries_;
  mutable std::unordered_map<K, size_t> places_;  // counted from the first entry ever added
  mutable size_t gone_ = 0;
  mutable int walkers_ = 0;
};
