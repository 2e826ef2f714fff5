#include "game/state/KeldForceData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldTechCalculator.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

static const std::string Gold = KeldConfig::GoldID, Wood = KeldConfig::WoodId, Copper = KeldConfig::CopperId,
                         Iron = KeldConfig::IronId, Silver = KeldConfig::SilverId;

static Shared<PairDataInt> Stock(const Row& mate, int amount) {
  int max = mate.Int("maxcount");
  if (mate.Str("maxtype") == KeldConfig::MateMaxType_Surpass)
    return std::make_shared<SurpassDataInt>(amount, 0, max);
  return std::make_shared<PairDataInt>(amount, max);
}

static SurpassDataInt* Limited(const Dic<std::string, Shared<PairDataInt>>& mats, const std::string& id) {
  return dynamic_cast<SurpassDataInt*>(mats.Get(id).get());
}

KeldForceData::KeldForceData() {
  Me = this;
  StartMats_();
  Nation = KeldConfig::NationFre;
  Fame = PairDataInt(0, KeldConfig::KXFame["max"].AsInt());
  // Counted from the first day of the clock, so that a new game begins with full storages.
  for (auto* storage : {&GoldStorage, &WoodStorage, &SliverStorage, &CopperStorage, &IronStorage})
    storage->SetTimeTag(TimeTagTools::GetGameDay());
  BuildData();
  BuildRatData();
  AddMate(Gold, KeldConfig::StartGold);
  AddMate(Wood, KeldConfig::StartWood);
  AddMate(Copper, KeldConfig::StartCopper);
}

KeldForceData::KeldForceData(const Json& data) {
  Me = this;
  InitFromJson(data);
  BuildData();
  BuildRatData();
}

void KeldForceData::StartMats_() {
  MatsDic.Clear();
  for (auto& [id, mate] : KeldConfig::KXMatesCfg)
    if (mate.Str("type") == KeldConfig::MatType_Normal) MatsDic.Set(id, Stock(mate, 0));
}

void KeldForceData::InitFromJson(const Json& data) {
  Level = data["lv"].AsInt();
  Nation = SavedId(data["nation"], KeldConfig::KXFactionCfg);
  ShipFragDic.Clear();
  for (auto& [id, pair] : data["shipfrag"].Entries())
    ShipFragDic.Set(id, std::make_shared<PairDataInt>(pair.AsString()));
  DiscoverysDic.Clear();
  for (auto& [id, record] : data["discoverys"].Entries()) {
    auto discovery = std::make_shared<KeldDiscoveryData>(record);
    if (!LeftOut(!KeldConfig::KXDiscoveryCfg.Has(discovery->Id), record)) DiscoverysDic.Set(id, discovery);
  }
  GoldStorage = RealTimeTag_Float(data["goldst"].AsString());
  WoodStorage = RealTimeTag_Float(data["woodst"].AsString());
  SliverStorage = RealTimeTag_Float(data["silverst"].AsString());
  IronStorage = RealTimeTag_Float(data["ironst"].AsString());
  CopperStorage = RealTimeTag_Float(data["copperst"].AsString());
}

Json KeldForceData::SaveToJson() {
  Json frags = "null", discoverys = "0";
  if (!ShipFragDic.Empty()) {
    frags = Json::Object();
    for (auto& [id, pair] : ShipFragDic) frags[id] = pair->SaveToJson();
  }
  if (!DiscoverysDic.Empty()) {
    discoverys = Json::Object();
    for (auto& [id, discovery] : DiscoverysDic) discoverys[id] = discovery->SaveToJson();
  }
  return Json::Object({{"lv", Level},
                       {"nation", Nation},
                       {"shipfrag", frags},
                       {"discoverys", discoverys},
                       {"goldst", GoldStorage.SaveToJson()},
                       {"woodst", WoodStorage.SaveToJson()},
                       {"silverst", SliverStorage.SaveToJson()},
                       {"ironst", IronStorage.SaveToJson()},
                       {"copperst", CopperStorage.SaveToJson()}});
}

Json KeldForceData::GetAnti() {
  Json mats = Json::Object();
  for (auto& [id, pair] : MatsDic)
    if (id != Gold) mats[id] = pair->Cur;
  return Json::Object({{"rgold", GetMatCount(Gold)}, {"mats", mats}, {"rfame", Fame.Cur}});
}

// Starts from the table, so that a material added to the game later is there in older saves too.
void KeldForceData::LoadAnti(const Json& data) {
  Fame = PairDataInt(data["rfame"].AsInt(), KeldConfig::KXFame["max"].AsInt());
  StartMats_();
  auto set = [&](const std::string& id, int amount) {
    if (MatsDic.Has(id)) MatsDic.Set(id, Stock(KeldConfig::KXMatesCfg[id], amount));
  };
  set(Gold, data["rgold"].AsInt());
  for (auto& [id, amount] : data["mats"].Entries()) set(id, amount.AsInt());
  BuildData();
}

