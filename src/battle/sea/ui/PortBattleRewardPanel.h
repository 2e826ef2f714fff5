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
  void OnClose();

  SimpleCallback CloseCallback;

 protected:
  void Init() override;

 private:
  Child<Text> txt_Success_{this, "root/Info/Info"};
  Child<Object> MatsFather_{this, "root/Info/Rewards/RewardItems"};
  Child<Button> mask_{this, "root/Mask"};
};

}  // namespace KeldSea
