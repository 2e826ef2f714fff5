#include "ui/fleet/yard/ShipBuildingInfoPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/ShipBuildLine.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/KeldSelectableShipIcon.h"

namespace KeldSea {

static const MadeFrom<ShipBuildingInfoPanel> madeShipBuildingInfoPanel{
    "Prefab/KeldSeaMod/UI/Port/Shipyard/ShipInfo"};

void ShipBuildingInfoPanel::Init(int pos) {
  Pos = pos;
  BuildData = ShipBuildLine::me->ShipBuildingLs.Get(pos);
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Stop->SetClick({this, &ShipBuildingInfoPanel::OnStop_});
  btn_Cancel->SetClick({this, &ShipBuildingInfoPanel::OnCancel_});
  btn_Get->SetClick({this, [this] { GetCb(Pos); }});
  ShowShip_();
  Refresh_();
  KeldSeaDate::Me->RegisterRefreshCb({this, &ShipBuildingInfoPanel::Refresh_});
}

void ShipBuildingInfoPanel::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb({this, &ShipBuildingInfoPanel::Refresh_});
}

void ShipBuildingInfoPanel::ShowShip_() {
  auto ship = std::make_shared<KeldShipData>(BuildData->ShipId);
  KeldSelectableShipIcon::CreatMe(iconSpot_.Get())->SetShipData(ship);
  std::string rank = Format("{0}级{1}", ship->Rank, KeldConfig::ShipTypeNameDic.Get(ship->Type));
  txt_ShipRank->SetText(KeldGameUtils::GetColorStr(rank, KeldConfig::RankColorDic.Get(ship->Rank)));
  const Row& cfg = *ship->ShipCfg;
  txt_ShipName->SetText(cfg.Str("name"));
  txt_Sta->SetText(cfg.Str("sta"));
  txt_Speed->SetText(cfg.Str("speed"));
  txt_Cargo->SetText(cfg.Str("cargo"));
  txt_Cannon->SetText(cfg.Str("cannon0"));
}

void ShipBuildingInfoPanel::Refresh_() {
  bool complete = BuildData->CheckComplete();
  if (complete) PanelState = State::Complete;
  btn_Stop->object()->SetActive(!complete);
  btn_Stop->SetLabel(PanelState == State::StopPending ? "确认" : "终止");
  StopHint->SetActive(PanelState == State::StopPending);
  btn_Get->object()->SetActive(complete);
  sld_BuildTime->SetValue(BuildData->GetBuildProcess());
  txt_BuildProcess->SetText(complete ? "建造完成"
                                     : LongExtend::ToHMS(std::max(0LL, BuildData->GetRestTime())));
}

void ShipBuildingInfoPanel::Enter_(State state) {
  PanelState = state;
  Refresh_();
}

void ShipBuildingInfoPanel::OnStop_() {
  if (PanelState == State::StopPending) return StopCb(Pos);
  Enter_(State::StopPending);
}

void ShipBuildingInfoPanel::OnCancel_() {
  if (PanelState != State::StopPending) return CancelCb();
  Enter_(State::Building);
}

}  // namespace KeldSea
