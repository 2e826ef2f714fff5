// The first mode's tables, fixed numbers, ids and words, by name. Everything is loaded once at start-up and
// only read afterwards. How to read a table: see Table.h. Numbers to tune have their values in
// GameConfig.cpp, so that a new one compiles quickly.
#pragma once

#include <string>
#include <vector>

#include "config/Table.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

struct GoodsCfg {  // a row of the goods table
  explicit GoodsCfg(const Row& data);
  std::string id, good, level, goodtype, goodtypename;
  int goodprice = 0, goodsupport = 0, goodsoos = 0;
};

class GameConfig {
 public:
  using Lists = Dic<std::string, std::vector<std::string>>;
  using Texts = Dic<std::string, std::string>;

  // Reads all tables. A missing or broken one is logged and stays empty.
  static void LoadConfig();
  static Table LoadJsonDictionary_(const std::string& name) { return Table::Load("Data/", name); }

  // --- World, ports, people and story
  static Table MapCfg, PortCfg, TerreinCfg, VillageCfg, DiscoveryCfg, ProlootCfg, CountryCfg, SailEventCfg,
      Delivery;
  static Table PortNpcCfg, IndoorNpcCfg, TechnologyCfg, NPCTalkCfg, MainTaskCfg, SideTaskCfg, TaskTalkCfg;
  static Table TaskBattleCfg, RewardTaskCfg;
  static Texts MapPartCfg, VillageMapDic, PortMapCfg;  // part, village -> sea; port -> area
  static Lists NpcChatCfg;                             // lines by chat
  static Lists SideTaskTree;                           // story -> side tasks that follow it
  static Dic<int, Row> PrestCfg;                       // by title level
  static int MaxTitleLevel;

  // --- Goods, ships, sailors, fleets and battle
  static Table GoodsJsonCfg, MateCfg, ShipCfg, SailorCfg, SailorLvUpCfg, SailorRankUpCfg, SkillCfg,
      AutoSkillCfg;
  static Table FleetSkillCfg, FleetLvCfg, NpcShipCfg, MonsterCfg, EquipCfg, EquipEffecCfg, EquipCannon;
  static Dic<std::string, Shared<::GoodsCfg>> GoodsCfg;
  static Tables CabinCfg;                                        // by cabin type
  static Tables NpcFleetCfg;                                     // by fleet type
  static Dic<std::string, Dic<std::string, Row>> ShipUpgradCfg;  // rank -> ship level -> row
  static Lists RoleAvatars, DropCfg;                             // figure -> its parts; drop -> entries

  // --- Card duel
  static Table CardCfg, NpcdeckCfg, CardSkillCfg;
  static Dic<std::string, Row> WagerCfg;       // by port
  static Dic<std::string, Texts> AreaCardMap;  // area -> port -> card

  // --- Game start and the player
  static const int StartGold;
  static const float StartFoodSupRat;
  static constexpr const char* FirstMap = "30041";
  static constexpr const char* FirstPort = "32102";           // start port
  static constexpr const char* DateWorldBegin = "235,11,23";  // calendar start: year, month, day
  static constexpr const char* FirstMainTask = "20001";
  static const std::vector<std::string> StartShips;             // ships of the start fleet, by position
  static constexpr const char* Protagonist = "1101";            // the player's character
  static constexpr const char* MyName = "弗拉海姆";             // the player's name
  static constexpr const char* MyFleetName = "弗拉海姆的舰队";  // the player's fleet name

  // --- Time, movement and screen
  static const int TurnLimit;
  static const float KnotUnit, BattleShipSpRat, ExploreDistance, ExploreSailBorder, CannonFireAngle,
      SoundVolume, MusicVolume, AspectRat;

  // --- Direction vectors
  static constexpr Vector2 dirRightUp{0.70710677f, 0.70710677f};
  static constexpr Vector2 dirRight{1, 0};
  static constexpr Vector2 dirRightDown{0.70710677f, -0.70710677f};
  static constexpr Vector2 dirDown{0, -1};
  static constexpr Vector2 dirLeftDown{-0.70710677f, -0.70710677f};
  static constexpr Vector2 dirLeft{-1, 0};
  static constexpr Vector2 dirLeftUp{-0.70710677f, 0.70710677f};
  static constexpr Vector2 dirUp{0, 1};

