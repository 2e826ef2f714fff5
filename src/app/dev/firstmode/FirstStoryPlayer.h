// Plays the first mode's stories as their tables tell them, with a finger: he reads the waiting step's row,
// goes where it leads, reads every talk and fights every battle. He completes nothing himself. Only the way
// across each sea is cut short: he passes its edge as everybody does, so a locked sea stays locked.
// FirstPatron pays.
#pragma once

#include <string>

#include "app/dev/firstmode/FirstAutopilot.h"
#include "app/dev/firstmode/TownGuide.h"
#include "config/Table.h"

class FirstStoryPlayer : FirstAutopilot {
 public:
  // Asked once a frame: true when that step of the story, or that step of a side story, has been played
  // and nothing is open any more.
  bool Play(const std::string& last, Events& events, std::string& why);

 private:
  using Id = const std::string&;
  static constexpr double Pace = 0.3, Calm = 0.5;  // seconds between two looks, and before he goes on
  enum class Aim { None, Dock, Cross, Depart, Dine, Fight };  // what he says yes to

  bool Answer_();
  bool AnswerBox_();
  void PlayCards_();
  bool Press_(std::initializer_list<const char*> paths) { return TapAny_(paths, *events_); }
  const Row* Waiting_(Id last) const;  // none when it has been played
  void Begin_(const Row* step);
  void CheckGifts_() const;
  void Pursue_();

  // True: the fleet is there.
  bool BeOutdoors_();
  bool BeAtSea_();
  bool BeOn_(Id sea);
  bool BeIn_(Id place);
  void Cross_(Id next);
  void Hunt_(Id rank);
  void Discover_(Id discovery);
  bool Place_(Id errand, Vector2 pos);

  Events* events_ = nullptr;  // of this frame
  TownGuide guide_;
  const Row* step_ = nullptr;
  Aim aim_ = Aim::None;
  std::string doing_, door_, placedFor_;
  double lookedAt_ = -100, busyAt_ = 0, placedAt_ = 0;
  // What he had when the step began.
  int reputation_ = 0, gold_ = 0;
  Dic<std::string, int> materials_;
};
