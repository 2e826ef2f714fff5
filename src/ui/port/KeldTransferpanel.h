// The transfer station takes the fleet to one of five capitals at once, for three wallets. One must have been
// there.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldNpcChat;

class KeldTransferpanel : public KeldPanelBase {
 public:
  static const std::vector<std::string> Ports;
  std::string SelectPort;
  Ref<KeldNpcChat> npcChat;

  void OnPortClick(std::string portId);
  void ShowTransfreCost();
  void CancelTransfer();
  void TransferConfirm();
  void PlayTransferAnim();
  void TransferAnimEnd();
  void Quit();

 protected:
  void Init() override;

 private:
  Child<Button> btn_Close{this, "Root/Btn"};
};

class KeldTransferAnimationPanel : public KeldPanelBase {
 public:
  static constexpr const char* Anim_Loading = "TransferLoading";
  using KeldPanelBase::Init;
  void Init(SimpleCallback buildCompleteCallback);
  SimpleCallback BuildComplete;

 private:
  void End_() { Kill(BuildComplete); }
};

}  // namespace KeldSea
