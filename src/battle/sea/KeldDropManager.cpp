#include "battle/sea/KeldDropManager.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

using Mats = KeldDropManager::Mats;
using Drops = KeldDropManager::Drops;

static constexpr const char* Certain = "10000";
static constexpr int ForceMatsOfLand = 3;

const Dic<std::string, std::string> KeldDropManager::DropKeyDic = {{KeldConfig::Piratefleet, PirateDropKey},
                                                                   {KeldConfig::StoryFleet, PirateDropKey}};

namespace {

struct Drop {
  explicit Drop(const std::string& text) {
    auto parts = Split(text, ',');
    if (parts.size() < 3) throw ParseError("no drop: " + text);
    mat = parts[0], count = ParseInt(parts[1]), chance = parts[2];
  }
  std::string mat, chance;
  int count = 0;

  bool Roll() const { return Utils::RandomRealBool(ParseFloat(chance) / 10000); }
};

Drops Entries(const std::string& text) {
  return text == "0" ? Drops() : Split(text, ';');
}

// The likeliest first.
std::vector<Drop> Sorted(Drops drops) {
  std::stable_sort(drops.begin(), drops.end(),
                   [](auto& a, auto& b) { return KeldDropManager::MulDropsSort(a, b) < 0; });
  return {drops.begin(), drops.end()};
}

}  // namespace

int KeldDropManager::MulDropsSort(const std::string& a, const std::string& b) {
  float chance0 = ParseFloat(Drop(a).chance), chance1 = ParseFloat(Drop(b).chance);
  return chance0 > chance1 ? -1 : chance0 < chance1 ? 1 : 0;
}

Mats KeldDropManager::GenerateDrop(Drops drops) {
  Mats mats;
  for (auto& drop : Sorted(std::move(drops)))
    if (drop.Roll()) mats[drop.mat] += drop.count;
  return mats;
}

Mats KeldDropManager::AnalyzeDropMats(const std::string& dropInfo) {
  Mats mats;
  for (auto& text : Entries(dropInfo)) {
    Drop drop(text);
    mats[drop.mat] += drop.count;
  }
  return mats;
}

Drops KeldDropManager::GetDropLs(const std::string& column, const std::string& seaId) {
  return Entries(KeldConfig::KXRegionDropCfg[seaId].Str(column));
}
Drops KeldDropManager::GetVlandDrop(const std::string& column, const std::string& seaId) {
  return Entries(KeldConfig::KXVLandDropCfg[seaId].Str(column));
}

// --- Battles

Mats KeldDropManager::GetFleetDrop(const std::string& enemyType, int lv) {
  if (enemyType == KeldConfig::AITradeFleet) return GetAITradeDrop(lv);
  auto* column = DropKeyDic.Find(enemyType);
  return column ? GenerateDrop(GetDropLs(*column, KeldWorldData::me->CurSeaId)) : Mats();
}

Mats KeldDropManager::GetAITradeDrop(int lv) {
  return {{KeldConfig::GoldID, KeldConfig::KXAITradeDropCfg[ToText(lv)].Int("coin")}};
}

std::string KeldDropManager::GetARTradeTreasureDrop(int lv) {
  std::string drop = KeldConfig::KXAITradeDropCfg[ToText(lv)].Str("drop");
  tLog::Log("AI珍宝库：等级" + ToText(lv) + " - 库" + drop, "", 3);
  Utils::Counts weights;
  for (auto& part : Split(drop, ';')) {
    tLog::Log(part, "", 3);
    auto pair = Split(part, ':');
    if (pair.size() > 1) weights.Set(pair[0], ParseInt(pair[1]));
  }
  auto treasures = KeldConfig::KXTreasureRankDic.Get(Utils::RandomKey(weights));
  if (treasures.empty()) return "";
  return Random::Game().OneOf(treasures);
}

Mats KeldDropManager::GetKXEventDrop(const std::string& eventId, const std::string& sid) {
  if (eventId != KeldConfig::SailEvent_MRock && eventId != KeldConfig::SailEvent_TRock) {
    tLog::LogError("未处理该类型：" + eventId);
    return {};
  }
  return GenerateDrop(Entries(KeldConfig::KXEventCfgDic[eventId][sid].Str("enddrop")));
}

Mats KeldDropManager::GetPortBattleDrop(const std::string& portId) {
  return GenerateDrop(GetDropLs(PortBattleDropKey, KeldGameUtils::GetPortMapId(portId)));
}

// --- Ports and villages

Mats KeldDropManager::GetVillageBuildDrop(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  if (!port || port->Mine == "null") return {};
  return {{KeldConfig::KXMineCfg[port->Mine].Str("mate"),
           KeldConfig::KXRewardCfg[port->MineClass].Int("reward")}};
}

static bool IsForceMat(const std::string& mat) {
  auto* row = KeldConfig::KXMatesCfg.Find(mat);
  return row && row->Str("type") == KeldConfig::MatType_Normal;
}

// Luck brings at most three kinds of what the force lives on; certain ones always come.
Mats KeldDropManager::GetKXLandDrop(const std::string&) {
  Mats mats;
  int forceMats = 0;
  for (auto& drop : Sorted(GetVlandDrop(VillageDropKey, KeldWorldData::me->CurSeaId))) {
    if (!drop.Roll()) continue;
    if (IsForceMat(drop.mat)) {
      if (drop.chance != Certain && forceMats >= ForceMatsOfLand) continue;
      ++forceMats;
    }
    mats[drop.mat] += drop.count;
  }
  return mats;
}

Mats KeldDropManager::GetKXPortDrop(const std::string&) {
  return GenerateDrop(GetVlandDrop(PortDropKey, KeldWorldData::me->CurSeaId));
}

}  // namespace KeldSea
