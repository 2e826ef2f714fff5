// One discovery: its story, and what the college gets out of it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldDiscoveryData;

class KeldDiscoveryInfoPanel : public KeldPanelBase {
 public:
  // Needs a real discovery: Show, which it calls, reads the id without a null check. That id must
  // also have a row in the discovery config.
  void SetData(Shared<KeldDiscoveryData> discovery);
  // Draws from DiscoveryData, so it can be called alone to redraw, but not before SetData.
  void Show();
  void OnClick();

  Shared<KeldDiscoveryData> DiscoveryData;
  SimpleCallback ExitCb;

 protected:
  void Init() override;

 private:
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Text> txt_Name{this, "root/Name"};
  Child<Text> txt_Rank{this, "root/Rank"};
  Child<Text> txt_Info{this, "root/Paper/Info"};
  Child<Text> txt_State{this, "root/Facts/State/num"};
  Child<Text> txt_Time{this, "root/Facts/Time/num"};
  Child<Text> txt_Dot{this, "root/Facts/Dot/num"};
  Child<Button> btn_Mid{this, "root/MidBtn"};
};

}  // namespace KeldSea
