// Everything the player of the first mode owns and has achieved: gold and reputation, ships and their crews,
// cargo, tasks, cards, discoveries and technologies. The totals are built anew from the formation's ships
// after every change. A refused change answers -1 or false and leaves all as it was; callers ask first.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector2.h"
#include "firstmode/records/GameTaskObj.h"
#include "firstmode/records/GoodsData.h"
#include "firstmode/records/SailorData.h"
#include "firstmode/records/ShipData.h"
#include "firstmode/records/TechnologyEffect.h"

class FleetData {
 public:
  using Id = const std::string&;
  using Ids = std::vector<std::string>;
  using Ship = Shared<ShipData>;
  using Ships = std::vector<Ship>;
  using Equip = Shared<EquipData>;
  using Task = Shared<GameTaskObj>;
  static constexpr int MaxCargeType = 3, MaxTasks = 5, DeckSize = 10;

  FleetData();
  FleetData(const Json& save, const SailorDic& allSailorDic);
  Json SaveToJson() const;

  // --- Gold, materials, reputation, nations. Sums are answered.
  int AddGold(int num);
  int UseGold(int num) { return Gold < num ? -1 : Gold -= num; }
  int AddMate(Id matKey, int num);
  int UseMate(Id matKey, int num);
  int AddBattleReputation(int brNum);
  int AddAdvReputation(int arNum);
  int AllReputation() const { return BattleReputation + AdventureReputation; }
  void SetFleetTitle(int title) { FleetTitle = title; }
  void JoinNation(Id nation) { Nation = nation; }
  void ExitNation();
  void SetNationFriend(Id nation, int addFriendValue);
  void NationReset(Id nation);

  void SetPortNavigation(Id target) { TargetPort = target, TargetVillage.clear(); }
  void SetVillageNavigation(Id target) { TargetVillage = target, TargetPort.clear(); }
  void CancelNavigation() { TargetPort.clear(), TargetVillage.clear(); }

  // Once in half a year.
  void RefreshPlunder(int Month);
  bool CheckPlunder() const { return PlunderC > 0; }
  void Plunder();

  // --- Totals
  void BuildFleetData_();
  void RefreshAllShip();
  void RefreshFleetData();  // both
  Ships AllShips() const;
  void RepairFleet();
  void ChangeSpeed(int speed) { Speed = speed; }
  int GetBattlePower() const;

  // --- Formation and dock (FleetData_Ships.cpp)
  int GetShipFlag(const Ship& ship) const;          // its index in ShipFlags, or -1
  int GetShipFormationPos(const Ship& ship) const;  // or -1
  bool IsShipOnFormation(const Ship& ship) const { return GetShipFlag(ship) >= 0; }
  Ship GetFlagShipData() const { return ShipDataDic.Get(FlagShipIdx); }
  bool IsShipBagFull() const;
  int GetMaxShipCount() const;
  bool IsOwnThisShip(Id shipId) const;
  Ids GetAllShipOwn() const;
  std::vector<Equip> AllEquips() const;

  void SetFlagShip(int idx);
  void SetShipFormation(Ship ship, int TargetPos);
  void ExchangeShipFormation(Ship ship0, Ship ship1);
  void ShipBackOfFormation(Ship ship);
  void AddShipToBag(const Ship& ship);
  void RemoveShipOutBag(Ship ship) { std::erase(ShipsBag, ship); }
  void CheckShipDic();  // ships without a position get one

  void AddEquipToBag(const Equip& eq) { EquipBag.push_back(eq); }
  void RemoveEquipOutBag(Equip eq) { std::erase(EquipBag, eq); }
  Equip SetEquip(ShipSlotData& shipSlot, Equip equip);  // what the slot held goes into the bag
  void RemoveEquip(ShipSlotData& shipSlot);
  void UpgradeShip(ShipData& ship);
  void UpgradeCabin(CabinData& cabinData);
  void SetSailor(CabinData& cabinData, Id sailor);
  void RemoveSailor(CabinData& cabinData);

