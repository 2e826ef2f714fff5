// Announces what the crew has dug up near a port. A touch anywhere takes it along.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class PortDiscoveryPanel : public KeldPanelBase {
 public:
  void SetData(const std::string& discoveryId, SimpleCallback exitCb);
  void Show();
  void OnClick();

  std::string DiscoveryId;
  SimpleCallback ExitCb;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Background{this, "Background"};
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Text> txt_Name{this, "root/Name"};
  Child<Text> txt_Rank{this, "root/Rank"};
  Child<Text> txt_Info{this, "root/Paper/Info"};
};

}  // namespace KeldSea
