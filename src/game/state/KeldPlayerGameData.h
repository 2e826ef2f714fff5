// The save root of the second mode. It owns every record of the player and the world, turns them into the
// save and back, and passes each game day and each real second on to them in a fixed order. A new root
// replaces `Me`; one that fails to load is destroyed and the one before it stays.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class ExploreFleetData;
class GachaMgr;
class KeldBattleFleetData;
class KeldEquipData;
class KeldForceData;
class KeldGameLogsData;
class KeldHistoryMgr;
class KeldPlayerRoleData;
class KeldPolicyData;
class KeldPubStoreMgr;
class KeldRandomMgr;
class KeldSailorData;
class KeldSeaDate;
class KeldSeasonMgr;
class KeldShipData;
class KeldTaskMgr;
class KeldTechMgr;
class KeldWorldData;
class NewFTUEMgr;
class TradeFleetData;

class KeldPlayerGameData : public DataSaveBase, public ITimeRefresh, public Held {
 public:
  static constexpr const char* SeaTimeLoopKey = "SeaTimeLoopKey";
  static constexpr const char* FTUELoopKey = "FTUELoopKey";

  inline static Single<KeldPlayerGameData> Me;

  // Both take the place of the root before them, which ends when the new one stands. Load throws ParseError,
  // and the old one stays, when a record is damaged; the message says which.
  static void New(const Json& prdata);
  static void Load(const Json& data, const Json& prdata, const Json& anti);
  static void Close();  // tests and leaving

  ~KeldPlayerGameData() override;
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long timeTag) override;

  std::string Verson = "0.5.4";
  Shared<NewFTUEMgr> FTUE;
  Shared<KeldSeaDate> WorldTimer;
  Dic<std::string, Shared<KeldSailorData>> AllMySailors;
  Dic<int, Shared<KeldShipData>> AllMyShips;  // keys 1 to 299, stable for a ship's life
  std::vector<Shared<KeldEquipData>> EquipBag;
  Shared<KeldRandomMgr> RandomMgr;
  Shared<KeldTechMgr> TechMgr;
  Vector2 CurPos;
  Shared<KeldForceData> ForceData;
  Shared<KeldWorldData> WorldData;
  Shared<KeldPolicyData> PolicyData;
  Shared<ExploreFleetData> FleetData;
  Shared<TradeFleetData> TradeFleet;
  Shared<KeldBattleFleetData> BattleFleet;
  Shared<KeldGameLogsData> GameLogs;
  Shared<KeldTaskMgr> TaskMgr;
  Shared<GachaMgr> Gacha;
  Shared<KeldPubStoreMgr> StoreMgr;
  Shared<KeldHistoryMgr> HistoryMgr;
  Shared<KeldSeasonMgr> SeasonMgr;
  Shared<KeldPlayerRoleData> PlayerRoleData;

  void LoadPlayerRoleData(const Json& data);
  void LoadAntiData(const Json& antiData);
  Json SaveMini();
  Json CreatAntiData();
  Json SaveToLocalData();
  Json GetPlayerRoletData();
  void SetPos(Vector2 pos) { CurPos = pos; }
  void SetVerson(const std::string& verson) { Verson = verson; }
  void OnDestroy();

  Shared<KeldSailorData> GetMySailorData(const std::string& sid);
  void AddSailor(const Shared<KeldSailorData>& sailorData);
  void RemoveSailor(const std::string& sailorId);
  std::vector<Shared<KeldSailorData>> GetAllSailors();
  std::vector<Shared<KeldSailorData>> GetEnableSailors();
  void GainCap(const std::string& capId);
  void InitAllSailorData();

  int AddShip(const Shared<KeldShipData>& shipData);
  int GeneratorShipKey();
  bool CheckShipsMax() const;
  std::vector<int> GetAllShips() const { return AllMyShips.Keys(); }
  std::vector<Shared<KeldShipData>> GetAllBagShips() const;
  std::vector<int> GetAllBagShipsKey() const;
  std::vector<Shared<KeldShipData>> GetAllBagShips_Type(const std::string& shiptype) const;
  std::vector<int> GetAllBagShipsKey_Type(const std::string& shiptype) const;
  Shared<KeldShipData> GetShip(int key) const;
  void RemoveShip(int key);
  int GetShipKey(const KeldShipData* shipData) const;
  void RefreshAllShip(int gameday);

  void AddEquipToBag(const Shared<KeldEquipData>& equipData) { EquipBag.push_back(equipData); }
  bool RemoveEquip(const Shared<KeldEquipData>& equipData);

 private:
  KeldPlayerGameData() = default;
  void BuildNew_(const Json& prdata);
  void BuildData_();
  void RegisterTimeEvent_();
  void RegisterRealTimeEvent_();
  void StartCalendarLoop_();
  void StartTutorialLoop_();
  Json SceneRecord_();
};

}  // namespace KeldSea
