// Ports and nations in words.
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static constexpr const char *Green = "00FF00", *Red = "FF0038";
static constexpr const char *Command = "kxb_001", *Wharf = "kxb_005";

const Dic<std::string, std::string> KeldStrUtils::BFleetRankDic{
    {"A", "主力舰队"}, {"B", "正规舰队"}, {"C", "轻装舰队"}, {"S", "特种舰队"}, {"SS", "霸主舰队"}};

static std::string Colored(const std::string& text, const std::string& color) {
  return KeldGameUtils::GetColorStr(text, color);
}

static std::string Ruins(const KeldPortData& port) {
  return port.CheckPortExplored() ? "" : "(有遗迹)";
}

// --- Ports

std::string KeldStrUtils::GetPortStateStr(Text portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  if (!port) return "";
  if (port->Nation == KeldForceData::Me->Nation) return GetMyNationPortStr(*port);
  return port->Nation == "0" ? GetNoNationPortStr(*port) : GetNpcNationPortStr(*port);
}

std::string KeldStrUtils::GetMyNationPortStr(const KeldPortData& portData) {
  return portData.IsMainPort() ? Colored("主港" + Ruins(portData), Green) : "同盟港" + Ruins(portData);
}

std::string KeldStrUtils::GetNoNationPortStr(const KeldPortData& portData) {
  if (!portData.CheckVisited()) return "";
  if (!portData.CheckBuildComplete()) {
    if (!portData.CheckExploreComplete()) return "未探索";
    return portData.CheckVillageIsBuilding() ? "建设中" : "未建设";
  }
  std::string state = portData.CheckPortHasInvesed()    ? "已投资"
                      : portData.CheckPortIsInvesting() ? "投资中"
                                                        : "未投资";
  return state + Ruins(portData);
}

std::string KeldStrUtils::GetNpcNationPortStr(const KeldPortData& portData) {
  bool isEnemy = KeldFactionTools::CheckPlayerEnemyPort(portData);
  std::string ruins = portData.CheckBuildComplete() ? Ruins(portData) : "";
  return isEnemy ? Colored("敌对港" + ruins, "F80000") : Colored("友好港" + ruins, "F800DB");
}

std::string KeldStrUtils::GetPortGoodsStr(const KeldPortData& port) {
  return KeldConfig::KXGoodsCfg.Cell(port.Speciality, "good");
}

std::string KeldStrUtils::GetPortGoodsTypeStr(const KeldPortData& port) {
  return KeldConfig::KXGoodsTypeCfg.Cell(KeldConfig::KXGoodsCfg.Cell(port.Speciality, "goodtype"), "good");
}

std::string KeldStrUtils::GetPortGoodsInfoStr(const KeldPortData& port) {
  return GetPortGoodsStr(port) + "(" + GetPortGoodsTypeStr(port) + ")";
}

std::string KeldStrUtils::GetPortGoodsSupplyStr(const KeldPortData& port) {
  return KeldGameUtils::GetSimpleNumStr(port.Support.Cur) + "/" +
         KeldGameUtils::GetSimpleNumStr(port.Support.Max);
}

std::string KeldStrUtils::GetPortMineOutPutStr(float outputRat) {
  return ToText(RoundToInt(outputRat)) + "/5分钟";
}

std::string KeldStrUtils::GetPortMineStr(const KeldPortData& port) {
  return GetMineTypeStr(port.Mine);
}

std::string KeldStrUtils::GetMineTypeStr(Text mineId) {
  return mineId == "null" ? "无" : KeldConfig::KXMineCfg.Cell(mineId, "name");
}

std::string KeldStrUtils::GetMineBuildStr(Text mineId) {
  return mineId == "null" ? "无" : KeldConfig::KXMineCfg.Cell(mineId, "bname");
}

std::string KeldStrUtils::GetPortTreasureStr(const KeldPortData& port) {
  return port.TreasureEmpty() ? Colored("售罄", Red) : "可购买";
}

std::string KeldStrUtils::GetPortTradeLvStr(const KeldPortData& port) {
  return ToText(port.TradeLv) + "级";
}

std::string KeldStrUtils::GetPortExploreStr(const KeldPortData& port) {
  return port.CheckBuildComplete() && port.CheckPortExplored() ? "已探索" : "尚未探索";
}

