// Spells that lie on the player's fleet while it sails: each acts once at the end of every sailing day.
#pragma once

#include <memory>

#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSeaFleet;

enum class SeaFleetBuff { LossSailor = 0 };

class SeaFleetBuffBase {
 public:
  SeaFleetBuffBase(SeaFleetBuff type, float value) : BuffType(type), Value(value) {}
  virtual ~SeaFleetBuffBase() = default;
  virtual void BuffEffect(KeldSeaFleet&) {}

  SeaFleetBuff BuffType;
  float Value;
};

// Takes a share of the most sailors that the fleet can have.
class SeaFleetBuff_LossSailor : public SeaFleetBuffBase {
 public:
  using SeaFleetBuffBase::SeaFleetBuffBase;
  void BuffEffect(KeldSeaFleet& fleet) override;
};

class SeaFleetBuffMgr {
 public:
  static Shared<SeaFleetBuffBase> CreatFleetBuff(SeaFleetBuff type, float value);
};

}  // namespace KeldSea
