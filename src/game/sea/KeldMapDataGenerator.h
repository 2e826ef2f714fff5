// Fills the seas with life: pirates and things adrift when a map asks for them, merchants at each visit,
// treasures each season, and the sea events once, when the world is made. New things keep off islands and off
// what is there.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/sea/KeldGrid.h"

class Row;

namespace KeldSea {

class KeldMapData;
class KeldPortData;
class NpcTradeFleetData;

class KeldMapDataGenerator {
 public:
  static constexpr int PortTFleetCount = 3;
  using Banks = Dic<std::string, std::vector<std::string>>;
  using Maps = std::vector<Shared<KeldMapData>>;
  using Ports = std::vector<Shared<KeldPortData>>;

  static void UpdateMapGridsInfo(KeldMapData& mapData, std::vector<KeldGridHeap>& mapHeap, KeldGrid& gridMap);
  static void GeneratorMapPirate(const Row& spawnData, KeldMapData& mapData);
  static void GeneratorMapFloating(const Row& spawnData, KeldMapData& mapData);
  static void GeneratorMapTFleet(KeldMapData& mapData);
  static Shared<NpcTradeFleetData> CreatNationTFleet(const std::string& nation);

  static void RefreshAllTreasure(const Dic<std::string, Ports>& regions);
  static void RefreshAreaTreasures(const Ports& ports, const Dic<std::string, int>& weights);
  static void SetPortTreasures(KeldPortData& portData, const std::string& ttype);

  static void GeneratorSailorEvents(const Dic<std::string, Maps>& regions);
  static Banks GetBankDic(const std::string& fleetType);
  static std::string SelectBankEvent(const std::string& eventId, const std::string& sid, const Banks& bank);

 private:
  static void GeneratePirateType_(const std::string& info, KeldMapData& mapData);
  static void GenerateFloatingType_(const std::string& type, const std::string& info, KeldMapData& mapData);
  static void SetAreaMapsTrock_(Maps maps, const std::string& variants, const std::string& fixedMaps);
  static void SetAreaEvents_(const Maps& maps, const std::string& eventId, const std::string& variants,
                             const Banks* bank);
  static void SetMapEvent_(KeldMapData& mapData, const std::string& eventId, const std::string& sid,
                           const Banks* bank);
};

}  // namespace KeldSea
