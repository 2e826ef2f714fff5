// The second mode's tables, fixed numbers, ids and words, by name. Everything is loaded once at start-up and
// only read afterwards. How to read a table: see Table.h. Numbers to tune have their values in
// KeldConfig.cpp, so that a new one compiles quickly.
#pragma once

#include <string>
#include <vector>

#include "config/GridPos.h"
#include "config/LandTroopFormData.h"
#include "config/Table.h"
#include "engine/base/Dic.h"
#include "engine/base/Vector2.h"

enum class WindDirTag;

namespace KeldSea {

enum class BattleTeamAction;
enum class FactionFriend;
enum class GachaType;

class KeldConfig {
 public:
  using Lists = Dic<std::string, std::vector<std::string>>;

  // Reads all tables. A missing or broken one is logged and stays empty.
  static void LoadKeldConfigs();
  static Table LoadJsonDictionary_(const std::string& name) { return Table::Load("KeldData/", name); }
  static GridPos GetMapCoor(const Row& mapCfg);

  // --- World and sea
  static Table KXMapCfg, KXDiffCfg, KXRegionCfg, KXMineCfg, KXMatesOutput, KXRewardCfg, KXWeatherCfg,
      KXWeatherBuffCfg;
  static Table KXTerrainCfg, KXPirateSpawnCfg, KXFloatingSpawnCfg, KXRegionDropCfg, KXVLandDropCfg,
      KXAITradeDropCfg;
  static Table KXEventCfg, KXWorldEventCfg, KXEventTipCfg, KXTagCfg;
  static Tables KXEventCfgDic;  // by sailing event: "e1", "e2", "e3", "e7", "e8"
  static Dic<std::string, Dic<std::string, std::string>> MapAreaCfg;  // region -> part -> sea
  static Dic<GridPos, std::string> PosMapDic, RegionPosDic;
  static Dic<std::string, GridPos> MapPosDic;

  // --- Sailors, ships, fleets and battles
  static Table KXSailorRankUpDic, KXSailorCfg, KXSkillCfg, KXSailorLevelUpDic, KXSailorAbiUpDic,
      KXSailorSkillUpDic;
  static Table KXShipCfg, KXShipUpCfg, EquipCfg, EquipEffecCfg, EquipCannon;
  static Table KXStoryBattleCfg, KXNpcShipCfg, KXFleetLvCfg, KXPortCannonCfg, KXPortDefCfg, KXPortDefLvCfg;
  static Table StoreItemsCfg, StoreExpCfg, StoreFragCfg;
  static Tables KXNpcFleetCfg;                   // by fleet type: Piratefleet, StoryMonster ...
  static Lists KXSailorRankDic;                  // rarity -> sailors
  static Dic<int, int> SailorLvStarDic;          // star -> highest level
  static Dic<int, int> SailorStarUpLvDic;        // star -> level needed to reach it
  static Dic<int, int> SailorAbiLvNeedDic;       // ability level -> sailor's level
  static Dic<int, int> SailorSkillLvNeedDic;     // skill level -> sailor's level
  static Dic<std::string, Lists> BattlePortDic;  // region -> class -> port defences
  static Dic<GachaType, Table> CardPoolDic;
  static Dic<GachaType, Dic<std::string, int>> CardPoolRateDic;  // rarity -> weight

  // --- Land, ports, buildings and people
  static LandTroopFormData TroopFormCfg;
  static Table KXLandMapCfg, KXLandMonsterCfg, KXLandEliteCfg, KXLandDiffCfg, KXLandSoldierCfg, KXAbiCfg,
      KXMatesCfg;
  static Table KXLandTaskBattleCfg, KXLandCapSkillCfg, KXPortCfg, KXBuildingCfg, KXInvestCfg, KXNPCCfg,
      KXIndoorNPCCfg;
  static Tables KXLandEventsCfg,
      KXLandBattleCfg;              // by exploration: NormalExplore, TRockExplore, MRockExplore
  static Tables KXBuildingInfoCfg;  // levels of "kxb_001" (command) and "kxb_003" (shipyard)
  static Lists KXRoleAvatars;       // figure -> its parts
  static int MaxTradeTeamCount, MaxBattleTeamCount, MaxShipBuildLine;
  static Dic<int, int> ShipBuildPosLockMap;  // build lines -> lowest shipyard level that has them
  static std::string CarrotName;
  static int MaxSailorFragCount;

