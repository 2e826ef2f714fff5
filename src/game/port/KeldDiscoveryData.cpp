#include "game/port/KeldDiscoveryData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "game/state/SavedId.h"

namespace KeldSea {

void KeldDiscoveryData::InitFromJson(const Json& data) {
  auto pieces = Split(data.AsString(), ',');
  pieces.resize(2);
  Id = pieces[0];
  IsUsed = ParseInt(pieces[1]);
}

Json KeldDiscoveryData::SaveToJson() {
  return Format("{0},{1}", Id, IsUsed);
}

bool KeldDiscoveryData::Use() {
  if (CheckUsed()) {
    tLog::LogError("该不可用");
    return false;
  }
  IsUsed = 1;
  return true;
}

std::string KeldDiscoveryData::GetRank() const {
  return KeldConfig::KXDiscoveryCfg[Id].Str("rare");
}

// --- The research

void DiscoveryReserachLine::InitFromJson(const Json& data) {
  DiscoveryId = SavedIdOrNone(data["id"], KeldConfig::KXDiscoveryCfg);
  IsResearch = data["research"].AsInt();
  if (CheckIsResearch()) SavedId(data["id"], KeldConfig::KXDiscoveryCfg);
  TimeTag = data["ttag"].AsLong();
  UseTime = data["usetime"].AsLong();
}

Json DiscoveryReserachLine::SaveToJson() {
  return Json::Object(
      {{"id", DiscoveryId}, {"research", IsResearch}, {"ttag", TimeTag}, {"usetime", UseTime}});
}

void DiscoveryReserachLine::SetResearch(const std::string& id, long long seconds) {
  if (CheckIsResearch()) return tLog::LogError("正在研究中，不可设置新的研究");
  DiscoveryId = id;
  IsResearch = 1;
  TimeTag = TimeTagTools::GetTimeTag();
  UseTime = seconds;
}

long long DiscoveryReserachLine::GetRemainTime() const {
  return std::max(0LL, TimeTag + UseTime - TimeTagTools::GetTimeTag());
}

float DiscoveryReserachLine::GetRemainRat() const {
  if (UseTime <= 0) return 1;
  return std::clamp(1 - static_cast<float>(GetRemainTime()) / static_cast<float>(UseTime), 0.0f, 1.0f);
}

std::string DiscoveryReserachLine::GainResearch() {
  std::string id = DiscoveryId;
  *this = DiscoveryReserachLine();
  return id;
}

}  // namespace KeldSea
