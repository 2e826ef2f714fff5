// One of the player's war fleets: up to eight warships that live at a home port and are sent, by game days,
// to stay at another port, to attack one or to protect one. The fleet holds ship keys; the ships belong to
// the save root. What the player may order, and what it costs, is in KeldBattleFleetTools.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "core/values/TimeTag.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class BattleTeamDispatchData;
class KeldShipData;

// There is no 1. A computer fleet knows Stay, DispatchBattle and Siege only, the player's fleets never
// besiege.
enum class BattleTeamAction {
  Stay = 0,
  DispatchStaty = 2,
  DispatchBattle = 3,
  DispatchProtect = 4,
  Back = 5,
  Siege = 6
};
std::string NameOf(BattleTeamAction action);  // as the log says it

enum class BattleTeamState { Normal = 0, Recover = 1 };

class KeldBattleTeamData : public DataSaveBase, public ITimeRefresh {
 public:
  using Trip = Shared<BattleTeamDispatchData>;

  KeldBattleTeamData();
  explicit KeldBattleTeamData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  BattleTeamAction TeamAction = BattleTeamAction::Stay;
  BattleTeamState TeamState = BattleTeamState::Normal;
  Trip DispatchData;                   // none while it stays
  Shared<DayProcessData> RecoverData;  // only while it refits
  int FlagShipIdx = -1;                // slot 1 to 8, or -1
  Dic<int, int> ShipDataDic;           // slot 1 to 8 -> ship key, 0 for none
  int MaxShipCount = 0;
  PairDataInt Morale;
  int MoraleTimeTag = 0;               // the day up to which the trip has cost morale
  int StockSailor = 0;                 // sailors of ships that left the fleet; never saved
  std::string HomePort, LocationPort;  // the latter is empty on the way
  int IsDispatchReady = 0;             // 1 from its arrival to attack or protect until the next such order

  // --- Ships
  int GetShipCount() const;  // those that still float
  bool CheckEmpty() const { return GetShipCount() == 0; }
  bool CheckShipCount() const;
  PairDataInt GetTeamScale() const { return {GetShipCount(), MaxShipCount}; }
  void SetMaxShipCount(int count) { MaxShipCount = count; }
  std::vector<int> GetShips() const;
  std::vector<Shared<KeldShipData>> GetShipDatas() const;
  std::vector<std::string> GetCaps() const;
  int GetShipPos(int shipKey) const;
  int GetEmptyShipPos() const;
  bool AddShip(int shipKey);
  int RemoveShip(int pos);
  int SetShipPos(int pos, int shipKey);  // the key of a ship that had to leave, or 0
  void SetFlagShip(int pos);
  void CheckFlagShip();
  Shared<KeldShipData> GetFlagShipData() const;
  std::string GetFleetCap() const;  // the flagship's captain; may be empty
  void RefreshData();
  void FleetAccount();  // after a battle; a fleet without ships leaves the player's fleets
  void SetHomePort(const std::string& port) { HomePort = port; }
  void ChangeMoraleMax(int max) { Morale.ChangeMaxKeepRat(max); }

  // --- Sailors
  void AddSailors(int count);
  void SetMaxSailor();
  void SetStockSailor(int count) { StockSailor = count; }
  void AddStockSailor(int count) { StockSailor += count; }
  void ClearStockSailor() { StockSailor = 0; }

  // --- Orders
  void ChangeState(BattleTeamState state) { TeamState = state; }
  void ChangeActionState(BattleTeamAction action);
  void SetDispatchStay(const Trip& trip);
  void SetDispatchBattle(const Trip& trip);
  void SetDispatchProtect(const Trip& trip);
  void SetBack(const Trip& trip);
  void OnDispatchStayComplete();
  void CancelDispatchStay() { GoBack(); }
  void CancelDispatchBattle() { GoBack(); }
  void CancelDispatchProtect() { GoBack(); }
  void GoBack();
  void GoHome();
  void GoBackComplete();
  void SetRecover();

 private:
  void Depart_(BattleTeamAction action, const Trip& trip);
  void RefreshRecover_();
  void RefreshDispatchStay_();
  void RefreshDispatchBattle_();
  void RefreshDispatchBattlePort_();
  void RefreshDispatchBattleEvent_();
  void RefreshDispatchProtect_();
  void RefreshGoBack_();
  void RefreshMorale_();
};

}  // namespace KeldSea
