// How a sea battle ended: the fleet as it is now, ship by ship, with the loot or the losses. Its one button
// runs the callback, which leaves the battle; the panel goes with the scene.
#pragma once

#include <memory>
#include <vector>

#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldShipData;

class KeldBattleEndPanel : public KeldPanelBase {
 public:
  using Ships = std::vector<Shared<KeldShipData>>;
  using KeldPanelBase::Init;
  void Init(const Ships& shipDatas);  // the exploring fleet
  void InitBattleTeamMod(const Ships& shipDatas, const Shared<KeldBattleTeamData>& battleTeamData);
  void ShowWin(const Dic<std::string, int>& Matinfos);
  void ShowMonster(const std::string& kind);  // the one of the tables was beaten, and no ship
  void ShowLoss(int staLoss, int sailorLoss);
  void OnOk();  // once

  SimpleCallback OkCb;

 private:
  void Show_(const PairDataInt& ships, const std::string& capId, int power, const PairDataInt& sta,
             const PairDataInt& sailors, const Ships& shipDatas);
  void ShowResult_(bool won);
  Child<Text> txt_ShipC_{this, "root/BG/Fleet/IntelArea/ShipNum/ShipNumBg/num"};
  Child<Text> txt_Name_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/TeamName"};
  Child<Text> txt_power_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/TeamName/PowerText/PowerNum"};
  Child<Object> capIcon_{this, "root/BG/Fleet/IntelArea/TeamInfoArea/CapIcon"};
  Child<Text> txt_Sat_{this, "root/BG/Fleet/IntelArea/Durable/FillBG/Fill/num"};
  Child<Text> txt_Sailor_{this, "root/BG/Fleet/IntelArea/Sailor/FillBG/Fill/num"};
  Child<Slider> sld_Sat_{this, "root/BG/Fleet/IntelArea/Durable/FillBG/Fill"};
  Child<Slider> sld_Sailor_{this, "root/BG/Fleet/IntelArea/Sailor/FillBG/Fill"};
  Child<Text> txt_LossInfo_{this, "root/BG/LootLoss/Need/LossText"};
  Child<Text> txt_Advice_{this, "root/BG/LootLoss/Advice"};
  Child<Button> btn_Ok_{this, "root/BG/CheckoutButton"};
  Child<Object> WinTitle_{this, "root/WinTitleBG"}, LossTitle_{this, "root/LossTitleBG"};
  Child<Object> WinBoard_{this, "root/BG/LootWin"}, LossBoard_{this, "root/BG/LootLoss"};
  Child<Image> scene_{this, "root/BG/Scene"};
  Child<Object> ShipsFather_{this, "root/BG/Fleet/IntelArea/TeamArea/Ship"};
  Child<Object> MatsFather_{this, "root/BG/LootWin/Reward/ShadowBG/BG"};
  Child<Object> go_EmptyInfo_{this, "root/BG/LootWin/Reward/ShadowBG/Empty"};
};

}  // namespace KeldSea
