/*
 * Gives storage and values to the static members that KeldConfig and KeldStrConfig declare, in
 * three groups. The tables and lookups of the first group start empty and get their rows from
 * LoadKeldConfigs, so nothing may count on them before that call. The tuning numbers are
 * constinit: they are set before any start-up code runs, and other files' static initialisers may
 * read them. The fixed lists and dictionaries at the end are built during start-up, in the order
 * written, and some take their entries from those numbers and from the header's ids. A new static
 * member needs both its declaration in the header and its definition here, or linking fails.
 */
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
// Both are keyed by cell and rely on the std::hash in GridPos.h, which folds x and y into one
// number: cell (2, 3) gives 2 x 65537 + 3 = 131077. With coordinates this small, no two cells of a
// grid share a number.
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
// These have no initialiser, but static storage makes them 0. Until the tables are loaded, a check
// against one of these limits therefore sees a limit of 0.
int KeldConfig::MaxTradeTeamCount, KeldConfig::MaxBattleTeamCount, KeldConfig::MaxShipBuildLine;
Dic<int, int> KeldConfig::ShipBuildPosLockMap;
std::string KeldConfig::CarrotName;
int KeldConfig::MaxSailorFragCount;
Table KeldConfig::KXGoodsCfg, KeldConfig::KXGoodsTypeCfg, KeldConfig::KXTreasureCfg,
    KeldConfig::KXMarketRankCfg, KeldConfig::KXFactionCfg, KeldConfig::KXFactionDevDiffCfg;
Table KeldConfig::KXCMDevDiffCfg, KeldConfig::KXDiscoveryCfg, KeldConfig::KXDiscoveryRankCfg,
    KeldConfig::KXTechCfg;
// Only the second has the initialiser; MaxTradeLv starts at 0. The -1 can be told apart from a
// real value of 0.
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

// --- Numbers to tune

// Calendar and time
constinit const int KeldConfig::DaySec = 300;          // real seconds of one production day
// This counts fixed steps, while DaySec counts real seconds, so the sailing day and the production
// day are separate clocks. Changing one does not stretch the other.
constinit const int KeldConfig::SailDayTime = 240;     // fixed steps of one sailing day
constinit const int KeldConfig::TradeTimeUnit = 180;   // seconds
constinit const int KeldConfig::ElementLifeTime = 30;  // seconds
constinit const int KeldConfig::PortDefRecoverDay = 90;
constinit const int KeldConfig::PortChaosDays = 30;
constinit const int KeldConfig::PortBesiegeDays = 10;  // days of a siege
constinit const int KeldConfig::BFleetRecoverDays = 12;
constinit const int KeldConfig::BFleetRecoverMinDays = 1;
constinit const int KeldConfig::ShipRecoverDay = 30;

// Start of a new game
constinit const int KeldConfig::StartGold = 100000;
constinit const int KeldConfig::StartWood = 2000;
constinit const int KeldConfig::StartCopper = 2000;
// A food capacity of 400 would start with 400 x 0.25 = 100.
constinit const float KeldConfig::StartFoodSupRat = 0.25f;  // share of the food capacity filled at start

