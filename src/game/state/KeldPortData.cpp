#include "game/state/KeldPortData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/BuildingDataMgr.h"
#include "game/port/PortMapCfg.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapGenarator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/trade/KeldTradeCalculator.h"

namespace KeldSea {

const std::vector<std::string> KeldPortData::SaveBuildings = {"kxb_002", "kxb_001", "kxb_003"};

KeldPortData::KeldPortData(const std::string& id) {
  PortId = id;
  ReadTable_();
  if (KeldConfig::KXPortCfg[id].Str("isport") != "0") DevRat = IsBuild = 1;
  if (IsMainPort()) DevRat = 1;
  MakeBuildings_();
  GotSailor = PairDataInt(SailorSupply_(), SailorSupply_());
}

KeldPortData::KeldPortData(const Json& data) {
  InitFromJson(data);
}

bool KeldPortData::IsMainPort() const {
  return PortId == KeldConfig::MainPort;
}

void KeldPortData::ReadTable_() {
  auto& row = KeldConfig::KXPortCfg[PortId];
  PortMap = row.Str("map");
  PortRegion = row.Str("area");
  Name = row.Str("name");
  Info = row.Str("info");
  PortClass = row.Str("class");
  MineClass = row.Str("mclass");
  Nation = row.Str("faction");
  Mine = KeldConfig::MineCfgDic.Get(row.Str("mine"), "null");
  BuildMapCfg = PortMapCfg::Get("1000");
}

void KeldPortData::MakeBuildings_() {
  Buildings.Clear();
  auto has = [&](const std::vector<std::string>& ports) {
    return std::find(ports.begin(), ports.end(), PortId) != ports.end();
  };
  std::vector<std::string> ids;
  if (IsMainPort()) ids = {"kxb_001", "kxb_002", "kxb_003", "kxb_004"};
  ids.insert(ids.end(), {"kxb_006", "kxb_009", "kxb_011"});
  ids.push_back(has(KeldConfig::AIFactionBastPorts) ? "kxb_012" : "kxb_005");
  if (has(KeldConfig::CanTansferPorts)) ids.push_back("kxb_013");
  for (auto& id : ids) Buildings.Set(id, BuildingDataMgr::CreatBuilding(id));
}

int KeldPortData::SailorSupply_() const {
  return KeldPortCalculator::CalculatePortSailorSupply(PortClass);
}

// --- The save: most of it is one text of 21 fields

// y is written as it is, at least two characters wide.
static std::string PosText(Vector2 pos) {
  std::string y = ToText(pos.y);
  return ToText(Round(pos.x, 2)) + "," + (y.size() < 2 ? " " : "") + y;
}

void KeldPortData::InitFromJson(const Json& data) {
  PortId = data["id"].AsString();
  if (!KeldConfig::KXPortCfg.Has(PortId)) throw ParseError("no such port: " + PortId);
  ReadTable_();
  auto infos = Split(data["infos"].AsString(), ';');
  if (infos.size() < 21) throw ParseError("port " + PortId + ": 21 fields expected");
  Speciality = infos[0];
  Support = PairDataInt(infos[1]);
  Treasure = infos[2];
  GoodsPriceOffset = ParseFloat(infos[3]);
  DevRat = ParseInt(infos[4]);
  IsBuild = ParseInt(infos[5]);
  Nation = infos[6];
  TradeLv = ParseInt(infos[7]);
  InvestDay = RealTimeTag_Int(infos[8]);
  IsInvest = ParseInt(infos[9]);
  BuildDay = RealTimeTag_Int(infos[10]);
  GotSailor = PairDataInt(infos[11]);
  Visited = ParseInt(infos[12]);
  PortExplored = ParseInt(infos[13]);
  Pos = ReadSeaPos(infos[14]);
  ExitPos = ReadSeaPos(infos[15]);
  DirPos = ReadSeaPos(infos[16]);
  WarState = static_cast<PortWarState>(std::clamp(ParseInt(infos[17]), 0, 2));
  DefenceRecover = TimeTag_Int(infos[18]);
  DiscoverObj = infos[19];
  IsOpenBuild = ParseInt(infos[20]);

  PortDefence = std::make_shared<KeldPortDefData>(data["defence"]);
  MakeBuildings_();
  for (auto& [id, record] : data["builddic"].Entries())
    if (IsMainPort()) Buildings.Set(id, BuildingDataMgr::CreatBuilding(id, record));
  BesiegeData = data.Has("besiege") ? std::make_shared<PortBesiegeData>(data["besiege"]) : nullptr;
  ChaosData = data.Has("chaos") ? std::make_shared<DayProcessData>(data["chaos"]) : nullptr;
  if ((WarState == PortWarState::Besieged && !BesiegeData) || (WarState == PortWarState::Chaos && !ChaosData))
    throw ParseError("port " + PortId + ": its war state has no record");
}

Json KeldPortData::SaveToJson() {
  Json data = Json::Object({{"id", PortId}});
  data["infos"] = Join({Speciality,
                        Support.SaveToJson(),
                        Treasure,
                        ToText(Round(GoodsPriceOffset, 2)),
                        ToText(DevRat),
                        ToText(IsBuild),
                        Nation,
                        ToText(TradeLv),
                        InvestDay.SaveToJson(),
                        ToText(IsInvest),
                        BuildDay.SaveToJson(),
                        GotSailor.SaveToJson(),
                        ToText(Visited),
                        ToText(PortExplored),
                        PosText(Pos),
                        PosText(ExitPos),
                        PosText(DirPos),
                        ToText(static_cast<int>(WarState)),
                        DefenceRecover.SaveToJson(),
                        DiscoverObj,
                        ToText(IsOpenBuild)},
                       ";");
  data["defence"] = PortDefence ? PortDefence->SaveToJson() : Json();
  if (IsMainPort()) {
    Json buildings = Json::Object();
    for (auto& id : SaveBuildings) buildings[id] = Buildings.Get(id)->SaveToJson();
    data["builddic"] = buildings;
  }
  if (ChaosData) data["chaos"] = ChaosData->SaveToJson();
  if (BesiegeData) data["besiege"] = BesiegeData->SaveToJson();
  return data;
}

// --- Owner

void KeldPortData::SetNation(const std::string& nation) {
  if (nation == Nation) return;
  Nation = nation;
  IsInvest = 0;
  UpdateSupport();
  KeldGameEvent::PortNationChange(PortId, Nation);
}

void KeldPortData::RemoveNation() {
  IsInvest = 0;
  SetNation("0");
}

FactionFriend KeldPortData::GetFriend() const {
  return KeldFactionTools::GetPlayerFactionFriend(Nation);
}

// --- Market

void KeldPortData::SetGoodsInfo(const std::string& goods, float priceOffset, int support) {
  Speciality = goods;
  GoodsPriceOffset = priceOffset;
  Support = PairDataInt(support, support);
}

bool KeldPortData::CanUpgradeTrade() const {
  return TradeLv < KeldConfig::MaxTradeLv;
}

void KeldPortData::UpgradeTrade() {
  if (!CanUpgradeTrade()) return tLog::LogError("不可升级商业度");
  ++TradeLv;
  UpdateSupport();
}

void KeldPortData::UpdateSupport() {
  Support.ChangeMaxKeepRat(KeldTradeCalculator::PortGoodsMaxSupport(*this));
}

void KeldPortData::RecoverSupport() {
  UpdateSupport();
  Support.SetCurMax();
}

void KeldPortData::TakeOutSupport(int count) {
  if (count > Support.Cur) tLog::LogError("扣除特产品错误.");
  Support.AddCur(-count);
}

void KeldPortData::RefreshPriceOffset() {
  GoodsPriceOffset = KeldMapGenarator::GetGoodPriceOffset();
}

// --- Treasure and discovery

std::string KeldPortData::BuyTreasure() {
  return std::exchange(Treasure, {});
}

std::string KeldPortData::TakeDiscoveryObj() {
  if (DiscoverObj.empty()) tLog::LogError("发现物为空");
  return std::exchange(DiscoverObj, {});
}

// --- Construction and investment, in real seconds

int KeldPortData::GetBuildDayNeed() const {
  return KeldConfig::VillageBuildDayDic.Get(PortClass);
}

static void Begin(RealTimeTag_Int& timer, const char* error) {
  if (timer.Value == 1) tLog::LogError(error);
  timer.ChangeValue(1);
  timer.SetTimeTag(TimeTagTools::GetTimeTag());
}

void KeldPortData::SetBuildDay() {
  Begin(BuildDay, "不可建造");
  IsOpenBuild = 0;
}

void KeldPortData::SetInvestDay() {
  Begin(InvestDay, "不可投资");
}

static long long Left(const RealTimeTag_Int& timer, int need) {
  if (timer.Value == 1) return timer.TimeTag + need - TimeTagTools::GetTimeTag();
  tLog::LogError("港口未在建设中");
  return 0;
}
long long KeldPortData::GetBuildDay() const {
  return Left(BuildDay, GetBuildDayNeed());
}
long long KeldPortData::GetInvestDay() const {
  return Left(InvestDay, GetInvestTimeNeed());
}

bool KeldPortData::CheckPaidFor() const {
  return Nation == KeldConfig::NationNon &&
         (CheckPortHasInvesed() || CheckPortIsInvesting() || CheckOpenBuild() || CheckVillageIsBuilding());
}

float KeldPortData::Progress_(const RealTimeTag_Int& timer, const char* error) const {
  if (timer.Value != 1) {
    tLog::LogError(error);
    return 0;
  }
  int need = GetBuildDayNeed();
  if (need <= 0) return 1;
  return std::clamp(static_cast<float>(TimeTagTools::GetTimeTag() - timer.TimeTag) / static_cast<float>(need),
                    0.0f, 1.0f);
}
float KeldPortData::GetBuildProgress() const {
  return Progress_(BuildDay, "村庄未在建设中");
}
float KeldPortData::GetInvestProgress() const {
  return Progress_(InvestDay, "港口未在建设中");
}

// Whoever finishes it: what the player ordered there is over.
void KeldPortData::SetBuild() {
  IsBuild = 1;
  IsOpenBuild = 0;
  BuildDay.ChangeValue(0);
  GotSailor = PairDataInt(SailorSupply_(), SailorSupply_());
  RecoverSupport();
}

// --- Crew

void KeldPortData::SetGotSailor(int count) {
  if (count > GotSailor.Cur) tLog::LogError("补给数超过当月剩余水手量");
  GotSailor.AddCur(-count);
  tLog::Log(GotSailor.ToString(), "剩余水手数", 3);
}

void KeldPortData::RefreshSailorMax() {
  GotSailor.ChangeMax(SailorSupply_());
}

void KeldPortData::RefreshGotSailor() {
  RefreshSailorMax();
  GotSailor.SetCurMax();
}

// --- Time passes

void KeldPortData::RefreshTimeData(int gameDay) {
  PortWarRefresh();
  for (auto& [id, building] : Buildings) building->RefreshTimeData(gameDay);
}

void KeldPortData::RefreshRealTimeData(long long tag) {
  auto due = [&](const RealTimeTag_Int& timer) {
    return timer.Value == 1 && TimeTagTools::GetTimeTag() >= timer.TimeTag + GetBuildDayNeed();
  };
  if (due(InvestDay)) {
    InvestDay.ChangeValue(0);
    RefreshSailorMax();
    IsInvest = 1;
    // Another power may have taken it meanwhile, here and below.
    if (Nation == KeldConfig::NationNon) KeldGameLogsTools::AddLog_PortInvestOver(PortMap, PortId);
  }
  if (due(BuildDay)) {
    SetBuild();
    if (Nation == KeldConfig::NationNon) KeldGameLogsTools::AddLog_PortBuildOver(PortMap, PortId);
    KeldForceTools::ChangeMyNationPort(*this);
  }
  for (auto& [id, building] : Buildings) building->RefreshRealTimeData(tag);
}

void KeldPortData::CheatRefreshPortNation() {
  if (Nation == KeldConfig::NationNon || Nation == KeldConfig::NationHold)
    Nation = KeldConfig::KXPortCfg[PortId].Str("faction");
}

void KeldPortData::InvestComplete() {
  RefreshSailorMax();
  IsInvest = 1;
}

void KeldPortData::OnNationChange() {
  IsInvest = 0;
  UpdateSupport();
  KeldGameEvent::PortNationChange(PortId, Nation);
}

}  // namespace KeldSea
