/*
 * Turns the nodes of a Yaml map into numbers, flags, colours and places, and reports what does not
 * fit. The getters of Values fetch their node through Raw, which notes the key as asked for, and
 * then let a reader overwrite the default. ReportUnknown compares the map's keys with those notes,
 * so it has to come after the getters. NearestWord supplies the suggestions, here and for the
 * theme's looks.
 */
#include <algorithm>

#include "engine/base/Number.h"
#include "engine/ui/Template.h"
#include "engine/ui/TemplateStore.h"
#include "engine/ui/Yaml.h"

namespace {

struct NamedPlace {
  const char* name;
  Vector2 share;
};
constexpr NamedPlace Places[] = {{"center", {0.5f, 0.5f}}, {"top", {0.5f, 1}},      {"bottom", {0.5f, 0}},
                                 {"left", {0, 0.5f}},      {"right", {1, 0.5f}},    {"top-left", {0, 1}},
                                 {"top-right", {1, 1}},    {"bottom-left", {0, 0}}, {"bottom-right", {1, 0}}};

// Returns false so that a reader can end in `|| Wrong(...)`. Just a scalar is quoted, as lists and
// maps have no single text to show.
bool Wrong(const Yaml& value, const std::string& expected) {
  value.Complain("expected " + expected +
                 (value.kind == Yaml::Kind::Scalar ? ", not \"" + value.text + "\"" : ""));
  return false;
}

// How many letters must change to get from one word to the other, roughly.
int Difference(std::string_view a, std::string_view b) {
  // One row of the edit distance table: row[j] is the cost of turning the letters of `a` so far
  // into the first j of `b`. `before` keeps the value diagonally above, which the loop has just
  // overwritten.
  std::vector<int> row(b.size() + 1);
  for (size_t j = 0; j <= b.size(); ++j) row[j] = static_cast<int>(j);
  for (size_t i = 1; i <= a.size(); ++i) {
    int before = row[0];
    row[0] = static_cast<int>(i);
    for (size_t j = 1; j <= b.size(); ++j) {
      int now = std::min({row[j] + 1, row[j - 1] + 1, before + (a[i - 1] != b[j - 1])});
      before = row[j];
      row[j] = now;
    }
  }
  return row[b.size()];
}

}  // namespace

// Accepts at most two changes, and fewer than the known word has letters, or any two-letter word
// would be near any other. "widht" is two changes from "width" and finds it. Of equally near words
// the first wins.
std::string NearestWord(std::string_view word, const std::vector<std::string_view>& known) {
  std::string_view best;
  int least = 3;
  for (std::string_view k : known)
    if (int d = Difference(word, k); d < least && d < static_cast<int>(k.size())) best = k, least = d;
  return std::string(best);
}

bool ReadNumber(const Yaml& value, float& out) {
  return (value.kind == Yaml::Kind::Scalar && TryFloat(value.text, out)) || Wrong(value, "a number");
}

bool ReadNumbers(const Yaml& value, std::vector<float>& out) {
  out.clear();
  if (value.kind != Yaml::Kind::List) {
    float number = 0;
    if (!ReadNumber(value, number)) return false;
    out = {number};
    return true;
  }
  for (const Yaml& item : value.items) {
    float number = 0;
    if (!ReadNumber(item, number)) return false;
    out.push_back(number);
  }
  return true;
}

// A list must have exactly two items, so front and back are there to be read; a single 5 gives (5,
// 5). The numbers are gathered aside, and `out` stays as it was on failure.
bool ReadPair(const Yaml& value, Vector2& out) {
  std::vector<float> numbers;
  if (value.kind == Yaml::Kind::List && value.items.size() != 2)
    return Wrong(value, "two numbers such as [12, 40]");
  if (!ReadNumbers(value, numbers)) return false;
  out = {numbers.front(), numbers.back()};
  return true;
}

bool ReadFlag(const Yaml& value, bool& out) {
  return (value.kind == Yaml::Kind::Scalar && TryBool(value.text, out)) || Wrong(value, "true or false");
}

bool ReadTint(const Yaml& value, Color& out) {
  if (value.kind != Yaml::Kind::Scalar) return Wrong(value, "a colour such as '#f0a92f' or ink");
  // Names of the theme come first and win over a colour spelled alike.
  if (TemplateStore::NamedColor(value.text, out) || Color::Parse(value.text, out)) return true;
  return Wrong(value, "a colour such as '#f0a92f' or a name of the theme");
}

