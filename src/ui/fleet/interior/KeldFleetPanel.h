// Around a ship of a fleet: its captain and main cannon, and the fleet's eight places, four a page, from
// which another ship is picked.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "ui/fleet/interior/InteriorPanel.h"

namespace KeldSea {

class KeldAtlasSailorWidget;
class KeldCannonSoltInfo;
class KeldShipSlotData;
class PageView;

class KeldFleetPanel : public InteriorPanel {
 public:
  using Ship = Shared<KeldShipData>;
  using Slot = Shared<KeldShipSlotData>;
  // Positions run from 0 to 7, which makes two pages whatever MaxShipC is; the places past that
  // limit are drawn as locked.
  static constexpr int PageGap = 4, SlotCount = 8;
  static constexpr const char* UnlockStr = "总督府{0}级解锁";

  void Init(std::vector<Ship> shipLs, int maxc);
  void ShowCap(const KeldShipData& ship);
  void ShowShipCannon(const KeldShipData& ship);
  void ShowTeamInfo(const std::string& capId);
  void ShowCurBagShips();

  // The mask works the other way round: it is active while the panel is disabled.
  void SetUIEnable(bool on) { go_Mask->SetActive(!on); }
  void SetSailorAllo(SimpleCallback cb) { Offer_(*btn_Sailor, std::move(cb)); }
  // The remove button lies below "Captain" in the tree, so it disappears along with it.
  void HideCapWidget() { btn_Cap->object()->SetActive(false); }
  void HideRemoveCapBtn() { btn_RemoveCap->object()->SetActive(false); }
  void HideRepairLvBtns() { SetLevelUpCallback({}); }
  bool CheckShipRepair_() const;

  // The order is that of the places: ShipLs[0] stands at position 0.
  std::vector<Ship> ShipLs;
  int MaxShipC = 0;
  // The ship whose place is marked. It moves at the tap, before the slide to the new ship has
  // ended.
  Ship CurShip;
  Ref<PageView> pageView;
  // Has to be set before the player can tap a place, since SelectSlotShip_ calls it directly.
  SimpleCallbackOf<const Ship&> ShipClickCb;
  SimpleCallbackOf<const Slot&> CannonSlotClickCb;
  // InitFleet_ hides the button of a callback that it leaves unset.
  SimpleCallback CapCb, RemoveCapCb;

 protected:
  using InteriorPanel::Init;

 private:
  ViewObjBase* CreatSlot_(Object* holder);
  void RefreshSlotIcon_(ViewObjBase* view, int pos);
  void SelectSlotShip_(int pos, const Ship& ship);

  Ref<KeldAtlasSailorWidget> CapIcon;
  Ref<KeldCannonSoltInfo> cannonSoltInfo;
  Child<Button> btn_Cap{this, "Captain"}, btn_RemoveCap{this, "Captain/RemoveCap"},
      btn_Sailor{this, "Down/Btns/Ways/Sailor"};
  Child<Object> ts_Role{this, "Captain/Role"}, ts_Empty{this, "Captain/Empty"}, fire_{this, "Fire"},
      slots_{this, "Down/DepositVesselArea"}, go_Mask{this, "Mask"};
  Child<Text> txt_ShipCount{this, "Down/DepositVesselArea/ShipCount"},
      txt_TeamName{this, "Down/DepositVesselArea/TeamName"};
};

}  // namespace KeldSea