  // --- Supplies, cargo and crew (FleetData_Hold.cpp)
  bool LoadFoodWater(int foodNum, int waterNum);
  void LoadFoodWaterAverage(int foodNum, int waterNum);  // what does not fit is lost
  int GetEmptyFoodCount() const { return FoodSupAmount - FoodAmount - WaterAmount; }
  int ChangeFoodAmount(int num);
  int ChangeWaterAmount(int num);
  void AdjustFood();
  bool ChangeFoodSupRat(float rat);  // throws the supplies overboard
  int GetGoodsSupAmount() const { return TotalCargoAmount - FoodSupAmount; }
  int GetGoodsAmount() const;
  int GetEmptyCargeCount() const { return GetGoodsSupAmount() - GetGoodsAmount(); }
  int GetTotleCargoAmount() const;
  bool LoadCargeGoods(const Shared<GoodsData>& Goods);  // empties it when it is merged
  bool CheckCargeGoods(Id goodsId, int count) const;
  bool TakeOutGoods(Id goodsId, int count);

  void HireSailor(Id sid);
  void FireSailor(Id sid);
  int ChangeSailorNum(int num);  // the ships' crews follow with AdjustSailor
  void ReduceSailor(int num);
  void AdjustSailor();
  void SetHungrySailorNum() { HungerySailorNum = CurSailorNum; }
  void ClearHungrySailor() { HungerySailorNum = 0; }
  void SailorCacheExp();
  std::vector<Shared<SailorData>> SailorLevelUp();  // those who rose

  // --- Tasks, cards, discoveries, technologies (FleetData_Progress.cpp)
  bool CanAcceptTask() const { return SideTasks.size() + RewardTasks.size() < MaxTasks; }
  bool AcceptSideTask(const Task& sideTask);
  bool SideTaskComplete(Id taskId);
  bool GiveUpSideTask(Id taskId) { return SideTaskComplete(taskId); }
  void SideTaskUpdate(Id taskId, const Task& newTask);
  bool AcceptRewardTask(const Task& rewardTask);
  bool CheckRewardTask(Id taskId) const;
  bool RewardTaskComplete(Id taskId);
  bool GiveUpRewardTask(Id taskId) { return RewardTaskComplete(taskId); }
  void MainTaskComplete(Id mainTaskId);

  bool CheckCardUnlock() const { return CardsCollectCount() > 0; }
  bool CheckBagCard(Id cardId) const;
  bool CheckCard(Id cardId) const;
  void AddBagCard(Id cardId);
  void SetAllCard(Ids cardGroup, Ids cardBag);
  int CardsCollectCount() const { return CountOf(CardGroup) + CountOf(CardBag); }
  void AccountCardBattle(bool isWin) { ++CardBattleC, CardWinC += isWin; }
  float BattleWinRat() const;

  void DiscoverObj(Id discover);
  void ReportDiscover(Id discover);
  bool IsDiscover(Id discovery) const { return Discovers.Has(discovery); }
  bool StudyTechnology(Id TechId);
  bool SetInvestPort(Id port);

  int Gold = 0, BattleReputation = 0, AdventureReputation = 0, FleetTitle = 1;
  Dic<std::string, int> NationFriend;
  std::string Nation = "0";
  Dic<std::string, int> MatesBag;
  std::vector<Equip> EquipBag;

  int TotalCargoAmount = 0, FoodSupAmount = 0;  // the whole hold, and the supplies' part of it
  float FoodSupRat = 0;
  int FoodAmount = 0, WaterAmount = 0;
  std::vector<Shared<GoodsData>> CargeList;
  int MaxSailorNum = 0, CurSailorNum = 0, Speed = 0, MaxSta = 0, CurSta = 0;
  std::string TargetPort, TargetVillage;
  int HungerySailorNum = 0;  // the crew when a famine began
  Vector2 ShipViewDir{0, 1};

  Task MainTask;  // the last one completed
  std::vector<Task> SideTasks, RewardTasks;

  int FlagShipIdx = 1;
  Dic<int, Ship> ShipDataDic;  // the formation, by position 1 to 9
  Ships ShipFlags;             // the same ships in the order they joined
  SailorDic MySailors;
  Ships ShipsBag;

  Ids InvestPorts;
  Dic<std::string, bool> Discovers;  // true once reported
  TechnologyEffect::Tree TechnologyTree;
  Ids CardBag, CardGroup;
  int CardBattleC = 0, CardWinC = 0, PlunderC = 1;

 private:
  void AddFromTables_();  // also what an older game does not know yet
  void LoadBelongings_(const Json& save);
  void LoadTasks_(const Json& save);
  void LoadShips_(const Json& save, const SailorDic& allSailorDic);
  void LoadProgress_(const Json& save);
  void Dock_(const Ship& ship);
  Shared<GoodsData> ParcelOf_(Id goodsId) const;

  Single<TechnologyEffect::Tree>::Seat inForce_{TechnologyEffect::TechnologyTree, &TechnologyTree};
};
