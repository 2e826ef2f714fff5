// The editor of one caravan: its captain and its trade ships. Confirming puts the caravan into its slot, or
// empties the slot when neither is left; ships that have left it must refit.
#pragma once

#include "engine/base/Shared.h"
#include "ui/fleet/FleetRosterPanel.h"

namespace KeldSea {

class KeldSailorImageWidget;
class TradeFleetMgrUI;
class TradeTeamData;

class TradeFleetInfoEditPanel : public FleetRosterPanel {
 public:
  using Team = Shared<TradeTeamData>;
  void SetTradeFleet(TradeFleetMgrUI* handle, const Team& team, int slot);  // none: a new caravan
  void RefreshTeamView();
  Object* GetFirstShip() const;
  void ForceClickConfirm() { OnConfirm_(); }
  Object* GetCapBtn() const;

  Team TradeTeam;
  int Slot = -1;
  Ships StartShips;
  Ref<TradeFleetMgrUI> Handle;
  Ref<KeldSailorImageWidget> CapIcon;

 protected:
  void Init() override;
  const char* ShipType_() const override { return "1"; }
  Ships FleetShips_() const override;
  int MaxShips_() const override;
  const char* DownShipHint_() const override { return "点击【下阵】进行对应操作"; }
  void Join_(int shipKey) override;
  void Leave_(int shipKey) override;
  void ShowTeam_() override;

 private:
  void OnCapIconClick_();
  void SetTradeCap_(const std::string& id);
  void DownSailor_();
  void OnDetail_();
  void OnDetailClose_();
  void OnConfirm_();
  Child<Object> capSpot_{this, "root/Team/CapSpot"};
  Child<Text> txt_Name{this, "root/Team/Name"}, txt_Count{this, "root/Team/Facts/Ships/num"},
      txt_Cargo{this, "root/Team/Facts/Cargo/num"};
  Child<Button> btn_Cap{this, "root/Team/CapBtn"}, btn_DownCap{this, "root/Team/DownCapBtn"},
      btn_Detail{this, "root/Team/DetailBtn"}, btn_Confirm{this, "root/Confrim"};
};

}  // namespace KeldSea