  // --- Goods, trade, factions and discoveries
  static Table KXGoodsCfg, KXGoodsTypeCfg, KXTreasureCfg, KXMarketRankCfg, KXFactionCfg, KXFactionDevDiffCfg;
  static Table KXCMDevDiffCfg, KXDiscoveryCfg, KXDiscoveryRankCfg, KXTechCfg;
  static int MaxTradeLv, KXFactionMaxDiffDev;
  static Lists KXTreasureRankDic;                      // rarity -> treasures
  static std::vector<std::string> AIFactionBastPorts;  // bases of computer nations, and their seas
  static std::vector<std::string> AIFactionBaseMaps;
  static std::vector<std::string> CanTansferPorts;

  // --- Tasks, texts and talks
  static Table KXMainTaskCfg, KXFTUECfg, KXRankCfg, KXCAchieveCfg, KXAchieveInfoCfg, KXSideTaskCfg, KXFame,
      KXDairyCfg;
  static Table KXHistoryCfg, KXEventChatCfg, KXNpcChatCfg, KXFtueChatCfg, KXStoryChatCfg, KXSideStoryChatCfg;
  static Table KXMainRoleChatCfg;
  static Dic<std::string, std::string> KXChatTid, KXPopUp;  // texts by id
  static Lists KXPaoChatCfg;                                // bubble lines
  static Lists KXAchieveLvDic;                              // level -> child achievements
  static Dic<std::string, std::string> KXLvRankDic;         // level -> fame rank

  // --- Calendar and time
  static const int DaySec, SailDayTime, TradeTimeUnit, ElementLifeTime, PortDefRecoverDay, PortChaosDays,
      PortBesiegeDays, BFleetRecoverDays, BFleetRecoverMinDays, ShipRecoverDay;
  static constexpr const char* KeldWorldBeginDate = "300,1,6";  // calendar start: year, month, day
  static constexpr int OnMin = 60;
  static constexpr int TwoHour = 7200;
  static constexpr int TweHour = 43200;
  static constexpr int TFHour = 86400;
  static constexpr int FiveDay = 432000;

  // --- Start of a new game
  static const int StartGold, StartWood, StartCopper;
  static const float StartFoodSupRat;
  static const std::vector<std::string> StartShips;
  static const std::vector<std::string> StartBagShips;  // ships owned outside the fleet at start
  static const std::vector<std::string> StartSailors;
  static const std::vector<std::string> StartFleetSailors;  // captains of the start fleet, by position
  static constexpr const char* StartTradeCap = "8071";      // captain of the first trade caravan
  static constexpr const char* DefaultCap = "8070";
  static constexpr const char* MainRole0 = "8071";
  static constexpr const char* MainRole1 = "8069";
  static constexpr const char* MainRole2 = "8070";
  static constexpr const char* StartMainTask = "20001";
  static inline Vector2 PlayerStartPos;  // set when the sea of the home port is made

