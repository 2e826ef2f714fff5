// The card of one caravan: locked, still to be made up, or with its captain, its cargo and the trip it is on.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorImageWidget;
class TradeFleetMgrUI;
class TradeTeamData;

class TradeFleetTeamWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/FleetManage/TradeFleetTeamWidget";
  using Team = Shared<TradeTeamData>;
  static TradeFleetTeamWidget* CreatMe(Object* parent, TradeFleetMgrUI* handle, int slot);
  void InitLockMod();
  void InitToBeEditMod();
  void InitManagerMod(const Team& team);
  void RefreshStateInfo();

  Team TeamData;
  Ref<TradeFleetMgrUI> Handle;
  Ref<KeldSailorImageWidget> CapBtn;
  bool isLock = false;  // nothing on it changes
  int Slot = -1;

 private:
  void Show_(const Object* layer, bool edit);
  void ShowBusy_(const Object* layer, const char* state, const char* done);
  void ShowTrade_();
  void ShowDispatch_();
  void ShowBack_();
  void ShowTime_(Text& time, Image& bar, const std::string& done);
  void OnEditClick_();

  Child<Object> lock_{this, "Lock"}, toBeEdit_{this, "ToBeEdit"}, normal_{this, "Normal"},
      empty_{this, "Normal/Empty"}, bizing_{this, "Normal/Bizing"}, return_{this, "Normal/Return"},
      sailOut_{this, "Normal/SailOut"}, bgEmpty_{this, "Normal/BGEmpty"}, bgBusy_{this, "Normal/BGBusy"},
      local_{this, "Normal/Local"}, capSpot_{this, "Normal/CapSpot"};
  Child<Text> txt_Lock{this, "Lock/Text"}, txt_Name{this, "Normal/Name"},
      txt_State{this, "Normal/State/Text"}, txt_Count{this, "Normal/Facts/Ships/num"},
      txt_Cargo{this, "Normal/Facts/Cargo/num"}, txt_Power{this, "Normal/Facts/Power/num"},
      txt_Local{this, "Normal/Local/Text"};
  Child<Text> txt_BuyPort{this, "Normal/Bizing/Ports/Buy"},
      txt_BuyPrice{this, "Normal/Bizing/Ports/BuyPrice"}, txt_SellPort{this, "Normal/Bizing/Ports/Sell"},
      txt_SellPrice{this, "Normal/Bizing/Ports/SellPrice"}, txt_Goods{this, "Normal/Bizing/Goods/Name"},
      txt_Profit{this, "Normal/Bizing/Goods/Profit"}, txt_Risk{this, "Normal/Bizing/Goods/Risk"},
      txt_TradeTime{this, "Normal/Bizing/Trip/Time"};
  Child<Object> tradeFin_{this, "Normal/Bizing/Trip/Fin"};
  Child<Text> txt_BackPort{this, "Normal/Return/EPort"}, txt_BackTime{this, "Normal/Return/Trip/Time"};
  Child<Text> txt_SPort{this, "Normal/SailOut/Ports/SPort"}, txt_EPort{this, "Normal/SailOut/Ports/EPort"},
      txt_TradeLv{this, "Normal/SailOut/Ports/Lv"}, txt_Special{this, "Normal/SailOut/Goods/Name"},
      txt_SpecialType{this, "Normal/SailOut/Goods/Type"},
      txt_SpecialCount{this, "Normal/SailOut/Goods/Count"},
      txt_SpecialPrice{this, "Normal/SailOut/Goods/Price"}, txt_SailTime{this, "Normal/SailOut/Trip/Time"};
  Child<Image> sld_Trade{this, "Normal/Bizing/Trip/fill"}, sld_Back{this, "Normal/Return/Trip/fill"},
      sld_Sail{this, "Normal/SailOut/Trip/fill"};
  Child<Image> img_Lock{this, "Lock"};  // who lies there meanwhile
  Child<Button> btn_Edit{this, "EditBtn"};
};

}  // namespace KeldSea
