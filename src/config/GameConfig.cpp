/*
 * Gives storage to GameConfig's statics, in three groups. Tables and indexes start empty and are
 * filled by LoadConfig, so read them only after it has run. The tuning numbers are constinit and
 * have their values before any start-up code runs; as the header shows none, other files cannot
 * use them in constant expressions such as array sizes. The fixed lists and maps are built during
 * start-up, so another file's static initialiser cannot count on them.
 */
#include "config/GameConfig.h"

// --- Filled by LoadConfig (GameConfig_Load.cpp)

Table GameConfig::MapCfg, GameConfig::PortCfg, GameConfig::TerreinCfg, GameConfig::VillageCfg,
    GameConfig::DiscoveryCfg, GameConfig::ProlootCfg, GameConfig::CountryCfg, GameConfig::SailEventCfg,
    GameConfig::Delivery;
Table GameConfig::PortNpcCfg, GameConfig::IndoorNpcCfg, GameConfig::TechnologyCfg, GameConfig::NPCTalkCfg,
    GameConfig::MainTaskCfg, GameConfig::SideTaskCfg, GameConfig::TaskTalkCfg;
Table GameConfig::TaskBattleCfg, GameConfig::RewardTaskCfg;
GameConfig::Texts GameConfig::MapPartCfg, GameConfig::VillageMapDic, GameConfig::PortMapCfg;
GameConfig::Lists GameConfig::NpcChatCfg;
GameConfig::Lists GameConfig::SideTaskTree;
Dic<int, Row> GameConfig::PrestCfg;
// The highest lv found in PrestCfg; 0 until that table is loaded.
int GameConfig::MaxTitleLevel;
Table GameConfig::GoodsJsonCfg, GameConfig::MateCfg, GameConfig::ShipCfg, GameConfig::SailorCfg,
    GameConfig::SailorLvUpCfg, GameConfig::SailorRankUpCfg, GameConfig::SkillCfg, GameConfig::AutoSkillCfg;
Table GameConfig::FleetSkillCfg, GameConfig::FleetLvCfg, GameConfig::NpcShipCfg, GameConfig::MonsterCfg,
    GameConfig::EquipCfg, GameConfig::EquipEffecCfg, GameConfig::EquipCannon;
// The leading :: names the global struct; within the class, plain GoodsCfg means this map.
Dic<std::string, Shared<::GoodsCfg>> GameConfig::GoodsCfg;
Tables GameConfig::CabinCfg;
Tables GameConfig::NpcFleetCfg;
Dic<std::string, Dic<std::string, Row>> GameConfig::ShipUpgradCfg;
GameConfig::Lists GameConfig::RoleAvatars, GameConfig::DropCfg;
Table GameConfig::CardCfg, GameConfig::NpcdeckCfg, GameConfig::CardSkillCfg;
Dic<std::string, Row> GameConfig::WagerCfg;
Dic<std::string, GameConfig::Texts> GameConfig::AreaCardMap;

// --- Numbers to tune

// Game start and the player
constinit const int GameConfig::StartGold = 0;
constinit const float GameConfig::StartFoodSupRat = 0.5f;  // share of the food capacity filled at start

// Time, movement and screen
constinit const float GameConfig::KnotUnit = 0.006f;  // way in a step for each point of speed
constinit const float GameConfig::BattleShipSpRat = 0.4f;
constinit const float GameConfig::ExploreDistance = 2.6f;
constinit const float GameConfig::ExploreSailBorder = 0.3f;  // of a sea, which no ship enters
// Both sides together make an arc of 240 degrees, which leaves 120 uncovered.
constinit const float GameConfig::CannonFireAngle = 120;     // degrees to each side
constinit const int GameConfig::TurnLimit = 50;
constinit const float GameConfig::SoundVolume = 1;
constinit const float GameConfig::MusicVolume = 0.6f;
constinit const float GameConfig::AspectRat = 0.54047215f;  // width / height of a wide screen begins here

// Ships, cabins and slots
constinit const int GameConfig::MaxShipNum = 9;  // ships in the fleet
constinit const int GameConfig::ShipBagCap = 16;
constinit const int GameConfig::RepairPrice = 5;
constinit const int GameConfig::TransferCostBase = 40000;

