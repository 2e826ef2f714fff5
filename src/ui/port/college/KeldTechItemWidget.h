// One technology in the list: what it does, the price and the office level of its next step, and whether that
// can be taken.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldTechNodeData;

class KeldTechItemWidget : public ViewObjBase {
 public:
  using Node = Shared<KeldTechNodeData>;
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/Port/College/Study",
                              *IconPath = "Sprite/KeldSea/UI/Icon/Icon_Tech/";  // by effect
  static KeldTechItemWidget* CreatMe(Object* parent);

  Node NodeData;
  SimpleCallbackOf<const Node&> ClickCb;

  void SetData(Node node);
  void Show();
  void OnClick() { ClickCb(NodeData); }

 protected:
  void Init() override { btn_Main->SetClick({this, &KeldTechItemWidget::OnClick}); }

 private:
  void ShowPrice_();
  void ShowState_();

  Child<Button> btn_Main{this, ""};
  Child<Image> img_Icon{this, "Icon"};
  Child<Text> txt_Name{this, "Name"}, txt_Info{this, "Info"}, txt_Level{this, "Level"},
      txt_Coin{this, "Coin"}, txt_Study{this, "Study"}, txt_State{this, "Statue"}, txt_Step{this, "step"};
  Child<Object> go_RedDot{this, "Reddot"}, go_Ready{this, "Ready"}, go_Lock{this, "Lock"},
      go_Far{this, "Lock/Far"}, go_Learned{this, "Learned"};
};

}  // namespace KeldSea
