// Discoveries that the player has found, and the college's research of them: one at a time, in real time,
// also while the game is closed.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"

namespace KeldSea {

class KeldDiscoveryData : public DataSaveBase {
 public:
  explicit KeldDiscoveryData(const std::string& id) : Id(id) {}
  explicit KeldDiscoveryData(const char* id) : Id(id) {}
  explicit KeldDiscoveryData(const Json& data) { KeldDiscoveryData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;  // "id,used"
  Json SaveToJson() override;

  std::string Id;
  int IsUsed = 0;  // handed in

  bool CheckUsed() const { return IsUsed == 1; }
  bool Use();
  std::string GetRank() const;
};

class DiscoveryReserachLine : public DataSaveBase {
 public:
  DiscoveryReserachLine() = default;
  explicit DiscoveryReserachLine(const Json& data) { DiscoveryReserachLine::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string DiscoveryId;
  int IsResearch = 0;
  long long TimeTag = 0, UseTime = 0;  // start and length, in seconds

  bool CheckIsResearch() const { return IsResearch == 1; }
  void SetResearch(const std::string& id, long long seconds);
  long long GetRemainTime() const;
  float GetRemainRat() const;  // the share that is done
  std::string GainResearch();  // the discovery; the line is idle then
};

}  // namespace KeldSea
