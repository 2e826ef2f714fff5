// Takes a picture of every screen the first time that it is open, so that somebody can look at them all. The
// names that it knows lie beside the pictures, and several runs fill one album.
#pragma once

#include <set>
#include <string>

class Album {
 public:
  explicit Album(std::string folder);
  bool Waits();  // for a new screen to come to rest, before its picture is taken

 private:
  std::string folder_;
  std::set<std::string> known_;
  double since_ = -1;
};