void KeldForceData::RefreshRealTimeData(long long timeTag) {
  DayAddGoldStorge(timeTag);
  DayAddWoodStorge(timeTag);
  DayAddStoneStorge(timeTag);
  DayAddCopperStorge(timeTag);
  DayAddIronStorge(timeTag);
}

// --- What follows from level, ports and technologies

void KeldForceData::BuildData() {
  auto& command = KeldConfig::KXBuildingInfoCfg["kxb_001"][ToText(Level)];
  GoldMax = command.Int("taxstorage") + KeldTechCalculator::GetTechEffect_Gc();
  WoodMax = SliverMax = CopperMax = IronMax =
      command.Int("minestorage") + KeldTechCalculator::GetTechEffect_Claim();
  int limit = command.Int("minebag") + KeldTechCalculator::GetTechEffect_Ac();
  for (auto& id : {Copper, Iron, Silver, Wood})
    if (auto* mate = Limited(MatsDic, id)) mate->SetSurMax(limit);

  DailyGold = DailyWood = DailySliver = DailyCopper = DailyIron = 0;
  TaxBuilding = WoodBuilding = SliverBuilding = CopperBuilding = IronBuilding = 0;
  for (auto& port : KeldWorldData::me->GetBuildPorts()) {
    if (port->Nation != Nation) continue;
    DailyGold += KeldBuildingCalculator::GetGoldProduct(port->PortClass);
    ++TaxBuilding;
    AddBuildingDailyMine(port->MineClass, port->Mine);
  }
}

void KeldForceData::BuildRatData() {
  GoldAddRat = KeldTechCalculator::GetTechEffect_Taxup();
  WoodAddRat = KeldTechCalculator::GetTechEffect_Pwup();
  SliverAddRat = KeldTechCalculator::GetTechEffect_Psup();
  CopperAddRat = KeldTechCalculator::GetTechEffect_Pcup();
  IronAddRat = KeldTechCalculator::GetTechEffect_Piup();
  GoldAdd = KeldTechCalculator::GetTechEffect_Gup();
  WoodAdd = KeldTechCalculator::GetTechEffect_Wup();
  SliverAdd = KeldTechCalculator::GetTechEffect_Sup();
  CopperAdd = KeldTechCalculator::GetTechEffect_Cup();
  IronAdd = KeldTechCalculator::GetTechEffect_Iup();
}

void KeldForceData::AddBuildingDailyMine(const std::string& mrank, const std::string& minType) {
  auto add = [&](float& daily, int& count) {
    daily += KeldBuildingCalculator::GetMineProduct(mrank, minType);
    ++count;
  };
  if (minType == KeldConfig::Mine_Wood)
    add(DailyWood, WoodBuilding);
  else if (minType == KeldConfig::Mine_Silver)
    add(DailySliver, SliverBuilding);
  else if (minType == KeldConfig::Mine_Copper)
    add(DailyCopper, CopperBuilding);
  else if (minType == KeldConfig::Mine_Iron)
    add(DailyIron, IronBuilding);
  else
    tLog::LogError("未处理该矿产");
}

static int Daily(float base, float rate, int flat) {
  return RoundToInt(base * (1 + rate) + static_cast<float>(flat));
}
int KeldForceData::GetGoldDaily() const {
  return Daily(DailyGold, GoldAddRat, GoldAdd);
}
int KeldForceData::GetWoodDaily() const {
  return Daily(DailyWood, WoodAddRat, WoodAdd);
}
int KeldForceData::GetSliverDaily() const {
  return Daily(DailySliver, SliverAddRat, SliverAdd);
}
int KeldForceData::GetCopperDaily() const {
  return Daily(DailyCopper, CopperAddRat, CopperAdd);
}
int KeldForceData::GetIronDaily() const {
  return Daily(DailyIron, IronAddRat, IronAdd);
}

void KeldForceData::LevelUp() {
  ++Level;
  BuildData();
}

// --- Materials, blueprints, discoveries

void KeldForceData::AddMate(const std::string& matId, int count) {
  if (auto mate = MatsDic.Get(matId))
    mate->AddCur(count);
  else
    tLog::LogError("材料id错误：" + matId);
}

void KeldForceData::UseMate(const std::string& matId, int count) {
  auto mate = MatsDic.Get(matId);
  if (!mate) return tLog::LogError("材料id错误：" + matId);
  if (count < 0) return LogFault("使用值不可为负值：" + matId);
  if (!CheckEnough(*mate, count)) return tLog::LogError("材料不足");
  mate->AddCur(-count);
}

