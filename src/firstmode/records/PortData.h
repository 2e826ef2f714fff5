// What changes in a port or a village of the first mode: stocks, prices and owner; friendship and finds.
// Their sea owns them. Where they lie is known once the sea has been on screen.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Json.h"
#include "engine/base/Vector2.h"

// The prices of one type of goods in one port.
class PriceTable {
 public:
  PriceTable() = default;
  PriceTable(const std::string& pTableStr, bool isLoadData);  // "buy,sell" or, loaded, "buy,sell,time"
  explicit PriceTable(const Json& data) : PriceTable(data.AsString(), true) {}

  void Refresh(const std::string& /*pTableStr*/) { timeRat = 1; }
  float SetTimeRat(float newTimeRat) { return timeRat = newTimeRat; }
  std::string ToString() const;
  Json SaveToJson() const;

  float buyRat = 0, sellRat = 0;
  float timeRat = 1;  // rises with purchases and falls with sales
};

class PortData {
 public:
  static constexpr int GoodsTypes = 16;

  explicit PortData(const std::string& id);
  explicit PortData(const Json& psave);
  Json SaveToJson() const;

  bool CheckVisited() const { return IsVisited == 1; }
  void Visited() { IsVisited = 1; }
  bool PortSupReduce(const std::string& /*goodsId*/, int saleNum) { return Reduce_(supply, saleNum); }
  bool PortHSupReduce(const std::string& /*goodsId*/, int saleNum) { return Reduce_(hsupply, saleNum); }
  void PortFeelLack(int num) { lcount = std::max(0, lcount - num); }
  void PortRefresh(int Month);
  void SetTimePrice(const std::string& type, int TotalPrice, bool isBuy);
  PriceTable& PricesOf(const std::string& type);
  std::string SetNation(const std::string& Nation) { return nation = Nation; }
  void SetBuildShips(std::vector<std::string> list) { buildShips = std::move(list); }
  void SetBuildEquips(std::vector<std::string> list) { buildEquips = std::move(list); }
  void UpdatePortPos(Vector2 pos) { Pos = pos; }
  void UpdateExitPos(Vector2 pos) { ExitPos = pos; }
  void UpdateDirPos(Vector2 pos) { DirPos = pos; }

  std::string PortID;
  Vector2 Pos, ExitPos, DirPos;
  int supply = 0, hsupply = 0;  // left in the market and in the black market
  int lcount = 0;               // of the wanted goods, so many still pay extra
  std::string nation;
  int IsVisited = 0;
  Dic<std::string, PriceTable> priceTable;  // "goodsper1" to "goodsper16"
  std::vector<std::string> buildShips, buildEquips;

 private:
  static bool Reduce_(int& stock, int saleNum);
};

class VillageData {
 public:
  static constexpr int MaxFriend = 100;

  explicit VillageData(const std::string& id);
  explicit VillageData(const Json& save);
  Json SaveToJson() const;

  void Visited() { IsVisited = 1; }
  bool CheckVisited() const { return IsVisited == 1; }
  void Discovery() { IsDiscoveryed = 1; }
  bool CheckDiscoveryed() const { return IsDiscoveryed == 1; }
  void AddFriend(int value) { Friend = std::clamp(Friend + value, 0, MaxFriend); }
  bool IsMaxFriend() const { return Friend == MaxFriend; }
  void Plunder() { Friend = 0, IsPlunder = 1; }
  bool CheckPlunder() const { return IsPlunder == 1; }
  void SetDiscovery(const std::string& id) { dis_id = id; }
  void UpdatePos(Vector2 pos) { Pos = pos; }

  Vector2 Pos;
  std::string vid, dis_id, deb_id;
  int IsVisited = 0, Friend = 0, IsPlunder = 0, IsDiscoveryed = 0;

 private:
  void ReadRow_();
};
