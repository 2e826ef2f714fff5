// The card that tells what a lost voyage has cost, with two ways on: leave, or mend the ships.
#pragma once

#include <memory>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldFailReportData;
class KeldSelectableShipIcon;
class KeldTalkChoice_Two;

class KeldFailReportWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Common/FailReport";
  using Report = Shared<KeldFailReportData>;
  static KeldFailReportWidget* CreatMe(Object* parent, const Report& reportData);

  Report ReportData;
  Ref<KeldTalkChoice_Two> Choice;
  std::vector<Ref<KeldSelectableShipIcon>> ShipIcons;
  SimpleCallback ExitCb, RepairCb;

 private:
  void RefreshInfo_();
  void OnExit_() { ExitCb(); }
  void OnRepair_() { RepairCb(); }
  Child<Text> txt_Reason{this, "root/sheet/Reason"};
  Child<Object> ts_ShipGrid{this, "root/sheet/Ships/Content"};
  Child<Text> txt_ShipCount{this, "root/sheet/Loss/Ships/num"};
  Child<Text> txt_SinkCount{this, "root/sheet/Loss/Sunk/num"};
  Child<Text> txt_SailorLoss{this, "root/sheet/Loss/Sailor/num"};
  Child<Text> txt_FoodLoss{this, "root/sheet/Loss/Food/num"};
  Child<Text> txt_ConsumeLoss{this, "root/sheet/Loss/Consume/num"};
  Child<Text> txt_TreasureLoss{this, "root/sheet/Loss/Treasure/num"};
  Child<Object> spot_{this, "root/BotInfoSpot"};
};

}  // namespace KeldSea
