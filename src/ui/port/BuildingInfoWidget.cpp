/*
 * Fills one card with the figures of whichever building the room belongs to. Each Show method
 * switches on its own block of the prefab and writes its texts by path, mostly from the global
 * game state as it is at that moment, so calling it again brings the figures up to date. None of
 * them switches another block off, so a card is meant for one kind of building. Collecting from
 * the ports is handled here, while clicks on the captain and the ratio button go out through
 * callbacks that the owner sets.
 */
#include "ui/port/BuildingInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "ui/port/ForceGatherWidget.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const MadeFrom<BuildingInfoWidget> madeBuildingInfoWidget{BuildingInfoWidget::ResPath};

BuildingInfoWidget* BuildingInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<BuildingInfoWidget>(ResPath, parent);
}

void BuildingInfoWidget::ShowMarketInfo(SimpleCallback openPrices) {
  const KeldPortData& port = *KeldPortMain::me->portData;
  // The speciality's id leads to the row of the goods, and the "goodtype" in that row leads to the
  // row that names its kind. Both ids must be known to the config.
  const Row& goods = KeldConfig::KXGoodsCfg[port.Speciality];
  object()->Find("InfoMarketB")->SetActive(true);
  Set_("InfoMarketB/BG/Item/Text", goods.Str("good"));
  Set_("InfoMarketB/BG/GoodsType/Text", KeldConfig::KXGoodsTypeCfg[goods.Str("goodtype")].Str("good"));
  Set_("InfoMarketB/BG/Type/Text", Utils::GetPercentStr(port.GoodsPriceOffset, 0));
  Set_("InfoMarketB/BG/Price/Text", ToText(KeldTradeCalculator::GetSpeciatyBuyUnitPricel(port)));
  Set_("InfoMarketB/BG/MStock/Text", port.Support.ToString());
  Set_("InfoMarketB/change", Format(GoodsRecoverHint, KeldWorldData::me->GetGoodsSupRemainDay()));
  // The treasure's row is looked up when there is a treasure and not otherwise, since the
  // conditional evaluates just the branch it takes.
  Set_("InfoMarketB/BG/Treasure/Text",
       port.TreasureEmpty() ? TreasureEmptyHint
                            : Format(TreasureNameHint, KeldConfig::KXTreasureCfg[port.Treasure].Str("name")));
  auto sea = KeldWorldData::me->GetSeaById(port.PortMap);
  // The dot marks a sea whose CheckOpenPrice is still false. A port whose sea is not found gets no
  // dot.
  object()->Find("InfoMarketB/btn_Price/RedotPos")->SetActive(sea && !sea->CheckOpenPrice());
  // Must be asked before the next line moves the callback away; after the move openPrices could no
  // longer tell whether one was given.
  object()->Find("InfoMarketB/btn_Price")->SetActive(static_cast<bool>(openPrices));
  object()->Find<Button>("InfoMarketB/btn_Price")->SetClick(std::move(openPrices));
}

void BuildingInfoWidget::ShowPortAuthority(const std::string& portClass) {
  object()->Find("InfoPortAuthB")->SetActive(true);
  Set_("InfoPortAuthB/BG/TaxMax/lvText",
       KeldGameUtils::GetSimpleNumStr(static_cast<int>(KeldBuildingCalculator::GetGoldProduct(portClass))));
}

void BuildingInfoWidget::ShowWharfInfo() {
  object()->Find("InfoDock")->SetActive(true);
  Object* place = object()->Find("InfoDock/BG/Title/Captain");
  // Every call makes a new portrait below, so the earlier ones go first; otherwise they would pile
  // up in the same place.
  for (Object* old : place->Children()) old->Destroy();
  auto* face = KeldSailorImageWidget::CreatMe(place, "");
  // The portrait is new each time and needs its click set again. It leads to OnFleetClick, which
  // reads FleetCb at the moment of the click, so SetFleetCallback may come before or after this.
  face->SetClickCallback({this, &BuildingInfoWidget::OnFleetClick});
  const ExploreFleetData& fleet = *KeldPlayerGameData::Me->FleetData;
  std::string name;
  // Without a flagship the name is written empty, which also clears an older one. A flagship whose
  // captain is not found still gives the fleet's name, but the portrait is shown no sailor. The
  // figures below are written in either case.
  if (auto flagship = fleet.GetFlagShipData()) {
    if (auto captain = KeldPlayerGameData::Me->GetMySailorData(flagship->Cap)) face->Show(captain);
    name = fleet.GetFleetName();
  }
  Set_("InfoDock/BG/Title/nameText", name);
  Set_("InfoDock/BG/Num/Store/lvText", ToText(fleet.GetCargoAmount().Max));
  Set_("InfoDock/BG/Num/Repair/lvText", fleet.SupAmount.ToString());
  Set_("InfoDock/BG/Num/Food/lvText", fleet.FoodAmount.ToString());
  // The ratio is kept as a fraction: 0.25 is written as 25%.
  Set_("InfoDock/BG/Ratio/BG/lvText", Format("{0}%", fleet.FoodSupRat * 100));
}

