// One port or village: owner, market, treasure, construction, investment, crew supply, buildings and war
// state. It lives in its sea map; KeldWorldData::GetPortData is the one way to reach it by id. A village
// starts unbuilt; the home port is "7015".
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"
#include "game/state/KeldPortDefence.h"

namespace KeldSea {

class BuildingDataBase;
class PortMapCfg;
enum class FactionFriend;

class KeldPortData : public DataSaveBase, public ITimeRefresh {
 public:
  static const std::vector<std::string> SaveBuildings;

  explicit KeldPortData(const std::string& id);
  explicit KeldPortData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameDay) override;
  void RefreshRealTimeData(long long tag) override;

  // From the port table.
  std::string PortMap, PortRegion, Name, Info, PortClass, MineClass, PortId, Mine = "null";
  Shared<PortMapCfg> BuildMapCfg;

  std::string Speciality;
  PairDataInt Support;
  float GoodsPriceOffset = 1;
  int DevRat = 0, IsBuild = 0, IsOpenBuild = 0;
  std::string Nation;
  int TradeLv = 1;
  std::string Treasure;
  PortWarState WarState = PortWarState::Normal;
  Shared<DayProcessData> ChaosData;
  Shared<PortBesiegeData> BesiegeData;
  Shared<KeldPortDefData> PortDefence;
  TimeTag_Int DefenceRecover{0};
  RealTimeTag_Int BuildDay{0}, InvestDay{0};
  int IsInvest = 0;
  PairDataInt GotSailor;  // those still for hire
  int PortExplored = 0;
  std::string DiscoverObj;
  int Visited = 0;
  Dic<std::string, Shared<BuildingDataBase>> Buildings;
  Vector2 Pos, ExitPos, DirPos;

  void SetGoodsInfo(const std::string& goods, float priceOffset, int support);
  void SetDiscovery(const std::string& id) { DiscoverObj = id; }
  void SetTreasure(const std::string& id) { Treasure = id; }
  void SetPortDef(Shared<KeldPortDefData> defence) { PortDefence = std::move(defence); }
  void UpdatePortPos(float x, float y) { Pos = {x, y}; }
  void UpdateExitPos(float x, float y) { ExitPos = {x, y}; }
  void UpdateDirPos(float x, float y) { DirPos = {x, y}; }

  bool CheckBuildComplete() const { return IsBuild == 1; }
  bool CheckExploreComplete() const { return DevRat == 1; }
  void SetExplored() { DevRat = 1; }
  bool CheckVisited() const { return Visited == 1; }
  void SetVisited() { Visited = 1; }
  bool CheckPortExplored() const { return PortExplored == 1; }
  void SetPortExploreComplete() { PortExplored = 1; }
  bool CheckOpenBuild() const { return IsOpenBuild == 1; }
  void OpenBuild() { IsOpenBuild = 1; }
  bool CheckPortHasInvesed() const { return IsInvest == 1; }
  // What the player paid for runs on, but unseen while another power holds the place.
  bool CheckVillageIsBuilding() const { return BuildDay.Value == 1 && Nation == "0"; }
  bool CheckPortIsInvesting() const { return InvestDay.Value == 1 && Nation == "0"; }
  bool CheckPaidFor() const;  // by the player, whose ally it isn't yet
  bool IsMainPort() const;
  Shared<BuildingDataBase> GetBuilding(const std::string& id) const { return Buildings.Get(id); }

  void SetNation(const std::string& nation);
  void RemoveNation();
  void CheatRefreshPortNation();  // an ownerless port or a den gets the owner it began with
  void OnNationChange();
  FactionFriend GetFriend() const;

  bool CanUpgradeTrade() const;
  void UpgradeTrade();
  void UpdateSupport();
  void RecoverSupport();
  void TakeOutSupport(int count);
  void TakeInGoods(int) {}
  void RefreshPriceOffset();

  const std::string& GetTreasure() const { return Treasure; }
  bool TreasureEmpty() const { return Treasure.empty(); }
  int GetTreasuresC() const { return Treasure.empty() ? 0 : 1; }
  std::string BuyTreasure();
  std::string TakeDiscoveryObj();  // empty when there is none

  // Construction and investment are counted in real seconds, whatever the names say.
  int GetBuildDayNeed() const;
  int GetInvestTimeNeed() const { return GetBuildDayNeed(); }
  void SetBuildDay();
  void SetInvestDay();
  long long GetBuildDay() const;
  long long GetInvestDay() const;
  float GetBuildProgress() const;
  float GetInvestProgress() const;
  void SetBuild();
  void InitBuildPort() { DevRat = IsBuild = 1; }
  void InitMainPort() { SetExplored(); }
  void SetMine(const std::string& mine) { Mine = mine; }
  void InvestComplete();

  int CanGotSailorCount() const { return GotSailor.Cur; }
  void SetGotSailor(int count);  // so many are hired
  void RefreshSailorMax();
  void RefreshGotSailor();

  // War (KeldPortData_War.cpp)
  void Besieged(const std::string& fleetId);
  void UnBesieged(const std::string& fleetId);
  void SetChaos();
  void ChangeWarState(PortWarState warState) { WarState = warState; }
  int GetChaosRemainDay() const;
  void LossDef(int loss);
  void SetDefRecover();
  bool CheckLive() const { return PortDefence && PortDefence->Sta.Cur > 0; }
  bool CheckDefRecover() const { return DefenceRecover.Value == 1; }
  int GetRecoverDay() const;
  void RecoverDef();
  std::string GetPortDefLv() const;
  void PortWarRefresh();
  bool CheckDisorder() const { return WarState == PortWarState::Chaos; }

 private:
  void ReadTable_();
  void MakeBuildings_();
  void LiftSiege_();
  int SailorSupply_() const;
  float Progress_(const RealTimeTag_Int& timer, const char* error) const;
};

}  // namespace KeldSea
