// Ten at once: they come in one after the other, and the best are greeted first.
#pragma once

#include <vector>

#include "engine/ui/Widgets.h"
#include "game/fleet/GachaSailorData.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldDrawRewardBtn;
class KeldGetRoleInfoPanel;

class KeldDrawResultPanel : public KeldPanelBase {
 public:
  void Init(const std::vector<GachaSailorData>& results);
  void Reset(const std::vector<GachaSailorData>& results);
  void InitView();
  void ShowRewards(int index);
  void ShowNextReward(int index);
  void OnIconClick(const GachaSailorData& result);
  void ClosePanel();
  void DrawAgain() { DrawAgainCallback(); }
  void SetCallback(SimpleCallback onReturn, SimpleCallback onAgain);

  std::vector<GachaSailorData> PoolRewards;
  std::vector<Ref<KeldDrawRewardBtn>> RewardBtns;
  Ref<KeldGetRoleInfoPanel> RoleInfoPanel;
  SimpleCallback ReturnCallback, DrawAgainCallback;

 protected:
  using KeldPanelBase::Init;

 private:
  Child<Object> spots_{this, "root/Spots"}, bottom_{this, "root/BottomArea"};
  Child<Text> txt_Cost{this, "root/BottomArea/DrawBtn/cost/num"}, txt_Held{this, "root/BottomArea/Held"};
  Child<Button> btn_Return{this, "root/BottomArea/CancelBtn"}, btn_Again{this, "root/BottomArea/DrawBtn"};
};

}  // namespace KeldSea
