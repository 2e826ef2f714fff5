// The buttons that a player could press at this moment, gathered once for many questions.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

class Object;

class Glance {
 public:
  Glance();
  // The first of these that can be pressed. Each is the end of a path, or a button's whole text after a ".
  Object* Any(std::initializer_list<std::string_view> buttons) const;

 private:
  struct Shown {
    Object* object;
    std::string path;
  };
  std::vector<Shown> buttons_;
};
