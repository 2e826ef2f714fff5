#include "game/port/KeldDiscoveryTools.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldTechMgr.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

bool KeldDiscoveryTools::CheckReportDiscovery() {
  return !KeldPlayerGameData::Me->TechMgr->ReserchLine.CheckIsResearch() &&
         !KeldForceData::Me->GetUnusedDiscovery().empty();
}

void KeldDiscoveryTools::TakePortDiscovery(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  std::string id = port ? port->TakeDiscoveryObj() : "";
  if (!id.empty()) KeldForceData::Me->AddDiscovery(std::make_shared<KeldDiscoveryData>(id));
}

std::string KeldDiscoveryTools::GetDiscoveryRankName(const std::string& rank) {
  return KeldGameUtils::GetColorStr(Format(RankInfo, rank), KeldConfig::RankColorDic.Get(rank));
}

std::string KeldDiscoveryTools::GetResearchInfo(bool used) {
  return used ? KeldGameUtils::GetColorStr("已研究", KeldConfig::PositiveCol)
              : KeldGameUtils::GetColorStr("未研究", KeldConfig::NegativeCol);
}

int KeldDiscoveryTools::GetResearchTime(const std::string& rank) {
  return KeldConfig::KXDiscoveryRankCfg[rank].Int("time") * KeldConfig::OnMin;
}
int KeldDiscoveryTools::GetResearchDot(const std::string& rank) {
  return KeldConfig::KXDiscoveryRankCfg[rank].Int("num");
}

int KeldDiscoveryTools::GetDiscoverySortValue(const KeldDiscoveryData& discovery) {
  return KeldConfig::RankDic.Get(discovery.GetRank()) * 1000 + (discovery.CheckUsed() ? 0 : 10000) +
         ParseInt(discovery.Id) % 1000;
}

bool KeldDiscoveryTools::DiscoverSort(const KeldDiscoveryData& a, const KeldDiscoveryData& b) {
  return GetDiscoverySortValue(a) > GetDiscoverySortValue(b);
}

}  // namespace KeldSea
