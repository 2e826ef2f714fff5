// Sailing out: the harbour master looks the fleet over, sells what is missing, one by one or all at once,
// says how long the food lasts, and lets it go.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class AllSupplyWidget;
class ExploreFleetData;
class KeldPortData;
class KeldSailWidget;
class KeldSupplyWidget;
class KeldTalkChoice_Three;

// One dialog for both kinds of landing, made through CreatMe or CreatVillage, which fill in fleet
// and port before the first words are spoken.
class KeldSailDialog : public TownDialog {
 public:
  // Most of these go into the port_ table. The rest, about consumables, a missing fleet or
  // flagship and a forbidden departure, are used directly, since a village does not get to them.
  static constexpr const char *DefaultTalk = "fnchat100", *SailTalk = "fnchat102",
                              *SailLackTalk = "fnchat270", *CantSailTalk = "fnchat178",
                              *NoFlagShipTalk = "fnchat306", *CanNotExitPortTalk = "31008",
                              *SupplyTalk = "fnchat228", *FoodBuyTalk = "fnchat229",
                              *SailorBuyTalk = "fnchat230", *ConsumeBuyTalk = "fnchat231",
                              *NeedMatsTalk = "fnchat236", *FoodFullTalk = "fnchat241",
                              *SailorFullTalk = "fnchat242", *ConsumeFullTalk = "fnchat243",
                              *SailorRunOutTalk = "fnchat244", *AllSupplyTalk = "fnchat249",
                              *LackGoldTalk = "fnchat250", *AllFullTalk = "fnchat253";
  static constexpr const char *LeftBtnStr = "离开", *MidBtnStr = "全部补给", *RightBtnStr = "出航",
                              *GoOnStr = "继续出航";
  static KeldSailDialog* CreatMe(Object* parent, Shared<ExploreFleetData> fleet, Shared<KeldPortData> port,
                                 SimpleCallback exitCb);
  // The boatman of a village (LandVillageSupplyDialog): no supplies, other words, and nobody who asks for
  // captains.
  static KeldSailDialog* CreatVillage(Object* parent, Shared<KeldPortData> port,
                                      Shared<ExploreFleetData> fleet, SimpleCallback exitCb);

  Shared<ExploreFleetData> FleetData;
  Shared<KeldPortData> PortData;
  // Hidden while something is being bought, removed by Sail once the fleet may go, and made anew
  // by CreatSailWidget.
  Ref<KeldSailWidget> SailWidget;
  Ref<KeldTalkChoice_Three> ChoiceWidget;
  Ref<AllSupplyWidget> allSupplyWidget;
  // What was missing at the last ChekAllSupplyFull, with sailors limited to those for hire.
  // SupplyAll loads exactly these amounts.
  int sailorSupplyC = 0, foodSupplyC = 0, consumeSupplyC = 0;
  // The total for those amounts, set by Supply and charged by SupplyAll; the two belong together.
  Dic<std::string, int> AllSupplyCost;

  void CreatSailWidget();
  bool ChekAllSupplyFull();
  void Sail();
  void CheckSail();
  void GoSupply();
  void OnSailConfirm();
  void CancelDialog() { Quit(); }
  void Supply();
  void SupplyAll();
  void CloseAllSupply();
  void ShowBuySupply();
  void OnGetFood();
  void OnBuyFood(int count);
  void OnGetConsume();
  void OnBuyConsum(int count);
  void OnGetSailor();
  void OnBuySailor(int count);
  void ShowNeedMatsTalk() { Say_(words_->needMats, {}); }

 private:
  // The tables are filled by position, so a new field needs its entry at the same place in both.
  struct Words {
    const char *open, *sail, *sailLack, *back, *food, *sailor, *needMats, *foodFull, *sailorFull,
        *sailorRunOut, *all, *lackGold, *allFull;
  };
  static const Words port_, village_;
  // A port unless CreatVillage says otherwise.
  const Words* words_ = &port_;
  // Compares the address of the table, not its text, so a further table would count as a village.
  bool IsPort_() const { return words_ == &port_; }
  void RefreshAllSupplyBtn_();
  void ShowOverview_();
  std::string RefillTime_() const;
  void Buying_(KeldSupplyWidget* widget, SimpleCallback_Int buy);
  void Pay_(const Dic<std::string, int>& price, int count);
};

}  // namespace KeldSea
