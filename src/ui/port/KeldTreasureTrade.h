// The chairman of the market buys and sells treasures: what the port has for the season, and what the fleet
// carries.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "config/IconPaths.h"
#include "engine/base/Shared.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class ExploreFleetData;
class KeldPortData;
class TreasureData;

// One treasure on offer: what it is, what it costs, and how much room there is for it.
class TreasureVillageBuyWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Treasure/TreasureVillageBuy",
                              *TreasureCountHint = "本舰队宝库容量:<color=#53FF4C>{0}</color>/{1}",
                              *RefreshHint = "<color=#FF9409>{0}</color>天后补货", *IconRes = Icons::Treasure;
  static TreasureVillageBuyWidget* CreatMe(Object* parent, Shared<KeldPortData> pData);
  Shared<KeldPortData> PortData;
  SimpleCallback BuyCb, CloseCb;
  void RefreshInfo();
  void OnBuyClick() { BuyCb(); }
  void OnCloseClick() { CloseCb(); }
};

// The fleet's treasures, ten to a page, and what the chosen one brings here.
class TreasureMarketSellWidget : public ViewObjBase {
 public:
  using Treasure = Shared<TreasureData>;
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Treasure/TreasureVillageSell";
  static constexpr int PageCapacity = 10;
  static TreasureMarketSellWidget* CreatMe(Object* parent, const std::string& pId,
                                           Shared<ExploreFleetData> fData);

  std::string PortId;
  Shared<ExploreFleetData> FleetData;
  std::vector<Treasure> Treasures;
  Treasure CurTreasure;
  SimpleCallbackOf<Treasure> SelectCb;
  SimpleCallback SellCb, CloseCb;
  void RefreshInfo();
  void OnTreasureClick(const Treasure& treasure);
  void OnSellClick();
  void OnCloseClick() { CloseCb(); }
  void RefreshTreasureIcon(ViewObjBase* view, int pos);
  void ShowCurInfo();

 private:
  Ref<PageView> pageView;
  Child<Object> list_{this, "root/SellList"};
  Child<Image> icon_{this, "root/Icon"};
};

class KeldTreasureTrade : public TownDialog {
 public:
  static constexpr const char *Cid_Open = "fnchat209", *Cid_Buy = "fnchat210", *Cid_Leave = "fnchat211",
                              *Cid_NoMore = "fnchat212", *Cid_Sell = "fnchat213", *Cid_Selecet = "fnchat214",
                              *Cid_SellEnd = "fnchat215", *Cid_NoMoreSell = "fnchat216",
                              *Cid_NoGold = "fnchat217", *Cid_RoomFull = "fnchat218";
  static KeldTreasureTrade* CreatMe(Object* parent, SimpleCallback exitCb);

  Shared<KeldPortData> PortData;
  Shared<ExploreFleetData> FleetData;
  Ref<TreasureVillageBuyWidget> BuyWidget;
  Ref<TreasureMarketSellWidget> SellWidget;

 private:
  bool HasTreasure_();
  void Choice_();
  void OnBuy_();
  void OpenBuyWidget_();
  void OnBuyTreasure_();
  void OnBuyClose_();
  void ShowNoMoreGood_();
  void OnSell_();
  void OpenSellWidget_();
  void OnTreasureSelect_(Shared<TreasureData> treasure);
  void OnSellSuccess_();
  void OnBack_() { SayAndQuit_(Cid_Leave); }
};

}  // namespace KeldSea
