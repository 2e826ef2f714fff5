// What kind of exploration it is: how strong its enemies are, and what its end means to the rest of the game.
// A mode outlives the scene mains that come and go between the battles, so it knows none of them.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;

class LandExploreModBase {
 public:
  virtual ~LandExploreModBase() = default;

  SimpleCallback WinCb, LossCb;

  virtual int GetLandBattleLv() const;
  virtual void BeforBattleStart(SimpleCallback endCb = {}) { endCb(); }
  virtual void BeforBattleEnd(bool /*isWin*/, SimpleCallback endCb = {}) { endCb(); }
  virtual void ExploreEnd(bool /*isWin*/) {}
};

// Behind a village.
class LandExploreMod_Normal : public LandExploreModBase {
 public:
  void ExploreEnd(bool isWin) override;
};

// In the ruins of a port.
class LandExploreMod_Port : public LandExploreModBase {
 public:
  int GetLandBattleLv() const override;
  void ExploreEnd(bool isWin) override;
};

// On the island of a sea event.
class LandExploreMod_Event : public LandExploreModBase {
 public:
  explicit LandExploreMod_Event(Shared<KXEventData> eventData) : EventData(std::move(eventData)) {}
  int GetLandBattleLv() const override;
  void ExploreEnd(bool isWin) override { (isWin ? WinCb : LossCb)(); }

  Shared<KXEventData> EventData;
};

}  // namespace KeldSea
