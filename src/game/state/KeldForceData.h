// The player's own force: level, nation, materials, fame, blueprints, discoveries, and the five storages that
// fill in real time from the ports of its nation. Amounts and fame are saved in the resource record beside
// the save; maxima, limits and yields are never saved but rebuilt by BuildData().
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "core/values/TimeTag.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class KeldDiscoveryData;
class KeldPortData;

class KeldForceData : public DataSaveBase, public ITimeRefresh {
 public:
  inline static Single<KeldForceData> Me;
  Single<KeldForceData>::Seat Seat_{Me, this};

  KeldForceData();
  explicit KeldForceData(const Json& data);

  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;
  virtual void LoadAnti(const Json& data);
  Json GetAnti();

  int Level = 1;
  std::string Nation;
  Dic<std::string, Shared<PairDataInt>> MatsDic;
  Dic<std::string, Shared<PairDataInt>> ShipFragDic;
  Dic<std::string, Shared<KeldDiscoveryData>> DiscoverysDic;
  PairDataInt Fame;

  // Yield of a production day, bonuses from technologies, what is stored, how much fits, and who yields.
  float DailyGold = 0, DailyWood = 0, DailySliver = 0, DailyCopper = 0, DailyIron = 0;
  float GoldAddRat = 0, WoodAddRat = 0, SliverAddRat = 0, CopperAddRat = 0, IronAddRat = 0;
  int GoldAdd = 0, WoodAdd = 0, SliverAdd = 0, CopperAdd = 0, IronAdd = 0;
  RealTimeTag_Float GoldStorage{0.0f}, WoodStorage{0.0f}, SliverStorage{0.0f}, CopperStorage{0.0f},
      IronStorage{0.0f};
  int GoldMax = 0, WoodMax = 0, SliverMax = 0, CopperMax = 0, IronMax = 0;
  int TaxBuilding = 0, WoodBuilding = 0, SliverBuilding = 0, CopperBuilding = 0, IronBuilding = 0;

  void BuildData();
  void BuildRatData();
  void AddBuildingDailyMine(const std::string& mrank, const std::string& minType);
  int GetGoldDaily() const;
  int GetWoodDaily() const;
  int GetSliverDaily() const;
  int GetCopperDaily() const;
  int GetIronDaily() const;

  void AddMate(const std::string& matId, int count);
  void UseMate(const std::string& matId, int count);
  int GetMatCount(const std::string& matId) const;
  bool CheckEnough(const PairDataInt& data, int val) const { return data.Cur >= val; }
  int GetGainMatCount(int count, const std::string& matId) const;  // how much fits below the production limit
  bool CheckRecourseMatsFull() const;
  void AddFame(int num) { Fame.AddCur(num); }
  void AddShipFrag(const std::string& shipId, int count);
  int GetShipFragCount(const std::string& shipId) const;
  void AddDiscovery(const Shared<KeldDiscoveryData>& discovery);
  std::vector<Shared<KeldDiscoveryData>> GetUnusedDiscovery() const;
  void LevelUp();

  void AddGoldStorge(float count);
  void AddWoodStorge(float count);
  void AddStoneStorge(float count);  // silver
  void AddCopperStorge(float count);
  void AddIronStorge(float count);
  void DayAddGoldStorge(long long timeTag);
  void DayAddWoodStorge(long long timeTag);
  void DayAddStoneStorge(long long timeTag);
  void DayAddCopperStorge(long long timeTag);
  void DayAddIronStorge(long long timeTag);
  int GainGold();
  int GainWood();
  int GainSliver();
  int GainCopper();
  int GainIron();
  bool CheckCollect(float percent) const;
  std::string CheckCollectFullStr() const;
  bool CheckTaxCollect() const;
  bool CheckMineCollect() const;
  bool CheckMineCollect(const std::string& mine) const;
  bool CheckStorageEmpty() const;

 private:
  void StartMats_();
  void Fill_(RealTimeTag_Float& storage, long long timeTag, int daily, int max, const char* error);
  int Gain_(RealTimeTag_Float& storage, const std::string& matId);
};

// The player's nation and its ports.
class KeldForceTools {
 public:
  static void RefreshKeldForceData();
  static void MapForceChange(const std::string& mapid);
  static bool CheckHaskFullMats();
  static int GetMyNationPort();
  static int GetMaxNationPort();
  static bool CheckAddNation();
  // For allied ports, when all that the player has paid for have joined him; without the village ordered just
  // now.
  static int GetFreePlaces();
  static bool ChangeMyNationPort(KeldPortData& portData);
  static bool RevmoveMyNationPort(KeldPortData& portData);
};

}  // namespace KeldSea
