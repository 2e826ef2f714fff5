// What one slot of a ship holds, and the pieces of the bag that fit it. It changes nothing itself: it tells
// its opener what the player wants taken off or put in.
#pragma once

#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/fleet/yard/EquipSheet.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldFilterWidget;
class KeldShipSlotData;

// One piece of the list.
class KeldEquipInfoWidget : public EquipSheet {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Panel/Fleet/EquipChoose";
  static KeldEquipInfoWidget* CreatMe(Object* parent);

  void SetSelect(bool on) { go_Select->SetActive(on); }
  void SetBtnInteractable(bool on) { btn_Main->SetEnabled(on); }

  SimpleCallbackOf<KeldEquipInfoWidget*> ClickCb;

 private:
  Child<Button> btn_Main{this, ""};
  Child<Object> go_Select{this, "Select"};
};

class KeldEquipChangePanel : public KeldPanelBase {
 public:
  using Slot = Shared<KeldShipSlotData>;
  using Equip = Shared<KeldEquipData>;
  static constexpr const char *EquipNumHint = "持有:{0}", *TitleInfo = "船舰{0}";

  void InitData(const Slot& slot, std::vector<Equip> offered);
  void OnFilter(const std::string& key);  // "All", or a rank

  Slot SlotData;
  std::vector<Ref<KeldEquipInfoWidget>> equipInfoWidgets;
  Ref<KeldEquipInfoWidget> SelectEquipInfo;
  SimpleCallback ExitCb;
  SimpleCallbackOf<const Slot&> DischargeCb;
  SimpleCallbackOf<const Slot&, const Equip&> ExchangeCb;

 protected:
  void Init() override;

 private:
  void SeletFirst();
  void OnEquipClick(KeldEquipInfoWidget* row);

  Child<Button> btn_Exit{this, "root/ExitBtn"}, btn_Discharge{this, "root/DischargeBtn"},
      btn_Exchange{this, "root/ExchangeBtn"};
  Child<Object> current_{this, "root/Current"}, go_NoEquip{this, "root/NoEquip"},
      go_NoEquipChange{this, "root/NoChange"}, EquipInfosFather{this, "root/List/Content"},
      filterSpot_{this, "root/FilterSpot"};
  Child<Text> txt_Title{this, "root/Title/Text"}, txt_EquipNum{this, "root/Num"};
};

}  // namespace KeldSea
