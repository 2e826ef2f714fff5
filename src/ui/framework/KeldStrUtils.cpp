#include "ui/framework/KeldStrUtils.h"

#include <algorithm>
#include <cstdlib>

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/KeldTradeCalculator.h"

namespace KeldSea {

const Dic<std::string, TextRule> KeldStrUtils::KXTextRuleCfg{{"R", {"R", RuleTextKey_Color, "#FF0000"}},
                                                             {"G", {"G", RuleTextKey_Color, "#00FF00"}},
                                                             {"B", {"B", RuleTextKey_Color, "#0000FF"}}};
const Dic<std::string, std::string> KeldStrUtils::RuleTextDic{{RuleTextKey_Color, RuleText_Color}};

// Tags may stand within tags, and the inner ones count first.
std::string KeldStrUtils::GetRuleStr(Text info) {
  std::vector<std::string> open{""};
  for (char c : info) {
    if (c == '<') open.emplace_back();
    open.back() += c;
    if (c != '>' || open.size() == 1) continue;
    std::string tag = AnlyzeRuleStr(open.back());
    open.pop_back();
    open.back() += tag;
  }
  return Replace(Join(open, ""), " ", "\u3000");  // an ordinary blank would break the line
}

std::string KeldStrUtils::AnlyzeRuleStr(Text str) {
  if (str.size() < 2 || str.front() != '<' || str.back() != '>') return str;
  auto pieces = Split(str.substr(1, str.size() - 2), ' ');
  auto* rule = KXTextRuleCfg.Find(pieces[0]);
  if (!rule || pieces.size() < 2) return str;
  return Format(RuleTextDic.Get(rule->Key), rule->Key, rule->Info, pieces[1]);
}

std::string KeldStrUtils::HighLightStr(Text info) {
  return KeldGameUtils::GetColorStr(info, "FFB100");
}

std::string KeldStrUtils::GetMatInfoStr(const Dic<std::string, int>& mats) {
  std::vector<std::string> texts;
  for (auto& [id, count] : mats) {
    auto* row = KeldConfig::KXMatesCfg.Find(id);
    texts.push_back(KeldGameUtils::GetSimpleNumStr(std::abs(count)) + (row ? row->Str("name") : ""));
  }
  return Join(texts, "，");
}

std::string KeldStrUtils::GetGoodPriceTypeStr(float price) {
  std::string text = Utils::GetPercentStr(price, 0);
  switch (KeldGameUtils::GetGoodsPriceType(price)) {
    case KeldoGoodPriceType::Expensive:
      return KeldGameUtils::GetColorStr(text, KeldConfig::YellowCol);
    case KeldoGoodPriceType::Cheap:
      return KeldGameUtils::GetColorStr(text, KeldConfig::PositiveCol);
    default:
      return text;
  }
}

std::string KeldStrUtils::GetRiskPercentStr(Text seaId) {
  float risk = KeldTradeCalculator::GetMapTradeRisk(seaId);
  return KeldGameUtils::GetColorStr(Utils::GetPercentStr(risk, 0), risk <= 0.2f ? "4794F5" : "E02020");
}

std::string KeldStrUtils::GetMapEventCount(const KeldMapData& mapData, Text eventId) {
  int done = 0, visited = 0;
  for (auto& event : mapData.SeaEvents)
    if (event->ID == eventId) {
      done += event->CheckIsDone();
      visited += event->CheckVisited();
    }
  return ToText(done) + "/" + ToText(visited);
}

}  // namespace KeldSea
