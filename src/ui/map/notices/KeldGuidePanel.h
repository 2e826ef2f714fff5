// The picture pages of one help topic, with a dot for each.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class GuidPanelDot : public ViewObjBase {
 public:
  static GuidPanelDot* CreatMe(Object* parent);
  void SetFocus(bool on);

 private:
  Child<Image> img_Dot{this, ""};
};

class KeldGuidePanel : public KeldPanelBase {
 public:
  static const Dic<ShowHelpType, std::string> HelpInfoDic;  // folder of its pages, "_", how many
  using KeldPanelBase::Init;
  void Init(ShowHelpType helpType, bool isInFtue);

  SimpleCallback ReturnCallback, ExitCallback;
  int Length = 0, curIndex = 0;
  std::vector<Ref<Object>> InfoList;
  std::vector<Ref<GuidPanelDot>> DotList;

  void OnLeftClick() { Turn_(-1); }
  void OnRightClick() { Turn_(1); }
  void OnReturnClick();
  void OnCloseClick();

 private:
  void Turn_(int by);
  void Refresh_();
  Child<Object> ts_InfoPos{this, "root/InfoPos"};
  Child<Object> ts_DotPos{this, "root/PageIconList"};
  Child<Button> btn_Left{this, "root/Arrow/Left"};
  Child<Button> btn_Right{this, "root/Arrow/Right"};
  Child<Button> btn_Return{this, "root/Bot/ReturnButton"};
  Child<Button> btn_Close{this, "root/Bot/CancelButton"};
};

}  // namespace KeldSea
