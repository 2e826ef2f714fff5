#include "ui/trade/KeldTradeMap.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/trade/TradeFacts.h"
#include "ui/trade/TradeSettingWidget.h"

namespace KeldSea {

using Calc = KeldTradeCalculator;
static const MadeFrom<MapSelectPortPanel> madeRoute{"Prefab/KeldSeaMod/UI/Common/BizControl"};
static const MadeFrom<SetTradeDispatchPanel> madeDispatch{"Prefab/KeldSeaMod/UI/Trade/TradeCommand"};

static Shared<KeldPortData> Port(const std::string& id) {
  return KeldWorldData::me->GetPortData(id);
}

static void Say(const char* talkId, const TradeTeamData& team, const std::string& portId = {}) {
  auto talk = KeldGameUtils::GetTradeTeamTlakLs(talkId, team);
  if (!portId.empty() && !talk.empty())
    talk[0] = talk[0].GetMessageFormat({KeldGameUtils::GetPortName(portId)});
  KeldUIManager::CreatKeldDialog(talk);
}

template <class Map>
static Shared<Map> MakeMap(const Shared<TradeTeamData>& team, SimpleCallback exitCb) {
  auto map = KeldMapManager::Make<Map>(KeldUIManager::GetSceneUIRoot(), exitCb);
  if (!map) return exitCb(), nullptr;
  map->TradeTeam = team;
  return map;
}

// Too wild a sea is not traded on.
static bool CheckSafe(const std::string& mapId, const TradeTeamData& team) {
  if (Calc::GetMapTradeRisk(mapId) <= KeldConfig::TradeRiskLimt) return true;
  Say(KeldTradeMap::PairePortTalk, team);
  return false;
}

// --- A route

void KeldTradeMap::CreatMe(const Team& team, LineCallback tradeOverCb, SimpleCallback exitCb) {
  auto map = MakeMap<KeldTradeMap>(team, std::move(exitCb));
  if (!map) return;
  map->TradeOverCb = std::move(tradeOverCb);
  map->Open();
}

void KeldTradeMap::Open() {
  KeldMapBase::Open();
  EnterSPortMod_();
}

void KeldTradeMap::SetupMapClickAction() {
  OnPortClickCall = {this, IsSelectStartPort ? &KeldTradeMap::OnSelectSPort_ : &KeldTradeMap::OnSelectEPort_};
}

void KeldTradeMap::ChoosePorts_(bool isStart, const char* tip) {
  IsSelectStartPort = isStart;
  (isStart ? SPort : EPort) = "";
  MapView->MapUIPanel->ShowTipInfo(tip);
  SetupMapClickAction();
  MapView->RefreshPortWidgets();
  EnterRegionMap();
}

void KeldTradeMap::EnterSPortMod_() {
  ChoosePorts_(true, "请选择起始港");
  MapView->MapUIPanel->CloseSelectBtn();
}

void KeldTradeMap::EnterEPortMod_() {
  ChoosePorts_(false, "请选择目的地");
  MapView->MapUIPanel->OpenSelectBtn();
}

void KeldTradeMap::EnterRegionMap() {
  for (auto& widget : MapView->PortWidgets) {
    auto& port = *widget->PortData;
    if (IsSelectStartPort)
      widget->InitTradeSport(TradeTools::CheckPortSetTrade(port.PortId));
    else if (port.PortId == SPort)
      widget->InitTradeInfo(true, 0);
    else
      widget->InitTradeInfo(false, Calc::GetTradeDiffRat(*Port(SPort), port, TradeTeam.get()));
  }
}

bool KeldTradeMap::CheckEnterRegionMap(const std::string& mapId) {
  if (!KeldMapBase::CheckEnterRegionMap(mapId)) return false;
  if (IsSelectStartPort ||
      KeldGameUtils::GetMapDis(KeldGameUtils::GetPortMapId(SPort), mapId) <= KeldConfig::TradeSellMaxDis)
    return CheckSafe(mapId, *TradeTeam);
  Say(TradeDisLimetTalk, *TradeTeam);
  return false;
}

void KeldTradeMap::EnterWorldMap() {
  KeldMapBase::EnterWorldMap();
  MapView->WorldPanel->ResetGridHighLight();
  if (IsSelectStartPort) return;
  for (auto& sea : KeldGameUtils::GetAroundMapByDis(KeldGameUtils::GetPortMapId(SPort),
                                                    KeldConfig::TradeSellMaxDis, true))
    MapView->WorldPanel->SetGridHighLight(sea);
}

void KeldTradeMap::OnSelectSPort_(const std::string& portId) {
  if (!TradeTools::CheckTradePortSafe(portId)) return Say(DangerPortTalk, *TradeTeam);
  if (!TradeTools::CheckPortTradeConditon(portId)) return Say(CantSPortTalk, *TradeTeam);
  if (TradeFleetData::me->CheckTradeLine(portId)) return Say(PortHasTradeTalk, *TradeTeam);
  auto* panel = KeldUIManager::CreatePanel<MapSelectPortPanel>(UIRoot.Get());
  if (!panel) return;
  tLog::Log("TradeSportClick");
  SPort = portId;
  panel->OkCb = {this, &KeldTradeMap::EnterEPortMod_};
  panel->ShowSport(portId, *TradeTeam);
}

void KeldTradeMap::OnSelectEPort_(const std::string& portId) {
  if (portId == SPort) return Say(CantEPortTalk, *TradeTeam);
  if (!TradeTools::CheckTradePortSafe(portId)) return Say(DangerPortTalk, *TradeTeam);
  auto* panel = KeldUIManager::CreatePanel<MapSelectPortPanel>(UIRoot.Get());
  if (!panel) return;
  EPort = portId;
  panel->OkCb = {this, &KeldTradeMap::OpenTradeSettingPanel_};
  panel->ShowEPort(SPort, portId, *TradeTeam);
}

// --- How much of it

void KeldTradeMap::OpenTradeSettingPanel_() {
  auto port = Port(SPort);
  int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  if (KeldPlayerGameData::Me->PlayerRoleData->PolicyBook < KeldConfig::TradePolicyCost) {
    tLog::Log("缺少命令书");
    return Say(PolicyLackTalk, *TradeTeam, SPort);
  }
  if (Calc::CalculatorPortGoodsCount(*port) == 0) return Say(GoodsLackTalk, *TradeTeam, SPort);
  if (Calc::CalculatorMaxBuyCount(*port, gold, TradeTeam.get()) == 0) return Say(GoldLackTalk, *TradeTeam);
  npcChat = KeldUIManager::CreatNpcChat(TradeSettingTool::GetTradeOpenTalk(SPort, EPort, TradeTeam), {},
                                        {this, &KeldTradeMap::OnOpenTradeSetting_});
}

void KeldTradeMap::OnOpenTradeSetting_() {
  if (!npcChat) return;
  TradeSetting = TradeSettingWidget::CreatMe(npcChat->GetWidgetSpot());
  TradeSetting->Init(SPort, EPort, TradeTeam);
  TradeSetting->CancelCb = {this, &KeldTradeMap::CloseTradeSettingPanel_};
  TradeSetting->OkCb = {this, &KeldTradeMap::OnTradeConfirm_};
}

void KeldTradeMap::CloseTradeSettingPanel_() {
  if (npcChat) npcChat->Kill();
}

void KeldTradeMap::OnTradeConfirm_(int count) {
  TradeCount = count;
  TradeSetting->object()->SetActive(false);
  TradeSettingTool::SetTrade(npcChat.Get(), SPort, EPort, TradeTeam,
                             {this, &KeldTradeMap::CloseTradeSettingPanel_},
                             {this, &KeldTradeMap::OnTradeComplete_});
}

void KeldTradeMap::OnTradeComplete_() {
  if (auto line = KeldGameEvent::SetTradeLine(Port(SPort), Port(EPort), TradeCount, TradeTeam))
    TradeOver(line);
  else
    CloseTradeSettingPanel_();
}

void KeldTradeMap::TradeOver(const Shared<TradeLineData>& tradeLine) {
  Kill();
  TradeOverCb(tradeLine);
}

void KeldTradeMap::Kill() {
  CloseTradeSettingPanel_();
  KeldMapBase::Kill();
}

// --- A new home

void KeldDispatchTradeMap::CreatMe(const Team& team, SimpleCallback dispatchOverCb, SimpleCallback exitCb) {
  auto map = MakeMap<KeldDispatchTradeMap>(team, std::move(exitCb));
  if (!map) return;
  map->DispatchOverCb = std::move(dispatchOverCb);
  map->Open();
}

void KeldDispatchTradeMap::Open() {
  KeldMapBase::Open();
  MapView->MapUIPanel->ShowTipInfo("请选择目的地");
}

bool KeldDispatchTradeMap::CheckEnterRegionMap(const std::string& mapId) {
  return KeldMapBase::CheckEnterRegionMap(mapId) && CheckSafe(mapId, *TradeTeam);
}

void KeldDispatchTradeMap::EnterRegionMap() {
  for (auto& port : MapView->PortWidgets)
    port->InitTradeDispatch(TradeTools::CheckPortDispatch(port->PortData->PortId, *TradeTeam));
}

void KeldDispatchTradeMap::OnClickPort(const std::string& portId) {
  if (portId == TradeTeam->HomePort) return Say(SamePortTalk, *TradeTeam);
  if (!KeldGameUtils::IsMyForcePort(portId)) return Say(CannotTalk, *TradeTeam);
  auto* panel = KeldUIManager::CreatePanel<SetTradeDispatchPanel>(UIRoot.Get());
  if (!panel) return;
  tLog::Log("TradeSportClick");
  panel->DispatchCb = {this, &KeldDispatchTradeMap::TradeDispatchComplete_};
  panel->SetData(portId, *TradeTeam);
}

void KeldDispatchTradeMap::TradeDispatchComplete_(const std::string& portId) {
  KeldGameEvent::TradeDispatchSuccess(TradeTeam, Port(portId));
  Kill();
  DispatchOverCb();
}

// --- The card of a port on a route

void MapSelectPortPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Ok->OnClick({this, [this] { Kill(OkCb); }});
  btn_Cancel->OnClick({this, [this] { Kill(CancelCb); }});
}

