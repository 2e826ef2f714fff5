/*
 * Runs the pub's store: it draws a set of offers, saves them, and replaces them on request or
 * after a day point. A set starts with sailor fragments, then come materials by type, then an
 * experience item for the player's achievement level. InitCfg_ sorts the config ids into groups,
 * and the material and experience draws pick from those. An offer saves only its id, type and sold
 * state and reads price, amount and text from the tables.
 */
#include "game/fleet/KeldPubStoreMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldRandomMgr.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

// --- An offer

KeldPubGoodData::KeldPubGoodData(PubGoodsType type, const std::string& id) : GoodsType(type), Id(id) {
  // Needs GoodsType and Id, which select the table and the row.
  InitCfg_();
}

KeldPubGoodData::KeldPubGoodData(const Json& data) {
  KeldPubGoodData::InitFromJson(data);
  InitCfg_();
}

void KeldPubGoodData::InitFromJson(const Json& data) {
  Id = data["id"].AsString();
  GoodsType = static_cast<PubGoodsType>(data["type"].AsInt());
  SellOut = data["sell"].AsInt();
}

Json KeldPubGoodData::SaveToJson() {
  return Json::Object({{"id", Id}, {"type", static_cast<int>(GoodsType)}, {"sell", SellOut}});
}

void KeldPubGoodData::InitCfg_() {
  if (GoodsType == PubGoodsType::SailorFrag) {
    Rare = KeldConfig::KXSailorCfg[Id].Str("rare");
    Mid = KeldConfig::SailorMatTag + Id;
    auto& row = KeldConfig::StoreFragCfg[Rare];
    Count = row.Int("amount");
    Info = row.Str("text");
    auto cost = Split(row.Str("cost"), ',');
    // Guarantees that cost[1] exists even when the row has no comma. A cost of "6601,500" becomes
    // material 6601 and amount 500.
    cost.resize(2);
    Cost = {cost[0], ParseInt(cost[1])};
  } else if (GoodsType == PubGoodsType::Mats || GoodsType == PubGoodsType::Exp) {
    auto& row = (GoodsType == PubGoodsType::Mats ? KeldConfig::StoreItemsCfg : KeldConfig::StoreExpCfg)[Id];
    Rare = row.Str("rare");
    Mid = row.Str("matid");
    Count = row.Int("amount");
    Info = row.Str("text");
    Cost = {KeldConfig::CarrotId, row.Int("cost")};
  } else {
    tLog::LogError("未处理该类型：" + ToText(static_cast<int>(GoodsType)));
  }
}

std::string KeldPubGoodData::GetName() const {
  switch (GoodsType) {
    case PubGoodsType::SailorFrag:
      return KeldConfig::KXSailorCfg[Id].Str("name") + KeldStrConfig::Frag;
    case PubGoodsType::Mats:
    case PubGoodsType::Exp:
      return KeldConfig::KXMatesCfg[Mid].Str("name");
  }
  tLog::LogError("未处理该类型：" + ToText(static_cast<int>(GoodsType)));
  return "未初始化";
}

// --- The store

const Dic<std::string, int> KeldPubStoreMgr::PubMatsCountDic = {{MidLvMats, 2}, {LowLvMats, 2}, {ResMats, 2}};

KeldPubStoreMgr::KeldPubStoreMgr() {
  RefreshTag = TimeTagTools::GetTimeTag();
  InitCfg_();
  // Must follow InitCfg_, since the draws read its groups.
  CreatGoods();
}

KeldPubStoreMgr::KeldPubStoreMgr(const Json& data) {
  InitCfg_();
  // Restores the saved offers without a new draw.
  KeldPubStoreMgr::InitFromJson(data);
}

void KeldPubStoreMgr::InitCfg_() {
  // Appends to the groups, so it must run once per object; a second run would list each id twice.
  for (auto& [id, row] : KeldConfig::StoreItemsCfg) PubMatsCfg[row.Str("type")].push_back(id);
  for (auto& [id, row] : KeldConfig::StoreExpCfg) ExpMatsCfg[row.Str("level")].push_back(id);
}

// Tested before an offer is built, as the constructor looks the id up in the same tables.
static bool IsKnown(const Json& good) {
  const std::string id = good["id"].AsString();
  switch (static_cast<PubGoodsType>(good["type"].AsInt())) {
    case PubGoodsType::SailorFrag:
      return KeldConfig::KXSailorCfg.Has(id);
    case PubGoodsType::Mats:
      return KeldConfig::StoreItemsCfg.Has(id);
    case PubGoodsType::Exp:
      return KeldConfig::StoreExpCfg.Has(id);
  }
  return false;
}

