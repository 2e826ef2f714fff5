// What a won battle brings: a few words and the loot. A touch anywhere closes it.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class PortBattleRewardPanel : public KeldPanelBase {
 public:
  void Init(const std::string& info, const Dic<std::string, int>& rewards, SimpleCallback closeCb);
  void ShowEnding(const std::string& ending);  // a picture of it
  void OnClose();

  SimpleCallback CloseCallback;

 protected:
  void Init() override;

 private:
  Child<Image> scene_{this, "root/Info/Scene"};
  Child<Object> flag_{this, "root/Info/Scene/Flag"};  // ours, over a port that fell
  Child<Text> txt_Success_{this, "root/Info/Info"};
  Child<Object> MatsFather_{this, "root/Info/Rewards/RewardItems"};
  Child<Button> mask_{this, "root/Mask"};
};

}  // namespace KeldSea