// Fleets, ships and equipment
constinit const int KeldConfig::MaxFleetShipNum = 8;
constinit const int KeldConfig::MaxShipCount = 300;  // ships owned at most
constinit const int KeldConfig::MaxShipDockCount = 32;
constinit const int KeldConfig::MaxCopyCount = 3;
// With room for 100 crew, a war fleet needs 60.
constinit const float KeldConfig::BTeamNeedSailorRat = 0.6f;  // share of crew a war fleet needs
constinit const int KeldConfig::MaxLandExploreBattleTeamNum = 6;
// Kept apart from MaxLandExploreBattleTeamNum although both are 6 now, so a change to one leaves
// the other as it is.
constinit const int KeldConfig::MaxLandBattleTeamCount = 6;
constinit const int KeldConfig::MaxMorale = 100;
// At 1 for each loss, a full MaxMorale of 100 lasts for 100 losses.
constinit const int KeldConfig::DayLossMorale = 1;
constinit const int KeldConfig::BFleetLossMorale = 1;           // morale lost by a war fleet
// Works together with SailDayTime: a speed of 10 makes 10 x 0.004 = 0.04 a step, and over the 240
// steps of a sailing day 9.6. Raising either number lengthens a day's voyage.
constinit const float KeldConfig::KnotUnit = 0.004f;            // way in a step for each point of speed
// This is 0.4 of KnotUnit, so the speed of 10 that makes 0.04 a step at sea makes 0.016 in battle.
// The two are not linked in code; to keep that proportion, change both.
constinit const float KeldConfig::SeaBattleKnotUnit = 0.0016f;  // the same in a sea battle
constinit const float KeldConfig::ExploreDistance = 2.6f;       // from where a port is found
constinit const float KeldConfig::EscapeRat = 0.35f;            // from pirates
constinit const int KeldConfig::ShipFragMaxCount = 4;           // most blueprint pieces
// A ship priced at 10000 brings back 7000. At 1 or more, buying and selling again would cost
// nothing or even earn gold.
constinit const float KeldConfig::ShipSellGoldRat = 0.7f;  // share of the price paid back when a ship is sold
constinit const float KeldConfig::EquipSellGoldRat = 0.7f;
constinit const int KeldConfig::SupGoldCost = 1500;
constinit const int KeldConfig::SupWoodCost = 80;
constinit const int KeldConfig::FoodGoldCost = 100;
constinit const int KeldConfig::SailorGoldCost = 1000;
constinit const int KeldConfig::EShipRepairCost_Gold = 150;
constinit const int KeldConfig::EShipRepairCost_Wood = 8;
constinit const int KeldConfig::WShipRepairCost_Gold = 100;
constinit const int KeldConfig::WShipRepairCost_Iron = 1;
constinit const int KeldConfig::WShipRepairCost_Silver = 1;

// Sailors
constinit const int KeldConfig::MaxSailorStar = 5;
constinit const int KeldConfig::SailorMaxLv = 50;
constinit const int KeldConfig::SailorAbilMaxLv = 6;
constinit const int KeldConfig::SailorSkillMaxLv = 4;
constinit const int KeldConfig::SailorFragFullCount = 500;
constinit const int KeldConfig::CompoundSailorCoount = 30;  // fragments that make a sailor
constinit const int KeldConfig::SailorRecruitGold = 1000;
constinit const int KeldConfig::SailorRecruitSilver = 40;

// Draws and the tavern store
constinit const int KeldConfig::DrawOneCost = 120;
// Exactly ten times DrawOneCost, so ten draws at once carry no discount. It is a number of its own
// and does not follow when DrawOneCost changes.
constinit const int KeldConfig::DrawTenCost = 1200;
constinit const int KeldConfig::GoldDrawCost = 120000;
constinit const int KeldConfig::RefreshStoreCost = 10;
constinit const int KeldConfig::MaxStoreRefreshCount = 5;

// Trade, prices and policy
constinit const float KeldConfig::TradeTaxRat = 0.12f;
constinit const float KeldConfig::GoodPriceMaxRat = 1.4f;  // of a kind of goods in a sea
// With GoodPriceMaxRat this makes a band of equal width on both sides of 1: a price of 100 may
// range from 60 to 140. It must stay below the maximum, or the band is empty.
constinit const float KeldConfig::GoodPriceMinRat = 0.6f;  // of a kind of goods in a sea
constinit const float KeldConfig::SpecialePriceRat = 0.7f;
constinit const float KeldConfig::TradeRiskLimt = 0.3f;          // of a sea that a caravan still enters
constinit const float KeldConfig::PortTreasureBuyRat = 0.6f;     // share paid when a port buys a treasure
constinit const int KeldConfig::TradeSellMaxDis = 2;             // seas away from where it was bought
constinit const int KeldConfig::MapPrceInfoCost = 20000;         // cost of a sea map's price information
constinit const int KeldConfig::TradeBeAttackedLossFriend = 30;  // friendship of a robbed merchant's nation
constinit const int KeldConfig::NpcTradeRobCost = 1;             // wallets
constinit const int KeldConfig::TradePolicyCost = 2;
constinit const int KeldConfig::BattlePolicyCost = 2;
constinit const int KeldConfig::WalletMax = 30;
constinit const int KeldConfig::PolicyMax = 30;
constinit const int KeldConfig::VillageWalletCost = 1;
constinit const int KeldConfig::PortWalletCost = 2;
constinit const int KeldConfig::TransferWalletCost = 3;
constinit const int KeldConfig::BuyWalletCost = 60;
constinit const int KeldConfig::BuyPolicyBookCost = 60;
// Starting from none, six purchases of 5 reach WalletMax, 30.
constinit const int KeldConfig::WalletBuyCount = 5;  // wallets per purchase
constinit const int KeldConfig::PolicyBuyCount = 5;  // policy books per purchase

