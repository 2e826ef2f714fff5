// The caravans on the bottom bar. Folded it shows the trip that ends first; unfolded every caravan's face, and unfolded
// further what each is doing. A tap on a caravan opens the talk that fits; one that has sold its goods is paid with it.
#pragma once

#include <vector>

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/map/HudScreens.h"

namespace KeldSea {

class KeldTradeInfoWidget;
class TradeTeamData;

class KeldTradeWidget : public FoldOutWidget {
 public:
  static KeldTradeWidget* CreatMe(Object* parent);
  int UIDeepth = 0;
  std::vector<Ref<KeldTradeInfoWidget>> TradeList;  // one for each slot

  void RefreshInfo() override;
  void SwitchUIShow(int newDeepth) override;
  void SetUIDeepth(int count) override;
  void EditorTradeTeam();
  void OnDetailClick(KeldTradeInfoWidget* line);
  void ForceClickIcon() { OnIconClick_(); }
  void ForceClickTradeLine();
  Object* GetTradeLinePos() const;

 protected:
  void Init() override;

 private:
  void RefreshTradeInfo_();
  void RefreshTradeDetailInfo_();
  void ShowUIDeepth_();
  void SetTeamShow_(bool isShow, SimpleCallback endCb = {});
  void OnIconClick_();
  void OnTradeIconClick_(KeldTradeInfoWidget* line);
  void CompleteTrade_(const std::shared_ptr<TradeTeamData>& team);

  Child<Animator> Anim{this, ""};
  Child<Button> btn_Click{this, "root/Simple/Icon"}, btn_Return{this, "root/Mask"};
  Child<Image> img_Trade{this, "root/Simple/Icon/Image"}, sld_Progress{this, "root/Progress/fill"};
  Child<Object> ts_Arrow{this, "root/Simple/Icon/arrow"}, list_{this, "root/Trade"}, ts_TeamRoot{this, "root/Trade/infoRoot"},
      progress_{this, "root/Progress"};
  Child<Text> txt_Days{this, "root/Progress/Num"};
};

}  // namespace KeldSea
