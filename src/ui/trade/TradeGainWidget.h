// The account of a finished trade run: what was bought and sold, what pirates took, what is left. Its one
// button says where the caravan goes now.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class TradeLineData;
class TradeTeamData;

class TradeGainWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Trade/TradeGain";
  static TradeGainWidget* CreatMe(Object* parent);
  void InitData(const Shared<TradeTeamData>& team);

  Shared<TradeTeamData> TradeTeam;
  SimpleCallback BackCb, StayCb;

 private:
  void ShowInfo_(const TradeLineData& line);
  void ShowLoss_(const TradeLineData& line);
  void Answer_(bool isStay);

  Child<Object> lines_{this, "root/Facts"}, totals_{this, "root/Totals"}, lost_{this, "root/info/lost"};
  Child<Text> txt_Info{this, "root/info/infoText"}, txt_Lost{this, "root/info/lost/lostText"};
  Child<Object> answerSpot_{this, "root/BotInfoSpot"};
};

}  // namespace KeldSea
