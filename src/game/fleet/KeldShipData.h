// One ship of the player. The save root owns all ships by an integer key; fleets, caravans and war fleets
// hold keys. What the ship is worth at sea and in battle is never saved: BuildData works it out from hull,
// level, captain, equipment and technology, and must run after each change of them (the setters here do that
// themselves).
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/fleet/KeldShipSlotData.h"

namespace KeldSea {

class KeldPlayerGameData;
class TreasureData;

class KeldShipData : public DataSaveBase, public ITimeRefresh {
 public:
  using Slot = Shared<KeldShipSlotData>;
  using Equip = Shared<KeldEquipData>;
  using Treasure = Shared<TreasureData>;

  explicit KeldShipData(const std::string& shipID, int lv = 1);
  explicit KeldShipData(const char* shipID, int lv = 1) : KeldShipData(std::string(shipID), lv) {}
  explicit KeldShipData(const Json& data);

  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  std::string ID;
  const Row* ShipCfg = nullptr;
  std::string Type, Rank;  // exploring, trade or war ship; "C" to "SS"
  int Level = 1;
  int TRoom = 0;  // treasures it can carry
  int CannonCount = 0;
  Dic<std::string, std::vector<Slot>> SlotDic;  // by slot type

  // Worked out by BuildData.
  int Speed = 0, Ammor = 0, SeaBattleEnergy = 0;
  float Steer = 0, FoodSaveRat = 0, FAtkRat = 0, rangeRat = 0, BuildingAtkRat = 0, BuildingDmgReduce = 0;

  int IsWorking = 0;  // serves in a fleet
  std::string Cap;    // captain, or empty
  int IsRecover = 0, RecoverStartDay = 0;
  PairDataInt EdtAmount, SailorAmount, CargoAmmount;  // durability, crew, cargo
  std::vector<Treasure> Treasures;

  void BuildData();

  int AddSailor(int n);   // how many found room
  int LossSailor(int n);  // how many were lost
  void SetSailorCount(int n) { SailorAmount.SetCur(n); }
  void RemoveAllSailor() { SailorAmount.SetCur(0); }
  int ReduceSta(int n) { return EdtAmount.AddCur(-n); }  // what is left
  void AddSta(int n) { EdtAmount.AddCur(n); }
  void SetSta(int n) { EdtAmount.SetCur(n); }
  void Repair() { EdtAmount.SetCurMax(); }
  bool CheckAlive() const { return SailorAmount.Cur >= 1 && EdtAmount.Cur > 0; }
  bool CheckLackSailor() const;  // below 75 %: sails slower

  bool CheckCap() const { return !Cap.empty(); }
  std::string SetCap(const std::string& id);  // the former captain
  bool CheckWorking() const { return IsWorking == 1; }
  void SetWorking() { IsWorking = 1; }
  void CancelWorking() { IsWorking = 0; }

  bool CheckTreasureFull() const { return static_cast<int>(Treasures.size()) >= TRoom; }
  void AddTreasure(const Treasure& treasure);
  bool RemoveTreasure(const Treasure& treasure);
  PairDataInt GetTreasureCount() const { return {static_cast<int>(Treasures.size()), TRoom}; }
  void ClearTreasure() { Treasures.clear(); }
  int GetTreasurePrice() const;

  bool CanLevelUp() const;
  void LevelUp();

  Slot GetCannonSlotData() const;
  Shared<KeldCannonData> GetMainCannonData() const;
  Equip SetEquip(const Slot& slot, const Equip& piece);  // the piece that came out, if any
  Equip RemoveEquip(const Slot& slot);
  // Makes it an idle ship: crew dismissed, captain free, equipment back in the bag. The former captain.
  std::string ClearData(KeldPlayerGameData& gameData);

  void SetRecover();
  bool CheckRecover() const { return IsRecover == 1; }
  int GetRecoverRemain() const;
  void RefreshRecover();

 private:
  void LoadCfg_();
  void InitSlot_();
  void BuildMainData_();
  void FinalizeData_();
};

}  // namespace KeldSea
