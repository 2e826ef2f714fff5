// What the editors of all fleets share: eight places above, and below them the free ships that may take one.
// The chosen place (CurPos) takes the ship that is tapped below.
//
// Every choice changes the fleet at once. Whoever derives says which fleet that is, and what joining and
// leaving mean.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class FleetSlotWidget;
class KeldSelectableShipIcon;
class KeldShipData;

class FleetRosterPanel : public KeldPanelBase {
 public:
  using Ship = Shared<KeldShipData>;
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
  SimpleCallback ConfirmCb;

 protected:
  void Init() override;
  void InitTeamSlots_();
  void InitSelectShips_();
  const Ship& Chosen_() const;
  static int KeyOf_(const KeldShipData& ship);

  virtual const char* ShipType_() const = 0;
  virtual Ships FleetShips_() const = 0;  // by their place in the formation
  virtual int MaxShips_() const = 0;
  virtual Ship FlagShip_() const { return nullptr; }
  virtual bool RecoverCounts_() const { return true; }  // ships that refit come last and may not join
  virtual const char* DownShipHint_() const = 0;
  virtual void Join_(int shipKey) = 0;                  // at its first empty place
  virtual bool CanLeave_(const Ship&) { return true; }  // or says why not
  virtual const char* LeaveQuestion_(const Ship&) const { return nullptr; }
  virtual void Leave_(int shipKey) = 0;
  virtual void ShowTeam_() = 0;  // all that stands round the places

 private:
  Ships Candidates_() const;
  void OnSelectSlot_(int pos, const Ship& ship);
  void OnSelectShip_(const Ship& ship);
  void OnDownShip_();
  void DownShip_();

  Child<Object> ts_ShipSlot{this, "root/Slots/Grids"}, ts_AllShips{this, "root/Ships/Content"},
      noShip_{this, "root/Ships/NoShip"};
  Child<Text> txt_Hint{this, "root/Hint"};
  Child<Button> btn_DownShip{this, "root/Btns/DownBtn"};
};

}  // namespace KeldSea
