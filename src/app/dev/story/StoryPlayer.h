// Plays the second mode's story as its table tells it, with a finger: he reads the current task's row, goes
// where it leads and does what it asks, reads every talk and fights every battle. He completes nothing
// himself, and a sea that is locked stays locked to him.
//
// A few times a second he answers what is on the screen (StoryPlayer_Answers.cpp); when nothing asks, he
// takes the next step of the task (StoryPlayer.cpp), at sea (_Sea) or in a town (_Town).
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "app/dev/Autopilot.h"
#include "app/dev/simulation/Steward.h"
#include "engine/base/Dic.h"

class Glance;
class Object;

namespace KeldSea {

class KeldPortData;
class LandTeamUI;

class StoryPlayer : Autopilot {
 public:
  // The fleet is put near its goal, mended and manned, and hours pass at once. Otherwise he sails all the
  // way, buys what he needs and waits.
  bool CutsShort = false;
  // He earns his titles and his fleet himself (StoryPlayer_Fame.cpp).
  bool IsNewcomer = false;

  // Asked once a frame: true when `task` has become the current one and nothing is left to read.
  bool Play(const std::string& task, Events& events, std::string& why);
  bool Save(Events& events, std::string& why);  // with the keeper in the nearest town, or the one he is in

 private:
  using Words = std::vector<std::string>;
  static constexpr double Pace = 0.3, Calm = 1;  // seconds between two looks, and before he goes on
  static constexpr int MostBattles = 12;         // for one task, won or lost

  bool IsFree_(Events& events);  // nothing asks for an answer, and has not for a moment
  void Notice_();
  void Pursue_();
  bool IsWorn_() const;
  void Wait_(long long seconds);

  // --- Answers
  bool Answer_(const Glance& glance);
  bool Fight_(const Glance& glance);
  bool Muster_(const Glance& glance);
  bool Provision_(const Glance& glance);
  bool Press_(Object* button);
  bool Press_(const std::string& path);

  // --- At sea. True: the fleet is there.
  bool BeOn_(const std::string& sea);
  bool BeIn_(const std::string& portId);
  void SailTo_(const std::string& port);
  void CrossInto_(const std::string& sea);
  void CrossEdge_(const std::string& next);
  void Hunt_(const std::string& sea);
  void Meet_(const std::string& sea, const std::string& event);
  void Approach_(Vector2 goal, const KeldPortData* port);
  void ExploreAny_();
  void Refit_();

  // --- In a town
  void Reach_(const std::string& path);
  bool BeOutdoors_();
  void Enter_(const std::string& building);
  void Visit_(const std::string& port, const std::string& building, int level);
  void Leave_();
  void EarnRank_();
  void Trade_(float profit);
  bool Chart_(const Glance& glance);

  // --- As a newcomer
  bool KeepHouse_();  // true: he is on his way home
  bool TakeDeed_();
  bool SeekFame_();
  bool DoDeed_(const std::string& kind, int level);
  bool Dare_(const std::string& event, int level);
  void LookRound_();
  static std::string NearestHaven_();

  Events* events_ = nullptr;  // of this frame
  std::deque<RawInput> drag_;
  std::string task_, scene_, doing_, wantedEvent_, haven_;
  double lookedAt_ = -100, busyAt_ = 0, taskAt_ = 0;
  bool isPlaced_ = false, isDeployed_ = false, isSaved_ = false, isCrossing_ = false, isLost_ = false;
  TradeRoute route_;                // that a caravan is to take in place of its last
  Dic<std::string, int> supplies_;  // attempts in this port, as the next
  int repairs_ = 0;
  double wasHome_ = -1000, lostAt_ = -1000, evening_ = 0, refused_ = -1000;
  int nextTeam_ = 0, battles_ = 0, lost_ = 0;
};

}  // namespace KeldSea
