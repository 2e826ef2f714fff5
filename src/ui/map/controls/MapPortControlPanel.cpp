#include "ui/map/controls/MapPortControlPanel.h"

#include "config/IconPaths.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/lists/NpcAttackFleetsPanel.h"

namespace KeldSea {

static const MadeFrom<MapPortControlPanel> madeMapPortControlPanel{
    "Prefab/KeldSeaMod/UI/Map/MapControl/MapControlUI"};
static const char *const BesiegedHint = "围城中 {0}天", *const ChaosHint = "混乱中 {0}天";

void MapPortControlPanel::Init() {
  MapControlPanel::Init();
  On_(*btn_Nav, {this, [this] { NavCb(PortData->PortId); }});
  On_(*btn_Mgr, {this, [this] { MgrCb(PortData->PortId); }});
  On_(*btn_Trade, {this, [this] { TradeCb(PortData->PortId); }});
  btn_Enemy->OnClick({this, &MapPortControlPanel::OpenEnemyInfo});
}

void MapPortControlPanel::Fact_(const char* name, const std::string& text) {
  facts_->Find(name)->Find<Text>("num")->SetText(text);
}

void MapPortControlPanel::Pair_(const char* name, const PairDataInt& pair) {
  Fact_(name, pair.ToString());
  facts_->Find(name)->Find<Image>("Bar/fill")->SetFill(pair.GetRealRat());
}

void MapPortControlPanel::RefreshData(const Shared<KeldPortData>& portData) {
  PortData = portData;
  auto& port = *portData;
  txt_Name->SetText(port.Name);
  txt_Level->SetText(port.PortClass + "级");
  img_Icon->SetSprite(Icons::Port + KeldGameUtils::GetPortIcon(port.PortId));
  Fact_("Faction", KeldStrUtils::GetNationName(port.Nation));
  Fact_("Friend", KeldStrUtils::GetFriendStr(port));
  Fact_("Mine", KeldStrUtils::GetPortMineStr(port));
  Fact_("Goods", KeldStrUtils::GetPortGoodsStr(port));
  Fact_("GoodsType", KeldStrUtils::GetPortGoodsTypeStr(port));
  Fact_("Supply", KeldStrUtils::GetPortGoodsSupplyStr(port));
  Fact_("Price", KeldStrUtils::GetPortPriceOffsetStr(port));
  Fact_("Market", KeldStrUtils::GetPortTradeLvStr(port));
  Fact_("Treasure", KeldStrUtils::GetPortTreasureStr(port));
  if (port.PortDefence) Pair_("Defence", port.PortDefence->Sta);
  Pair_("Sailor", port.GotSailor);

  bool isKnown = port.CheckBuildComplete() && port.CheckVisited();
  btn_Mgr->object()->SetActive(isKnown);
  btn_Trade->object()->SetActive(isKnown);
  ShowWar_();
}

void MapPortControlPanel::ShowWar_() {
  auto& port = *PortData;
  const DayProcessData* process = port.WarState == PortWarState::Besieged ? port.BesiegeData.get()
                                  : port.WarState == PortWarState::Chaos  ? port.ChaosData.get()
                                                                          : nullptr;
  war_->SetActive(process != nullptr);
  if (!process) return;
  bool isSiege = port.WarState == PortWarState::Besieged;
  siegeSign_->SetActive(isSiege);
  chaosSign_->SetActive(!isSiege);
  txt_War->SetText(Format(isSiege ? BesiegedHint : ChaosHint, process->GetRemainDays()));
  sld_War->SetFill(process->GetProcess());
  btn_Enemy->object()->SetActive(isSiege);
}

void MapPortControlPanel::OpenEnemyInfo() {
  auto* panel = KeldUIManager::CreatePanel<NpcAttackFleetsPanel>();
  if (!panel) return;
  object()->SetActive(false);
  panel->ExitCb = {this, [this] { object()->SetActive(true); }};
  panel->ShowFleets(KeldFactionTools::GetSiegeFleetOfPort(PortData->PortId));
}

}  // namespace KeldSea
