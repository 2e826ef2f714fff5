// The hub's page of the exploring fleet: an overview and, in port, its editor; one of them is seen.
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class ExploreFleetMgrInfoPanel;
class ExploreFleetMgrPanel;
class KeldFleetMgrUI;

class ExploreFleetMgrUI : public ViewObjBase {
 public:
  static constexpr const char* NotMainPortTalk = "30025";
  static ExploreFleetMgrUI* CreatMe(Object* parent);
  void Kill();
  void SetFather(KeldFleetMgrUI* hub) { Father = hub; }

  Ref<ExploreFleetMgrInfoPanel> ExploreFleetInfoPanel;
  Ref<ExploreFleetMgrPanel> ExploreMgrPanel;
  SimpleCallback RefreshCb;  // the fleet may have changed
  Ref<KeldFleetMgrUI> Father;

 protected:
  void Init() override;

 private:
  void OnSetTeam_();
  void OnExploreFleetConfirm_();
  void OnFleetInfo_();
  void CloseFleetView_();
  void OnRepair_();
  void Changed_();
};

}  // namespace KeldSea
