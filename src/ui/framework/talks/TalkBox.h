// How a talk's box shows who speaks and what he says. Boxes of both modes share it.
#pragma once

#include <string>
#include <vector>

class Image;
class Object;

class TalkBox {
 public:
  // The portrait of that folder as a bust, cut out of paper, with the face that suits his line if he has one.
  // It stirs as he begins.
  static void Seat(Image* icon, const std::string& folder, const std::string& portrait,
                   const std::string& line = "");
  // Letters as large as the longest of these lines allows, and no larger than before, so that they stay alike
  // through a talk. For a line that is too long even then the box grows.
  static void Fit(Object* box, const std::vector<std::string>& lines);
};
