// The transfer office's screens: where it leads and at what price, the question, and the moment on the way.
// TransferIndoor has the rules.
#pragma once

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class PortData;

using TransferCallback = SimpleCallbackOf<Shared<PortData>, int>;  // whither, and the price

class TransferPanel : public PanelBase {
 public:
  static constexpr const char* PortIconPath = "Sprite/UI/Icon/Icon_nation/";
  static constexpr int PortsCap = 6;
  void Init_(SimpleCallback onExit, TransferCallback onPort);
  void Exit();

 private:
  std::vector<Shared<PortData>> Destinations_() const;  // the visited ones first
  void ShowEntry_(Object& entry, const Shared<PortData>& port);

  Child<Object> list_{this, "root/TransferList"};
  std::string currentPort;
  SimpleCallback ExitCb;
  TransferCallback PortClick;
};

class TransferConfirmPanel : public PanelBase {
 public:
  static constexpr const char* TransferHint = "您是否要传送到{0}传送将消耗以下材料";
  using PanelBase::Init;
  void Init(const Shared<PortData>& port, int cost, TransferCallback onConfirm);
  void OnCancel() { Kill(); }

 private:
  Child<Text> txt_Hint{this, "Info"}, txt_Cost{this, "ArchiveInfoArea/GoldData"};
  Child<Button> btn_Cancel{this, "CancelButton"}, btn_Confirm{this, "OKButton"};
};

class TransferAnimationPanel : public PanelBase {
 public:
  static constexpr const char* AnimName = "TransferLoading";
  using PanelBase::Init;
  void Init(SimpleCallback buildCompleteCallback);
};
