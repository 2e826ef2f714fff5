// An event ashore without a choice: what the party meets, what happens, and then either what comes of it or a
// fight.
#pragma once

#include "game/landexplore/ui/LandEventSheet.h"

namespace KeldSea {

class LandEventSimplePanel : public LandEventSheet {
 public:
  static LandEventSimplePanel* CreateMe(Id type, Id eventId, Id drop, SimpleCallback_Int cb);
  void ShowBuff(const std::string& buff);

 private:
  void OnClickConfirm_() override;
  void ShowReward_();

  Child<Object> Area2{this, "root/Area2"}, Area3{this, "root/Area3"}, mats_{this, "root/Area3/MaterialList"};
  Child<Text> Info1{this, "root/Area1/TextData"}, Info2{this, "root/Area2/TextData"};
  Child<Text> RsTitle{this, "root/Area3/Title/txt"}, txt_BuffInfo{this, "root/Area3/RewardBuff/text"};
  Child<Object> RewardBuff{this, "root/Area3/RewardBuff"};
  Child<Image> img_Buff{this, "root/Area3/RewardBuff/buffImg"};
  SimpleCallback_Int EventCallback;
};

}  // namespace KeldSea
