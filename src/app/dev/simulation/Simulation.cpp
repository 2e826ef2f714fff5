#include "app/dev/simulation/Simulation.h"

#include "app/dev/simulation/NewAccount.h"
#include "app/dev/simulation/Steward.h"
#include "config/KeldConfig.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Random.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void Simulation::Begin_(long long now) {
  KeldConfig::LoadKeldConfigs();
  now_ = now;
  TimeTagTools::Clock = [] { return TimeTagTools::TimeTagToDateTime(now_); };
}

Simulation::Simulation(const Json& game) : clock_(TimeTagTools::Clock) {
  Begin_(game["date"].AsLong());
  KeldSaveMgr::PlayerRoleData = game["prdata"];
  KeldPlayerGameData::Load(game["save"], game["prdata"], game["anti"]);
}

Simulation::Simulation(unsigned seed) : clock_(TimeTagTools::Clock) {
  Begin_(TimeTagTools::GetDate_Second(DateTime(2026, 1, 1)));
  Random::Game().Seed(seed);
  KeldSaveMgr::PlayerRoleData = NewAccount();
  KeldGameEvent::NewGame();
  SkippedTutorial::Skip();
}

Simulation::~Simulation() {
  KeldPlayerGameData::Close();
  TimeTagTools::Clock = clock_;
}

void Simulation::Day(const Restraint& restraint) {
  auto& date = *KeldSeaDate::Me;
  if (date.GameLastDays % EveningDays == EveningDays - 1) now_ += Night;
  for (int second = 0; second < KeldSeaDate::DayLong; ++second) {
    ++now_;
    date.UpdateClock();
  }
  date.NextDay();
  Post_();
  Steward::Day(date.GameLastDays, restraint);
  KeldUIManager::Notes.clear();
}

// --- The post

struct Letter {
  const char *title, *text, *item;
};
static constexpr Letter Letters[] = {
    {"村长来信", "咸菜缸开封了，给你留了一坛，随信附上船票钱。船票是给咸菜的，你不用急着回来。",
     R"({"6601": 5000})"},
    {"老榫来信", "船底刮下来的藤壶有三桶，全给你寄去了。开个玩笑，寄的是木头。藤壶我们吃了。",
     R"({"6101": 300})"},
    {"赞贝大王来信",
     "本王新开了汤铺分号，请你来收保护费。不对，是来送保护费。随信附上一点诚意，别说是我给的。",
     R"({"6601": 8000})"},
    {"隔壁大娘来信", "你奶奶窗口那盏灯一直亮着。油钱记在她账上，账本第一页写着：随便记。", R"({"1014": 60})"},
    {"沈棠来信", "炮擦好了。天气不错。没有别的事。又及：左边那门炮好像有点想你。", R"({"6103": 200})"},
    {"学院来信", "院长推翻了地图是平的这一说法，也推翻了墨水瓶。所以这封信有一半是蓝的。", R"({"1011": 5})"},
    {"金不换来信", "上次少找你三枚铜钱，夜里睡不着。现连本带利奉还，利息按天算，零头抹了，抹得我又睡不着。",
     R"({"6102": 200})"},
    {"一封没有署名的信", "信里只有一片海带，和四个字：“楼上，谢谢。”", R"({"1012": 30})"},
};

void Simulation::Post_() {
  Mail.reset();
  auto& today = KeldSeaDate::Me->HMD;
  if (today.Day != 6 || today.Month % 3 != 1) return;
  size_t number = static_cast<size_t>(KeldSeaDate::Me->GameLastDays / 90);
  const Letter& letter = Letters[number % std::size(Letters)];
  Mail.emplace(Json::Object({{"_id", std::to_string(number)},
                             {"title", letter.title},
                             {"text", letter.text},
                             {"item", letter.item},
                             {"read", false}}));
  if (auto rewards = Mail->GetRewards()) KeldGameUtils::GetMats(*rewards, false);
  Mail->Read = true;
}

}  // namespace KeldSea
