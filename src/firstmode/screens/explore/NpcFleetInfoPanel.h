// One observed fleet: its captain and what he has to say, how strong it seems, how its nation thinks of the
// player. It asks before it hands the fleet over to be attacked.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class NpcFleet;

class NpcFleetInfoPanel : public PanelBase {
 public:
  void Init_(Shared<NpcFleet> npcfleet, SimpleCallbackOf<Shared<NpcFleet>> onFight);
  static const char* GetRankHint(int myPower, int itsPower);

  void OnCancel();
  void OnFightClick();
  void OnFight();

 private:
  void Show();

  Child<Image> img_Ship{this, "Ship"}, img_Cap{this, "NPCIcon"};
  Child<Text> txt_Title{this, "Title"}, txt_CapName{this, "NPCNameData"}, txt_Word{this, "TalkData"};
  Child<Text> txt_FleetRank{this, "Info01/ShipQualityData"}, txt_RankHint{this, "Info01/DegreeOfThreat"};
  Child<Text> txt_Nation{this, "Info02/ShipNationData"}, txt_NationHint{this, "Info02/StateRelations"};
  Child<Text> txt_NationContribute{this, "Info03/PowerContributionData"};
  Child<Button> btn_Fight{this, "Fight"}, btn_Cancel{this, "CancelButton"};
  Child<Object> tooFar_{this, "TooFar"};
  Shared<NpcFleet> npcFleet;
  SimpleCallbackOf<Shared<NpcFleet>> OnFightCallback;
};
