// Builds the seas of a new world: prices, ports on islands, rocks, places for sea events, discoveries. The
// order of its draws is part of the rules. A saved world never comes here.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/sea/KeldGrid.h"

namespace KeldSea {

class KeldIslandData;
class KeldMapData;
class KeldPortData;

// What the generator makes of one map.
struct KeldMapCfgData {
  std::string MapId, AreaId;
  int nPortNum = 0, sPortNum = 0, RockNum = 0;  // ports above class C, ports of class C, rocks
  std::vector<Shared<KeldPortData>> AllPorts;
  std::vector<Shared<KeldIslandData>> AreaIslands;
  std::vector<Vector2> KXEventsPos;
  KeldGrid gridMap;
  std::vector<KeldGridHeap> mapHeap;  // blocks still free
  Dic<std::string, float> goodPrice;
  std::string MostProfitGoodsType;
};

class KeldMapGenarator {
 public:
  using Maps = Dic<std::string, Shared<KeldMapCfgData>>;
  static constexpr const char* IslandResPath = "Prefab/Environment/Island/";
  static constexpr int EventPosCount = 8;

  explicit KeldMapGenarator(bool generatMap);
  Maps& GenarateAllMaps();
  Shared<KeldMapCfgData> GenarateAreaMapData(const std::string& cfgId);
  Shared<KeldMapCfgData> GenerateMap(const std::string& mid);

  void SetPortTradeInfo(KeldPortData& portData, int ProfitType, std::string ProfitGoodType);
  void SetPortDefInfo(KeldPortData& portData);
  static float GetGoodPriceOffset();

  static void RefreshAllTradeInfos();
  static void RefreshMapTradeInfos(KeldMapData& mapData, KeldMapGenarator& mapGenarator);

  Maps MapCfg;

 private:
  void LoadConfig_();
  void InitMapDatas_();
  void GenarateGoodPrice_(KeldMapCfgData& cfg);
  void GenaratePortIslands_(KeldMapCfgData& cfg);
  void GenarateRocks_(KeldMapCfgData& cfg);
  void GenerateEventPos_(KeldMapCfgData& cfg);

  using Lists = Dic<std::string, std::vector<std::string>>;
  Lists GoodsGiveDic_, GoodsTypeLvDic_, DiscoveryAreaDic_;
};

}  // namespace KeldSea
