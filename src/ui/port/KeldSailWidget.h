// The fleet at a glance before it sails, with a button at each stock that can be filled; and the question
// whether to fill all of them at once.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class ExploreFleetData;

// Created with its fleet; the owner then sets the callbacks and calls RefreshInfo after a change,
// as the numbers do not follow the fleet by themselves.
class KeldSailWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Village/ChatWidgets/FleetInfor";
  static KeldSailWidget* CreatMe(Object* parent, Shared<ExploreFleetData> fleet);

  Shared<ExploreFleetData> fleetData;
  // Called without a check, so they must be set before the player can click.
  SimpleCallback SailorCb, ConsumeCb, FoodCb;
  void RefreshInfo();
  void HideConsume() { object()->Find("root/Consume")->SetActive(false); }
  // Where the owner hangs its own choice buttons, so that they go with this widget's layout.
  Object* GetChoicePos() const { return object()->Find("root/ChoicePos"); }
  void OnSailor() { SailorCb(); }
  void OnConsume() { ConsumeCb(); }
  void OnFood() { FoodCb(); }

 private:
  Child<Text> txt_ShipNum{this, "root/Ships/num"}, txt_Edt{this, "root/Edt/num"},
      txt_Cargo{this, "root/Cargo/num"}, txt_Treasure{this, "root/Treasure/num"},
      txt_Sailor{this, "root/Sailor/num"}, txt_Consume{this, "root/Consume/num"},
      txt_Food{this, "root/Food/num"};
  Child<Button> btn_Sailor{this, "root/Sailor/Btn"}, btn_Consume{this, "root/Consume/Btn"},
      btn_Food{this, "root/Food/Btn"};
};

// Asks once for everything that is missing. It neither checks nor takes the payment; the owner
// does both in SupplyCb.
class AllSupplyWidget : public ViewObjBase {
 public:
  // The two sailor titles also serve the widget that hires sailors alone.
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Village/ChatWidgets/AllSupply",
                              *PortSailorStr = "港口剩余水手数:", *VillageSailorStr = "村庄剩余水手数:";
  static AllSupplyWidget* CreatMe(Object* parent);

  SimpleCallback CancelCb, SupplyCb;
  // pSailor is the port's own sailor count for the title; the other three are the amounts to be
  // added.
  void InitInfo(bool isPort, int pSailor, int sailorC, int consumeC, int foodC,
                const Dic<std::string, int>& CostDic);
  void OnCancel() { CancelCb(); }
  void OnSupplyAll() { SupplyCb(); }

 protected:
  void Init() override;
};

}  // namespace KeldSea
