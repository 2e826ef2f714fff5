// Sails and marches for a script of the second mode: it finds the way over one sea, hears out whoever talks,
// and walks ashore from fight to fight. Each of its operations is asked once a frame, until it says true.
#pragma once

#include <string>
#include <vector>

#include "app/dev/Helmsman.h"
#include "engine/script/Script.h"

namespace KeldSea {
class KeldPortData;
}

class Autopilot : protected Helmsman {
 public:
  bool Sail(const Script::Command& command, std::vector<RawInput>& events, std::string& why);
  bool Listen(std::vector<RawInput>& events);
  bool March(bool fights, std::vector<RawInput>& events);

 protected:
  // One touch of the helm on the way to a place of this sea, or into the port there.
  void Head_(Vector2 goal, const KeldSea::KeldPortData* port, std::vector<RawInput>& events);

  bool hunting_ = false;  // pirates are not avoided
  double planned_ = -100;

 private:
  void Answer_(std::vector<RawInput>& events);
  void Plan_(Vector2 goal, const KeldSea::KeldPortData* port);
  Vector2 Goal_(const Script::Command& command, const KeldSea::KeldPortData* port, Vector2 at);

  bool east_ = false;  // where it roams to
  std::vector<Vector2> way_;
};
