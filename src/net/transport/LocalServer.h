// Starts the game server of this computer when the settings name no other one, and ends it with the game.
//
// It listens on the loopback only, on the port of the setting "ServerPort" (7770), keeps its data in the
// player's data folder, and learns the key of the messages through its environment. A run without a window
// has its own, on a free port, which goes by the game's date.
#pragma once

#include <string>

class LocalServer {
 public:
  // The entrance's address; empty, with an error line, when there is no server to start.
  static std::string Start();
  // One that was started and has ended comes back, at the same address. False while it can't.
  static bool KeepRunning();
  static void Stop();
};
