// The script command `close`: the player closes the window.
#include "engine/script/Script.h"

static bool CloseByHand(const Script::Command&, std::vector<RawInput>& events, std::string&) {
  events.push_back({RawInput::Close, {}, {}});
  return true;
}

[[maybe_unused]] static const bool canClose = Script::Add("close", "", "close", CloseByHand);
