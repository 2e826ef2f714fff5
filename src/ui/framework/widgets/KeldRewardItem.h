// One thing that the player got: a material, blueprints of a ship ("SH" and its id) or word of a sailor ("SA"
// and its id).
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldRewardItem : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/CommonWidget/Reward_Item";
  static KeldRewardItem* CreatMe(Object* parent, const std::string& rewardId, int num);
  void SetParticleActive(bool isActive) { star_->SetActive(isActive); }
  void SetKLoseMarkActive(bool isActive) { lose_->SetActive(isActive); }

 private:
  void Show(const std::string& matId, const std::string& text, bool several);
  int Worth_() const;          // among other things
  void ShowGreatest_() const;  // of all that lie with it
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Image> left_{this, "root/More/Left"}, right_{this, "root/More/Right"};
  Child<Text> txt_Num{this, "root/Text"};
  Child<Object> star_{this, "root/Fx_Star"};
  Child<Object> lose_{this, "root/Lose"}, more_{this, "root/More"};
  std::string mat_;
};

}  // namespace KeldSea