int KeldForceData::GetMatCount(const std::string& matId) const {
  if (auto mate = MatsDic.Get(matId)) return mate->Cur;
  tLog::LogError("该材料不存在：" + matId);
  return 0;
}

int KeldForceData::GetGainMatCount(int count, const std::string& matId) const {
  auto* mate = Limited(MatsDic, matId);
  if (!mate) {
    tLog::LogError("材料类型错误:" + matId);
    return 0;
  }
  if (mate->CheckFull()) return 0;
  return count - std::max(0, count + mate->Cur - mate->SurMax);
}

bool KeldForceData::CheckRecourseMatsFull() const {
  for (auto& id : {Iron, Wood, Silver, Copper})
    if (auto* mate = Limited(MatsDic, id); mate && mate->CheckFull()) return true;
  return false;
}

void KeldForceData::AddShipFrag(const std::string& shipId, int count) {
  if (!KeldConfig::KXShipCfg.Has(shipId)) return tLog::LogError("传入船只Id错误：" + shipId);
  auto& frags = ShipFragDic[shipId];
  if (!frags) frags = std::make_shared<PairDataInt>(0, 4);
  frags->AddCur(count);
}

int KeldForceData::GetShipFragCount(const std::string& shipId) const {
  auto frags = ShipFragDic.Get(shipId);
  return frags ? frags->Cur : 0;
}

void KeldForceData::AddDiscovery(const Shared<KeldDiscoveryData>& discovery) {
  if (!DiscoverysDic.Add(discovery->Id, discovery)) tLog::LogError("不可重复获得：" + discovery->Id);
}

std::vector<Shared<KeldDiscoveryData>> KeldForceData::GetUnusedDiscovery() const {
  auto all = DiscoverysDic.Values();
  std::erase_if(all, [](auto& discovery) { return discovery->CheckUsed(); });
  return all;
}

// --- Storages

static void Add(RealTimeTag_Float& storage, float count, int max) {
  storage.ChangeValue(std::min(storage.Value + count, static_cast<float>(max)));
}
void KeldForceData::AddGoldStorge(float count) {
  Add(GoldStorage, count, GoldMax);
}
void KeldForceData::AddWoodStorge(float count) {
  Add(WoodStorage, count, WoodMax);
}
void KeldForceData::AddStoneStorge(float count) {
  Add(SliverStorage, count, SliverMax);
}
void KeldForceData::AddCopperStorge(float count) {
  Add(CopperStorage, count, CopperMax);
}
void KeldForceData::AddIronStorge(float count) {
  Add(IronStorage, count, IronMax);
}

// Whole production days count; the rest of the last one carries over.
void KeldForceData::Fill_(RealTimeTag_Float& storage, long long timeTag, int daily, int max,
                          const char* error) {
  if (timeTag < storage.TimeTag) tLog::LogError(error);
  if (timeTag == storage.TimeTag) return;
  long long tag = storage.TimeTag;
  long long days = TimeTagTools::GetTimeTagCount(KeldConfig::DaySec, tag);
  if (days > 0) Add(storage, static_cast<float>(days) * static_cast<float>(daily), max);
  storage.SetTimeTag(tag);
}

void KeldForceData::DayAddGoldStorge(long long t) {
  Fill_(GoldStorage, t, GetGoldDaily(), GoldMax, "时间搓有误");
}
void KeldForceData::DayAddWoodStorge(long long t) {
  Fill_(WoodStorage, t, GetWoodDaily(), WoodMax, "时间戳有误");
}
void KeldForceData::DayAddStoneStorge(long long t) {
  Fill_(SliverStorage, t, GetSliverDaily(), SliverMax, "时间戳有误");
}
void KeldForceData::DayAddCopperStorge(long long t) {
  Fill_(CopperStorage, t, GetCopperDaily(), CopperMax, "时间戳有误");
}
void KeldForceData::DayAddIronStorge(long long t) {
  Fill_(IronStorage, t, GetIronDaily(), IronMax, "时间戳有误");
}

// Collecting begins a new production day, here and below; where nothing was taken the old one goes on.
int KeldForceData::GainGold() {
  int amount = std::min(CutToInt(GoldStorage.Value), MatsDic.Get(KeldConfig::GoldID)->GetGap());
  GoldStorage.AddValue(-static_cast<float>(amount));
  if (amount > 0) GoldStorage.SetTimeTag(TimeTagTools::GetTimeTag());
  return amount;
}