  // --- Ships, cabins and slots
  static const int MaxShipNum, ShipBagCap, RepairPrice, TransferCostBase;
  static const Dic<std::string, int> ShipMaxLevel;  // highest ship level by rank
  static constexpr const char* CapCabin = "CapCabin";
  static constexpr const char* SailorCabin = "SailorCabin";
  static constexpr const char* CargoCabin = "CargoCabin";
  static constexpr const char* CannonCabin = "CannonCabin";
  static constexpr const char* KitchenCabin = "KitchenCabin";
  static constexpr const char* EngCabin = "EngCabin";
  static const Dic<std::string, std::string> CabinCNName;
  static constexpr const char* DeckSlot = "DeckSlot";
  static constexpr const char* ArmSlot = "ArmSlot";
  static constexpr const char* HeadSlot = "HeadSlot";
  static constexpr const char* RamSlot = "RamSlot";
  static constexpr const char* SailSlot = "SailSlot";
  static constexpr const char* CannonSlot = "Cannon";
  static constexpr const char* DefaultCannon = "e1032";  // cannon equipment of a new slot

  // --- Sailors
  static const int MaxSailorStar, MaxSailorAttr, SailorPrice, DrinkPrice;
  static const float SailorFightBaseRat, OneOnOneBaseRat;
  static const Dic<std::string, std::string> SailorJobDic;
  static const Dic<std::string, int> RankDic;  // order of the grades

  // --- Trade, battle and reputation
  static const int FindPortReputation, FindMainPortRep, FindVillageReputation, FindSeaReputation,
      MaxAdvReoutation, MaxBattleReoutation;
  static const float BargainRat, RainRat, EscapeRat;
  static constexpr const char* JusticeFleetId = "8541";
  static const Dic<std::string, std::string> DiscoveryAwardDic;  // by rank

  // --- Nations, fleets and ids
  static constexpr const char* NationNon = "0";
  static constexpr const char* NationIce = "31001";
  static constexpr const char* NationJpn = "31002";
  static constexpr const char* NationGod = "31003";
  static constexpr const char* NationFre = "31004";
  static const std::vector<std::string> NationList;
  static const Dic<std::string, std::string> NationDic;
  static const Dic<std::string, std::string> NatinoFriendMatDic;
  static constexpr const char* IceFriendId = "6751";
  static constexpr const char* JpnFriendId = "6752";
  static constexpr const char* GodFriendId = "6753";
  static constexpr const char* FreFriendId = "6754";
  static const std::vector<std::string> MainPortsType;
  static constexpr const char* Piratefleet = "1";
  static constexpr const char* Merchantfleet = "2";
  static constexpr const char* Warfleet = "3";
  static constexpr const char* Treasurefleet = "4";
  static constexpr const char* Monster = "5";
  static constexpr const char* Floatingfleet = "6";
  static constexpr const char* Knightfleet = "7";
  static constexpr const char* Royalfleet = "8";
  static constexpr const char* Bountyfleet = "9";
  static constexpr const char* Taskfleet = "10";
  static constexpr const char* TaskMonster = "11";
  static constexpr const char* WaterId = "6091";
  static constexpr const char* FoodId = "6092";
  static constexpr const char* GoldId = "6093";
  static constexpr const char* SailorId = "6601";  // crew
  static constexpr const char* AdvReputationId = "6701";
  static constexpr const char* BattleReputationId = "6702";
  static constexpr const char* ObjectTag_Port = "Port";
  static constexpr const char* ObjectTag_Village = "Village";
  static constexpr const char* ObjectTag_MyShip = "MyShip";
  static constexpr const char* ObjectTag_Enemy = "enemy";

  // --- Colours and the card duel
  static constexpr const char* PositiveCol = "00FF00";  // gain, enough
  static constexpr const char* NegativeCol = "FF0000";  // loss, lacking
  static constexpr const char* LackGoldCol = "C30B03";  // not enough gold
  static const Dic<int, int> CardCostDic;               // cards collected (at least) -> cost limit of a deck

  // --- No rule reads these: a new value changes nothing
  static constexpr bool IsDebug = false;
  static constexpr bool ShowFPS = false;
  static const std::vector<std::string> StartSailors;
  static constexpr int DaySec = 4;
  static constexpr int SailorDailyExp = 1;
  static constexpr const char* Assassin = "1";
  static constexpr const char* Tank = "2";
  static constexpr const char* Warrior = "3";
  static constexpr const char* Master = "4";
  static constexpr float BattlelAbsDmgRat = 0.1f;
  static constexpr const char* BlackCol = "323232";

 private:
  static void LoadRoleAvatars_();
  static void LoadNpcChatCfg_();
  static void LoadMapCfg_();
  static void LoadPortCfg_();
  static void LoadGoodsCfg_();
  static void LoadCabinCfg_();
  static void LoadShipUpgradeCfg_();
  static void LoadNpcFleetCfg_();
  static void LoadSideTaskCfg_();
  static void LoadDropCfg_();
  static void LoadPrestCfg_();
  static void LoadCardCfg_();
  static void LoadWagerCfg_();
};
