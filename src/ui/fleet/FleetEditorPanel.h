// What the editors of fleets share: eight places above, and below them the free ships that may take one. The chosen
// place (CurPos) takes the ship that is tapped below.
//
// Every choice changes the fleet at once. Whoever derives says which fleet that is, and what joining and leaving mean.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class FleetSlotWidget;
class KeldSelectableShipIcon;
class KeldShipData;
class KeldTeamPosEditPanel;

class FleetEditorPanel : public KeldPanelBase {
 public:
  using Ship = std::shared_ptr<KeldShipData>;
  using Ships = std::vector<Ship>;
  static constexpr int GridNum = 20, RowGridNum = 4;
  static const Dic<std::string, std::string> FilterDic;  // rank and its label

  void RefreshShipPos_();    // chooses the first empty place
  void RefreshTeamSlots_();  // draws places, buttons and texts again
  void ShowFilterSailor_(const std::string& key);

  int CurPos = 0;
  std::string FilterKey = "All";
  std::vector<Ref<FleetSlotWidget>> TeamShips;
  std::vector<Ref<KeldSelectableShipIcon>> ShipInfos;
  Ref<KeldTeamPosEditPanel> TeamEditPanel;
  SimpleCallback ConfirmCb;

 protected:
  void Init() override;
  void InitTeamSlots_();
  void InitSelectShips_();

  // --- The fleet
  virtual const char* ShipType_() const = 0;
  virtual Ships FleetShips_() const = 0;  // by their place in the formation
  virtual std::vector<int> FleetKeys_() const = 0;
  virtual int MaxShips_() const = 0;
  virtual Ship FlagShip_() const = 0;
  virtual void SetFlagShip_(int shipKey) = 0;
  virtual Dic<int, int> Formation_() const = 0;
  virtual int FlagShipPos_() const = 0;
  virtual void SetFormation_(int flagship, const Dic<int, int>& positions) = 0;
  virtual int StockSailor_() const = 0;
  virtual void SetStockSailor_(int count) = 0;
  virtual bool IsCapFull_() const = 0;
  virtual bool RecoverCounts_() const = 0;  // ships that refit come last and may not join
  virtual void Join_(int shipKey) = 0;      // at its first empty place
  virtual bool CanLeave_(const Ship&) { return true; }  // or says why not
  virtual void Leave_(int shipKey) = 0;
  virtual void EnterView_(SimpleCallback quit) = 0;  // below deck
  virtual bool CanClose_() { return true; }
  virtual void Close_() = 0;

  Child<Text> txt_Title{this, "root/Title/Text"};

 private:
  Ships Candidates_() const;
  const Ship& Chosen_() const;
  void OnSelectSlot_(int pos, const Ship& ship);
  void OnSelectShip_(const Ship& ship);
  void OnSetFlag_();
  void OnSetPos_();
  void OnSetPosFinish_(int flagship, const Dic<int, int>& positions);
  void OnDownShip_();
  void DownShip_();
  void OnSetSailor_();
  void AlloSailor_();
  void OnFleetInfo_();
  void CloseFleetView_();
  void OnConfirm_();
  void ClosePanel_();

  Child<Object> ts_ShipSlot{this, "root/Slots/Grids"}, ts_AllShips{this, "root/Ships/Content"};
  Child<Object> editLayer_{this, "root/SetPos"};
  Child<Text> txt_Hint{this, "root/Hint"}, txt_StockSailor{this, "root/Sailor"};
  Child<Button> btn_SetFlag{this, "root/Btns/FlagBtn"}, btn_SetPos{this, "root/Btns/PosBtn"},
      btn_DownShip{this, "root/Btns/DownBtn"}, btn_Sailor{this, "root/Btns/SailorBtn"};
  Child<Button> btn_Confirm{this, "ConfirmBtn"}, btn_FleetInfo{this, "FleetBtn"};
  Child<Object> bubble_{this, "FleetBtn/Bubble"};
};

}  // namespace KeldSea
