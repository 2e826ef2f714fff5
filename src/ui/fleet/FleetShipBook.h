// A fleet ship by ship: figures, captain, and the next level. It stands in for the ships' interior and gives
// way to it by itself as soon as that scene exists.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/UIObjBase.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldShipData;
class KeldShipDetailWidget;

class FleetShipBook : public UIObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/FleetManage/ShipBook";
  using Team = Shared<KeldBattleTeamData>;
  static void Enter(SimpleCallback quit);  // the exploring fleet's interior, or this
  static void Enter(const Team& warFleet, SimpleCallback quit);

 private:
  static void Open_(const Team& warFleet, SimpleCallback quit);
  void Start_();
  Shared<KeldShipData> FlagShip_() const;
  void SetWarCaptain_(const std::string& id);
  const Shared<KeldShipData>& Ship_() const { return ships_[page_]; }
  void Show_();
  void Turn_(int step);
  void OnCaptain_();
  void SetCaptain_(const std::string& id);
  void OnLevelUp_();
  void Quit_();

  std::vector<Shared<KeldShipData>> ships_;
  Team warFleet_;  // none: the exploring fleet
  int page_ = 0;
  Ref<KeldShipDetailWidget> detail_;
  SimpleCallback quit_;
  Child<Object> detailSpot_{this, "root/DetailSpot"}, capSpot_{this, "root/Captain/IconSpot"};
  Child<Text> txt_Page{this, "root/Page/Text"}, txt_CapName{this, "root/Captain/Name"},
      txt_CapInfo{this, "root/Captain/Info"};
  Child<Button> btn_Last{this, "root/Last"}, btn_Next{this, "root/Next"},
      btn_Captain{this, "root/CaptainBtn"}, btn_LevelUp{this, "root/LevelUpBtn"}, btn_Quit{this, "BackBtn"};
};

}  // namespace KeldSea
