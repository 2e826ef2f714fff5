#include "ui/port/merchants/NpcTradeWidgets.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/port/FactionIcon.h"
#include "ui/port/merchants/KeldNpcTradeDialog.h"

namespace KeldSea {

static const MadeFrom<NpcTradeInfoWidget> madeMerchantRow{NpcTradeInfoWidget::ResPath};
static const MadeFrom<NpcTradeLsWidget> madeMerchants{NpcTradeLsWidget::ResPath};
static const MadeFrom<NpcTradeRobWidget> madeRobbery{NpcTradeRobWidget::ResPath};

int MerchantFace::PowerOf(const NpcTradeFleetData& fleet) {
  return KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(fleet.Lv, fleet.Cfg()));
}

void MerchantFace::SetData(Merchant fleet) {
  FleetData = std::move(fleet);
  Show();
}

void MerchantFace::Show() {
  img_Ship->SetSprite(Icons::ShipAtSea + KeldConfig::KXNpcShipCfg[FleetData->GetFlagShip()].Str("resid") +
                      "/3");
  img_Icon->SetSprite(FactionIcon::PathOf(FleetData->Nation));
  txt_Nation->SetText(KeldStrUtils::GetNationName(FleetData->Nation));
  txt_Power->SetText(KeldGameUtils::GetSimpleNumStr(PowerOf(*FleetData)));
  txt_Level->SetText(ToText(FleetData->Lv) + "级");
}

// --- The list

NpcTradeInfoWidget* NpcTradeInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<NpcTradeInfoWidget>(ResPath, parent);
}

void NpcTradeInfoWidget::Show() {
  MerchantFace::Show();
  txt_Relation->SetText(KeldStrUtils::GetFactionFriendNumStr(FleetData->Nation));
}

NpcTradeLsWidget* NpcTradeLsWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<NpcTradeLsWidget>(ResPath, parent);
}

void NpcTradeLsWidget::SetData(const std::vector<Merchant>& fleets) {
  for (const Merchant& fleet : fleets) {
    auto* row = NpcTradeInfoWidget::CreatMe(TradeInfosFather.Get());
    row->SetData(fleet);
    row->ClickCb = {this, &NpcTradeLsWidget::OnFleetSelect};
    TradeInfos.emplace_back(row);
  }
  if (!fleets.empty()) OnFleetSelect(fleets.front());
}

void NpcTradeLsWidget::OnFleetSelect(const Merchant& fleet) {
  curFleetData = fleet;
  for (auto& row : TradeInfos) row->SetSelect(row->FleetData == curFleetData);
}

// --- The last word

NpcTradeRobWidget* NpcTradeRobWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<NpcTradeRobWidget>(ResPath, parent);
}

void NpcTradeRobWidget::SetData(MerchantFace::Merchant fleet) {
  FleetData = std::move(fleet);
  Show();
}

void NpcTradeRobWidget::Show() {
  face_->GetOrAdd<MerchantFace>()->SetData(FleetData);
  txt_Hint->SetText(Format("发起攻击后会降低{0}点友好度", KeldConfig::TradeBeAttackedLossFriend));
}

}  // namespace KeldSea
