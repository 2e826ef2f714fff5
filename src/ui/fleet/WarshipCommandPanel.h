// The order for one war fleet against what was tapped on the war map: a port or a storm. It shows both sides
// and the orders that fit, and tells which was given; the war map carries it out.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KXEventData;
class KeldBattleTeamData;
class KeldPortData;

class WarshipCommandPanel : public KeldPanelBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  void InitPortMod(const Team& teamData, const Shared<KeldPortData>& portData, const std::string& curMap);
  void InitEventMod(const Team& teamData, const Shared<KXEventData>& eventData, const std::string& curMap);
  void RegistCallback(const std::string& Btnkey, SimpleCallback Cb);  // "Cancle", "Attack", "Protect", "Stay"
  Object* GetATKBtn() const { return btn_Right->object(); }
  void ForceClickATK() { btn_Right->Press(); }

  Team BattleTeam;
  Shared<KeldPortData> PortData;
  Shared<KXEventData> EventData;
  std::string CurMap;  // the sea that is shown
  std::vector<std::string> BtnKeys;

 protected:
  void Init() override;

 private:
  void RefreshPortInfo_();
  void ShowGarrison_();
  void RefreshEventInfo_();
  void ShowFleet_(int days);
  std::vector<std::string> GetPortOperate_() const;
  void ShowBtns_(const std::vector<std::string>& keys, bool isCheckBtn);
  void SetBtn_(Button* btn, const std::string& key, bool isCheckBtn);
  void Answer_(const std::string& key);
  void OnCancel_() { Answer_("Cancle"); }
  void OnBtn_(int index) { Answer_(BtnKeys.at(index)); }

  Dic<std::string, SimpleCallback> BtnCbDic{{"Cancle", {}}, {"Attack", {}}, {"Protect", {}}, {"Stay", {}}};
  Child<Text> txt_PortName{this, "root/FromPortInfo/PortName/text"},
      txt_DefLv{this, "root/FromPortInfo/ShieldLevel/text"},
      txt_StayTeam{this, "root/FromPortInfo/FleetDef/text"},
      txt_FleetLv{this, "root/FromPortInfo/PortState/text"},
      txt_PortFriend{this, "root/FromPortInfo/Relation/text"},
      txt_RepairTime{this, "root/FromPortInfo/Repair/text"},
      txt_PortHP{this, "root/FromPortInfo/Hp/Slider/Num"}, txt_NoneHp{this, "root/FromPortInfo/Hp/text"};
  Child<Object> hpBar_{this, "root/FromPortInfo/Hp/Slider"};
  Child<Image> sld_PortHP{this, "root/FromPortInfo/Hp/Slider/fill"};
  Child<Text> txt_TeamName{this, "root/FleetInfo/FleetName"},
      txt_ShipCount{this, "root/FleetInfo/FleetName/Num"}, txt_Sta{this, "root/FleetInfo/FleetHp/Num"},
      txt_Sailor{this, "root/FleetInfo/FleetSailor/Num"}, txt_TeamPow{this, "root/FleetInfo/FleetPower/Num"},
      txt_DispatchTime{this, "root/FleetInfo/FleetTime/Num"}, txt_Tips{this, "root/Tips"};
  Child<Button> btn_Cancel{this, "root/Button/Button_Cancel"}, btn_Right{this, "root/Button/Button_Right"},
      btn_Right1{this, "root/Button/Button_Right1"};
};

}  // namespace KeldSea