  // --- Fleets, ships and equipment
  static const int MaxFleetShipNum, MaxShipCount, MaxShipDockCount, MaxCopyCount, MaxLandExploreBattleTeamNum,
      MaxLandBattleTeamCount, MaxMorale, DayLossMorale, BFleetLossMorale, ShipFragMaxCount, SupGoldCost,
      SupWoodCost, FoodGoldCost, SailorGoldCost, EShipRepairCost_Gold, EShipRepairCost_Wood,
      WShipRepairCost_Gold, WShipRepairCost_Iron, WShipRepairCost_Silver;
  static const float BTeamNeedSailorRat, KnotUnit, SeaBattleKnotUnit, ExploreDistance, EscapeRat,
      ShipSellGoldRat, EquipSellGoldRat;
  static constexpr const char* ExploreShipType = "0";
  static constexpr const char* TradeShipType = "1";
  static constexpr const char* BattleShipType = "2";
  static const Dic<std::string, std::string> ShipTypeNameDic;
  static constexpr const char* ShipBuild_Force = "0";
  static constexpr const char* ShipBuild_Paper = "1";
  static constexpr const char* ShipMatTag = "SH";      // with a ship's id: its blueprint
  static constexpr const char* DeckSlot = "DeckSlot";  // slot type: deck gun
  static constexpr const char* ArmSlot = "ArmSlot";
  static constexpr const char* CannonSlot = "Cannon";
  static const Dic<std::string, std::string> SlotName;   // display name of a slot type
  static constexpr const char* DefaultCannon = "e1032";  // cannon equipment of a new slot

  // --- Sailors
  static const int MaxSailorStar, SailorMaxLv, SailorAbilMaxLv, SailorSkillMaxLv, SailorFragFullCount,
      CompoundSailorCoount, SailorRecruitGold, SailorRecruitSilver;
  static const Dic<std::string, int> SailorRankStarDic;         // highest star by rarity
  static constexpr const char* SailorMatTag = "SA";             // with a sailor's id: fragments
  static const Dic<std::string, std::string> SailorRareEssDic;  // essence material of a rarity
  static const Dic<std::string, int> EssPriceDic;               // gold for one essence
  static const std::vector<std::string> EssMats;
  static constexpr const char* SpriteBId = "2011";
  static constexpr const char* SpriteAId = "2012";
  static constexpr const char* SpriteSId = "2013";
  static constexpr const char* SpriteSSId = "2014";
  static constexpr const char* MateMaxType_Surpass = "1";  // material cap kind: may pass the maximum
  static constexpr const char* SailorAbil_Normal = "0";
  static constexpr const char* SailorAbil_SeaSkill = "1";
  static constexpr const char* SailorAbil_LandSkill = "2";
  static constexpr const char* SailorAbil_LandTroop = "3";
  static constexpr const char* SailorAbil_SeaAbi = "1";
  static constexpr const char* SailorAbil_LandAbi = "2";
  static constexpr const char* SailorAbil_TradeAbi = "3";
  static const Dic<std::string, int> RankDic;               // order of the rarity grades
  static const Dic<std::string, std::string> RankColorDic;  // text colour of a rarity
  static const Dic<std::string, std::string> BGGlowColDic;  // background glow colour of a rarity

  // --- Draws and the tavern store
  static const int DrawOneCost, DrawTenCost, GoldDrawCost, RefreshStoreCost, MaxStoreRefreshCount;

  // --- Trade, prices and policy
  static const int TradeSellMaxDis, MapPrceInfoCost, TradeBeAttackedLossFriend, NpcTradeRobCost,
      TradePolicyCost, BattlePolicyCost, WalletMax, PolicyMax, VillageWalletCost, PortWalletCost,
      TransferWalletCost, BuyWalletCost, BuyPolicyBookCost, WalletBuyCount, PolicyBuyCount;
  static const float TradeTaxRat, GoodPriceMaxRat, GoodPriceMinRat, SpecialePriceRat, TradeRiskLimt,
      PortTreasureBuyRat;
  static constexpr const char* MainPortGoodClass = "B";
  static const Dic<std::string, int> GoodClassDic;