bool ReadPlace(const Yaml& value, Vector2& out) {
  if (value.kind == Yaml::Kind::List) return ReadPair(value, out);
  for (const NamedPlace& place : Places)
    if (value.text == place.name) {
      out = place.share;
      return true;
    }
  return Wrong(value, "a place such as top-left, center or [0.5, 1]");
}

// Null is accepted: a key with nothing behind it means defaults throughout. The map is held by
// reference and must outlive this object.
Values::Values(const Yaml& map) : map_(map) {
  if (map.kind != Yaml::Kind::Map && map.kind != Yaml::Kind::Null)
    map.Complain("expected values such as {name: value}");
}

// Keys are kept as views, so their text must live until ReportUnknown has run.
const Yaml* Values::Raw(std::string_view key) const {
  asked_.push_back(key);
  return map_.Find(key);
}

// Does not note the key: one that is tested here but not fetched still counts as unknown.
bool Values::Has(std::string_view key) const {
  return map_.Find(key) != nullptr;
}

bool Values::HasAny(std::initializer_list<std::string_view> keys) const {
  return std::any_of(keys.begin(), keys.end(), [this](std::string_view key) { return Has(key); });
}

// `otherwise` serves as the reader's output, so a missing key returns the default without
// complaint.
template <class T>
static T Read(const Yaml* value, T otherwise, bool (*read)(const Yaml&, T&)) {
  if (value) read(*value, otherwise);
  return otherwise;
}

float Values::Number(std::string_view key, float otherwise) const {
  return Read(Raw(key), otherwise, ReadNumber);
}
bool Values::Flag(std::string_view key, bool otherwise) const {
  return Read(Raw(key), otherwise, ReadFlag);
}
Vector2 Values::Pair(std::string_view key, Vector2 otherwise) const {
  return Read(Raw(key), otherwise, ReadPair);
}
Color Values::Tint(std::string_view key, Color otherwise) const {
  return Read(Raw(key), otherwise, ReadTint);
}
Vector2 Values::Place(std::string_view key, Vector2 otherwise) const {
  return Read(Raw(key), otherwise, ReadPlace);
}
std::vector<float> Values::Numbers(std::string_view key) const {
  return Read(Raw(key), std::vector<float>(), ReadNumbers);
}

int Values::Whole(std::string_view key, int otherwise) const {
  const Yaml* value = Raw(key);
  if (value && (value->kind != Yaml::Kind::Scalar || !TryInt(value->text, otherwise)))
    Wrong(*value, "a whole number");
  return otherwise;
}

std::string Values::Word(std::string_view key, std::string_view otherwise) const {
  const Yaml* value = Raw(key);
  if (!value) return std::string(otherwise);
  if (value->kind == Yaml::Kind::List || value->kind == Yaml::Kind::Map) Wrong(*value, "a text");
  return value->text;
}

// A point that cannot be read is reported and left out, and the others stay: [[0, 0], [1], [10,
// 5]] gives two points.
std::vector<Vector2> Values::Points(std::string_view key) const {
  std::vector<Vector2> points;
  const Yaml* value = Raw(key);
  if (!value) return points;
  if (value->kind != Yaml::Kind::List) Wrong(*value, "points such as [[0, 0], [10, 5]]");
  for (const Yaml& item : value->items)
    if (Vector2 point; ReadPair(item, point)) points.push_back(point);
  return points;
}

void Values::ReportUnknown(std::string_view what) const {
  for (size_t i = 0; i < map_.keys.size(); ++i) {
    const std::string& key = map_.keys[i];
    if (std::find(asked_.begin(), asked_.end(), key) != asked_.end()) continue;
    std::string nearest = NearestWord(key, asked_), known;
    // A key may have been asked for several times; the message names it once.
    std::vector<std::string_view> all;
    for (std::string_view word : asked_)
      if (std::find(all.begin(), all.end(), word) == all.end()) all.push_back(word);
    for (std::string_view word : all) known += (known.empty() ? "" : ", ") + std::string(word);
    map_.items[i].Complain(
        "unknown key \"" + key + "\" for " + std::string(what) +
        (nearest.empty() ? "; known are " + known : "; did you mean \"" + nearest + "\"?"));
  }
}

std::vector<BehaviourBase>& BehaviourBase::All() {
  // Made at the first call, so Behaviour objects in other source files can register during static
  // initialisation, whichever file comes first.
  static std::vector<BehaviourBase> all;
  return all;
}
