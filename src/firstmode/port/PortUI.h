// The screen of a port: the bars, a strip about the port and the zoom button. Dialogs hang their panels under
// its root. While anything is open over the town (AddDeepth), strip and button are away and the town stands
// still.
#pragma once

#include <string>
#include <vector>

#include "core/values/NpcTalkStruct.h"
#include "engine/scene/Tween.h"
#include "firstmode/port/TownUI.h"

class PortData;

// What a port makes, sells and wants. It fades while the town is dragged.
class PortInfoPanel : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Port/PortInfoPanel";
  void Show(const PortData& pData);  // again when the port has changed hands
  void ShowPortInfoPanel() { Fade_(1); }
  void HidePortInfoPanel() { Fade_(0); }

 private:
  void Fade_(float alpha);

  Child<Text> Title{this, "Title"}, infoText{this, "infoText"}, indText{this, "indText"},
      indClassText{this, "indClassText"}, figText{this, "figText"}, spGoodText{this, "spGoodText"},
      belongText{this, "belongText"}, LackGoodsText{this, "OutOfStockText"};
  Tween fade_;
};

class PortUI : public TownUI {
 public:
  using Talks = std::vector<NpcTalkStruct>;
  static constexpr const char *PortScaleRes = "Prefab/UI/Port/PortScaleBtn",
                              *PlusRes = "Sprite/UI/common/plus", *ReduceRes = "Sprite/UI/common/reduce";

  explicit PortUI(Shared<PortData> port);
  Object* GetInDoorTitlePos() const { return HeadUI->GetIndoorTitlePos(); }
  void ShowPortInfoPanel(bool show) { PortPanel->object()->SetActive(show); }

  // One after the other, each when the one before has ended.
  void ShowTalk(const std::string& talkId);
  void ShowTalk(const Talks& talks);
  void AddShowTalkEvent(const Talks& talks, SimpleCallback OnTalkEnd);  // at once

  void SwitchPortScale();
  void ShowPortScale();
  void ExitHomePage() override;
  void ReturnHomePage() override;

  Shared<PortData> portData;
  Ref<PortInfoPanel> PortPanel;

 private:
  Ref<Object> PortScaleButton;
};