void MapSelectPortPanel::Block_(const char* facts, const std::string& warning) {
  if (facts) TradeFacts(lines_.Get()).ShowNoEnd(facts);
  txt_Warning->SetText(warning);
  btn_Ok->SetInteractable(false);
}

void MapSelectPortPanel::ShowSport(const std::string& sport, const TradeTeamData& team) {
  txt_Title->SetText("在这里进货");
  TradeFacts facts(lines_.Get());
  facts.ShowStart(*Port(sport), team);
  facts.ShowNoEnd("未知");
}

void MapSelectPortPanel::ShowEPort(const std::string& sport, const std::string& eport,
                                   const TradeTeamData& team) {
  txt_Title->SetText("在这里卖出");
  TradeFacts facts(lines_.Get());
  facts.ShowStart(*Port(sport), team);
  if (sport == eport) return Block_("无", "起始港无法派遣");
  if (KeldFactionTools::CheckPlayerEnemyPort(eport)) return Block_("未知", "海盗据点不可贸易");
  if (!TradeTools::CheckPortTradeConditon(eport)) return Block_("未知", "此村庄/港口还未被探知");
  if (KeldGameUtils::GetMapDis(KeldGameUtils::GetPortMapId(sport), KeldGameUtils::GetPortMapId(eport)) >
      KeldConfig::TradeSellMaxDis)
    return Block_("未知", Format("只能在距离为{0}的海域范围卖出", KeldConfig::TradeSellMaxDis));
  facts.ShowEnd(*Port(sport), *Port(eport), team);
}

// --- The card of a new home

void SetTradeDispatchPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->OnClick({this, [this] { Kill(CancelCb); }});
  btn_Dispatch->OnClick({this, [this] { Kill({this, [this] { DispatchCb(TargetPort); }}); }});
}

void SetTradeDispatchPanel::SetData(const std::string& port, const TradeTeamData& team) {
  TargetPort = port;
  auto name = [](const std::string& id) {
    return KeldGameUtils::GetPortName(id) + "·" +
           KeldConfig::KXMapCfg[KeldGameUtils::GetPortMapId(id)].Str("name");
  };
  TradeFacts facts(lines_.Get());
  facts.ShowStart(*Port(port), team);
  facts.Set("From", name(team.HomePort));
  facts.Set("To", name(port));
  facts.Set("Time", LongExtend::ToHM_CN(Calc::CalculatorTradeTimes(team.HomePort, port, team, true)));
}

}  // namespace KeldSea
