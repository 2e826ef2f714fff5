// Texts for the screens: what state a port is in, where a ship serves, how a nation feels about the player,
// each in the colour that the game uses for it.
//
// Talks have a small markup of their own. "<R 海盗>" shows a word in red, "<G …>" in green, "<B …>" in blue.
//
// Its sources go by theme: KeldStrUtils.cpp (markup, small texts), _Ports, _Fleets. Ids that name nothing
// give an empty text.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class PairDataInt;
class BattleTeamDispatchData;
class KeldMapData;
class KeldPortData;
class KeldSailorData;
class SailorAbilityData;
class TradeTeamDispatchData;
enum class ExploreFailedType;
enum class FactionWarState;

struct TextRule {
  std::string ID, Key, Info;
};

class KeldStrUtils {
 public:
  using Text = const std::string&;

  static constexpr const char* RuleText_Color = "<{0}={1}>{2}</{0}>";
  static constexpr const char* RuleTextKey_Color = "color";
  static const Dic<std::string, TextRule> KXTextRuleCfg;
  static const Dic<std::string, std::string> RuleTextDic;
  static const Dic<std::string, std::string> BFleetRankDic;

  static std::string GetRuleStr(Text info);
  static std::string AnlyzeRuleStr(Text str);  // one tag
  static std::string HighLightStr(Text info);

  // --- Materials and seas
  static std::string GetMatInfoStr(const Dic<std::string, int>& mats);
  static std::string GetGoodPriceTypeStr(float price);
  static std::string GetRiskPercentStr(Text seaId);
  static std::string GetMapEventCount(const KeldMapData& mapData, Text eventId);

  // --- Ports (KeldStrUtils_Ports.cpp)
  static std::string GetPortStateStr(Text portId);
  static std::string GetMyNationPortStr(const KeldPortData& portData);
  static std::string GetNoNationPortStr(const KeldPortData& portData);
  static std::string GetNpcNationPortStr(const KeldPortData& portData);
  static std::string GetPortGoodsStr(const KeldPortData& port);
  static std::string GetPortGoodsTypeStr(const KeldPortData& port);
  static std::string GetPortGoodsInfoStr(const KeldPortData& port);
  static std::string GetPortGoodsSupplyStr(const KeldPortData& port);
  static std::string GetPortMineOutPutStr(float outputRat);
  static std::string GetPortMineStr(const KeldPortData& port);
  static std::string GetMineTypeStr(Text mineId);
  static std::string GetMineBuildStr(Text mineId);
  static std::string GetPortTreasureStr(const KeldPortData& port);
  static std::string GetPortTradeLvStr(const KeldPortData& port);
  static std::string GetPortExploreStr(const KeldPortData& port);
  static std::string GetExploreStr(const KeldPortData& port);
  static std::string GetPortPriceOffsetStr(const KeldPortData& port);
  static std::string GetPortTypeString(Text portId, Text portTypeInfo);
  static std::string GetFriendStr(const KeldPortData& port);
  static std::string GetPortBFleetRankInfo(Text Rank);
  static std::string GetCommandLvRequestStr(int lv);
  static std::string GetCommandLvUnlockStr(int lv);
  static std::string GetBuildingLvRequestStr(Text portID, Text buildID);

  // --- Nations
  static std::string GetFactionFriendNumStr(Text faction);
  static std::string GetFactionFriendStr(Text faction);
  static std::string GetAIFactionFriendNumStrPro(Text faction);
  static std::string GetFactionWarStateStr(FactionWarState warState);
  static std::string GetNationName(Text nationId);

  // --- Sailors, ships and fleets (KeldStrUtils_Fleets.cpp)
  static std::string GetSailorNameStr(Text sId);
  static std::string GetSailorAllotStr(const KeldSailorData& sData);
  static std::string GetSailorAbilityInfo(const SailorAbilityData& data, bool isNext);
  static std::string GetSailorFragNeedInfoStr(Text sailorId, int needNum, bool showCol);
  static std::string GetSailorFragNameStr(Text sailorId);
  static std::string GetShipTypeString(Text shipId);
  static std::string GetShipLocalStr(int key);
  static std::string GetFleetTeamName(Text capId);
  static std::string GetFleetMoralStr(const PairDataInt& moral);
  static std::string GetFailReasonStr(Text seaId, ExploreFailedType type);
  static std::string GetBattleDispatchStr(const BattleTeamDispatchData& dispatchData);
  static std::string GetTradeDispatchStr(const TradeTeamDispatchData& dispatchData);
};

}  // namespace KeldSea
