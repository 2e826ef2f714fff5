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
  Object* GetCenter() const { return GetIconPos(); }
  Team BattleTeam;  // none in an empty slot

 private:
  void ShowStay_(const KeldBattleTeamData& team);
  void ShowOrder_(const KeldBattleTeamData& team);

  Child<Object> go_Warning{this, "IconInfo/Warning"}, go_Recover{this, "IconInfo/Rest"};
  Child<Text> txt_Recover{this, "IconInfo/Rest/Text"};
  Child<Object> go_WarEmptyInfo{this, "Detail/WarshipEmptyInfo"},
      go_WarUnusedInfo{this, "Detail/WarshipUnuseedInfo"}, go_WarLineInfo{this, "Detail/WarshipLineInfo"},
      go_TeamInfo{this, "Detail/TeamInfo"};
  Child<Text> txt_Edit{this, "Detail/WarshipUnuseedInfo/Edit"},
      txt_Port{this, "Detail/WarshipUnuseedInfo/Port/Name"};
  Child<Text> txt_TeamName{this, "Detail/WarshipLineInfo/Capname"},
      txt_Task{this, "Detail/WarshipLineInfo/TaskInfo/Task"},
      txt_SPort{this, "Detail/WarshipLineInfo/TaskInfo/from"},
      txt_EPort{this, "Detail/WarshipLineInfo/TaskInfo/des"},
      txt_Progress{this, "Detail/WarshipLineInfo/Progress/Num"};
  Child<Object> ts_Arrow{this, "Detail/WarshipLineInfo/TaskInfo/arrow"},
      go_Progress{this, "Detail/WarshipLineInfo/Progress"};
  Child<Image> img_Progress{this, "Detail/WarshipLineInfo/Progress/fill"};
  Child<Text> txt_Hp{this, "Detail/TeamInfo/Hp"}, txt_Sailor{this, "Detail/TeamInfo/Sailor"};
};

class KeldWarshipWidget : public FoldOutList {
 public:
  KeldWarshipWidget() : FoldOutList("WarshipUIDeepth", "当前无派遣的战舰队") {}
  static KeldWarshipWidget* CreatMe(Object* parent);
  std::vector<Ref<KeldWarshipInfoWidget>> WarshipList;  // one for each slot
  KeldWarshipInfoWidget* GetShipIno(int idx) const { return WarshipList.at(static_cast<size_t>(idx)).Get(); }
  void ForceShowEmpty() { SwitchUIShow(1); }

 protected:
  void RefreshSum_() override;
  void RefreshLines_() override;

 private:
  void OnDetailClick_();
};

}  // namespace KeldSea