std::string KeldStrUtils::GetExploreStr(const KeldPortData& port) {
  return port.CheckExploreComplete() ? Colored("已探索", "00DB00") : Colored("未探索", KeldConfig::NormalCol);
}

std::string KeldStrUtils::GetPortPriceOffsetStr(const KeldPortData& port) {
  return Utils::GetPercentStr(port.GoodsPriceOffset, 0);
}

std::string KeldStrUtils::GetPortTypeString(Text portId, Text portTypeInfo) {
  auto port = KeldWorldData::me->GetPortData(portId);
  return port ? Colored(Format(portTypeInfo, port->PortClass), KeldConfig::RankColorDic.Get(port->PortClass))
              : "";
}

std::string KeldStrUtils::GetFriendStr(const KeldPortData& port) {
  return GetFactionFriendNumStr(port.Nation);
}

std::string KeldStrUtils::GetPortBFleetRankInfo(Text Rank) {
  if (auto* name = BFleetRankDic.Find(Rank)) return *name;
  tLog::LogError("Rank错误：" + Rank);
  return "未初始化";
}

std::string KeldStrUtils::GetCommandLvRequestStr(int lv) {
  return KeldConfig::KXRankCfg.Cell(KeldConfig::KXBuildingInfoCfg[Command].Cell(ToText(lv), "request"),
                                    "title");
}

std::string KeldStrUtils::GetCommandLvUnlockStr(int lv) {
  std::string unlock = KeldConfig::KXBuildingInfoCfg[Command].Cell(ToText(lv), "unlock");
  if (unlock.empty() || unlock == "null") return "";
  auto names = Split(unlock, ',');
  for (auto& name : names) name = KeldConfig::KXBuildingCfg.Cell(name, "name");
  return Join(names, "\n");
}

std::string KeldStrUtils::GetBuildingLvRequestStr(Text portID, Text buildID) {
  bool isHome = portID == KeldConfig::MainPort;
  if (isHome && buildID == Command) return GetCommandLvRequestStr(KeldForceData::Me->Level + 1);
  auto port = KeldWorldData::me->GetPortData(portID);
  auto building = port ? port->GetBuilding(buildID) : nullptr;
  if (!building) return "";
  return Format(isHome || buildID == Wharf ? "总督府到达{0}级" : "港务局到达{0}级", building->Lv + 1);
}

// --- Nations

static std::string FriendColor(const std::string& faction) {
  return KeldFactionTools::GetPlayerFactionFriend(faction) == FactionFriend::Friend ? Green : Red;
}

static std::string FriendWord(const std::string& faction) {
  return KeldConfig::FactionFriendinessDic.Get(KeldFactionTools::GetPlayerFactionFriend(faction));
}

static std::string WithNumber(const std::string& word, const std::string& faction) {
  std::string number = KeldFactionTools::CheckNpcFaction(faction)
                           ? "(" + ToText(FactionManager::me->GetFactionForPlayerFriend(faction)) + ")"
                           : "";
  return Colored(word + number, FriendColor(faction));
}

std::string KeldStrUtils::GetFactionFriendNumStr(Text faction) {
  return WithNumber(FriendWord(faction), faction);
}

std::string KeldStrUtils::GetFactionFriendStr(Text faction) {
  return Colored(FriendWord(faction), FriendColor(faction));
}

std::string KeldStrUtils::GetAIFactionFriendNumStrPro(Text faction) {
  auto data = FactionManager::me->GetFactionObj(faction);
  if (!data) return "";
  std::string word = data->RelationNum > 50                   ? "友好"
                     : data->RelationNum >= 0                 ? "中立"
                     : data->WarState == FactionWarState::War ? "战争"
                                                              : "敌对";
  return WithNumber(word, faction);
}

std::string KeldStrUtils::GetFactionWarStateStr(FactionWarState warState) {
  return warState == FactionWarState::War ? Colored("战争", Red) : Colored("正常", Green);
}

std::string KeldStrUtils::GetNationName(Text nationId) {
  return nationId == "0" ? "无" : KeldConfig::KXFactionCfg.Cell(nationId, "fname");
}

}  // namespace KeldSea
