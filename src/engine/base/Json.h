// A JSON value: null, truth value, number, text, list or object.
//
// Objects keep the order of their keys. Numbers are kept as their shortest text, so a number and a text with
// the same digits read alike: tables write "12", saves write 12, and AsInt() reads both. The strict readers
// throw ParseError with the text that did not parse; the pass that ran the operation logs it and goes on.
// Reading what is not there gives null, never an error.
#pragma once

#include <concepts>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Dic.h"

class Json {
 public:
  enum class Kind { Null, Bool, Number, String, Array, Object };

  Json() = default;
  Json(std::nullptr_t) {}
  Json(std::same_as<bool> auto value) : kind_(Kind::Bool), text_(value ? "true" : "false") {}
  Json(std::integral auto value)
    requires(!std::same_as<decltype(value), bool>)
      : kind_(Kind::Number), text_(std::to_string(value)) {}
  Json(float value);  // shortest form that reads back the same: 25, 1.5, 12.38; NaN and infinity become 0
  Json(double value);
  Json(const char* text) : kind_(Kind::String), text_(text) {}
  Json(std::string text) : kind_(Kind::String), text_(std::move(text)) {}
  Json(std::string_view text) : kind_(Kind::String), text_(text) {}
  static Json Array(std::initializer_list<Json> items = {});
  static Json Object(std::initializer_list<std::pair<std::string_view, Json>> entries = {});

  // Copies are deep in effect: changing one never changes another.
  Json(const Json& o);
  Json(Json&& o) noexcept;
  Json& operator=(Json o) noexcept;

  // Reads a whole text. Throws ParseError naming line and column; `source` (a file name) stands in front.
  static Json Parse(std::string_view text, std::string_view source = {});
  std::string Write() const;        // compact, on one line
  std::string WritePretty() const;  // two blanks a level, for people

  Kind kind() const { return kind_; }
  bool IsNull() const { return kind_ == Kind::Null; }
  bool IsArray() const { return kind_ == Kind::Array; }
  bool IsObject() const { return kind_ == Kind::Object; }

  // Texts as they are; numbers in plain decimals; "True" and "False"; null is empty; lists and objects as
  // JSON.
  std::string AsString() const;
  int AsInt() const;
  long long AsLong() const;
  float AsFloat() const;
  bool AsBool() const;  // "True" or "False" in any letter case

  // Objects.
  bool Has(std::string_view key) const;
  const Json& operator[](std::string_view key) const&;  // null when missing
  Json& operator[](std::string_view key) &;             // made when missing; null turns into an object
  const Json& operator[](const char* key) const& { return (*this)[std::string_view(key)]; }
  Json& operator[](const char* key) & { return (*this)[std::string_view(key)]; }
  bool Remove(std::string_view key);
  std::vector<std::string> Keys() const;
  const Dic<std::string, Json>& Entries() const&;  // empty for anything else
  // With a default for keys that older saves lack. A value that is there must parse.
  std::string Str(std::string_view key, std::string_view otherwise = {}) const;
  int Int(std::string_view key, int otherwise = 0) const;
  long long Long(std::string_view key, long long otherwise = 0) const;
  float Float(std::string_view key, float otherwise = 0) const;
  bool Bool(std::string_view key, bool otherwise = false) const;

  // Lists.
  size_t Count() const;                      // entries of a list or an object, else 0
  const Json& operator[](int index) const&;  // null when out of range
  Json& operator[](int index) &;             // throws std::out_of_range
  void Add(Json item);                       // null turns into a list
  const std::vector<Json>& Items() const&;   // empty for anything else

  // What is read from a passing value is handed out whole: for (auto& item : Json::Parse(text)["a"].Items())
  // ...
  Json operator[](std::string_view key) && { return std::as_const(*this)[key]; }
  Json operator[](const char* key) && { return std::as_const(*this)[key]; }
  Json operator[](int index) && { return std::as_const(*this)[index]; }
  Dic<std::string, Json> Entries() && { return std::as_const(*this).Entries(); }
  std::vector<Json> Items() && { return std::as_const(*this).Items(); }

  friend bool operator==(const Json& a, const Json& b);  // 12 and "12" are equal

 private:
  struct Body;  // what a list or an object holds; shared by its copies until one of them changes

  Json(Kind kind, std::string text) : kind_(kind), text_(std::move(text)) {}
  Body& Own(Kind kind);
  void WriteTo(std::string& out, int indent) const;
  friend class JsonReader;

  Kind kind_ = Kind::Null;
  std::string text_;
  std::shared_ptr<Body> body_;
};
