// A player of the first mode who earns what he sails. He follows the story with a cargo on every way, and
// before its battles he trades where a minute pays best, beats pirates for their wood and iron, and buys
// ships, levels and guns, all by the game's own rules and prices. Only the way across the sea is reckoned, as
// the crow flies, and a fight goes to the stronger. He takes no jobs and no side stories, fishes nothing out
// of the water, studies nothing and bargains with nobody, so that a player who does has more.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class PortData;
class ShipData;
class ShipSlotData;
struct WorkshopCost;

class FirstSteward {
 public:
  using Id = const std::string&;
  struct Outfit {
    std::string Ships;  // "2110:3,2105:2": by id and level, the flagship first; the game's first sails, too
    std::string Gun;    // the main gun of each
  };
  // For the battles of the stories, by their steps: no more than is advised there, since that has to do.
  static const Dic<std::string, Outfit> Outfits;

  FirstSteward();  // of the running game, in the port whose town is open

  void PlayStory(Id step);  // to the end of that step; the battles' outfits are earned on the way
  void Earn(Id step);       // that step's outfit; he comes back to his port with it
  std::string Tell() const;
  double Minutes() const;  // a player's, at sea, in towns and among pirates

  int Days = 0, Calls = 0, Fights = 0;
  int Given = 0, Traded = 0, Looted = 0;  // gold: from the story, by trade, from pirates

 private:
  using Port = Shared<PortData>;

  // --- Voyages. Places count over all seas.
  static Vector2 PlaceOf_(Id sea, Vector2 pos);
  static Vector2 PlaceOf_(const Port& port);
  static int DaysTo_(Vector2 place, Vector2 from);
  static std::vector<std::string> Seas_();  // that he may enter
  static std::vector<Port> Ports_();
  Port Nearest_(const std::function<bool(const Port&)>& fits) const;
  void Sail_(Vector2 place);
  void Call_(const Port& port);  // and sells all

  // --- Trade
  static void Load_(const Port& goal);
  void Trade_();
  void Satisfy_(const std::string& status);  // what a step asks for, where that is gold or a level

  // --- Ships
  static bool Lacks_(Id material, const WorkshopCost& cost);
  bool Hunt_(const WorkshopCost& cost);
  void Pay_(const WorkshopCost& cost);  // as soon as he can
  void Make_(Id what, const WorkshopCost& cost);
  void Arm_(ShipSlotData& slot, Id gun);
  static void Sell_(const Shared<ShipData>& ship);
  void Refit_();

  Vector2 here_;
};
