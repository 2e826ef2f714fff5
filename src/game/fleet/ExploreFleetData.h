// The player's own fleet that sails the sea: its formation of eight places, flagship, captains, food and
// supplies, morale, land teams, and the counters of the voyage. Ships belong to the save root; the formation
// holds their keys. Walks go through the places from 1 to 8. Whatever changes ships, crews or captains ends
// with RefreshData.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class KeldEquipData;
class KeldFailReportData;
class KeldSailorData;
class KeldShipData;
class KeldShipSlotData;
class LandExploreTeamData;
class NavigationData;
class TreasureData;

class ExploreFleetData : public DataSaveBase, public ITimeRefresh {
 public:
  using Ship = Shared<KeldShipData>;
  using Equip = Shared<KeldEquipData>;
  using Slot = Shared<KeldShipSlotData>;
  using Treasure = Shared<TreasureData>;

  explicit ExploreFleetData(const std::vector<std::string>& startShips);
  explicit ExploreFleetData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long) override {}

  PairDataInt FoodAmount;
  Shared<PairDataInt> MoraleAmount;  // shared with the land team
  PairDataInt SupAmount;
  Shared<KeldSea::NavigationData> NavigationData;
  float FoodSupRat = 0;  // share of the cargo room that takes supplies; food takes the rest
  int SailDayCount = 0, AddMoraleDay = 0;
  Vector2 ShipViewDir{0, 1};
  bool IsFamine = false;
  int StartSailorCount = 0;
  int FlagShipIdx = -1;
  Dic<int, int> ShipDataDic;  // place 1 to 8 -> ship key, 0 when empty
  int FleetMaxCount = 0;
  std::vector<std::string> Caps;
  Shared<LandExploreTeamData> LandTeam;
  int StockSailor = 0;  // without a ship while the fleet is being edited
  struct Stores {
    int Food = 0, Supplies = 0;
    Dic<std::string, int> Sailors;  // by the type of their ships, warships too
  };
  std::optional<Stores> Stock;  // without room; only there while fleets are managed

  // --- Formation
  std::vector<int> GetShips() const;
  std::vector<Ship> GetShipDatas() const;
  int GetShipOnCount() const { return static_cast<int>(GetShips().size()); }
  bool IsEmpty() const { return GetShips().empty(); }
  bool IsShipOnFormation(int shipkey) const;
  int GetShipFormationPos(int shipkey) const;  // -1 when it is not there, here and below
  int GetShipFlag(int shipKey) const;          // counted from 0
  int GetShipFlag(const Ship& shipData) const;
  int GetEmptyShipPos() const;
  void SetShipFormation(int shipKey, int TargetPos);
  void ExchangeShipFormation(int ship0, int ship1);
  void ShipBackOfFormation(int shipKey);
  void ShipBackOff(int shipKey);
  void ClearShipData(int shipKey);
  void AddStockSailor(int num) { StockSailor += num; }
  void SetStockSailor(int num) { StockSailor = num; }
  void ClearStockSailor() { StockSailor = 0; }
  int GetMaxShipCount() const { return FleetMaxCount; }
  void SetMaxShipCount(int maxShipC) { FleetMaxCount = maxShipC; }

  // --- Flagship
  void SetFlagShip(int pos) { FlagShipIdx = pos; }
  Ship GetFlagShipData() const;
  void CheckRefreshFlagShip();
  void CheckFlagShip() { CheckRefreshFlagShip(); }
  std::string GetFleetCap() const;  // empty when the flagship has none
  std::string GetFleetName() const;

  // --- Captains, equipment and crews
  bool AddCap(const Ship& ship, const std::string& capId);
  bool RemoveCap(const Ship& ship);
  std::vector<Shared<KeldSailorData>> GetCapsData() const;
  bool IsCapFull() const;
  Equip SetEquip(const Ship& shipData, const Slot& shipSlotData, const Equip& equipData);
  Equip DischargeEquip(const Ship& shipData, const Slot& shipSlotData);
  PairDataInt GetSailorAmount() const;
  void AddSailors(int count);
  void SetMaxSailor();
  void LossSailor(int num);
  bool CheckShipSailorArrange() const;
  bool CheckSailorFull() const;

  // --- Durability, cargo and treasures
  PairDataInt GetEdtAmount() const;
  PairDataInt GetCargoAmount() const;
  void LossSta(int lossSta);
  void Repair();
  PairDataInt GetTreasureCount() const;
  bool CheckHasTreasure() const { return GetTreasureCount().Cur > 0; }
  std::vector<Treasure> GetTreasures() const;
  bool CheckTeasureFull() const;
  void AddTreasure(const Treasure& treasure);
  void RemoveTreasure(const Treasure& treasure);

  // --- Stores and morale
  void SupplyFood(int count) { FoodAmount.AddCur(count); }
  void AutoSupply() { FoodAmount.SetCurMax(); }
  void GetSupAmount(int count) { SupAmount.AddCur(count); }  // gains supplies
  void UseSupAmount(int count) { SupAmount.AddCur(-count); }
  void SupplyAll();
  void AddMorale(int moral) { MoraleAmount->AddCur(moral); }
  void RecoverMorale();
  void ChangeMoraleMax(int maxmorlae) { MoraleAmount->ChangeMaxKeepRat(maxmorlae); }
  void RefreshData();
  bool ChangeFoodSupRat(float rate);  // empties both stores

  // --- Navigation
  void SetNavigation(Shared<KeldSea::NavigationData> navigation);
  void CancelNavigation() { NavigationData = nullptr; }
  void SetShipDir(Vector2 dir) { ShipViewDir = dir; }
  int GetFleetSpeed() const;

  // --- Land team
  void CheckFleetChange() { CheckLandTeamChange(); }
  void CheckLandTeamChange();
  int LandTeamLoss() const;
  int LandTeamAccount();  // the sailors lost ashore
  void ResetLandTeam();

  // --- The voyage (ExploreFleetData_Voyage.cpp)
  void AddDayCount(int count);
  void ResetSailDayCount() { SailDayCount = 0; }
  void ResetSailData();
  void OnEnterPort(bool isPort);
  void OnExitPort();
  void UpdateStartSailorCount();
  void RefreshDayLoss();    // the end of a sailing day
  bool CheckFaild() const;  // no ship or no sailor left
  void DissolveFleet(KeldFailReportData& reportData);

 private:
  int PosOf_(int shipkey) const;  // without a log line
  void Split_();                  // the cargo room, between food and supplies; the stock comes back first
  void RemoveCap_(const std::string& capId);
};

}  // namespace KeldSea
