// The frame: input, first-frame steps, updates, tweens and delays, as many fixed steps as scaled time asks
// for (timers, fixed updates, contacts), late updates, drawing, destruction. Every callback of every
// pass runs under one guard: a ParseError stops that one operation, is logged, and the next item goes on.
#pragma once

#include <functional>
#include <string>

struct LoopOptions {
  std::string title, icon;           // of the window; a sprite's path
  std::string assets, user;          // asset folder, the player's data folder
  int width = 540, height = 960;     // of the window; 0: as high as the screen has room for
  bool window = true, fast = false;  // fast: no waiting for the clock
  unsigned seed = 0;                 // 0: from the clock
  long long date = 0;                // start of the date without a window; 0: a fixed default
  std::string script, shots;         // playing without hands (see docs/playing.md)
  double monkey = 0;                 // seconds of random taps
  std::string album;                 // a folder for a picture of every screen
};

class Loop {
 public:
  // `start` makes the first objects. Returns the exit code.
  static int Run(const LoopOptions& options, const std::function<void()>& start);
  static void Quit(int code = 0);
  static void End() { Quit(); }  // as a callback

  // For tests: opens the engine without a window or picture, and runs frames by hand.
  static void OpenForTest(const std::string& assets = {});
  static void Frame(float seconds = 1.0f / 60);
  static void Steps(int count);  // frames until that many fixed steps have run
  static void CloseForTest();    // everything is destroyed; nothing may leak

  // Runs one operation under the guard; false when it failed.
  static bool Guard(const std::function<void()>& operation, const char* what);

  static bool Headless();
  // A request is under way: without a window no frame passes until it is answered.
  static void AddWaiting(int change);
  // In the background, or minimised: the game stands still, and only requests are answered.
  static void SetAway(bool away);

 private:
  static void Open(const LoopOptions& options);
  static void RunFrame(double seconds, bool isSeen = true);
  static void RunSteps();
  static void Close();
};
