// What a village gives: when it is to become a port, when its land has been explored, and what lay in the
// ruins below a port. They pop up, list it, and a tap hands it over; whoever opened one grants it.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class VillageRewardPanel : public KeldPanelBase {
 public:
  using Mats = Dic<std::string, int>;
  static constexpr const char* Anim_Pop = "SideStoryAccept_pop";
  std::string PortID;
  SimpleCallback exitCb;
  bool isAnim = true;  // still popping up: touches do nothing
  void OnClick_();

 protected:
  void Init() override;
  void Set_(const char* fact, const std::string& text);
  void List_(const char* place, const Mats& mats);

 private:
  void AnimEnd_() { isAnim = false; }
  Child<Button> btn_Main{this, "root/Mask"};
};

class KeldVillageBuildGiftPanel : public VillageRewardPanel {
 public:
  void ShowInfo(const std::string& port, const Mats& dropInfo);
};

class KeldVillageGiftPanel : public VillageRewardPanel {
 public:
  void ShowInfo(const std::string& port, const Mats& Drops);
};

class KeldVillageRuinsPanel : public VillageRewardPanel {
 public:
  void ShowInfo(const std::string& port, const Mats& Gifts);
};

}  // namespace KeldSea
