#include "app/dev/simulation/Chronicle.h"

#include <algorithm>
#include <utility>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/WorldEventBase.h"
#include "game/faction/WorldEventMgr.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldSeason.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldGameLogsData.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

// Texts for panels, without their colours.
static std::string Plain(const std::string& text) {
  std::string plain;
  bool isTag = false;
  for (char c : text) {
    if (c == '<') isTag = true;
    if (!isTag) plain += c;
    if (c == '>') isTag = false;
  }
  return plain;
}

static std::string Nation(const std::string& id) {
  return id == KeldConfig::NationNon ? "无主" : KeldConfig::KXFactionCfg[id].Str("fname");
}

// Padded for columns: a Chinese character is as wide as two others.
static std::string Column(const std::string& text, int width) {
  int used = 0;
  for (unsigned char c : text) used += c < 0x80 ? 1 : c >= 0xC0 ? 2 : 0;
  return text + std::string(static_cast<size_t>(std::max(1, width - used)), ' ');
}

Chronicle::Chronicle(std::ostream& out) : out_(out) {
  for (auto& port : World().GetAllPorts()) owners_.Set(port->PortId, port->Nation);
  for (auto& [id, sea] : World().WorldMapDic) seas_.Set(id, sea->GetMapNation());
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions) powers_.insert(id);
  task_ = KeldTaskMgr::me->GetCurMainTaskId();
  rank_ = KeldPlayerAchieveData::me->CurAchieve;
  gold_ = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
}

void Chronicle::Tell_(const std::string& line) {
  auto& today = KeldSeaDate::Me->HMD;
  std::string date = ToText(today.Month) + "月" + ToText(today.Day) + "日";
  lines_.push_back(Column(date == date_ ? "" : date, 10) + Plain(line));
  date_ = date;
}

void Chronicle::TellSome_(const std::string& kind, int most, const std::string& line) {
  if (told_[kind]++ < most) Tell_(line);
}

void Chronicle::Day() {
  Events_();
  Powers_();
  Diary_();
  Ports_();
  Story_();
}

void Chronicle::Letter(const std::string& title, const std::string& text) {
  if (known_.insert(title + text).second) Tell_("〔" + title + "〕" + text);
}

// --- What happens in the world

void Chronicle::Events_() {
  std::string today = TimeTagTools::GetYMDTime_History();
  for (auto& [id, row] : KeldConfig::KXHistoryCfg)
    if (row.Str("date") == today) Tell_("【" + row.Str("title") + "】" + row.Str("text1") + row.Str("text2"));
  for (auto& [id, event] : World().WorldEventManager->AllEventsDic) {
    if (event->TriggerCount == events_[id]) continue;
    events_[id] = event->TriggerCount;
    auto* tip = KeldConfig::KXEventTipCfg.Find(event->EventCfg().Str("tip"));
    if (tip) Tell_("【" + event->EventCfg().Str("name") + "】" + tip->Str("text1") + tip->Str("text2"));
  }
}

void Chronicle::Powers_() {
  std::set<std::string> now;
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions) now.insert(id);
  for (auto& id : now)
    if (!powers_.count(id)) Tell_(Nation(id) + "来到这片海上。");
  for (auto& id : powers_)
    if (!now.count(id))
      Tell_(Nation(id) + "不复存在。" +
            (KeldConfig::KXFactionCfg[id].Str("lossinfo") == "0"
                 ? ""
                 : KeldConfig::KXFactionCfg[id].Str("lossinfo")));
  powers_ = now;
}

void Chronicle::Ports_() {
  const std::string& mine = KeldForceData::Me->Nation;
  for (auto& port : World().GetAllPorts()) {
    std::string& old = owners_[port->PortId];
    if (old == port->Nation) continue;
    ++changes_;
    ++moves_[old].lost;
    ++moves_[port->Nation].taken;
    std::string place = KeldConfig::KXMapCfg[port->PortMap].Str("name") + "的" + port->Name;
    if (port->Nation == mine)
      Tell_(place + "加入了" + Nation(mine) + "。");
    else if (port->Nation == KeldConfig::NationNon)
      Tell_(place + "降下了" + Nation(old) + "的旗。");
    else if (old != KeldConfig::NationNon && old != mine && port->Nation != KeldConfig::NationNon)
      TellSome_("war" + port->Nation + old, 2,
                Nation(port->Nation) + "从" + Nation(old) + "手中夺下" + place + "。");
    old = port->Nation;
  }
  for (auto& [id, sea] : World().WorldMapDic) {
    std::string nation = sea->GetMapNation();
    if (nation != seas_[id] && !nation.empty() && nation != KeldConfig::NationNon)
      TellSome_("sea" + nation, 3,
                KeldConfig::KXMapCfg[id].Str("name") + "全境挂上了" + Nation(nation) + "的旗。");
    seas_[id] = nation;
  }
}

// --- What the player's diary says. Each kind is told at length once, after that so many times a year in
// short.
void Chronicle::Diary_() {
  static const std::map<std::string, int> kinds = {
      {"d1001", 1}, {"d1002", 0}, {"d1003", 9}, {"d1004", 2}, {"d1006", 0}, {"d1007", 0},
      {"d1008", 0}, {"d1010", 0}, {"d1011", 0}, {"d1018", 2}, {"d1020", 0}, {"d1021", 4},
      {"d1022", 3}, {"d1023", 9}, {"d1029", 1}, {"d1030", 0}, {"d1032", 2}, {"d1033", 2},
      {"d1034", 2}, {"d1035", 2}, {"d1036", 2}, {"d1037", 5}, {"d1039", 3}, {"d1043", 0}};
  auto& entries = KeldPlayerGameData::Me->GameLogs->GameLogs;
  auto next = std::find(entries.begin(), entries.end(), lastEntry_);
  for (next = next == entries.end() ? entries.begin() : next + 1; next != entries.end(); ++next) {
    auto& entry = **next;
    sieges_ += entry.ID == "d1036" || entry.ID == "d1022";
    trades_ += entry.ID == "d1010" || entry.ID == "d1011";
    auto kind = kinds.find(entry.ID);
    if (kind == kinds.end()) continue;
    if (known_.insert(entry.ID).second)
      Tell_(entry.GetDetailInfo());
    else
      TellSome_(entry.ID, kind->second, entry.GetIntroInfo());
  }
  if (!entries.empty()) lastEntry_ = entries.back();
}