void BuildingInfoWidget::SetChangeSupRatCallback(SimpleCallback cb) {
  SupRatCb = std::move(cb);
  // The button is tied to the method, not to the callback itself, so a later call that replaces
  // SupRatCb takes effect at the next click.
  object()
      ->Find<Button>("InfoDock/BG/Ratio/Button")
      ->SetClick({this, &BuildingInfoWidget::OnChangeSupRatClick});
}

void BuildingInfoWidget::ShowGoverment() {
  auto& force = *KeldForceData::Me;
  // Writes "stored/most" for one material. The store is a running float and is cut to whole units
  // first, so a part of a unit is not shown as if it could be had.
  auto show = [this](const std::string& line, const RealTimeTag_Float& stored, int most) {
    Set_("InfoGovB/BG/" + line + "/lvText",
         KeldGameUtils::GetSimpleNumStr(CutToInt(stored.Value)) + "/" + KeldGameUtils::GetSimpleNumStr(most));
  };
  object()->Find("InfoGovB")->SetActive(true);
  Set_("InfoGovB/BG/PortNum/lvText", ToText(KeldForceTools::GetMyNationPort()));
  show("TaxMax", force.GoldStorage, force.GoldMax);
  show("WoodMax", force.WoodStorage, force.WoodMax);
  // The prefab's row "StoneMax" is the one that shows silver; the names differ, the pairing is
  // meant.
  show("StoneMax", force.SliverStorage, force.SliverMax);
  show("CopperMax", force.CopperStorage, force.CopperMax);
  show("IronMax", force.IronStorage, force.IronMax);
  auto* collect = object()->Find<Button>("InfoGovB/CollectButton");
  collect->SetClick({this, &BuildingInfoWidget::OnCollectClick});
  // Asks with 0, while the red dot of ForceGatherWidget asks with 0.1, so the button and the dot
  // need not change at the same moment.
  collect->SetInteractable(force.CheckCollect(0));
}

void BuildingInfoWidget::OnCollectClick() {
  // What TakeAll takes out of the stores exists just in its result, so it goes straight on to
  // GetMats. The redraw afterwards brings the amounts and the button's state in line with the
  // emptied stores.
  KeldGameUtils::GetMats(ForceGatherWidget::TakeAll(), true);
  ShowGoverment();
}

void BuildingInfoWidget::ShowShipyard(const ShipBuildLine& line) {
  auto& game = *KeldPlayerGameData::Me;
  auto idleOf = [&game](const char* type) { return static_cast<int>(game.GetAllBagShips_Type(type).size()); };
  // Ships in use are counted from the two fleets, idle ones from the bag. With 3 in the exploring
  // fleet, 4 trading and 5 idle, shipNum reads 7/12. If 2 of the idle ones are of type "0",
  // exploreShip reads 3 + 2 = 5.
  int fleet = game.FleetData->GetShipOnCount(),
      trade = static_cast<int>(game.TradeFleet->GetTradeShips().size());
  int idle = static_cast<int>(game.GetAllBagShips().size());
  object()->Find("InfoShipyard")->SetActive(true);
  Set_("InfoShipyard/BG/shipNum/lvText", Format("{0}/{1}", fleet + trade, fleet + trade + idle));
  Set_("InfoShipyard/BG/exploreShip/lvText", ToText(fleet + idleOf("0")));
  Set_("InfoShipyard/BG/tradeShip/lvText", ToText(trade + idleOf("1")));
  // Type "2" is counted from the bag alone; neither fleet adds to this line.
  Set_("InfoShipyard/BG/battleShip/lvText", ToText(idleOf("2")));
  Set_("InfoShipyard/BG/unuseShip/lvText", ToText(idle));
  Set_("InfoShipyard/BG/inLine/lvText",
       Format("{0}/{1}", static_cast<int>(line.ShipBuildingLs.Count()), line.MaxCount));
}

}  // namespace KeldSea
