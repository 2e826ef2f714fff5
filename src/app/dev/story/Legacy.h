// The game with which a chapter of the story begins when it is played by itself. The steward of the
// simulation plays from the first day to the chapter's first task, does the deeds of the rank that it asks
// for without handing them in, and saves up for the chapter's fleet (`--fleets`), as he has before each
// earlier one. The script command `inherit` stores that game on the server as the player's own.
#pragma once

struct Options;

namespace KeldSea {

struct Legacy {
  // Before the game starts, whose date becomes the steward's. False, and it says why, when he does not get
  // there or has to save for too long.
  static bool Prepare(Options& options);
};

}  // namespace KeldSea
