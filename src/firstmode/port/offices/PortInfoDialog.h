// The governor tells of his port. The player may invest in a port of his own nation, and take any other for
// it by beating the fleet that guards it.
#pragma once

#include "firstmode/port/BuildingDialog.h"

class PortData;

class PortInfoDialog : public BuildingDialog {
 public:
  static constexpr const char *NoNationTalk = "25028", *SameNationTalk = "25022", *AttackTalk = "25029",
                              *UnmannedTalk = "25106", *WreckTalk = "25107", *AttackSuccessTalk = "25023",
                              *InvestSuccessTalk = "25021",
                              *CannotInvestHint = "该港口与您不属于同一势力,您需要先占领该港口再进行投资!",
                              *InvestChoiceHint = "投资该港口需要花费{0},是否投资?",
                              *LackGoldHint = "金币不足";
  explicit PortInfoDialog(SimpleCallback onExit);

 private:
  bool IsOwnPort_() const;
  int Investment_() const;
  void OpenPortInfo();
  void OnPortAttack();
  void AttackConfirm();
  std::string GetRolyFleet_() const;
  void OnAttackSuccess();  // long after the dialog has ended, in the town built anew
  void OnPortInvest();
  void OnInvestConfirm();

  Shared<PortData> portData;
};
