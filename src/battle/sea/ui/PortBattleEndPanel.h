// How the battle for a port ended: the war fleet as it is now, and the port, taken by somebody or kept.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldBattleTeamData;

class PortBattleEndPanel : public KeldPanelBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  using Id = const std::string&;
  // Whatever beat a war fleet: its ships are raised from its own page, not from the exploring fleet's.
  static constexpr const char* LossNext = "回港后点“战舰队”的“编队”，进“舰内”升级换炮。";

  void ShowAtkWin(const Team& team, Id name, Id port, Id preNation, bool);
  void ShowAtkLoss(const Team& team, Id name, Id port);
  void ShowDefenceWin(const Team& team, Id name, Id port);
  void ShowDefenceLoss(const Team& team, Id name, Id port, Id preNation);
  void OnClickOK();

  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  void Show_(const Object& title, const Object& block, const char* next = "");  // what helps now
  void ShowTaken_(Id port, Id preNation);
  void ShowKept_(Id port);
  void ShowFleetInfo_(const Team& team, Id name);

  Child<Object> winTitle_{this, "root/WinTitleBG"}, lossTitle_{this, "root/LossTitleBG"},
      defWinTitle_{this, "root/DefenceWinTitleBG"}, defLossTitle_{this, "root/DefenceLossTitleBG"};
  Child<Image> scene_{this, "root/BG/Scene"};
  Child<Object> flag_{this, "root/BG/Scene/Flag"};
  Child<Object> go_Info0_{this, "root/BG/PortWin"}, go_Info1_{this, "root/BG/Portlose"};
  Child<Text> txt_Next_{this, "root/BG/Next"};
  Child<Image> img_Port0_{this, "root/BG/PortWin/PortIcon"}, img_Port1_{this, "root/BG/Portlose/PortIcon"};
  Child<Text> txt_WinInfo_{this, "root/BG/PortWin/Durable"},
      txt_PreNation_{this, "root/BG/PortWin/ForceTiltle/PreForce"},
      txt_Natoin_{this, "root/BG/PortWin/ForceTiltle/PreForce/PortIcon/NowForce"},
      txt_Disorder_{this, "root/BG/PortWin/Chaos"}, txt_PortName0_{this, "root/BG/PortWin/PortName"};
  Child<Object> go_Recover_{this, "root/BG/Portlose/Time"};
  Child<Text> txt_Recover_{this, "root/BG/Portlose/Time/Num"},
      txt_LossInfo_{this, "root/BG/Portlose/Durable"},
      txt_PortDefence_{this, "root/BG/Portlose/FillBG/Fill/num"},
      txt_PortName1_{this, "root/BG/Portlose/Name"}, txt_CannonNum_{this, "root/BG/Portlose/Num"};
  Child<Slider> sld_PortDef_{this, "root/BG/Portlose/FillBG/Fill"};
  Child<Text> txt_FleetName_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/TeamName"},
      txt_Power_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/TeamName/PowerText/PowerNum"},
      txt_ShipC_{this, "root/BG/Fleet/IntelArea/ShipNum/ShipNumBg/num"},
      txt_Sailor_{this, "root/BG/Fleet/IntelArea/Sailor/FillBG/Fill/num"},
      txt_Sta_{this, "root/BG/Fleet/IntelArea/Durable/FillBG/Fill/num"};
  Child<Slider> sld_Sta_{this, "root/BG/Fleet/IntelArea/Durable/FillBG/Fill"},
      sld_Sailor_{this, "root/BG/Fleet/IntelArea/Sailor/FillBG/Fill"};
  Child<Object> ShipsFather_{this, "root/BG/Fleet/IntelArea/TeamArea/Ship"},
      CapIcon_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/CapIcon"};
  Child<Button> btn_OK_{this, "root/BG/CheckoutButton"};
};

}  // namespace KeldSea
