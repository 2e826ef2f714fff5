// One technology, and the button with which its next level is learned. The rules take the price without
// asking, so the button is on only while the player can pay.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldCostItem;
class KeldTechNodeData;

class TechLvUpPanel : public KeldPanelBase {
 public:
  Shared<KeldTechNodeData> NodeData;
  SimpleCallback ExitCb;
  std::vector<Ref<KeldCostItem>> CostItems;

  void SetData(Shared<KeldTechNodeData> node);
  void ShowInfo();
  void OnStudy();
  void OnCancel() { Kill(); }
  void Kill(SimpleCallback cb = {}) override;

 protected:
  void Init() override;

 private:
  void ShowMax();
  void ShowLock();
  void ShowNormal();
  void ShowOffer_(const char* label, const char* title, const std::string& condition);
  void ShowNextLv(bool shown);
  void CreatCost(const Dic<std::string, int>& costs);

  Child<Text> txt_Name{this, "root/Plate/Text"}, txt_Info{this, "root/Info"},
      txt_CostTitle{this, "root/Cost/Title"}, txt_Condition{this, "root/Cost/Condition"},
      txt_Next{this, "root/Next/Text"};
  Child<Image> img_Icon{this, "root/Picture/Icon"};
  Child<Object> go_Next{this, "root/Next"}, MatsFather{this, "root/Cost/Mats"};
  Child<Button> btn_Cancel{this, "root/Buttons/CancelBtn"}, btn_Study{this, "root/Buttons/StudyBtn"};
};

}  // namespace KeldSea
