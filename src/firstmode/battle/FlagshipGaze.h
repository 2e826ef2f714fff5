// Where the camera looks in battle: at the flagship and those around it, until the battle is over.
#pragma once

#include "core/views/BattleGaze.h"

class BattleMain;

class FlagshipGaze : public BattleGaze {
 public:
  static FlagshipGaze* CreateMe(BattleMain& battle);

 protected:
  void Look_() override;

 private:
  BattleMain* battle_ = nullptr;
};
