// The card of a ship: it lies in the water, its name on a board of its rank, with level, kind, and marks for
// its state. A tap tells which ship it is. Crew, durability and captain show once ShowBarAndCap was called.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldShipData;

class KeldSelectableShipIcon : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Shipyard/SelectShipIcon";
  using Ship = Shared<KeldShipData>;

  static KeldSelectableShipIcon* CreatMe(Object* parent);
  void SetShipData(const Ship& ship);
  void RefreshShow();  // from ShipData

  void SetSelect(bool on) { go_LightUp->SetActive(on); }
  void SetShipLock(bool on) { go_Lock->SetActive(on); }
  void SetSlotLock() { ShowInstead(go_Lock.Get()); }
  void SetEmpty() { ShowInstead(go_AddShip.Get()); }
  void ShowRecover();
  void ShowPictureOnly();  // where somebody else says the rest
  void ShowBarAndCap() { go_BotInfo->SetActive(true); }
  void Moor() { go_Water->SetActive(false); }  // it lies in the harbour that its list shows
  void SetClickable(bool on);
  void SetFlagShip(bool on) { object()->Find("FlagShip")->SetActive(on); }
  void ShowDanger() { object()->Find("ShipDan")->SetActive(true); }
  void ShowSink() { object()->Find("ShipSink")->SetActive(true); }
  void SetLocalInfo(bool active, const std::string& text);
  // A fleet as the battle has left it, in a row that scrolls; a few ships lie in its middle.
  static void ShowAfterBattle(Object& row, const std::vector<Ship>& ships);
  void ForceClick() { SelectCb(ShipData); }
  static void ShowType(const Object& marks,
                       const std::string& shipType);  // of the children, the one that fits

  Ship ShipData;  // also one that the player does not own
  SimpleCallbackOf<const Ship&> SelectCb;

 private:
  void ShowInstead(Object* mark);  // of the ship
  void ShowCap();
  Child<Object> go_Ship{this, "Ship"};
  Child<Object> go_LightUp{this, "LightUp"};
  Child<Object> go_Lock{this, "Lock"};
  Child<Object> go_AddShip{this, "AddShip"};
  Child<Object> go_Local{this, "Local"};
  Child<Text> txt_Local{this, "Local/num"};
  Child<Object> go_Recover{this, "Recover"};
  Child<Text> txt_Recover{this, "Recover/Text"};
  Child<Object> go_Water{this, "Water"};
  Child<Image> img_BG{this, "Ship/Board"};
  Child<Image> img_Icon{this, "Ship/Icon"};
  Child<Text> txt_Rank{this, "Ship/Rank"};
  Child<Text> txt_Level{this, "Ship/Level"};
  Child<Object> ts_Type{this, "Ship/Type"};
  Child<Object> go_BotInfo{this, "Ship/BotInfo"};
  Child<Text> txt_Name{this, "Ship/Name"};
  Child<Image> sld_Sailor{this, "Ship/BotInfo/Sailor/fill"};
  Child<Image> sld_Sta{this, "Ship/BotInfo/Sta/fill"};
  Child<Object> go_NoCap{this, "Ship/BotInfo/NoCap"};
  Child<Object> go_Cap{this, "Ship/BotInfo/Cap"};
  Child<Image> img_CapBg{this, "Ship/BotInfo/Cap/BG"};
  Child<Image> img_Cap{this, "Ship/BotInfo/Cap/Icon"};
  Child<Button> btn_Icon{this, "Btn"};
};

}  // namespace KeldSea
