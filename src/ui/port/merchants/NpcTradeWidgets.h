// The sheets of the look-out's talk about merchants: their list, a row of it, and the last word before a
// robbery. They only show; answers and deeds are the dialog's.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class NpcTradeFleetData;

// Flagship, flag, nation, power and level of a merchant fleet, on an object with the look `merchant-face`.
class MerchantFace : public ViewObjBase {
 public:
  using Merchant = Shared<NpcTradeFleetData>;
  static int PowerOf(const NpcTradeFleetData& fleet);

  Merchant FleetData;

  void SetData(Merchant fleet);
  virtual void Show();

 private:
  Child<Image> img_Ship{this, "Ship"}, img_Icon{this, "Icon"};
  Child<Text> txt_Nation{this, "Nation"}, txt_Power{this, "Power"}, txt_Level{this, "Level"};
};

class NpcTradeInfoWidget : public MerchantFace {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/SeaEvent/HelpShip/OneHelpShipTeam";
  static NpcTradeInfoWidget* CreatMe(Object* parent);

  SimpleCallbackOf<const Merchant&> ClickCb;

  void Show() override;
  void SetSelect(bool shown) { go_Select->SetActive(shown); }
  void OnClick() { ClickCb(FleetData); }

 protected:
  void Init() override { btn_Main->SetClick({this, &NpcTradeInfoWidget::OnClick}); }

 private:
  Child<Button> btn_Main{this, ""};
  Child<Text> txt_Relation{this, "Relation"};
  Child<Object> go_Select{this, "Select"};
};

class NpcTradeLsWidget : public ViewObjBase {
 public:
  using Merchant = MerchantFace::Merchant;
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/SeaEvent/HelpShip/SelectShipWidget";
  static NpcTradeLsWidget* CreatMe(Object* parent);

  Merchant curFleetData;
  std::vector<Ref<NpcTradeInfoWidget>> TradeInfos;

  void SetData(const std::vector<Merchant>& fleets);
  void OnFleetSelect(const Merchant& fleet);
  Object* GetTalkSpot() const { return choiceSpot_.Get(); }

 private:
  Child<Object> TradeInfosFather{this, "root/List/Content"}, choiceSpot_{this, "root/ChoiceSpot"};
};

class NpcTradeRobWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/SeaEvent/HelpShip/HelpShipWidget";
  static NpcTradeRobWidget* CreatMe(Object* parent);

  MerchantFace::Merchant FleetData;

  void SetData(MerchantFace::Merchant fleet);
  void Show();
  Object* GetWidgetSpot() const { return choiceSpot_.Get(); }

 private:
  Child<Object> face_{this, "root/Fleet"}, choiceSpot_{this, "root/ChoiceSpot"};
  Child<Text> txt_Hint{this, "root/Hint"};
};

}  // namespace KeldSea
