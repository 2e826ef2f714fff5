// An enemy's elite, looked at before a land battle: his values at that level, and his skill.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class LandEliteInfoPanel : public KeldPanelBase {
 public:
  void SetData(const std::string& eliteId, const std::string& skillId, int level);  // skill "0": none

 protected:
  void Init() override;

 private:
  Child<Text> txt_lv{this, "root/Popup/Solider/Solider/Get/Level/text"};
  Child<Text> txt_Name{this, "root/Popup/Solider/Solider/Get/Bot/Name"};
  Child<Image> img_Icon{this, "root/Popup/Solider/Solider/Get/Mid/Icon"};
  Child<Text> txt_atk{this, "root/Popup/Solider/Info/grid/Attack/Before"};
  Child<Text> txt_Hp{this, "root/Popup/Solider/Info/grid/HP/Before"};
  Child<Text> txt_amr{this, "root/Popup/Solider/Info/grid/Arm/Before"};
  Child<Text> txt_skill{this, "root/Popup/Solider/Skill/BG/Name"};
  Child<Text> txt_skillInfo{this, "root/Popup/Solider/Skill/BG/Des"};
  Child<Button> btn_Main{this, "root/Popup/Solider/Button_Ok"};
};

}  // namespace KeldSea
