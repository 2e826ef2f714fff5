// The card in a room with the building's figures: the market's goods, the port's taxes, or the fleet at the
// wharf.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class ShipBuildLine;

class BuildingInfoWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/PortIndoor/BuildingInfo",
                              *GoodsRecoverHint = "下次进货还剩{0}天", *TreasureEmptyHint = "已售罄",
                              *TreasureNameHint = "<color=#F8B000>{0}</color>";
  static BuildingInfoWidget* CreatMe(Object* parent);

  SimpleCallback SupRatCb, FleetCb;
  void ShowMarketInfo(SimpleCallback openPrices);  // without one there is no price list to open
  void ShowPortAuthority(const std::string& portClass);
  void ShowWharfInfo();
  void ShowGoverment();  // what the ports have stored, to be collected
  void OnCollectClick();
  void ShowShipyard(const ShipBuildLine& line);
  void SetChangeSupRatCallback(SimpleCallback cb);
  void SetFleetCallback(SimpleCallback cb) { FleetCb = std::move(cb); }
  void OnChangeSupRatClick() { SupRatCb(); }
  void OnFleetClick() { FleetCb(); }

 private:
  void Set_(const std::string& path, const std::string& text) { object()->Find<Text>(path)->SetText(text); }
};

}  // namespace KeldSea