// Battle
constinit const int KeldConfig::SeaBattleStartEnergy = 30;
constinit const int KeldConfig::LandBattleStartEnergy = 30;
constinit const int KeldConfig::LandCapAddEnergyMax = 50;
constinit const float KeldConfig::BattlelAbsDmgRat = 0.4f;
constinit const float KeldConfig::BattleThreadRat = 0.1f;
constinit const float KeldConfig::BattleDangerRat = 0.3f;  // ships in a worse state are marked
constinit const float KeldConfig::ShipBattleStaProetctRat = 0.1f;
constinit const int KeldConfig::ShipBattleSailorProtect = 1;
constinit const float KeldConfig::LandTroopAtkRat = 1.5f;  // against the weaker kind
// Not the exact inverse of LandTroopAtkRat: 100 becomes 150 against the weaker kind and 70 against
// the stronger, where 1 / 1.5 would give about 67.
constinit const float KeldConfig::LandTroopDefRat = 0.7f;  // against the stronger kind
constinit const int KeldConfig::LandLossFoodComp = 3;
// Far larger than ExploreDistance, 2.6, so the arrow can guide a ship long before she is near
// enough to find the port. Keep it the larger of the two.
constinit const float KeldConfig::PortArrowDis = 30;  // from where an arrow shows the way to an unknown port
constinit const int KeldConfig::PortCannonCount = 5;
// Measured on the scale from FactionMinFriend to FactionMaxFriend: from 100, two lost ports leave
// 20, a third brings -20 and the fifth reaches the lower end, -100.
constinit const int KeldConfig::FactionLossCount = 40;  // friendship that a nation loses with a port

// Sea events, exploration and floating objects
constinit const int KeldConfig::UnLockPortExploreLv = 1;  // level of fame

// Ports, nations and factions
constinit const int KeldConfig::FactionFriendPrice = 100000;
constinit const int KeldConfig::FactionMaxFriend = 100;
constinit const int KeldConfig::FactionMinFriend = -100;

// Fixed ids and codes
constinit const int KeldConfig::MaxSideTaskCount = 5;  // side tasks open at once

// --- Fixed

const std::vector<std::string> KeldConfig::StartShips = {"2101"};
const std::vector<std::string> KeldConfig::StartBagShips = {"2102"};
// These resolve to 8070, 8071 and 8069. The list has to hold the captains named elsewhere for the
// start: DefaultCap is 8070 and StartTradeCap is 8071.
const std::vector<std::string> KeldConfig::StartSailors = {MainRole2, MainRole0, MainRole1};
// One captain for the one ship in StartShips, matched by position. A second start ship would need
// a second entry here, taken from StartSailors.
const std::vector<std::string> KeldConfig::StartFleetSailors = {DefaultCap};
const Dic<std::string, std::string> KeldConfig::ShipTypeNameDic = {
    {ExploreShipType, "探险船"}, {TradeShipType, "货船"}, {BattleShipType, "战舰"}};
const Dic<std::string, std::string> KeldConfig::SlotName = {
    {DeckSlot, "甲板炮"}, {CannonSlot, "火炮"}, {ArmSlot, "装甲"}};
// Every rarity shares the one maximum now, but each has its own entry, so a single grade can be
// given a lower star. MaxSailorStar is constinit and so already holds 5 when this is built. Grade
// C has no entry, nor has it in the essence table below.
const Dic<std::string, int> KeldConfig::SailorRankStarDic = {
    {"B", MaxSailorStar}, {"A", MaxSailorStar}, {"S", MaxSailorStar}, {"SS", MaxSailorStar}};
const Dic<std::string, std::string> KeldConfig::SailorRareEssDic = {
    {"B", SpriteBId}, {"A", SpriteAId}, {"S", SpriteSId}, {"SS", SpriteSSId}};
const Dic<std::string, int> KeldConfig::EssPriceDic = {
    {SpriteBId, 2000}, {SpriteAId, 3000}, {SpriteSId, 4000}, {SpriteSSId, 5000}};
const std::vector<std::string> KeldConfig::EssMats = {SpriteBId, SpriteAId, SpriteSId, SpriteSSId};
// Grades must be compared through these numbers and not as text: alphabetically "A" comes before
// "B" and "C", while here A is 2, above B at 1 and C at 0.
const Dic<std::string, int> KeldConfig::RankDic = {{"C", 0}, {"B", 1}, {"A", 2}, {"S", 3}, {"SS", 4}};
// Six hex digits, red, green, blue, without a leading #, like the colours in the header.
const Dic<std::string, std::string> KeldConfig::RankColorDic = {
    {"SS", "F29B02"}, {"S", "B640EA"}, {"A", "117CFF"}, {"B", "5FCD3C"}, {"C", "00FF00"}};
