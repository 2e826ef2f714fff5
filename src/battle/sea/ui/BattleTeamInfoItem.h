// A war fleet in a list: its captain, ships and strength, or how long it still refits. A tap tells which it
// is.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class AttackNpcWarFleetData;
class KeldBattleTeamData;

class BattleTeamInfoItem : public ViewObjBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/FleetBattle/OneWarshipTeam",
                              *RecoverDayStr = "恢复时间: 剩余{0}天";
  static BattleTeamInfoItem* CreatMe(Object* parent);
  void SetData(const Team& team);
  void Show();
  void ShowNpcFleet(const AttackNpcWarFleetData& fleet);
  void ShowSelect(bool on) { go_Select_->SetActive(on); }

  Team TeamData;
  SimpleCallbackOf<const Team&> ClickCb;

 protected:
  void Init() override;

 private:
  void ShowStrength_(int power, int sta, int sailors);
  void SetCaptain_(ViewObjBase* captain);
  Ref<Object> captain_;
  Child<Text> txt_Name_{this, "Name"}, txt_ShipCount_{this, "ShipNum"};
  Child<Object> go_Select_{this, "Choiced"}, CapPos_{this, "Captian"}, go_Normal_{this, "NumBG"},
      go_Recover_{this, "NotReady"};
  Child<Text> txt_Power_{this, "NumBG/PowerIcon/PowerNum"}, txt_Sta_{this, "NumBG/DurableIcon/DurableNum"},
      txt_Sailor_{this, "NumBG/SailorIcon/SailorNum"}, txt_RecoverDay_{this, "NotReady/FillBG/num"};
  Child<Slider> sld_Recover_{this, "NotReady/FillBG/Fill"};
  Child<Button> btn_Main_{this, ""};
};

}  // namespace KeldSea
