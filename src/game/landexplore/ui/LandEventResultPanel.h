// After a fight ashore that was won: how it ended, and then its loot.
#pragma once

#include "game/landexplore/ui/LandEventSheet.h"

namespace KeldSea {

class LandEventResultPanel : public LandEventSheet {
 public:
  static LandEventResultPanel* CreateMe(Id type, Id eventId, Id drop, SimpleCallback cb);

 private:
  void OnClickConfirm_() override;
  void ShowReward_();

  Child<Text> Info{this, "root/Info/Text"};
  Child<Object> RewardArea{this, "root/Reward"}, txt_Empty{this, "root/Reward/DefultText"};
  Child<Object> mats_{this, "root/Reward/MaterialList"};
  SimpleCallback EventCallback;
};

}  // namespace KeldSea