  // --- Battle
  static const int SeaBattleStartEnergy, LandBattleStartEnergy, LandCapAddEnergyMax, ShipBattleSailorProtect,
      LandLossFoodComp, PortCannonCount, FactionLossCount;
  static const float BattlelAbsDmgRat, BattleThreadRat, BattleDangerRat, ShipBattleStaProetctRat,
      LandTroopAtkRat, LandTroopDefRat, PortArrowDis;
  static constexpr int FarPortCannon = 1;
  static constexpr int NearPortCannon = 2;
  static constexpr const char* Element_None = "0";
  static constexpr const char* Element_Water = "1";
  static constexpr const char* Element_Thunder = "2";
  static constexpr const char* Element_Fire = "3";
  static constexpr const char* Element_Wind = "4";
  static constexpr const char* SeaBattleTask_Main = "1";
  static constexpr const char* SeaBattleTask_Side = "2";
  static constexpr const char* StoryBattle_PortDefFleet = "2";
  static constexpr const char* LandSoldier = "LandSoldier";
  static constexpr const char* LandMonster = "LandMonster";
  static const Dic<std::string, std::string> LandSoldierTypeDic;  // display name of a soldier type
  static constexpr const char* SEventType_EBattle = "0";          // battle record kind: exploration fleet
  static constexpr const char* SEventType_WBattle = "1";          // battle record kind: war fleet
  static constexpr const char* SEventType_LandBattle = "2";       // battle record kind: land exploration
  static const Dic<std::string, std::string> SEventTypeDic;       // display name of a battle record kind

  // --- Computer fleets and war-fleet actions
  static constexpr const char* Piratefleet = "1";
  static constexpr const char* StoryMonster = "2";
  static constexpr const char* BattleFleet = "3";
  static constexpr const char* StoryFleet = "4";
  static constexpr const char* RobFleet = "5";
  static constexpr const char* EventMonster = "6";
  static constexpr const char* StormFleet = "7";
  static constexpr const char* NationFleet = "8";
  static constexpr const char* AITradeFleet = "9";
  static const Dic<BattleTeamAction, std::string> StateInfoDic;  // a siege has no word

  // --- Sea events, exploration and floating objects
  static const int UnLockPortExploreLv;
  static constexpr const char* EventGood = "good";
  static constexpr const char* EventBad = "bad";
  static constexpr const char* EventBattle = "battle";
  static constexpr const char* EventChoice = "choice";
  static constexpr const char* EventTrade = "trade";
  static constexpr const char* EventBoss = "boss";
  static constexpr const char* SailEvent_MRock = "e1";
  static constexpr const char* SailEvent_TRock = "e2";
  static constexpr const char* SailEvent_StormIsland = "e3";
  static constexpr const char* SailEvent_Pirate = "e7";
  static constexpr const char* SailEvent_Monster = "e8";
  static const Dic<std::string, std::string>
      SeaEventExploreDic;  // exploration type started by a sailing event
  static constexpr const char* NormalExplore = "0";
  static constexpr const char* TRockExplore = "1";
  static constexpr const char* MRockExplore = "2";
  static constexpr const char* PortExplore = "3";
  static constexpr const char* Land_NormalUType = "0";
  static constexpr const char* Floating_Gold = "0";
  static constexpr const char* Floating_Wood = "1";
  static constexpr const char* Floating_Silver = "2";
  static constexpr const char* Floating_Copper = "3";
  static constexpr const char* Floating_Iron = "4";
  static constexpr const char* Floating_Battle = "5";
  static constexpr const char* Floating_Food = "6";
  static constexpr const char* Floating_Sailor = "7";  // floating object: crew
  static constexpr const char* Mine_Silver = "silver";
  static constexpr const char* Mine_Wood = "wood";
  static constexpr const char* Mine_Copper = "copper";
  static constexpr const char* Mine_Iron = "iron";
  static const Dic<std::string, std::string> MineCfgDic;  // mine kind by mine number
  static const Dic<WindDirTag, Vector2> WindDirDic;
  static const std::vector<std::string> KXTagKeys;  // marks of the sea map, in the order of their panels

