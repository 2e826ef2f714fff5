// One exploration ashore: a row of twenty slots, empty at the start, the boss at the end, events between
// them, and where the party stands. It lives only in memory; LandExlpreDataBuild lays it out.
#pragma once

#include <array>
#include <string>

class Row;

namespace KeldSea {

struct LandEventNode {
  static constexpr const char* None = "null";

  std::string landEvent = None;
  std::string eventDrop = "0";  // "material,count;…"; of a choice, one pair for each answer
  std::string eventBattle;

  bool IsEmpty() const { return landEvent == None; }
};

class LandExploreData {
 public:
  static constexpr int EventCount = 20;

  LandExploreData(std::string exploreType, const Row& cfg)
      : ExploreType(std::move(exploreType)), ExploreCfg(cfg) {}

  std::string ExploreType;  // "0" a village or port, "1" and "2" the islands of sea events
  const Row& ExploreCfg;
  std::array<LandEventNode, EventCount> LandEvents;
  int Process = 0;

  const LandEventNode& GetCurEvent() const;
  LandEventNode& SetEvent(int index, const std::string& eventId);
  // Past the boss these answer -1 and "null", with an error line.
  int NextStep();
  int GetNextEventIdx() const;
  std::string GetNextEvent() const;
  void Reset() { Process = 0; }

 private:
  int EventAfter_(int index) const;  // EventCount when there is none
};

}  // namespace KeldSea
