// Before a village is known its land must be explored: whoever declines puts to sea again.
#pragma once

#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class VillageExploreDialog : public TownDialog {
 public:
  static constexpr const char *ExploreVillageTalk = "fnchat271", *LackWalletTalk = "fnchat272",
                              *ExploreExitTalk = "30022";
  static VillageExploreDialog* CreatMe(Object* parent, const std::string& port);

  std::string PortId;
  void OnTalkEnd();
  void StarExplore();
  void ExitExplore();
  static void EnterVillageExplore(const std::string& portId);
};

}  // namespace KeldSea
