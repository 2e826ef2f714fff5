// A port's market grows when somebody pays for it, and then has more goods.
#pragma once

#include <memory>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPortData;

class MarketUpWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Market/MarketUp";
  static MarketUpWidget* CreatMe(Object* parent);
  void SetData(const KeldPortData& port);
  Object* GetWidgetSpot() const { return object()->Find("root/Choice"); }
};

class PortTradeLevelDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat299", *HasInvestTalk = "fnchat301",
                              *InvestFullTalk = "fnchat302", *NoMoneyTalk = "fnchat298",
                              *InvestTalk = "fnchat300", *FactionInvestTalk = "fnchat343",
                              *CommandLvLimitTalk = "fnchat362";
  static PortTradeLevelDialog* CreatMe(Object* parent, Shared<KeldPortData> portData, SimpleCallback quitCb);

  Shared<KeldPortData> PortData;
  Dic<std::string, int> CostDic;
  Ref<MarketUpWidget> marketUpWidget;
  void InitOpenTalk();
  void CreatBtns();
  void InvestClick();
};

}  // namespace KeldSea