int KeldForceData::Gain_(RealTimeTag_Float& storage, const std::string& matId) {
  int amount = GetGainMatCount(CutToInt(storage.Value), matId);
  storage.AddValue(-static_cast<float>(amount));
  if (amount > 0) storage.SetTimeTag(TimeTagTools::GetTimeTag());
  return amount;
}
int KeldForceData::GainWood() {
  return Gain_(WoodStorage, Wood);
}
int KeldForceData::GainSliver() {
  return Gain_(SliverStorage, Silver);
}
int KeldForceData::GainCopper() {
  return Gain_(CopperStorage, Copper);
}
int KeldForceData::GainIron() {
  return Gain_(IronStorage, Iron);
}

bool KeldForceData::CheckCollect(float percent) const {
  auto over = [&](const RealTimeTag_Float& storage, int max) {
    return static_cast<float>(CutToInt(storage.Value)) > static_cast<float>(max) * percent;
  };
  return over(GoldStorage, GoldMax) || over(WoodStorage, WoodMax) || over(SliverStorage, SliverMax) ||
         over(CopperStorage, CopperMax) || over(IronStorage, IronMax);
}

std::string KeldForceData::CheckCollectFullStr() const {
  auto full = [](const RealTimeTag_Float& storage, int max) { return CutToInt(storage.Value) >= max; };
  if (full(GoldStorage, GoldMax)) return Gold;
  if (full(WoodStorage, WoodMax)) return Wood;
  if (full(SliverStorage, SliverMax)) return Silver;
  if (full(CopperStorage, CopperMax)) return Copper;
  if (full(IronStorage, IronMax)) return Iron;
  return {};
}

bool KeldForceData::CheckTaxCollect() const {
  return CutToInt(GoldStorage.Value) > 0;
}

bool KeldForceData::CheckMineCollect() const {
  return CheckMineCollect(KeldConfig::Mine_Wood) || CheckMineCollect(KeldConfig::Mine_Silver) ||
         CheckMineCollect(KeldConfig::Mine_Copper) || CheckMineCollect(KeldConfig::Mine_Iron);
}

bool KeldForceData::CheckMineCollect(const std::string& mine) const {
  const RealTimeTag_Float* storage = mine == KeldConfig::Mine_Wood     ? &WoodStorage
                                     : mine == KeldConfig::Mine_Silver ? &SliverStorage
                                     : mine == KeldConfig::Mine_Copper ? &CopperStorage
                                     : mine == KeldConfig::Mine_Iron   ? &IronStorage
                                                                       : nullptr;
  return storage && CutToInt(storage->Value) > 0;
}

bool KeldForceData::CheckStorageEmpty() const {
  return GoldStorage.Value == 0 && WoodStorage.Value == 0 && SliverStorage.Value == 0 &&
         CopperStorage.Value == 0 && IronStorage.Value == 0;
}

// --- The player's nation

void KeldForceTools::RefreshKeldForceData() {
  KeldForceData::Me->BuildData();
}

void KeldForceTools::MapForceChange(const std::string& mapid) {
  if (auto map = KeldWorldData::me->GetSeaById(mapid)) map->UpdateMapNation();
}

bool KeldForceTools::CheckHaskFullMats() {
  return !KeldForceData::Me->CheckStorageEmpty() && KeldForceData::Me->CheckRecourseMatsFull();
}

int KeldForceTools::GetMyNationPort() {
  return static_cast<int>(KeldWorldData::me->GetNationPorts(KeldForceData::Me->Nation, false).size());
}

int KeldForceTools::GetMaxNationPort() {
  return KeldConfig::KXRankCfg[KeldPlayerAchieveData::me->CurAchieve].Int("fport");
}

bool KeldForceTools::CheckAddNation() {
  return GetMyNationPort() < GetMaxNationPort();
}

int KeldForceTools::GetFreePlaces() {
  const auto ports = KeldWorldData::me->GetNationPorts(KeldConfig::NationNon, false);
  const auto paidFor = std::ranges::count_if(
      ports, [](auto& port) { return port->CheckPaidFor() && !port->CheckOpenBuild(); });
  return GetMaxNationPort() - GetMyNationPort() - static_cast<int>(paidFor);
}

bool KeldForceTools::ChangeMyNationPort(KeldPortData& portData) {
  if (!CheckAddNation() || portData.Nation != "0") return false;
  portData.SetNation(KeldForceData::Me->Nation);
  KeldAchieveTools::AchieveCount("invest", 1);
  RefreshKeldForceData();
  return true;
}

bool KeldForceTools::RevmoveMyNationPort(KeldPortData& portData) {
  if (!KeldGameUtils::IsMyForcePort(portData)) return false;
  portData.RemoveNation();
  RefreshKeldForceData();
  return true;
}

}  // namespace KeldSea