void KeldPubStoreMgr::InitFromJson(const Json& data) {
  AllGoods.clear();
  for (auto& good : data["goods"].Items())
    if (!LeftOut(!IsKnown(good), good["id"])) AllGoods.push_back(std::make_shared<KeldPubGoodData>(good));
  RefreshTag = data["rtime"].AsLong();
  RefreshCount = PairDataInt(data["rcount"].AsString());
}

Json KeldPubStoreMgr::SaveToJson() {
  Json goods = Json::Array();
  for (auto& good : AllGoods) goods.Add(good->SaveToJson());
  return Json::Object(
      {{"goods", std::move(goods)}, {"rtime", RefreshTag}, {"rcount", RefreshCount.SaveToJson()}});
}

void KeldPubStoreMgr::CreatGoods() {
  // Lives until the function returns and so spans all the draws. One sailor, 2 + 2 + 2 materials
  // and one experience item make at most 8 offers, fewer when a draw finds nothing.
  RandomStream draws(RandomAction::StoreRefresh);
  AllGoods.clear();
  PutSailorGoods_();
  PutMatsGoods_();
  PutExpGoods_();
}

void KeldPubStoreMgr::PutSailorGoods_() {
  auto sailor = KeldPlayerGameData::Me->Gacha->DropNormal();
  AllGoods.push_back(std::make_shared<KeldPubGoodData>(PubGoodsType::SailorFrag, sailor.ID));
}

void KeldPubStoreMgr::PutMatsGoods_() {
  for (auto& [mtype, count] : PubMatsCountDic)
    for (int i = 0; i < count; ++i)
      if (auto good = RandomMatGood(mtype)) AllGoods.push_back(good);
}

void KeldPubStoreMgr::PutExpGoods_() {
  std::string level = ToText(KeldPlayerAchieveData::me->GetCurARchieveLv());
  auto* ids = ExpMatsCfg.Find(level);
  // The level must match a group exactly. Without one the store has no experience offer.
  if (!ids) return tLog::LogError("未找到匹配的材料:" + level);
  int i = Utils::RandomRange(0, static_cast<int>(ids->size()));
  AllGoods.push_back(std::make_shared<KeldPubGoodData>(PubGoodsType::Exp, (*ids)[i]));
}

KeldPubStoreMgr::Good KeldPubStoreMgr::RandomMatGood(const std::string& mtype) const {
  // Built anew for each draw, so the same material may be offered twice.
  Dic<std::string, int> weights;
  for (auto& id : PubMatsCfg.Get(mtype)) {
    auto& row = KeldConfig::StoreItemsCfg[id];
    // Rows outside the player's level are left out before the weighted draw, so they take no share
    // of it.
    if (CheckAchive(row.Str("lv"))) weights.Set(id, row.Int("rate"));
  }
  if (weights.Empty()) {
    tLog::LogError("未找到匹配的材料:" + mtype);
    // PutMatsGoods_ skips a null, so the set only becomes shorter.
    return nullptr;
  }
  return std::make_shared<KeldPubGoodData>(PubGoodsType::Mats, Utils::RandomKey(weights));
}

bool KeldPubStoreMgr::CheckAchive(const std::string& lvInfo) {
  auto ends = Split(lvInfo, '=');
  ends.resize(2);
  int level = KeldPlayerAchieveData::me->GetCurARchieveLv();
  // Both ends belong to the range: "3=5" admits levels 3, 4 and 5.
  return ParseInt(ends[0]) <= level && level <= ParseInt(ends[1]);
}

void KeldPubStoreMgr::RefreshAllGoods() {
  if (RefreshCount.Cur == 0) return tLog::LogError("没有刷新次数");
  // RefreshTag stays as it is, so a refresh by hand does not delay the next one by time.
  RefreshCount.AddCur(-1);
  CreatGoods();
}

void KeldPubStoreMgr::CheckTimeRefresh() {
  // However many day points have passed, the store is drawn once.
  if (TimeTagTools::GetIntTimeTagCount(KeldConfig::TFHour, RefreshTag) > 0) IntPointRefresh();
}

void KeldPubStoreMgr::IntPointRefresh() {
  RefreshCount.SetCurMax();
  CreatGoods();
}

long long KeldPubStoreMgr::GetRefreshRemain() const {
  return TimeTagTools::GetIntPointTimeRemain(KeldConfig::TFHour);
}

}  // namespace KeldSea
