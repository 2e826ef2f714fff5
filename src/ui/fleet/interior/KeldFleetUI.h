// The screen around a ship that is cut open. Each set-up says what its kind of fleet may do there (change
// captain and equipment, repair, level up, share out the crew) and with which talk the rest is refused. The
// changes themselves are the rules' work; after each the ship is shown anew.
//
// KeldFleetUI.cpp has the set-ups, _Changes what the buttons do.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIMgrBase.h"

namespace KeldSea {

class KeldEquipChangePanel;
class KeldEquipData;
class KeldFleetPanel;
class KeldFleetSinglePanel;
class KeldHeadInfo;
class KeldNpcChat;
class KeldShipSlotData;

class KeldFleetUI : public UIMgrBase {
 public:
  using Keys = std::vector<int>;
  using Ship = Shared<KeldShipData>;
  using Slot = Shared<KeldShipSlotData>;
  using Equip = Shared<KeldEquipData>;

  static constexpr const char *DischargeHint = "是否要卸下该装备？", *ExchangeHint = "是否要更换该装备？";
  static constexpr const char *SailorAlloTalk = "fnchat305", *NoNeedAlloTalk = "fnchat311";
  static constexpr const char *CantSetSlotTalk = "30040", *CantSwitchSailorTalk = "30041",
                              *CantLevelUpTalk = "30053";
  static constexpr const char *Recruit_SwitchCapTalk = "30047", *Recruit_SetSlotTalk = "30048",
                              *Recruit_LvUpTalk = "30063";
  static constexpr const char *Dispatch_RepairTalk = "30061", *Dispatch_LvUpTalk = "30062",
                              *Dispatch_SwitchCapTalk = "30064", *Dispatch_SetSlotTalk = "30065";
  static constexpr const char *Wait_RepairTalk = "30069", *Wait_LvUpTalk = "30070";
  static constexpr const char *Trade_RepairTalk = "30072", *Trade_LvUpTalk = "30073";

  explicit KeldFleetUI(Object* parent) { UIRoot = Object::Make("UIRoot", parent); }

  // One of these, once. maxC is the fleet's limit of ships.
  void InitExploreMod(const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void InitExploreMod_Show(const Keys& shipLs, int maxC, SimpleCallback quitCb);  // at sea
  void InitBattleMod(const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void InitBattleMod_Dispatch(bool complete, const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void InitBattleMod_Recruit(const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void IniTradeMod(const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void InitTradeMod_Dispatch(const Keys& shipLs, int maxC, SimpleCallback quitCb);
  void InitSingleMod(const Ship& ship, SimpleCallback quitCb);
  void InitDockMod(const Ship& ship, SimpleCallback quitCb);

  void ShowShip(const Ship& ship);
  void OnSlotClick(const Slot& slot);
  void ShowAlloSailorDialog();
  void Kill();

  Keys ShipKeys;
  Ref<KeldFleetPanel> FleetPanel;
  Ref<KeldFleetSinglePanel> FleetSinglePanel;
  Ref<KeldEquipChangePanel> EquipChangePanel;
  Ref<KeldHeadInfo> HeadInfo;
  Ref<KeldNpcChat> chatObj;

 private:
  enum class Kind { Exploring, War, Caravan };
  struct Ways {
    SimpleCallback repair, levelUp;
    const char *captainTalk = nullptr, *slotTalk = nullptr;  // none: it is allowed
  };

  void InitFleet_(Kind kind, const Keys& shipLs, int maxC, SimpleCallback quitCb, const Ways& ways);
  template <class T>
  T* Open_();
  SimpleCallback Repair_(RepairType type) { return {this, &KeldFleetUI::OpenFleetRepairPanel, type}; }
  SimpleCallback LevelUp_() { return {this, &KeldFleetUI::OpenLevelUpPanel}; }
  void ShowPanel_(const Ship& ship);
  void Redraw_();

  void OpenSailorPanel();
  void SwitchSailor(const std::string& capId);  // empty: nobody
  void OpenFleetRepairPanel(RepairType type);
  void OpenExploreShipLevelUpPanel();
  void OpenLevelUpPanel();
  void OpenEquipPanel_(const Slot& slot);
  void Ask_(const char* question, SimpleCallback yes);
  void OnDischargetEquip(const Slot& slot) {
    Ask_(DischargeHint, {this, &KeldFleetUI::ExchangeEquip, slot, Equip{}});
  }
  void OnExchangeEquipData(const Slot& slot, const Equip& piece) {
    Ask_(ExchangeHint, {this, &KeldFleetUI::ExchangeEquip, slot, piece});
  }
  void ExchangeEquip(const Slot& slot, const Equip& piece);  // no piece: takes off what is there
  void OnEquipPanelExit();
  void ShowSailorChoice_();
  void AllocateSailor_();
  void CloseAlloChat_();

  Kind kind_ = Kind::Exploring;
  const char* slotTalk_ = nullptr;
  std::vector<Ref<KeldPanelBase>> panels_;  // all that it has opened
};

template <class T>
T* KeldFleetUI::Open_() {
  T* panel = KeldUIManager::CreatePanel<T>(UIRoot.Get());
  if (panel) panels_.emplace_back(panel);
  return panel;
}

}  // namespace KeldSea