  // --- Ports, nations and factions
  static const int FactionFriendPrice, FactionMaxFriend, FactionMinFriend;
  static const Dic<std::string, int> VillageBuildDayDic;  // building time of a village by port class
  static const Dic<std::string, int> PortSailorGetDic;    // sailor gain by port class
  static const Dic<std::string, int> PortForceValueDic;
  static const Dic<FactionFriend, std::string> FactionFriendinessDic;
  static constexpr const char* NationNon = "0";
  static constexpr const char* NationMid = "f100";
  static constexpr const char* NationFre = "f101";  // the player's nation
  static constexpr const char* NationJpn = "f102";
  static constexpr const char* NationIce = "f103";
  static constexpr const char* NationGod = "f104";
  static constexpr const char* NationPirate = "f105";
  static constexpr const char* NationHold = "f106";
  static constexpr const char* NationFish = "f107";
  static constexpr const char* NationBlack = "f108";
  static constexpr const char* Terr_GOD = "GOD";
  static constexpr const char* Terr_WLD = "WLD";
  static constexpr const char* Terr_FRE = "FRE";
  static constexpr const char* Terr_ICE = "ICE";
  static constexpr const char* Terr_JPN = "JPN";

  // --- Fixed ids and codes
  static const int MaxSideTaskCount;
  static constexpr const char* FirstMap = "8005";
  static constexpr const char* SouthSeaId = "8008";
  static constexpr const char* FirstArea = "area_7";
  static constexpr const char* MainPort = "7015";
  static constexpr const char* FirstVillage = "7017";
  static constexpr const char* FirstPiratePort = "7025";
  static constexpr const char* GoldID = "6601";
  static constexpr const char* WoodId = "6101";
  static constexpr const char* CopperId = "6102";
  static constexpr const char* IronId = "6103";
  static constexpr const char* SilverId = "6104";
  static constexpr const char* FoodID = "6001";
  static constexpr const char* MoraleID = "6002";
  static constexpr const char* ConsumeID = "6003";  // supply
  static constexpr const char* SailorID = "6004";   // crew
  static constexpr const char* FameID = "6006";
  static constexpr const char* WalletId = "6007";
  static constexpr const char* PolicyBookId = "6008";
  static constexpr const char* SoldierID = "6009";
  static constexpr const char* CarrotId = "1014";
  static constexpr const char* ExpBookId = "1011";
  static constexpr const char* TechDotId = "1012";  // technology point
  static constexpr const char* ExpWaterId = "1013";
  static constexpr const char* SelfSoulId = "2015";    // sailor fragment material
  static constexpr const char* ShipFragId = "2016";    // blueprint piece material
  static constexpr const char* MatType_Profile = "0";  // material kind: account item
  static constexpr const char* MatType_Normal = "1";   // material kind: force material
  static constexpr const char* MatType_Fleet = "2";    // material kind: fleet special
  static constexpr const char* TaskType_Main = "0";
  static constexpr const char* TaskType_Side = "1";
  static constexpr const char* GameLogID_SeasonReport = "d1009";
  static constexpr const char* CutTag = "cut";
  static constexpr const char* ObjLayer_Terrain = "Terrain";

  // --- Colours
  static constexpr const char* NormalCol = "FFFFFF";
  static constexpr const char* PositiveCol = "00FF00";  // gain, enough
  static constexpr const char* NegativeCol = "FF0000";  // loss, lacking
  static constexpr const char* YellowCol = "FFFF00";
  static constexpr const char* MarkTextCol = "FBDD36";
  static constexpr const char* MineTextCol = "FDCC25";
  static constexpr const char* SurResourceCol = "FF8E00";  // resource above its maximum
  static constexpr const char* NoNtionColor = "323233";
  static constexpr const char* PlayerColor = "1CC31C";

