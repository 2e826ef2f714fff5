// How a sea event ended: what happened, then the rewards or the losses.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SeaEventResultPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& eid, bool isWin, const Dic<std::string, int>& rewardInfo, SimpleCallback exitCb);
  // Pirates that gave way: everything at once.
  void InitPirateMod(const std::string& title, const std::string& s0, const std::string& s1,
                     const Dic<std::string, int>& rewardInfo, SimpleCallback exitCb);

  Dic<std::string, int> RewardInfo;
  SimpleCallback ExitCallback;
  bool IsWin = false;
};

}  // namespace KeldSea
