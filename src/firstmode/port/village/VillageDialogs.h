// Who can be spoken to in a village: the sentry at the wharf, the chief, a villager who knows of the
// village's discovery, and a boatman.
#pragma once

#include "firstmode/port/village/VillageWidgets.h"
#include "firstmode/port/wharf/DepartureDialog.h"

class VillageSupplyDialog : public DepartureDialog {
 public:
  explicit VillageSupplyDialog(SimpleCallback onExit);
  void ExitPort() override;

 private:
  void OpenMainPanel();
  void Refresh_() override { VillageSupply->Show(); }

  Ref<VillageSupplyWidget> VillageSupply;
};

// A village shows its discovery to friends; the rarer it is, the better friends they must be.
class VillageDiscoveryDialog : public BuildingDialog {
 public:
  static constexpr const char *FindNothingTalk = "25030", *FindSomethingTalk = "25031";
  static const Dic<std::string, int> RankDiscoveryDic;
  bool CanDiscover() const;
  void OnExploreClick();

 protected:
  VillageDiscoveryDialog(std::string name, std::string icon, SimpleCallback onExit);

  const Shared<VillageData> villageData;
  Ref<VillageStateWidget> widget_;

 private:
  void OnDiscoverySomething();
};

class VillageExploreDialog : public VillageDiscoveryDialog {
 public:
  VillageExploreDialog(SimpleCallback onExit, const std::string& RoleId);

 private:
  void OpenMainPanel();
};

// The chief, whom dinners make friendly. His panel does not offer the plunder.
class VillageRobDialog : public VillageDiscoveryDialog {
 public:
  static constexpr const char *CannotRobTalk = "25035", *CannotDinnerTalk = "25039";
  static constexpr const char *DinnerHint = "宴请村民需要消耗20桶食物，确定要宴请村民吗？",
                              *RobHint = "确定要掠夺村民吗？", *LackFoodHint = "食物不足，无法宴请！";
  static constexpr int FriendAdd = 10, DinnerFood = 20;

  explicit VillageRobDialog(SimpleCallback onExit);
  void DinnerClick();
  void RobClick();

 private:
  void OpenMainPanel();
  void DinnerConfirm();
  void RobConfirm();
  void Dismiss_(const char* talkId);
};

class VillageRepairDialog : public RepairDialog {
 public:
  explicit VillageRepairDialog(SimpleCallback onExit);

 private:
  void OpenRepairPanel();
};
