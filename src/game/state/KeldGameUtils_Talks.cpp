// Lines of talk from the tables, with the people that a placeholder stands for.
#include "config/KeldConfig.h"
#include "engine/base/Random.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

using Line = KeldNpcTalkStruct;
using Talks = KeldGameUtils::Talks;

static Line SpokenBy(const Line& line, const std::string& sailorId) {
  auto& row = KeldConfig::KXSailorCfg[sailorId.empty() ? KeldConfig::DefaultCap : sailorId];
  return line.ChangeNameIcon(row.Str("icon"), row.Str("name"));
}

static std::string FleetCaptain() {
  return KeldPlayerGameData::Me->FleetData->GetFleetCap();
}

template <class T>
static const T& At(const std::vector<T>& list, size_t at) {
  static const T none;
  return at < list.size() ? list[at] : none;
}

static Talks Lines(const Table& table, const std::string& talkId) {
  Talks lines;
  auto* row = table.Find(talkId);
  if (!row) return lines;
  auto& messages = row->Texts("message");
  for (size_t i = 0; i < messages.size(); ++i)
    lines.push_back(KeldGameUtils::SimpleTalk(At(row->Texts("name"), i), At(row->Texts("icon"), i),
                                              messages[i], At(row->Texts("part"), i)));
  return lines;
}

static Talks MainRoles(Talks lines) {
  static const Dic<std::string, std::string> roles{{"[mainrole0]", KeldConfig::MainRole0},
                                                   {"[mainrole1]", KeldConfig::MainRole1},
                                                   {"[mainrole2]", KeldConfig::MainRole2}};
  for (auto& line : lines)
    if (auto* sailorId = roles.Find(line.icon)) line = SpokenBy(line, *sailorId);
  return lines;
}

// A line of a fleet's captain; the fleet is named by a letter.
static Line Captain(const Line& line, const std::string& fleet, const std::string& sailorId) {
  bool isHis = line.name == "[" + fleet + "capname]" || line.icon == "[" + fleet + "cap]";
  return isHis ? SpokenBy(line, sailorId) : line;
}

static Talks Captain(Talks lines, const std::string& fleet, const std::string& sailorId) {
  for (auto& line : lines) line = Captain(line, fleet, sailorId);
  return lines;
}

Line KeldGameUtils::SimpleTalk(const std::string& name, const std::string& icon, const std::string& text,
                               const std::string& part) {
  return {KeldStrUtils::GetRuleStr(text), part, name, icon};
}

Talks KeldGameUtils::GetKXTalks(const std::string& talkId) {
  Talks lines = Lines(KeldConfig::KXEventChatCfg, talkId);
  for (auto& line : lines)
    if (line.icon == "[cap]") line = SpokenBy(line, FleetCaptain());
  return lines;
}

Line KeldGameUtils::GetKXNpcTalk(const std::string& talkId) {
  auto& row = KeldConfig::KXNpcChatCfg[talkId];
  auto messages = row.Texts("message");
  std::erase(messages, "null");
  std::string message = messages.empty() ? "" : Random::Game().OneOf(messages);
  Line line = SimpleTalk(row.Str("name"), row.Str("icon"), message, "");
  return line.name == "[capname]" ? SpokenBy(line, FleetCaptain()) : line;
}

Talks KeldGameUtils::GetTradeTeamTlakLs(const std::string& talkId, const TradeTeamData& team) {
  return Captain(GetKXTalks(talkId), "t", team.CapId);
}
Line KeldGameUtils::GetTradeTeamTalk(const std::string& talkId, const TradeTeamData& team) {
  return Captain(GetKXNpcTalk(talkId), "t", team.CapId);
}
Talks KeldGameUtils::GetBattleTeamTlakLs(const std::string& talkId, const KeldBattleTeamData& team) {
  return Captain(GetKXTalks(talkId), "w", team.GetFleetCap());
}
Line KeldGameUtils::GetBattleTeamTalk(const std::string& talkId, const KeldBattleTeamData& team) {
  return Captain(GetKXNpcTalk(talkId), "w", team.GetFleetCap());
}

Talks KeldGameUtils::GetFtueTalks(const std::string& talkId) {
  return Lines(KeldConfig::KXFtueChatCfg, talkId);
}
Talks KeldGameUtils::GetTaskTalks(const std::string& talkId) {
  return WithSights(Lines(KeldConfig::KXStoryChatCfg, talkId), "Prefab/KeldSeaMod/UI/Sights", talkId);
}
Talks KeldGameUtils::GetSideTaskTalks(const std::string& talkId) {
  return MainRoles(Lines(KeldConfig::KXSideStoryChatCfg, talkId));
}
Talks KeldGameUtils::GetMainRoleTalks(const std::string& talkId) {
  return MainRoles(Lines(KeldConfig::KXMainRoleChatCfg, talkId));
}

std::string KeldGameUtils::GetRandomNpcPao(const std::string& talkId) {
  auto* texts = KeldConfig::KXPaoChatCfg.Find(talkId);
  if (!texts || texts->empty()) return "";
  return Random::Game().OneOf(*texts);
}

}  // namespace KeldSea
