// A port of the sea map: whose it is, what it trades, how it is defended; sail there, invest, or look at its
// market.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/map/controls/MapControlPanel.h"

namespace KeldSea {

class PairDataInt;
class KeldPortData;

class MapPortControlPanel : public MapControlPanel {
 public:
  Shared<KeldPortData> PortData;
  SimpleCallback_String NavCb, MgrCb, TradeCb;  // the port's id

  void RefreshData(const Shared<KeldPortData>& portData);
  void OpenEnemyInfo();  // the fleets before the port
  Object* GetNavBtn() const { return btn_Nav->object(); }
  void ForceClickNav() { btn_Nav->Press(); }

 protected:
  void Init() override;

 private:
  void Fact_(const char* name, const std::string& text);
  void Pair_(const char* name, const PairDataInt& pair);
  void ShowWar_();
  Child<Text> txt_Name{this, "root/Name"};
  Child<Text> txt_Level{this, "root/Level"};
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Object> facts_{this, "root/Facts"};
  Child<Object> war_{this, "root/War"};
  Child<Text> txt_War{this, "root/War/Text"};
  Child<Image> sld_War{this, "root/War/Bar/fill"};
  Child<Object> siegeSign_{this, "root/War/Siege"};
  Child<Object> chaosSign_{this, "root/War/Chaos"};
  Child<Button> btn_Enemy{this, "root/War/EnemyBtn"};
  Child<Button> btn_Nav{this, "root/Buttons/NaviBtn"};
  Child<Button> btn_Mgr{this, "root/Buttons/ManageBtn"};
  Child<Button> btn_Trade{this, "root/Buttons/TradeBtn"};
};

}  // namespace KeldSea
