// Tools over the game state that every feature uses: materials and currencies by id, the fog's save text, the
// grid of seas, look-ups of ports and scenes, lines of talk from the tables, and the short texts of numbers.
// Each amount lives in one of three owners (force, role data, exploring fleet); a material id finds it.
#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "config/GridPos.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class Table;

namespace KeldSea {

class GachaSailorData;
class KeldBattleTeamData;
class KeldMapData;
class KeldPortData;
class KeldSailorData;
class KeldShipData;
class LandNpcBase;
class TradeTeamData;
enum class NpcFaction;
struct KeldNpcTalkStruct;

enum class SeaPlaceType { Space = 0, Port = 1, SeaEvent = 2 };
enum class KeldoGoodPriceType { Normal = 0, Cheap = 1, Expensive = 2 };
enum class ShowHelpType { DefaultHelp = 0, WharfHelp = 1, VillageHelp = 2, MarketHelp = 3, ShipyardHelp = 4 };
enum class RepairType { ExploreInPort = 0, Consume = 1, Trade = 2, Battle = 3 };

class KeldGameUtils {
 public:
  using Mats = Dic<std::string, int>;  // material id to amount; costs are negative
  using Talks = std::vector<KeldNpcTalkStruct>;
  using Sailors = std::vector<Shared<KeldSailorData>>;

  // --- Materials (KeldGameUtils_Materials.cpp). GetMat gives them to the player. What he pays is negative,
  // in UseMat as in CheckMat: CheckMat(GoldID, -price).
  static void GetMat(const std::string& matId, int count, bool isShow);
  static void GetMats(const Mats& matsInfos, bool isShow);
  static void UseMat(const std::string& matId, int count, bool isShow);
  static void UseMats(const Mats& matsInfos, bool isShow);
  static int GetMatCount(const std::string& matId);
  static bool CheckMat(const std::string& matId, int count);
  static bool CheckMats(const Mats& matsInfos);
  static Mats ChangeUseMat(const Mats& mats);
  static Mats GetMatsDic(const std::string& matsInfo);
  static int GetMatMax(const std::string& matId);
  static bool RefuseIfFull(const std::string& matId);  // a full purse or shelf takes no more, and says so
  static bool CheckMatFull(const std::string& matId);
  static bool CheckMatFull(const std::string& matId, int addCount);
  static void ShowGetMatsFloating(const std::string& matName, int count);

  static void GetPoolReward(const GachaSailorData& rewardData);
  static bool CheckDrawSailorShowFlash(const GachaSailorData& sailorData);
  static bool CanCompoundSailor(const std::string& sid);
  static bool HaveCompoundSailor();
  static bool CheckHaskSailor(const std::string& sid);
  static void CompoundSailor(const std::string& sid);
  static int GetEssenceCount(const std::string& rare);
  static bool CheckEssFull(const std::string& rare);
  static int GetEssConvertMax(const std::string& rare);
  static void ConvertSailorFrag(const std::string& id, int count);
  static bool CheckSailorFragConvert(const std::string& id, const std::string& rare);
  static bool CheckDrawCardFragFull();
  static bool CheckPubStoreFragFull(const std::string& sid);
  static Sailors GetDiscoveredSailor();
  static void SortMySailor(Sailors& list);
  static void SortUngetSailor(Sailors& list);
  static bool CheckMainRole(const std::string& sailorId);

  static RepairType GetRepairTye();
  static bool CheckNeedRepair(const std::vector<Shared<KeldShipData>>& ships);
  static bool CheckExploreNeedRepair();
  static bool CheckTradeNeedRepair();
  static bool CheckBFleetNeedRepair(const KeldBattleTeamData& team);
  static bool CheckAllBattleTeamNeedRepair();
  static int FleetShipMaxCount();
  static int TradeFleetMaxCount();
  static int BattleFleetMaxCount();

