// The adjutant's report in the player's office: first the rank and the size of the force, then, if the player
// asks, what its ports yield. It changes nothing.
#pragma once

#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldAchieveRankDialog : public TownDialog {
 public:
  static constexpr const char* ReportTalk = "fnchat198";
  static KeldAchieveRankDialog* CreatMe(SimpleCallback exitCb, Object* parent);

 private:
  void InitTalk();
  void ShowRankUpWidget();
  void OnOutput();
  void OnClose() { Quit(); }
};

}  // namespace KeldSea
