// What goods bring in the ports of this sea: a report that is bought once.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldMapData;
class KeldPortData;

class MapGoodsPrice : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Market/BuyBizInfo";
  static MapGoodsPrice* CreatMe(Object* parent, const KeldMapData& mapData);
  Object* GetSpot() const { return object()->Find("root/ChoicePos"); }
};

// The sheet for a sea's treasures. No merchant has told of any yet: its list is empty.
class MapTreasurePrice : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Market/BuyTreasureInfo";
  static MapTreasurePrice* CreatMe(Object* parent, Shared<KeldMapData> mapData);
  Object* GetSpot() const { return object()->Find("root/ChoicePos"); }

  Shared<KeldMapData> MapData;
  Child<Object> itemsFather{this, "root/BG/Consume/BG/BizInfo"};
};

class PriceInfoDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat255", *NotBuyTalk = "fnchat256", *LackGoldTalk = "fnchat257",
                              *GoodPriceTalk = "fnchat258";
  static PriceInfoDialog* CreatMe(Object* parent, Shared<KeldPortData> portData, SimpleCallback quitCb);

  Shared<KeldMapData> mapData;
  std::string mapName;
  void ShowBuyTalk();
  void OnOpenTalkEnd();
  void OnCancelBuy() { SayAndQuit_(NotBuyTalk); }
  void OnBuyPriceInfo();
  void ShowGoodsPrice();
  void CreatGoodsInfo();
};

}  // namespace KeldSea
