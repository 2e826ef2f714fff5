/*
 * Draws sailors from pools that are built from a table, with counters that force a high rarity
 * after too many draws without one. A normal draw first asks the counters, then falls back on
 * weighted chance, and its result updates the counters for the next draw. Gold draws have a daily
 * style allowance of their own and leave those counters alone. Only counters, allowance and time
 * tags are saved, so both constructors build the pools first.
 */
#include "game/fleet/GachaMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "game/fleet/KeldRandomMgr.h"

namespace KeldSea {

GachaMgr::GachaMgr() {
  InitPool_();
  FreeTimeTag = GoldRefreshTag = TimeTagTools::GetTimeTag();
}

GachaMgr::GachaMgr(const Json& data) {
  InitPool_();
  GachaMgr::InitFromJson(data);
}

void GachaMgr::InitPool_() {
  // The known rarities and classes are entered beforehand, so that Find returns null exactly for a
  // value that is not among them.
  AllSailorPool = {{"B", {}}, {"A", {}}, {"S", {}}, {"SS", {}}};
  SClassSailorPool = {{"t0", {}}, {"t1", {}}};
  for (auto& [id, row] : KeldConfig::LoadJsonDictionary_("SailorPool")) {
    GachaSailorData sailor(row);
    auto* pool = AllSailorPool.Find(sailor.Rare);
    if (!pool) {
      tLog::LogError("抽卡海员配置稀有度错误：" + sailor.Rare);
      break;
    }
    pool->push_back(sailor);
  }
  // Needs the rarity pools filled above, since the classes divide only the SS sailors.
  for (auto& sailor : AllSailorPool["SS"]) {
    auto* pool = SClassSailorPool.Find(sailor.SailorClass);
    if (!pool) {
      tLog::LogError("抽卡海员配置-真实等级出错：" + sailor.SailorClass);
      break;
    }
    pool->push_back(sailor);
  }
  T0SailorPool = SClassSailorPool["t0"];
}

void GachaMgr::InitFromJson(const Json& data) {
  NoSSCardCount = data.Int("scard");
  NoT0CardCount = data.Int("t0card");
  NoSCount = data.Int("shine");
  // Older or partial data without these keys gets a free draw and time tags of now; a missing
  // "gdraw" leaves GoldDrawCount as it was.
  IsFree = data.Int("free", 1);
  FreeTimeTag = data.Long("ftime", TimeTagTools::GetTimeTag());
  if (data.Has("gdraw")) GoldDrawCount = PairDataInt(data["gdraw"].AsString());
  GoldRefreshTag = data.Long("grefresh", TimeTagTools::GetTimeTag());
}

Json GachaMgr::SaveToJson() {
  return Json::Object({{"scard", NoSSCardCount},
                       {"t0card", NoT0CardCount},
                       {"shine", NoSCount},
                       {"free", IsFree},
                       {"ftime", FreeTimeTag},
                       {"gdraw", GoldDrawCount.SaveToJson()},
                       {"grefresh", GoldRefreshTag}});
}

// --- Draws

GachaSailorData GachaMgr::DrawSS_() const {
  // Two steps: the class is drawn by the weights in SSDropRat, then a sailor evenly from that
  // class.
  return Random::Game().OneOf(SClassSailorPool.Get(Utils::RandomKey(SSDropRat)));
}

GachaSailorData GachaMgr::DropNormal() const {
  std::string rare = Utils::RandomKey(KeldConfig::CardPoolRateDic.Get(GachaType::NormalGacha));
  return rare == "SS" ? DrawSS_() : Random::Game().OneOf(AllSailorPool.Get(rare));
}

GachaSailorData GachaMgr::Draw_() const {
  // The guarantee for SS goes before the one for S, so when both are due the card is an SS. The t0
  // guarantee is looked at only inside the SS one, so it waits until an SS is forced.
  if (NoSSCardCount >= LowCountMax)
    return NoT0CardCount >= HighCountMax ? Random::Game().OneOf(T0SailorPool) : DrawSS_();
  if (NoSCount >= SCountMax) return Random::Game().OneOf(AllSailorPool.Get("S"));
  return DropNormal();
}

void GachaMgr::Count_(const GachaSailorData& result) {
  // NoT0CardCount counts SS cards that were not t0, not draws. From counts of 7, 1 and 4 for SS,
  // t0 and S, a t1 card gives 0, 2 and 4, an S card 8, 1 and 0, and a B card 8, 1 and 5.
  if (result.Rare == "SS") {
    NoSSCardCount = 0;
    NoT0CardCount = result.SailorClass == "t0" ? 0 : NoT0CardCount + 1;
  } else {
    ++NoSSCardCount;
    NoSCount = result.Rare == "S" ? 0 : NoSCount + 1;
  }
  tLog::Log(Format("金卡保底:{0}  大保底:{1}  紫卡保底:{2}", NoSSCardCount, NoT0CardCount, NoSCount), "", 3);
}

GachaSailorData GachaMgr::DrawOneCard() {
  RandomStream draws(RandomAction::DrawCard);
  GachaSailorData result = Draw_();
  // Counted after the draw, because Draw_ decides by the counts of the earlier cards.
  Count_(result);
  result.SetUltraMax();
  return result;
}

std::vector<GachaSailorData> GachaMgr::DrawCards(int n) {
  std::vector<GachaSailorData> results;
  for (int i = 0; i < n; ++i) results.push_back(DrawOneCard());
  return results;
}

GachaSailorData GachaMgr::GoldDrawCard() {
  UseDrawCount();
  RandomStream draws(RandomAction::GoldDrawCard);
  // An SS here comes evenly from all SS sailors, without the class weights of DrawSS_.
  GachaSailorData result = Random::Game().OneOf(
      AllSailorPool.Get(Utils::RandomKey(KeldConfig::CardPoolRateDic.Get(GachaType::GoldGacha))));
  result.SetUltraMax();
  result.SetType(GachaType::GoldGacha);
  return result;
}

// --- Free and gold draws

void GachaMgr::RefreshRealTimeData(long long) {
  CheckNormalRefresh();
  CheckGoldDrawRefresh();
}

void GachaMgr::UseFree() {
  IsFree = 0;
  // The wait for the next free draw runs from this moment.
  FreeTimeTag = TimeTagTools::GetTimeTag();
}

void GachaMgr::CheckNormalRefresh() {
  // While a free draw is still unused nothing is renewed, so free draws do not pile up.
  if (!CheckFree() && TimeTagTools::GetTimeTagCount(KeldConfig::TweHour, FreeTimeTag) >= 1) ResetFree();
}

long long GachaMgr::GetRefreshRemain() const {
  // Goes below 0 once the wait is over: with a tag of 1000, a wait of 500 and a time of 1200 it
  // gives 300, at 1600 it gives -100.
  return FreeTimeTag + KeldConfig::TweHour - TimeTagTools::GetTimeTag();
}

void GachaMgr::UseDrawCount() {
  if (!CheckHaskGoldDraw()) return tLog::LogError("金币抽卡次数已用尽");
  GoldDrawCount.AddCur(-1);
}

void GachaMgr::CheckGoldDrawRefresh() {
  if (TimeTagTools::GetIntTimeTagCount(KeldConfig::TFHour, GoldRefreshTag) > 0) RecoverGoldDrawCount();
}

long long GachaMgr::GetGoldDrawRefreshRemain() const {
  // Depends on the clock alone, not on GoldRefreshTag.
  return TimeTagTools::GetIntPointTimeRemain(KeldConfig::TFHour);
}

void GachaMgr::Debug_PrintAllCards_() const {
  auto print = [](const Pool& pool) {
    for (auto& card : pool) tLog::Log(card.ToString());
  };
  // A t0 card is printed three times, as it is in T0SailorPool, in its class and in its rarity.
  print(T0SailorPool);
  for (auto& [kind, pool] : SClassSailorPool) print(pool);
  for (auto& [rarity, pool] : AllSailorPool) print(pool);
}

}  // namespace KeldSea
