// The war fleets on the bottom bar: a warning when a port they guard is besieged, or the trip that ends
// first. Orders are given in the fleets' own screen, which a tap on a fleet opens.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/trade/FoldOutList.h"

namespace KeldSea {

class KeldBattleTeamData;

class KeldWarshipInfoWidget : public FoldOutLine {
 public:
  using Team = Shared<KeldBattleTeamData>;
  static KeldWarshipInfoWidget* CreatMe(Object* parent);
  void SetData(const Team& team);
  Team BattleTeam;  // none in an empty slot

 private:
  Child<Text> txt_State{this, "Detail/State"}, txt_Facts{this, "Detail/Facts"};
};

class KeldWarshipWidget : public FoldOutList {
 public:
  KeldWarshipWidget() : FoldOutList("WarshipUIDeepth", "当前无派遣的战舰队") {}
  static KeldWarshipWidget* CreatMe(Object* parent);
  std::vector<Ref<KeldWarshipInfoWidget>> WarshipList;  // one for each slot

 protected:
  void RefreshSum_() override;
  void RefreshLines_() override;

 private:
  void OnDetailClick_();
};

}  // namespace KeldSea