void Chronicle::Story_() {
  auto& story = *KeldTaskMgr::me;
  if (std::string now = story.GetCurMainTaskId(); now != task_) {
    tales_.push_back("《" + KeldConfig::KXMainTaskCfg[task_].Str("title") + "》");
    task_ = now;
  }
  auto& seasons = *KeldPlayerGameData::Me->SeasonMgr;
  if (seasons.CurStage != season_) seasons_.push_back(seasons.CurSeasonData->TradeCount);
  season_ = seasons.CurStage;
  if (auto& rank = KeldPlayerAchieveData::me->CurAchieve; rank != rank_) {
    rank_ = rank;
    Tell_("从今天起，大家叫他“" + KeldConfig::KXRankCfg[rank].Str("title") + "”。");
  }
}

// --- The year

void Chronicle::Year() {
  int year = KeldSeaDate::Me->HMD.Year - 1;
  out_ << "\n―――― " << year << "年 ――――\n\n";
  for (auto& line : lines_) out_ << line << "\n";
  if (!tales_.empty()) {
    out_ << "\n这一年的故事：";
    for (auto& tale : tales_) out_ << tale;
    out_ << "\n";
  }
  Figures_();
  lines_.clear();
  tales_.clear();
  seasons_.clear();
  told_.clear();
  moves_.Clear();
  changes_ = sieges_ = trades_ = 0;
  date_.clear();
}

// The next fleet that the story sends against the player, with its power beside that of his own.
static std::string NextStoryFoe() {
  std::string id = KeldTaskMgr::me->GetCurMainTaskId();
  for (std::string last; id != last; last = std::exchange(id, KeldConfig::KXMainTaskCfg[id].Str("nexttask")))
    for (auto& gift : Split(KeldConfig::KXMainTaskCfg[id].Str("reward"), '/')) {
      if (!gift.starts_with("5,")) continue;
      auto& battle = KeldConfig::KXStoryBattleCfg[gift.substr(2)];
      if (battle.Str("enemyType") != "4") continue;
      auto& foe = KeldConfig::KXNpcFleetCfg["4"][battle.Str("enemyfleet")];
      return Format("{0} {1}，我们 {2}", foe.Str("name"),
                    KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(foe.Int("lv"), foe)),
                    KeldFleetCaculator::CalculateFleetPower(*KeldPlayerGameData::Me->FleetData));
    }
  return "没有了";
}

void Chronicle::Figures_() {
  auto number = [](int n) { return KeldGameUtils::GetSimpleNumStr(n); };
  out_ << "\n"
       << Column("势力", 14) << Column("港口", 8) << Column("得", 6) << Column("失", 6) << Column("国力", 10)
       << Column("舰队", 8) << "对我们\n";
  std::vector<std::string> nations{KeldForceData::Me->Nation};
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions) nations.push_back(id);
  nations.push_back(KeldConfig::NationNon);
  for (auto& id : nations) {
    auto faction = FactionManager::me->WorldNpcFactions.Get(id);
    auto ports = World().GetNationPorts(id, true);
    Power move = moves_.Get(id);
    out_ << Column(Nation(id), 14) << Column(std::to_string(ports.size()), 8) << Column(ToText(move.taken), 6)
         << Column(ToText(move.lost), 6)
         << Column(number(KeldFactionTools::CalculatorFactionValue(ports)), 10)
         << (faction ? Column(std::to_string(faction->LiveWarFleet.Count()), 8) + ToText(faction->RelationNum)
                     : "")
         << "\n";
  }

  auto& game = *KeldPlayerGameData::Me;
  int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID), treasures = 0, chaos = 0, villages = 0;
  float price = 0;
  for (auto& port : World().GetAllPorts()) {
    treasures += !port->TreasureEmpty();
    chaos += port->CheckDisorder();
    villages += !port->CheckBuildComplete() && !port->CheckExploreComplete();
    price += port->GoodsPriceOffset;
  }
  out_ << "\n易手的港口 " << changes_ << "，围城 " << sieges_ << "，动乱中 " << chaos << "；待售宝物 "
       << treasures << "，货价 " << RoundToInt(100 * price / static_cast<float>(World().GetAllPortCount()))
       << "%\n";
  out_ << KeldConfig::KXRankCfg[rank_].Str("title") << "：金币 " << number(gold) << "（"
       << (gold >= gold_ ? "+" : "") << number(gold - gold_) << "），声望 " << KeldForceData::Me->Fame.Cur
       << "，船 " << game.AllMyShips.Count() << "，海员 " << game.GetAllSailors().size() << "，到过港口 "
       << World().GetVisitedPortCount() << "/" << World().GetAllPortCount() << "\n";
  out_ << "还没探索的村庄 " << villages << "；故事里的下一个对手：" << NextStoryFoe() << "\n";
  out_ << "跑商 " << trades_ << " 趟，四季进账";
  for (int earned : seasons_) out_ << " " << number(earned);
  out_ << "\n";
  gold_ = gold;
}

}  // namespace KeldSea
