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
int GameConfig::MaxTitleLevel;
Table GameConfig::GoodsJsonCfg, GameConfig::MateCfg, GameConfig::ShipCfg, GameConfig::SailorCfg,
    GameConfig::SailorLvUpCfg, GameConfig::SailorRankUpCfg, GameConfig::SkillCfg, GameConfig::AutoSkillCfg;
Table GameConfig::FleetSkillCfg, GameConfig::FleetLvCfg, GameConfig::NpcShipCfg, GameConfig::MonsterCfg,
    GameConfig::EquipCfg, GameConfig::EquipEffecCfg, GameConfig::EquipCannon;
Dic<std::string, Shared<::GoodsCfg>> GameConfig::GoodsCfg;
Tables GameConfig::CabinCfg;
Tables GameConfig::NpcFleetCfg;
Dic<std::string, Dic<std::string, Row>> GameConfig::ShipUpgradCfg;
GameConfig::Lists GameConfig::RoleAvatars, GameConfig::DropCfg;
Table GameConfig::CardCfg, GameConfig::NpcdeckCfg, GameConfig::CardSkillCfg;
Dic<std::string, Row> GameConfig::WagerCfg;
Dic<std::string, GameConfig::Texts> GameConfig::AreaCardMap;

// --- Fixed

const std::vector<std::string> GameConfig::StartShips = {"2104"};
const std::vector<std::string> GameConfig::StartSailors = {"8001", "8002"};
const Dic<std::string, int> GameConfig::ShipMaxLevel = {{"C", 2}, {"B", 4}, {"A", 6}, {"S", 8}, {"SS", 8}};
const Dic<std::string, std::string> GameConfig::CabinCNName = {
    {"CapCabin", "船长室"},    {"SailorCabin", "水手室"}, {"CargoCabin", "仓库"},
    {"CannonCabin", "火炮室"}, {"KitchenCabin", "厨房"},  {"EngCabin", "引擎室"}};
const Dic<std::string, std::string> GameConfig::SailorJobDic = {
    {"1", "船长"}, {"2", "引擎师"}, {"3", "水手长"}, {"4", "炮手"},
    {"5", "厨师"}, {"6", "杂务"},   {"7", "参谋"},   {"8", "教官"}};
const Dic<std::string, int> GameConfig::RankDic = {{"C", 0}, {"B", 1}, {"A", 2}, {"S", 3}, {"SS", 4}};
const Dic<std::string, std::string> GameConfig::DiscoveryAwardDic = {{"C", "15000,450,330"},
                                                                     {"B", "27500,700,460"},
                                                                     {"A", "40000,1100,580"},
                                                                     {"S", "55000,1450,950"},
                                                                     {"SS", "150000,4000,2200"}};
const std::vector<std::string> GameConfig::NationList = {"31001", "31002", "31003", "31004"};
const Dic<std::string, std::string> GameConfig::NationDic = {{"0", "中立"},         {"31001", "冰之国"},
                                                             {"31002", "东之国"},   {"31003", "神之国"},
                                                             {"31004", "自由联盟"}, {"31005", "新势力"}};
const Dic<std::string, std::string> GameConfig::NatinoFriendMatDic = {
    {"31004", "6754"}, {"31003", "6753"}, {"31001", "6751"}, {"31002", "6752"}};
const std::vector<std::string> GameConfig::MainPortsType = {"WLD_L1", "SKU_L1", "JPN_L1", "ICE_L1", "GOD_L1"};
const Dic<int, int> GameConfig::CardCostDic = {{0, 30}, {13, 31}, {26, 32}, {41, 33}, {57, 35}};
