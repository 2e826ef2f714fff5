// The season's standing: the four nations by strength, and what the player has gained since the last season.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldSeasonData;

class KeldSeasonReportPanel : public KeldPanelBase {
 public:
  using Season = Shared<KeldSeasonData>;
  void SetData(const Season& curSeasonData, const Season& lastSeasonData);  // there may be no last one

  Season CurSeasonData, LastSeasonData;
  std::vector<std::string> NationRankLs;
  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  void OnQuit_();
  void ShowRanks_();
  void ShowValue_(Text& now, Text& change, int KeldSeasonData::* value);
  Child<Object> ranks_{this, "root/ForceInfo"};
  Child<Text> txt_Force{this, "root/Force/num"};
  Child<Text> txt_ForceChange{this, "root/Force/change"};
  Child<Text> txt_Port{this, "root/Port/num"};
  Child<Text> txt_PortChange{this, "root/Port/change"};
  Child<Text> txt_Trade{this, "root/Trade/num"};
  Child<Text> txt_TradeChange{this, "root/Trade/change"};
  Child<Text> txt_Date{this, "root/Date"};
  Child<Text> txt_Stage{this, "root/Stage"};
  Child<Button> btn_Quit{this, "root/QuitBtn"};
};

}  // namespace KeldSea