  // --- No rule reads these: a new value changes nothing
  static constexpr int WeatherReferTime = 300;
  static constexpr int OnHour = 3600;
  static constexpr int SixHour = 21600;
  static constexpr int OneMonth = 2592000;
  static constexpr const char* LastMainTask = "20109";
  static constexpr int SailorRecruitTime = 10;
  static constexpr int BattleTeamRowNum = 5;
  static constexpr float TradeFleetSpeed = 1;
  static constexpr int EdtConsumCost = 10;
  static constexpr int MaxFragNum = 100000;
  static constexpr const char* MateMaxType_Normal = "0";
  static constexpr float DisPriceRat = 0.2f;
  static constexpr float NationSeaSupportRat = 0.5f;
  static constexpr int PortDefence = 2000;
  static constexpr const char* PirateBattle = "0";
  static constexpr const char* MonsterBattle = "1";
  static constexpr const char* LandExploreBattle = "2";
  static constexpr const char* SeaBattleTask_None = "0";
  static constexpr const char* StoryBattle_PlayerFleet = "0";
  static constexpr const char* StoryBattle_NPCFleet = "1";
  static constexpr const char* TaskBattleType_Pirate = "1";
  static constexpr const char* TaskBattleType_Monster = "2";
  static constexpr const char* SailEvent_GhostShip = "e4";
  static constexpr const char* SailEvent_Fish = "e5";
  static constexpr const char* SailEvent_HighFish = "e6";
  static constexpr const char* Land_TRockUType = "1";
  static constexpr int MineGainLimit = 3;
  static constexpr int MaxPortNum = 8;
  static constexpr const char* GoldCarrotId = "1015";
  static constexpr const char* MatType_Abstract = "3";
  static constexpr const char* ObjLayer_UI = "UI";

 private:
  static void LoadLandTroopFormDate_();
  static void LoadKXMapCfg_();
  static void LoadMapPosCfg_();
  static void LoadKXSailorCfg_();
  static void LoadKXBuildingCfg_();
  static void LoadKXNPCCfg_();
  static void LoadKXChatCfg_();
  static void LoadKXPortCfg_();
  static void LoadKXNpcFleetCfg_();
  static void LoadKXLandExploreCfgs_();
  static void LoadRoleAvatars_();
  static void LoadKXLandCapSkill_();
  static void LoadKXGoodsCfg_();
  static void LoadKXBuildingInfoCfg_();
  static void LoadKXShipCfg_();
  static void LoadKXTagCfg_();
  static void LoadKXPoolCfg_();
  static void LoadKXSpawnCfg_();
  static void LoadKXDropCfg_();
  static void LoadTIDConfig_();
  static void LoadKXTaskCfg_();
  static void LoadKXInvestCfg_();
  static void LoadSeaEventCfg_();
  static void LoadEquipCfgs_();
  static void LoadKXNoticeCfgs_();
  static void LoadKXWorldEventCfg_();
  static void LoadKXEventTipCfg_();
  static void LoadKXDiscoveryCfgs_();
  static void LoadKXTechCfgs_();
  static void LoadKXFactionCfg_();
};

// The second mode's fixed words.
class KeldStrConfig {
 public:
  static constexpr const char* Unknown = "未知";
  static constexpr const char* NullStr = "--";
  static constexpr const char* TaxFree = "免税";
  static constexpr const char* Frag = "传闻";
  static constexpr const char* Free = "免费";
  static constexpr const char* None = "无";
  static constexpr const char* Leave = "离开";
  static constexpr const char* Lv = "级";
  static constexpr const char* Team = "队";
  static constexpr const char* SailorSkillLV = "阶";
  static constexpr const char* SailorSkillDot = "点";
  static constexpr const char* Day = "天";
  static constexpr const char* YMDTimeStr = "{0}年{1}月{2}日";
  static constexpr const char* FiveMin = "5分钟";
  static const Dic<int, std::string> NumCharacterDic;

  // --- No rule reads these: a new value changes nothing
  static constexpr const char* Yuan = "元";
  static constexpr const char* OneHour = "1小时";
  static constexpr const char* SixHour = "6小时";
  static constexpr const char* TwHour = "12小时";
  static constexpr const char* TFHour = "24小时";
};

}  // namespace KeldSea
