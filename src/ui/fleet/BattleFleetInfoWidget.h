// The card of one war fleet: locked, empty, or with what it does, how it fares, and the orders that fit.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class BattleFleetMgrUI;
class KeldBattleTeamData;
class RedDotControl;

class BattleFleetInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/FleetManage/WarshipTeamWidget";
  using Team = Shared<KeldBattleTeamData>;
  static BattleFleetInfoWidget* CreatMe(Object* parent);
  void SetData(int idx, const Team& team);
  void RegisterCb(BattleFleetMgrUI* handle);
  void Show();
  Object* GetRecruitBtn() const { return btn_Recruit->object(); }
  Object* GetLeftBtn() const { return btn_Left->object(); }
  void ForceClickDispatch() { LeftBtnCbDic.Get("Dispatch")(FleetIdx); }

  int FleetIdx = 0;
  Team BattleTeam;  // none in an empty or locked slot
  SimpleCallback_Int EditorCb, FleetRepairCb, RecruitCb, DefendCb;
  Dic<std::string, SimpleCallback_Int> LeftBtnCbDic;  // an order without a handler is not offered
  std::string LeftBtnKey;
  Ref<RedDotControl> RepairRedDot;

 protected:
  void Init() override;

 private:
  void ShowNormal_();
  void ShowRecover_();
  void ShowState_();
  void ShowStay_();
  void ShowTrip_(const char* arrived, const char* order);
  void ShowProtect_();
  void SetIdle_(bool on);
  void SetLeftBtn_(const std::string& key);
  bool NeedsRepair_();
  void OnEditor_() { EditorCb(FleetIdx); }
  void OnRepair_() { FleetRepairCb(FleetIdx); }
  void OnRecruit_() { RecruitCb(FleetIdx); }
  void OnDefend_() { DefendCb(FleetIdx); }
  void OnLeftBtn_() { LeftBtnCbDic.Get(LeftBtnKey)(FleetIdx); }

  Child<Object> go_Lock{this, "Lock"}, go_NoShip{this, "NoShip"}, go_Normal{this, "Normal"},
      go_Idle{this, "Normal/Idle"}, go_Recover{this, "Normal/Recover"}, go_Trip{this, "Normal/Trip"},
      bubble_{this, "Normal/Idle/RecruitBtn/Bubble"};
  Child<Text> txt_LockInfo{this, "Lock/Text"}, txt_Recover{this, "Normal/Recover/Text"},
      txt_CapName{this, "Normal/Name"}, txt_FleetC{this, "Normal/Count/num"},
      txt_Sta{this, "Normal/Sta/Text"}, txt_Sailor{this, "Normal/Sailor/Text"},
      txt_Task{this, "Normal/Task/Text"}, txt_SPort{this, "Normal/Way/SPort"},
      txt_EPort{this, "Normal/Way/EPort"}, txt_SldInfo{this, "Normal/Trip/Text"},
      txt_StayInfo{this, "Normal/Idle/Info"};
  Child<Object> go_AttackTag{this, "Normal/Btns/LeftBtn/AttackTag"};
  Child<Image> img_Lock{this, "Lock"};  // who lies there meanwhile
  Child<Image> sld_Sta{this, "Normal/Sta/fill"}, sld_Sailor{this, "Normal/Sailor/fill"},
      sld_Value{this, "Normal/Trip/fill"};
  Child<Button> btn_Editor0{this, "NoShip/EditBtn"}, btn_Editor1{this, "Normal/Btns/EditBtn"},
      btn_FleetRepair{this, "Normal/Btns/RepairBtn"}, btn_Defend{this, "Normal/Btns/DefendBtn"},
      btn_Left{this, "Normal/Btns/LeftBtn"}, btn_Recruit{this, "Normal/Idle/RecruitBtn"};
};

}  // namespace KeldSea
