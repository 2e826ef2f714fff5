// Loot. Turns the drop texts of the tables ("material,amount,chance in ten-thousandths;...", "0" for nothing)
// into amounts by material. It only rolls; whoever asks hands the amounts out.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldDropManager {
 public:
  using Mats = Dic<std::string, int>;
  using Drops = std::vector<std::string>;

  static constexpr const char* PirateDropKey = "pirate";
  static constexpr const char* MonsterDropKey = "monster";
  static constexpr const char* VillageDropKey = "village";
  static constexpr const char* MermaidDropKey = "mermaid";
  static constexpr const char* PortDropKey = "port";
  static constexpr const char* PortBattleDropKey = "base";
  static const Dic<std::string, std::string> DropKeyDic;  // enemy type -> column

  static Mats GenerateDrop(Drops drops);
  static Mats GetFleetDrop(const std::string& enemyType, int lv);
  static Mats GetAITradeDrop(int lv);
  static std::string GetARTradeTreasureDrop(int lv);
  static Mats GetKXEventDrop(const std::string& eventId, const std::string& sid);
  static Mats GetVillageBuildDrop(const std::string& portId);
  static Mats GetKXLandDrop(const std::string& portId);
  static Mats GetKXPortDrop(const std::string& portId);
  static Mats GetPortBattleDrop(const std::string& portId);
  static Drops GetDropLs(const std::string& column, const std::string& seaId);
  static Drops GetVlandDrop(const std::string& column, const std::string& seaId);
  static int MulDropsSort(const std::string& a, const std::string& b);
  static Mats AnalyzeDropMats(const std::string& dropInfo);
};

}  // namespace KeldSea
