// Mends a list of ships, each by itself or all at once: with the supplies aboard, or with gold and materials.
// What can pay depends on where it opens (RepairType); what is paid and mended is decided by
// KeldShipDataTools.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class ExploreFleetData;
class KeldCostItem;
class KeldShipData;
class KeldShipRepairWidget;

class KeldFleetRepairPanel : public KeldPanelBase {
 public:
  // At the scene's root. Without a title it keeps its own.
  static KeldFleetRepairPanel* OpenFor(const std::vector<int>& shipKeys, RepairType type,
                                       const std::string& title = {}, SimpleCallback returnCb = {});

  void Init(const std::vector<int>& shipKeys, RepairType type);
  void ShowTitle(const std::string& title) { txt_Title->SetText(title); }
  Object* GetRepairallPos() const { return btn_ConsumeRepair->object(); }
  void ForceShowRepair();

  RepairType repairType = RepairType::ExploreInPort;
  Shared<ExploreFleetData> FleetData;
  std::vector<Shared<KeldShipData>> shipDatas;
  std::vector<Ref<KeldShipRepairWidget>> ShipWidgets;
  std::vector<Ref<KeldCostItem>> ConsumeCosts, ResCosts;
  bool ShowAllConsume = false, ShowAllRes = false;
  SimpleCallback ReturnCb;

 protected:
  void Init() override;

 private:
  struct Area {  // one of the two ways to mend all
    Area(Component* owner, const char* costs, const char* note) : costs(owner, costs), note(owner, note) {}
    Child<Object> costs;
    Child<Text> note;
  };
  void InitState_();
  void ShowShips_(const std::vector<int>& shipKeys);
  void RefreshMatsInfo_();
  void ShowAllRepair_();
  void ShowArea_(const Area& area, bool usable, RepairCostType costType,
                 std::vector<Ref<KeldCostItem>>& items);
  RepairCostType AllCostType_() const;
  void Repair_(const std::vector<Shared<KeldShipData>>& ships, RepairCostType costType);
  void ConsumeRepairShip_(KeldShipRepairWidget* row);
  void MatsRepairShip_(KeldShipRepairWidget* row);
  void ConsumeRepairAll_();
  void MatsRepairAll_();
  void OnReturnClick_();

  Child<Text> txt_Title{this, "root/Title/Text"};
  Child<Object> go_Consume{this, "root/Stock/Consume"}, go_Wood{this, "root/Stock/Wood"},
      go_Iron{this, "root/Stock/Iron"}, go_Silver{this, "root/Stock/Silver"};
  Child<Text> txt_Consume{this, "root/Stock/Consume/num"}, txt_Gold{this, "root/Stock/Gold/num"},
      txt_Wood{this, "root/Stock/Wood/num"}, txt_Iron{this, "root/Stock/Iron/num"},
      txt_Silver{this, "root/Stock/Silver/num"};
  Child<Object> ts_Tips{this, "root/Tips"};
  Child<Image> picture_{this, "root/mark/scene"};
  Child<Object> ts_ShipRoot{this, "root/Ships/Content"};
  Area consume_{this, "root/All/Consume/Costs", "root/All/Consume/Note"};
  Area res_{this, "root/All/Res/Costs", "root/All/Res/Note"};
  Child<Button> btn_ConsumeRepair{this, "root/All/Consume/Btn"}, btn_PortRepair{this, "root/All/Res/Btn"};
  Child<Button> btn_Return{this, "BackBtn"};
};

}  // namespace KeldSea
