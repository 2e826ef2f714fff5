// Where the player manages fleets: a tab bar and a page for each kind, made when it is first asked for. It cannot be
// left while a ship of the exploring fleet lacks a captain.
#pragma once

#include "core/ViewObjBase.h"

namespace KeldSea {

class ExploreFleetMgrUI;
class KeldFleetMgrPanel;

class KeldFleetMgrUI : public ViewObjBase {
 public:
  static constexpr const char* NoCapTalk = "30020";

  static KeldFleetMgrUI* CreatMe(Object* parent, SimpleCallback quitCb);
  void OpenExplorePanel();
  bool CheckExploreFleet();
  void Kill();

  SimpleCallback QuitCb;
  Ref<KeldFleetMgrPanel> FleetMgrPanel;
  Ref<ExploreFleetMgrUI> ExploreMgrPanel;

 private:
  void CreatMgrPanel_();
};

}  // namespace KeldSea
