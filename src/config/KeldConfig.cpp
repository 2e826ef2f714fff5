#include "config/KeldConfig.h"

#include "config/GameConfig.h"

namespace KeldSea {

// --- Filled by LoadKeldConfigs (KeldConfig_Load.cpp)

Table KeldConfig::KXMapCfg, KeldConfig::KXDiffCfg, KeldConfig::KXRegionCfg, KeldConfig::KXMineCfg,
    KeldConfig::KXMatesOutput, KeldConfig::KXRewardCfg, KeldConfig::KXWeatherCfg,
    KeldConfig::KXWeatherBuffCfg;
Table KeldConfig::KXTerrainCfg, KeldConfig::KXPirateSpawnCfg, KeldConfig::KXFloatingSpawnCfg,
    KeldConfig::KXRegionDropCfg, KeldConfig::KXVLandDropCfg, KeldConfig::KXAITradeDropCfg;
Table KeldConfig::KXEventCfg, KeldConfig::KXWorldEventCfg, KeldConfig::KXEventTipCfg, KeldConfig::KXTagCfg;
Tables KeldConfig::KXEventCfgDic;
Dic<std::string, Dic<std::string, std::string>> KeldConfig::MapAreaCfg;
Dic<GridPos, std::string> KeldConfig::PosMapDic, KeldConfig::RegionPosDic;
Dic<std::string, GridPos> KeldConfig::MapPosDic;
Table KeldConfig::KXSailorRankUpDic, KeldConfig::KXSailorCfg, KeldConfig::KXSkillCfg,
    KeldConfig::KXSailorLevelUpDic, KeldConfig::KXSailorAbiUpDic, KeldConfig::KXSailorSkillUpDic;
Table KeldConfig::KXShipCfg, KeldConfig::KXShipUpCfg, KeldConfig::EquipCfg, KeldConfig::EquipEffecCfg,
    KeldConfig::EquipCannon;
Table KeldConfig::KXStoryBattleCfg, KeldConfig::KXNpcShipCfg, KeldConfig::KXFleetLvCfg,
    KeldConfig::KXPortCannonCfg, KeldConfig::KXPortDefCfg, KeldConfig::KXPortDefLvCfg;
Table KeldConfig::StoreItemsCfg, KeldConfig::StoreExpCfg, KeldConfig::StoreFragCfg;
Tables KeldConfig::KXNpcFleetCfg;
KeldConfig::Lists KeldConfig::KXSailorRankDic;
Dic<int, int> KeldConfig::SailorLvStarDic;
Dic<int, int> KeldConfig::SailorStarUpLvDic;
Dic<int, int> KeldConfig::SailorAbiLvNeedDic;
Dic<int, int> KeldConfig::SailorSkillLvNeedDic;
Dic<std::string, KeldConfig::Lists> KeldConfig::BattlePortDic;
Dic<GachaType, Table> KeldConfig::CardPoolDic;
Dic<GachaType, Dic<std::string, int>> KeldConfig::CardPoolRateDic;
LandTroopFormData KeldConfig::TroopFormCfg;
Table KeldConfig::KXLandMapCfg, KeldConfig::KXLandMonsterCfg, KeldConfig::KXLandEliteCfg,
    KeldConfig::KXLandDiffCfg, KeldConfig::KXLandSoldierCfg, KeldConfig::KXAbiCfg, KeldConfig::KXMatesCfg;
Table KeldConfig::KXLandTaskBattleCfg, KeldConfig::KXLandCapSkillCfg, KeldConfig::KXPortCfg,
    KeldConfig::KXBuildingCfg, KeldConfig::KXInvestCfg, KeldConfig::KXNPCCfg, KeldConfig::KXIndoorNPCCfg;
Tables KeldConfig::KXLandEventsCfg, KeldConfig::KXLandBattleCfg;
Tables KeldConfig::KXBuildingInfoCfg;
KeldConfig::Lists KeldConfig::KXRoleAvatars;
int KeldConfig::MaxTradeTeamCount, KeldConfig::MaxBattleTeamCount, KeldConfig::MaxShipBuildLine;
Dic<int, int> KeldConfig::ShipBuildPosLockMap;
std::string KeldConfig::CarrotName;
int KeldConfig::MaxSailorFragCount;
Table KeldConfig::KXGoodsCfg, KeldConfig::KXGoodsTypeCfg, KeldConfig::KXTreasureCfg,
    KeldConfig::KXMarketRankCfg, KeldConfig::KXFactionCfg, KeldConfig::KXFactionDevDiffCfg;
Table KeldConfig::KXCMDevDiffCfg, KeldConfig::KXDiscoveryCfg, KeldConfig::KXDiscoveryRankCfg,
    KeldConfig::KXTechCfg;
int KeldConfig::MaxTradeLv, KeldConfig::KXFactionMaxDiffDev = -1;
KeldConfig::Lists KeldConfig::KXTreasureRankDic;
std::vector<std::string> KeldConfig::AIFactionBastPorts;
std::vector<std::string> KeldConfig::AIFactionBaseMaps;
std::vector<std::string> KeldConfig::CanTansferPorts;
Table KeldConfig::KXMainTaskCfg, KeldConfig::KXFTUECfg, KeldConfig::KXRankCfg, KeldConfig::KXCAchieveCfg,
    KeldConfig::KXAchieveInfoCfg, KeldConfig::KXSideTaskCfg, KeldConfig::KXFame, KeldConfig::KXDairyCfg;
Table KeldConfig::KXHistoryCfg, KeldConfig::KXEventChatCfg, KeldConfig::KXNpcChatCfg,
    KeldConfig::KXFtueChatCfg, KeldConfig::KXStoryChatCfg, KeldConfig::KXSideStoryChatCfg;
Table KeldConfig::KXMainRoleChatCfg;
Dic<std::string, std::string> KeldConfig::KXChatTid, KeldConfig::KXPopUp;
KeldConfig::Lists KeldConfig::KXPaoChatCfg;
KeldConfig::Lists KeldConfig::KXAchieveLvDic;
Dic<std::string, std::string> KeldConfig::KXLvRankDic;

// --- Fixed

const std::vector<std::string> KeldConfig::StartShips = {"2101"};
const std::vector<std::string> KeldConfig::StartBagShips = {"2102"};
const std::vector<std::string> KeldConfig::StartSailors = {"8070", "8071", "8069"};
const std::vector<std::string> KeldConfig::StartFleetSailors = {"8070"};
const Dic<std::string, std::string> KeldConfig::ShipTypeNameDic = {
    {"0", "探险船"}, {"1", "货船"}, {"2", "战舰"}};
const Dic<std::string, std::string> KeldConfig::SlotName = {
    {"DeckSlot", "甲板炮"}, {"Cannon", "火炮"}, {"ArmSlot", "装甲"}};
const Dic<std::string, int> KeldConfig::SailorRankStarDic = {{"B", 5}, {"A", 5}, {"S", 5}, {"SS", 5}};
const Dic<std::string, std::string> KeldConfig::SailorRareEssDic = {
    {"B", "2011"}, {"A", "2012"}, {"S", "2013"}, {"SS", "2014"}};
const Dic<std::string, int> KeldConfig::EssPriceDic = {
    {"2011", 2000}, {"2012", 3000}, {"2013", 4000}, {"2014", 5000}};
const std::vector<std::string> KeldConfig::EssMats = {"2011", "2012", "2013", "2014"};
const Dic<std::string, int> KeldConfig::RankDic = {{"C", 0}, {"B", 1}, {"A", 2}, {"S", 3}, {"SS", 4}};
const Dic<std::string, std::string> KeldConfig::RankColorDic = {
    {"SS", "F29B02"}, {"S", "B640EA"}, {"A", "117CFF"}, {"B", "5FCD3C"}, {"C", "00FF00"}};
const Dic<std::string, std::string> KeldConfig::BGGlowColDic = {
    {"B", "EDFFCC"}, {"A", "78FFFA"}, {"S", "FFAEFF"}, {"SS", "FFFA75"}};
const Dic<std::string, int> KeldConfig::GoodClassDic = {
    {"C", 100000}, {"B", 50000}, {"A", 25000}, {"S", 15000}};
const Dic<std::string, std::string> KeldConfig::LandSoldierTypeDic = {
    {"0", "特殊"}, {"1", "步兵"}, {"2", "枪兵"}, {"3", "远程"}, {"4", "骑兵"}};
const Dic<std::string, std::string> KeldConfig::SEventTypeDic = {
    {"0", "探险队海战"}, {"1", "战舰队海战"}, {"2", "陆上探险"}};
const Dic<BattleTeamAction, std::string> KeldConfig::StateInfoDic = {{BattleTeamAction(0), "驻扎"},
                                                                     {BattleTeamAction(2), "驻扎"},
                                                                     {BattleTeamAction(3), "攻击"},
                                                                     {BattleTeamAction(4), "保护"},
                                                                     {BattleTeamAction(5), "返航"}};
const Dic<std::string, std::string> KeldConfig::SeaEventExploreDic = {{"e1", "2"}, {"e2", "1"}};
const Dic<std::string, std::string> KeldConfig::MineCfgDic = {
    {"1", "wood"}, {"2", "copper"}, {"3", "iron"}, {"4", "silver"}};
const std::vector<std::string> KeldConfig::KXTagKeys = {"m001", "m002", "m003", "m004", "m005", "m006",
                                                        "m007", "m008", "m009", "m010", "m011", "m012"};
const Dic<std::string, int> KeldConfig::VillageBuildDayDic = {
    {"S", 3000}, {"A", 1500}, {"B", 900}, {"C", 300}};
const Dic<std::string, int> KeldConfig::PortSailorGetDic = {
    {"C", 20}, {"B", 40}, {"A", 60}, {"S", 120}, {"SS", 240}};
const Dic<std::string, int> KeldConfig::PortForceValueDic = {
    {"C", 10}, {"B", 20}, {"A", 30}, {"S", 60}, {"SS", 100}};
const Dic<FactionFriend, std::string> KeldConfig::FactionFriendinessDic = {{FactionFriend(1), "敌对"},
                                                                           {FactionFriend(0), "友好"}};
const Dic<int, std::string> KeldStrConfig::NumCharacterDic = {{0, "零"}, {1, "一"}, {2, "二"}, {3, "三"},
                                                              {4, "四"}, {5, "五"}, {6, "六"}, {7, "七"},
                                                              {8, "八"}, {9, "九"}, {10, "十"}};
const Dic<WindDirTag, Vector2> KeldConfig::WindDirDic = {{WindDirTag(0), GameConfig::dirRightUp},
                                                         {WindDirTag(1), GameConfig::dirRight},
                                                         {WindDirTag(2), GameConfig::dirRightDown},
                                                         {WindDirTag(3), GameConfig::dirDown},
                                                         {WindDirTag(4), GameConfig::dirLeftDown},
                                                         {WindDirTag(5), GameConfig::dirLeft},
                                                         {WindDirTag(6), GameConfig::dirLeftUp},
                                                         {WindDirTag(7), GameConfig::dirUp},
                                                         {WindDirTag(8), Vector2()}};

}  // namespace KeldSea
