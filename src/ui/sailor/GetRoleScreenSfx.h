// A new sailor flashes over the whole screen with his own words, and goes by himself. No draw opens it yet.
#pragma once

#include <string>

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class GetRoleScreenSfx : public KeldPanelBase {
 public:
  static constexpr const char* Anim_Main = "LightGlow";
  void SetSailor(const std::string& id);

 protected:
  void Init() override;

 private:
  Child<Animator> Anim{this, ""};
  Child<Text> txt_Info{this, "root/Text"};
  Child<Image> img_Sailor{this, "root/Sailor"};
};

}  // namespace KeldSea
