// The technologies of one branch: adventure, trade or war. What has been learned stands first, then what the
// office's level will allow soonest; a tap opens the panel in which one is learned.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldTechItemWidget;
class KeldTechNodeData;

class KeldTechPanel : public KeldPanelBase {
 public:
  using Node = Shared<KeldTechNodeData>;

  std::string CurTech = "0";
  std::vector<Ref<KeldTechItemWidget>> TechItems;
  SimpleCallback ExitCb;

  void Show();
  void RefreshShow(bool showItems);
  static int GetNodeOrder(const KeldTechNodeData& node);
  static bool SorttNode(const Node& a, const Node& b) { return GetNodeOrder(*a) < GetNodeOrder(*b); }
  void OnNodeClick(const Node& node);
  void SailClick() { ChooseBranch_("0", "点击航行"); }
  void TradeClick() { ChooseBranch_("1", "点击跑商"); }
  void BattleClick() { ChooseBranch_("2", "点击战斗"); }
  void OnExit();

 protected:
  void Init() override;

 private:
  void ShowBtns();
  void CreatNodeInfos();
  void ChooseBranch_(const char* tree, const char* note);

  Child<ScrollArea> list_{this, "root/Board/List"};
  Child<Object> TechNodeFather{this, "root/Board/List/Content"};
  Child<Text> txt_Points{this, "root/Board/Points/num"}, txt_Sail{this, "root/Bot/Choose/Adeventure"},
      txt_Trade{this, "root/Bot/Choose/Trade"}, txt_Battle{this, "root/Bot/Choose/War"};
  Child<Button> btn_Sail{this, "root/Bot/Choose/Adeventure/Btn"},
      btn_Trade{this, "root/Bot/Choose/Trade/Btn"}, btn_Battle{this, "root/Bot/Choose/War/Btn"},
      btn_Exit{this, "root/Bot/QuitBtn"};
};

}  // namespace KeldSea
