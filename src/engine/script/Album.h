// Takes a picture of every screen the first time that it is open, so that somebody can look at them all. The
// names that it knows lie beside the pictures, and several runs fill one album.
//
// A picture wants a screen that has come to rest, and the game must not wait for it. So a copy of the process
// plays on for a second with nobody's hands on it, takes the picture and ends, while the game stands still.
#pragma once

#include <set>
#include <string>

class Album {
 public:
  explicit Album(std::string folder);
  bool ForkAtNewScreen();  // true in such a copy: hands off
  // A file is about to be changed or a request to be sent. That is the game's to do: a copy ends here, and
  // the next one is made when it has been done.
  static void BeforeOutside();

 private:
  void Read();
  [[noreturn]] void Take();

  std::string folder_;
  std::set<std::string> known_;
  double since_ = -1;
};
