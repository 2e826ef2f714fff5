#include "ui/fleet/yard/KeldShipStockPanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static const MadeFrom<KeldShipStockPanel> madeKeldShipStockPanel{
    "Prefab/KeldSeaMod/UI/Port/Shipyard/ShipdockPanel"};

void KeldShipStockPanel::Init() {
  ShipInfoPanel = sheet_->Add<ShipSheet>();
  DetailBtn->SetClick({this, &KeldShipStockPanel::CheckShip_});
  Open_({{"All", "全部"}, {"0", "探险船"}, {"1", "商船"}, {"2", "战舰"}}, SellHint);
}

std::vector<KeldShipStockPanel::Item> KeldShipStockPanel::List_() {
  auto ships = Game().GetAllBagShips();
  KeldShipDataTools::SortShips(ships, false);
  return ships;
}

std::string KeldShipStockPanel::CountText_(size_t count) const {
  return Format("{0}/{1}", count, KeldConfig::MaxShipDockCount);
}

std::string KeldShipStockPanel::Name_(const KeldShipData& ship) const {
  return Format("{0}（Lv{1}）", ship.ShipCfg->Str("name"), ship.Level);
}

int KeldShipStockPanel::RecycleGold_(const KeldShipData& ship) const {
  return KeldShipDataTools::GetShipRecycleGold(ship);
}

void KeldShipStockPanel::Recycle_(const Item& ship) {
  tLog::Log(Format("回收船只：{0}", ship->ShipCfg->Str("name")));
  KeldShipDataTools::RecycleShip(ship);
}

void KeldShipStockPanel::CheckShip_() {
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Dock(Grid->Cur, {this, &KeldShipStockPanel::CheckShipClose_});
}

void KeldShipStockPanel::CheckShipClose_() {
  KeldUIManager::ShowUI();
  Grid->Select(Grid->Cur);
}

}  // namespace KeldSea
