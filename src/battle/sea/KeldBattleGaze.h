// Where the camera looks in battle: at a ship and those it fights with.
#pragma once

#include <vector>

#include "core/views/BattleGaze.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldBattleGaze : public BattleGaze {
 public:
  static KeldBattleGaze* CreateMe(SeaCamera* rig);
  void Follow(KeldBattleNpcBase* unit);       // glides there; nullptr: rests
  void Glance(Vector2 place, float seconds);  // unless the ship is near

 protected:
  void Look_() override;

 private:
  std::vector<Seen> Others_() const;
  KeldBattleNpcBase* unit_ = nullptr;
  Vector2 glance_;
  float glancing_ = 0;  // seconds
};

}  // namespace KeldSea
