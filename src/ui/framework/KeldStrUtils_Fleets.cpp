// Sailors, ships, fleets and their trips in words.
#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/PairDataInt.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static std::string InRankColor(const std::string& text, const std::string& rank) {
  return KeldGameUtils::GetColorStr(text, KeldConfig::RankColorDic.Get(rank));
}

// --- Sailors

std::string KeldStrUtils::GetSailorNameStr(Text sId) {
  auto* row = KeldPlayerGameData::Me->GetMySailorData(sId) ? KeldConfig::KXSailorCfg.Find(sId) : nullptr;
  return row ? InRankColor(row->Str("name"), row->Str("rare")) : "";
}

std::string KeldStrUtils::GetSailorAllotStr(const KeldSailorData& sData) {
  if (!sData.allotData) return "无";
  switch (sData.allotData->AllotType) {
    case SailorAllotType::BattleFleet:
      return "<color=#FF4400>战舰队</color>";
    case SailorAllotType::TradeFleet:
      return "<color=#F511D7>商船队</color>";
    case SailorAllotType::ExploreFleet:
      return "<color=#FFE809>探险队</color>";
    default:
      return "无";
  }
}

std::string KeldStrUtils::GetSailorAbilityInfo(const SailorAbilityData& data, bool isNext) {
  std::string kind = data.AbilType();
  if (kind == KeldConfig::SailorAbil_Normal) {
    auto* row = KeldConfig::KXAbiCfg.Find(data.Id);
    if (!row) return "";
    int lv = std::clamp(data.Lv + (isNext ? 1 : 0), 1, KeldConfig::SailorAbilMaxLv);
    auto value = [&](const std::string& column) {
      return KeldAbilityCalculator::GetAbilityValueStr(row->Float(column), data.Id);
    };
    return Format(row->Str("info"), value("b" + ToText(lv) + "rat"), value("lvrat"));
  }
  std::string id = isNext && data.NextLvId() != "null" ? data.NextLvId() : data.Id;
  if (kind == KeldConfig::SailorAbil_SeaSkill) return KeldConfig::KXSkillCfg.Cell(id, "info");
  if (kind == KeldConfig::SailorAbil_LandSkill) return KeldConfig::KXLandCapSkillCfg.Cell(id, "info");
  if (kind == KeldConfig::SailorAbil_LandTroop) return KeldConfig::KXLandSoldierCfg.Cell(id, "info");
  return KeldConfig::KXAbiCfg.Cell(data.Id, "info");
}

std::string KeldStrUtils::GetSailorFragNeedInfoStr(Text sailorId, int needNum, bool showCol) {
  auto& role = *KeldPlayerGameData::Me->PlayerRoleData;
  std::string text = ToText(role.SailorMatCount(sailorId)) + "/" + ToText(needNum);
  if (!showCol) return text;
  return KeldGameUtils::GetColorStr(text, role.CheckSailorMat(sailorId, needNum) ? "00FF00" : "FF0000");
}

std::string KeldStrUtils::GetSailorFragNameStr(Text sailorId) {
  return KeldConfig::KXSailorCfg.Cell(sailorId, "name") + "的传闻";
}

// --- Ships and fleets

std::string KeldStrUtils::GetShipTypeString(Text shipId) {
  auto* row = KeldConfig::KXShipCfg.Find(shipId);
  if (!row) return "";
  std::string rank = row->Str("rank");
  return InRankColor(rank + "级" + KeldConfig::ShipTypeNameDic.Get(row->Str("type")), rank);
}

// The fleet's number, counted from 1; 0 for none.
template <class Teams>
static int TeamOf(const Teams& teams, int ship) {
  for (size_t i = 0; i < teams.size(); ++i)
    if (teams[i] && teams[i]->GetShipPos(ship) >= 0) return static_cast<int>(i) + 1;
  return 0;
}

std::string KeldStrUtils::GetShipLocalStr(int key) {
  auto& game = *KeldPlayerGameData::Me;
  if (game.FleetData->IsShipOnFormation(key))
    return game.GetShip(key) == game.FleetData->GetFlagShipData() ? "探险队旗舰" : "探险队船舰";
  if (int n = TeamOf(game.TradeFleet->TradeTeams, key))
    return "商船队" + KeldStrConfig::NumCharacterDic.Get(n) + "队";
  if (int n = TeamOf(game.BattleFleet->BattleTeams, key))
    return "战舰队" + KeldStrConfig::NumCharacterDic.Get(n) + "队";
  return "船坞空闲舰船";
}

std::string KeldStrUtils::GetFleetTeamName(Text capId) {
  return capId.empty() ? "无指挥官的舰队" : KeldConfig::KXSailorCfg.Cell(capId, "name") + "的舰队";
}

std::string KeldStrUtils::GetFleetMoralStr(const PairDataInt& moral) {
  std::string cur = ToText(moral.Cur);
  float rat = moral.GetRat();
  if (rat < 0.3f)
    cur = KeldGameUtils::GetColorStr(cur, "FF0000");
  else if (rat < 1)
    cur = KeldGameUtils::GetColorStr(cur, "F8B000");
  return cur + "/" + ToText(moral.Max);
}

std::string KeldStrUtils::GetFailReasonStr(Text seaId, ExploreFailedType type) {
  std::string sea = KeldConfig::KXMapCfg.Cell(seaId, "name");
  switch (type) {
    case ExploreFailedType::ExploreFailed:
      return "在" + sea + "海域航行时水手弃船";
    case ExploreFailedType::BattleFailed:
      return "在" + sea + "海域交战，被打得全军覆没";
  }
  return "";
}

std::string KeldStrUtils::GetBattleDispatchStr(const BattleTeamDispatchData& dispatchData) {
  return dispatchData.CheckComplete() ? "<color=#00DB00>已抵达</color>"
                                      : ToText(dispatchData.GetRemainDays()) + KeldStrConfig::Day;
}

std::string KeldStrUtils::GetTradeDispatchStr(const TradeTeamDispatchData& dispatchData) {
  return dispatchData.CheckComplete() ? "<color=#00DB00>已完成</color>"
                                      : LongExtend::ToHMS(dispatchData.GetRemainTime());
}

}  // namespace KeldSea
