// A YAML file as a tree that remembers its lines, so that a mistake can be named where it stands.
//
// Maps keep the order of their keys. A repeated key, an alias or a broken file is an error line; what could
// be read is there all the same.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Yaml {
  enum class Kind { Null, Scalar, List, Map };
  Kind kind = Kind::Null;
  std::string text;               // of a scalar
  std::vector<std::string> keys;  // of a map, beside `items`
  std::vector<Yaml> items;
  int line = 0;
  std::shared_ptr<const std::string> file;

  static Yaml Read(const std::string& file, std::string_view text);

  const Yaml* Find(std::string_view key) const;  // nullptr when missing
  void Set(const std::string& key, Yaml value);  // keeps the place of a key that was there
  void Remove(std::string_view key);
  void Complain(const std::string& message) const;  // one error line with file and line
};