  // --- Fog and the grid of seas (KeldGameUtils_Map.cpp)
  static const GridPos MapDirs[8];
  static std::string SerializeFogData(const std::vector<int>& cells);
  static std::vector<int>& DeSerializeFogData(const std::string& text, std::vector<int>& cells);
  static int Fog_CharToInt(char c) { return c - 48; }
  static char Fog_IntToChar(int i) { return static_cast<char>(i + 48); }
  static int GetMapDis(GridPos pos0, GridPos pos1);
  static int GetMapDis(const std::string& map0, const std::string& map1);
  static GridPos GetMapCoordDis(const std::string& sea0, const std::string& sea1);
  static GridPos GetPortCoordDis(const std::string& port0, const std::string& port1);
  static std::string GetDirAdjoinMap(const std::string& map, GridPos dir);  // empty when there is none
  static std::vector<std::string> GetAdjoinMap(const std::string& mapId, bool containSelf);
  static std::string GetDirRegionId(const std::string& regionId, GridPos dir);
  static std::vector<std::string> GetAroundRegion(const std::string& rid);
  static std::vector<std::string> GetAroundMapByDis(const std::string& mapId, int dis, bool containSelf);
  static Vector2 GetSeaPlaceDis(Vector2 pos0, const std::string& map0, Vector2 pos1, const std::string& map1);
  static std::vector<std::string> GetPortCrossMap(const std::string& SPort, const std::string& EPort);
  static std::string GetSeaPlaceMap(const std::string& placeId, SeaPlaceType placeType);
  static Vector2 GetSeaPlacePos(const std::string& placeId, SeaPlaceType placeType);

  // --- Ports, nations, scenes
  static std::string GetPortName(const std::string& portId);
  static std::string GetPortMapId(const std::string& portId);
  static std::string GetPortMapName(const std::string& portId);
  static std::string GetPortIcon(const std::string& portId);
  static bool IsMyForcePort(const std::string& portId);
  static bool IsMyForcePort(const KeldPortData& portData);
  static bool IsFrientPort(const KeldPortData& portData);
  static Shared<KeldPortData> GetMainPortData();
  static bool IsInPort();
  static bool IsInSeaScene();
  static std::string GetInPortId();  // "0" outside a port
  static bool IsInForcePort();
  static bool IsInFriendPort();
  static bool IsInMainPort();
  static bool IsMyNationSea(const std::string& mapId);
  static bool IsMyNationSea(const KeldMapData& mapData);
  static Vector2 SeaOfAreaPos(const std::string& seaId);   // a sea's corner within its region
  static Vector2 AreaOfWorldPos(const std::string& area);  // a region's within the world

  // --- A random row among those whose column holds the bank's name; empty when there is none
  // (KeldGameUtils_Banks.cpp)
  static std::string RandomByBank(const std::string& bank, const std::string& bankKey, const Table& cfg);
  static std::string RandomByBank(const std::string& bank0, const std::string& bankKey0,
                                  const std::string& bank1, const std::string& bankKey1, const Table& cfg);

  // --- Lines of talk (KeldGameUtils_Talks.cpp)
  static KeldNpcTalkStruct SimpleTalk(const std::string& name, const std::string& icon,
                                      const std::string& text, const std::string& part);
  static Talks GetKXTalks(const std::string& talkId);
  static KeldNpcTalkStruct GetKXNpcTalk(const std::string& talkId);  // one line
  static Talks GetTradeTeamTlakLs(const std::string& talkId, const TradeTeamData& team);
  static KeldNpcTalkStruct GetTradeTeamTalk(const std::string& talkId,
                                            const TradeTeamData& team);  // one line
  static Talks GetBattleTeamTlakLs(const std::string& talkId, const KeldBattleTeamData& team);
  static KeldNpcTalkStruct GetBattleTeamTalk(const std::string& talkId,
                                             const KeldBattleTeamData& team);  // one line
  static Talks GetFtueTalks(const std::string& talkId);
  static Talks GetTaskTalks(const std::string& talkId);
  static Talks GetSideTaskTalks(const std::string& talkId);
  static Talks GetMainRoleTalks(const std::string& talkId);
  static std::string GetRandomNpcPao(const std::string& talkId);

  // --- Numbers and colours
  static std::string GetColorStr(const std::string& info, const std::string& color);
  static std::string GetSimpleNumStr(int num);
  static std::string GetColorNumber(int num, bool onlyNegative);
  static std::string GetColorPerNumber(float num, bool onlyNegative);
  static std::string GetColorChangeNumber(int num);

  static KeldoGoodPriceType GetGoodsPriceType(float price);
  static ShowHelpType GetHelpType(const std::string& key);

  // The sides of the running land battle, which defines them; nobody, and an error line, when there is none.
  static const std::vector<LandNpcBase*>& GetLandBattleFactionList(NpcFaction faction);
  static const std::vector<LandNpcBase*>& GetLandBattleOppositeList(NpcFaction faction);
};

}  // namespace KeldSea