const Dic<std::string, std::string> KeldConfig::BGGlowColDic = {
    {"B", "EDFFCC"}, {"A", "78FFFA"}, {"S", "FFAEFF"}, {"SS", "FFFA75"}};
// Runs against the grades: the better the class, the smaller the number. MainPortGoodClass, "B",
// gives 50000. There is no entry for SS.
const Dic<std::string, int> KeldConfig::GoodClassDic = {
    {"C", 100000}, {"B", 50000}, {"A", 25000}, {"S", 15000}};
const Dic<std::string, std::string> KeldConfig::LandSoldierTypeDic = {
    {"0", "特殊"}, {"1", "步兵"}, {"2", "枪兵"}, {"3", "远程"}, {"4", "骑兵"}};
const Dic<std::string, std::string> KeldConfig::SEventTypeDic = {{SEventType_EBattle, "探险队海战"},
                                                                 {SEventType_WBattle, "战舰队海战"},
                                                                 {SEventType_LandBattle, "陆上探险"}};
// The header only declares the enum, so the keys are cast from numbers. Renumbering its values
// would still compile but attach the words to other actions. 0 and 2 share one word, and 1 is left
// out on purpose, so a reader must expect a key without a word.
const Dic<BattleTeamAction, std::string> KeldConfig::StateInfoDic = {{BattleTeamAction(0), "驻扎"},
                                                                     {BattleTeamAction(2), "驻扎"},
                                                                     {BattleTeamAction(3), "攻击"},
                                                                     {BattleTeamAction(4), "保护"},
                                                                     {BattleTeamAction(5), "返航"}};
// The numbers cross over: event "e1" starts exploration "2" and "e2" starts "1". The exploration
// type cannot be worked out from the event id, and other events have no entry.
const Dic<std::string, std::string> KeldConfig::SeaEventExploreDic = {{SailEvent_MRock, MRockExplore},
                                                                      {SailEvent_TRock, TRockExplore}};
// Mine numbers are not the Floating_ codes: 2 is copper here, but a floating object "2" is silver.
// Do not use one in place of the other.
const Dic<std::string, std::string> KeldConfig::MineCfgDic = {
    {"1", Mine_Wood}, {"2", Mine_Copper}, {"3", Mine_Iron}, {"4", Mine_Silver}};
const std::vector<std::string> KeldConfig::KXTagKeys = {"m001", "m002", "m003", "m004", "m005", "m006",
                                                        "m007", "m008", "m009", "m010", "m011", "m012"};
// Ports of class SS have no building time here, though the two tables below do list that class.
const Dic<std::string, int> KeldConfig::VillageBuildDayDic = {
    {"S", 3000}, {"A", 1500}, {"B", 900}, {"C", 300}};
const Dic<std::string, int> KeldConfig::PortSailorGetDic = {
    {"C", 20}, {"B", 40}, {"A", 60}, {"S", 120}, {"SS", 240}};
const Dic<std::string, int> KeldConfig::PortForceValueDic = {
    {"C", 10}, {"B", 20}, {"A", 30}, {"S", 60}, {"SS", 100}};
// Keyed by enum number as in StateInfoDic: 1 is the hostile word and 0 the friendly one, so this
// is not a flag for friendship.
const Dic<FactionFriend, std::string> KeldConfig::FactionFriendinessDic = {{FactionFriend(1), "敌对"},
                                                                           {FactionFriend(0), "友好"}};
// Covers 0 to 10 only. A number such as 11 has no entry and must be put together from the signs
// for ten and one.
const Dic<int, std::string> KeldStrConfig::NumCharacterDic = {{0, "零"}, {1, "一"}, {2, "二"}, {3, "三"},
                                                              {4, "四"}, {5, "五"}, {6, "六"}, {7, "七"},
                                                              {8, "八"}, {9, "九"}, {10, "十"}};
// Tags 0 to 7 go round clockwise from right-up, so the opposite wind is (tag + 4) % 8: 1, right,
// gives 5, left. Tag 8 stands outside the circle and holds a default vector, so leave it out of
// such sums. The vectors are copied at start-up and must have their values by then.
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
