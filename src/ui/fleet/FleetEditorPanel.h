// The editor of a fleet that fights: beside its ships it has a flagship, a formation, and sailors that are
// shared out.
#pragma once

#include "ui/fleet/FleetRosterPanel.h"

namespace KeldSea {

class KeldTeamPosEditPanel;

class FleetEditorPanel : public FleetRosterPanel {
 public:
  Ref<KeldTeamPosEditPanel> TeamEditPanel;

 protected:
  void Init() override;
  const char* DownShipHint_() const override;
  const char* LeaveQuestion_(const Ship& ship) const override;
  void ShowTeam_() override;

  virtual std::vector<int> FleetKeys_() const = 0;
  virtual bool IsEmpty_() const { return FleetKeys_().empty(); }
  virtual void SetFlagShip_(int shipKey) = 0;
  virtual Dic<int, int> Formation_() const = 0;
  virtual int FlagShipPos_() const = 0;
  virtual void SetFormation_(int flagship, const Dic<int, int>& positions) = 0;
  virtual int StockSailor_() const = 0;
  virtual void SetStockSailor_(int count) = 0;
  virtual bool IsCapFull_() const = 0;
  virtual void EnterView_(SimpleCallback quit) = 0;   // below deck
  virtual bool CanClose_() { return true; }           // or says why not
  virtual bool AsksOfStock_() const { return true; }  // before unassigned sailors are let go
  virtual void Close_() {}

  Child<Text> txt_Title{this, "root/Title/Text"};

 private:
  void OnSetFlag_();
  void OnSetPos_();
  void OnSetPosFinish_(int flagship, const Dic<int, int>& positions);
  void OnSetSailor_();
  void AlloSailor_();
  void OnFleetInfo_();
  void CloseFleetView_();
  void OnConfirm_();
  void ClosePanel_();

  Child<Object> editLayer_{this, "root/SetPos"}, bubble_{this, "FleetBtn/Bubble"};
  Child<Text> txt_StockSailor{this, "root/Sailor"};
  Child<Button> btn_SetFlag{this, "root/Btns/FlagBtn"}, btn_SetPos{this, "root/Btns/PosBtn"},
      btn_Sailor{this, "root/Btns/SailorBtn"}, btn_Confirm{this, "ConfirmBtn"},
      btn_FleetInfo{this, "FleetBtn"};
};

}  // namespace KeldSea