// Sailors
constinit const int GameConfig::MaxSailorStar = 6;
constinit const int GameConfig::MaxSailorAttr = 300;  // highest attribute value
constinit const int GameConfig::SailorPrice = 100;
constinit const int GameConfig::DrinkPrice = 100;
constinit const float GameConfig::SailorFightBaseRat = 0.15f;
constinit const float GameConfig::OneOnOneBaseRat = 0.3f;  // base factor of a duel

// Trade, battle and reputation
constinit const float GameConfig::BargainRat = 0.85f;  // bargaining factor
constinit const float GameConfig::RainRat = 0.15f;     // rain factor
constinit const float GameConfig::EscapeRat = 0.2f;
constinit const int GameConfig::FindPortReputation = 50;
constinit const int GameConfig::FindMainPortRep = 200;
constinit const int GameConfig::FindVillageReputation = 200;
constinit const int GameConfig::FindSeaReputation = 2000;
constinit const int GameConfig::MaxAdvReoutation = 300000;     // highest adventure reputation
constinit const int GameConfig::MaxBattleReoutation = 300000;  // highest battle reputation

// --- Fixed

const std::vector<std::string> GameConfig::StartShips = {"2104"};
const std::vector<std::string> GameConfig::StartSailors = {"8001", "8002"};
// The same five ranks are the keys of RankDic, DiscoveryAwardDic and ShipUpgradCfg, so a new rank
// has to be added to all of them. S and SS share the limit of 8.
const Dic<std::string, int> GameConfig::ShipMaxLevel = {{"C", 2}, {"B", 4}, {"A", 6}, {"S", 8}, {"SS", 8}};
// Has the same six keys as CabinCfg; a new cabin type needs an entry in both.
const Dic<std::string, std::string> GameConfig::CabinCNName = {
    {CapCabin, "船长室"},    {SailorCabin, "水手室"}, {CargoCabin, "仓库"},
    {CannonCabin, "火炮室"}, {KitchenCabin, "厨房"},  {EngCabin, "引擎室"}};
// The keys are digits as text: look up "1", not the number 1.
const Dic<std::string, std::string> GameConfig::SailorJobDic = {
    {"1", "船长"}, {"2", "引擎师"}, {"3", "水手长"}, {"4", "炮手"},
    {"5", "厨师"}, {"6", "杂务"},   {"7", "参谋"},   {"8", "教官"}};
// Grades must be compared through these numbers, not as text: alphabetical order would put A
// before B and C, while here A is 2, B is 1 and C is 0.
const Dic<std::string, int> GameConfig::RankDic = {{"C", 0}, {"B", 1}, {"A", 2}, {"S", 3}, {"SS", 4}};
// Each value is three whole numbers in one text, parted by commas without spaces, which the reader
// has to split. Each of the three grows from rank to rank.
const Dic<std::string, std::string> GameConfig::DiscoveryAwardDic = {{"C", "15000,450,330"},
                                                                     {"B", "27500,700,460"},
                                                                     {"A", "40000,1100,580"},
                                                                     {"S", "55000,1450,950"},
                                                                     {"SS", "150000,4000,2200"}};
// NationNon is left out on purpose of this list but has a name in NationDic, as has "31005". Going
// through NationDic therefore meets two more ids than going through this list.
const std::vector<std::string> GameConfig::NationList = {NationIce, NationJpn, NationGod, NationFre};
const Dic<std::string, std::string> GameConfig::NationDic = {{NationNon, "中立"},     {NationIce, "冰之国"},
                                                             {NationJpn, "东之国"},   {NationGod, "神之国"},
                                                             {NationFre, "自由联盟"}, {"31005", "新势力"}};
// Covers just the four nations of NationList, so a lookup for NationNon or "31005" finds no entry.
const Dic<std::string, std::string> GameConfig::NatinoFriendMatDic = {
    {NationFre, FreFriendId}, {NationGod, GodFriendId}, {NationIce, IceFriendId}, {NationJpn, JpnFriendId}};
const std::vector<std::string> GameConfig::MainPortsType = {"WLD_L1", "SKU_L1", "JPN_L1", "ICE_L1", "GOD_L1"};
// The entry that counts is the one with the highest key not above the number of cards: 20 cards
// fall between 13 and 26 and give 31. Key 0 has to stay, or a player with fewer than 13 cards
// would have no limit to find.
const Dic<int, int> GameConfig::CardCostDic = {{0, 30}, {13, 31}, {26, 32}, {41, 33}, {57, 35}};
