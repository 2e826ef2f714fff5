// The tavern store: one offer of a sailor's fragments, six of materials, one of experience. The assortment
// renews itself at each day point of the real clock and on demand five times a day, from a random stream of
// its own; each offer can be bought once. What the player does there is in KeldPubStoreTools.
#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "config/KeldConfig.h"
#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

enum class PubGoodsType { SailorFrag = 0, Mats = 1, Exp = 2 };

class KeldPubGoodData : public DataSaveBase {
 public:
  KeldPubGoodData(PubGoodsType type, const std::string& id);
  explicit KeldPubGoodData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  PubGoodsType GoodsType = PubGoodsType::SailorFrag;
  std::string Id;
  int SellOut = 0;

  // From the tables.
  int Count = 0;
  std::string Rare, Mid, Info;
  std::pair<std::string, int> Cost;

  bool CheckSellOut() const { return SellOut == 1; }
  void SetSellOut() { SellOut = 1; }
  std::string GetName() const;

 private:
  void InitCfg_();
};

class KeldPubStoreMgr : public DataSaveBase, public ITimeRefresh {
 public:
  using Good = Shared<KeldPubGoodData>;
  static constexpr const char* LowLvMats = "0";
  static constexpr const char* MidLvMats = "1";
  static constexpr const char* ResMats = "2";
  static constexpr const int& MaxRefreshCount = KeldConfig::MaxStoreRefreshCount;
  static const Dic<std::string, int> PubMatsCountDic;  // offers of each kind of material

  KeldPubStoreMgr();
  explicit KeldPubStoreMgr(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long) override { CheckTimeRefresh(); }

  PairDataInt RefreshCount{MaxRefreshCount, MaxRefreshCount};
  std::vector<Good> AllGoods;
  Dic<std::string, std::vector<std::string>> PubMatsCfg;  // store items by kind
  Dic<std::string, std::vector<std::string>> ExpMatsCfg;  // by achievement level
  long long RefreshTag = 0;

  void CreatGoods();
  void RefreshAllGoods();  // uses up one refresh
  void CheckTimeRefresh();
  void IntPointRefresh();
  long long GetRefreshRemain() const;                  // seconds
  static bool CheckAchive(const std::string& lvInfo);  // "3=10": is the achievement level within?
  Good RandomMatGood(const std::string& mtype) const;  // none when no item is open
  Good EncountRandomGood(const std::string& gtype) const { return RandomMatGood(gtype); }

 private:
  void InitCfg_();
  void PutSailorGoods_();
  void PutMatsGoods_();
  void PutExpGoods_();
};

}  // namespace KeldSea
