// How a class reads its values from a template (docs/templates.md), and how it becomes a behaviour that
// templates can name.
//
//   static const Behaviour<Snug> behavesSnug{
//       "Snug", [](Snug& snug, const Values& values) { snug.Least = values.Number("least"); }};
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Vector2.h"
#include "engine/scene/Component.h"

struct Yaml;

// The values under one key. What nobody asks for is reported as unknown, with what was asked for instead; a
// value that cannot be read is reported with its line, and the default taken.
class Values {
 public:
  explicit Values(const Yaml& map);

  bool Has(std::string_view key) const;
  bool HasAny(std::initializer_list<std::string_view> keys) const;
  float Number(std::string_view key, float otherwise = 0) const;
  int Whole(std::string_view key, int otherwise = 0) const;
  bool Flag(std::string_view key, bool otherwise = false) const;
  std::string Word(std::string_view key, std::string_view otherwise = {}) const;
  Vector2 Pair(std::string_view key, Vector2 otherwise = {}) const;  // a single number stands for both
  std::vector<float> Numbers(std::string_view key) const;            // a list, or a single number
  std::vector<Vector2> Points(std::string_view key) const;
  Color Tint(std::string_view key, Color otherwise = {}) const;  // also the theme's names
  Vector2 Place(std::string_view key, Vector2 otherwise) const;  // shares: top-left is (0, 1)
  const Yaml* Raw(std::string_view key) const;                   // nullptr when missing

  void ReportUnknown(std::string_view what) const;  // once all have been asked for

 private:
  const Yaml& map_;
  mutable std::vector<std::string_view> asked_;
};

// Reads single values; false, with an error line, when the value is something else.
bool ReadNumber(const Yaml& value, float& out);
bool ReadNumbers(const Yaml& value, std::vector<float>& out);
bool ReadPair(const Yaml& value, Vector2& out);
bool ReadFlag(const Yaml& value, bool& out);
bool ReadTint(const Yaml& value, Color& out);
bool ReadPlace(const Yaml& value, Vector2& out);

struct BehaviourBase {
  std::string name;
  std::function<void(Object&, const Values&)> add;
  static std::vector<BehaviourBase>& All();
};

template <class T>
struct Behaviour {
  Behaviour(std::string name, std::function<void(T&, const Values&)> set = {}) {
    BehaviourBase::All().push_back({std::move(name), [set](Object& object, const Values& values) {
                                      T* t = object.Add<T>();
                                      if (set) set(*t, values);
                                    }});
  }
};
