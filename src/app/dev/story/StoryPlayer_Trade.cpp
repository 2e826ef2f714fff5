// The player's caravans: settled when they have sold, and sent on.
#include <algorithm>

#include "app/dev/story/Glance.h"
#include "app/dev/story/StoryPlayer.h"
#include "config/KeldConfig.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/map/charts/KeldMapPortWidget.h"

namespace KeldSea {

// The same way again, as long as there are goods that he can pay for and they bring what he wants.
static bool IsWorthwhile(const TradeTeamData& team, float profit) {
  if (!team.LastTradeLine) return false;
  auto from = World().GetPortData(team.LastTradeLine->BuyPort),
       to = World().GetPortData(team.LastTradeLine->SellPort);
  return TradeTools::CheckPortSetTrade(from->PortId) && TradeTools::CheckPortTradeConditon(to->PortId) &&
         KeldTradeCalculator::CalculatorPortGoodsCount(*from) > 0 &&
         KeldTradeCalculator::CalculatorMaxBuyCount(*from, KeldGameUtils::GetMatCount(KeldConfig::GoldID),
                                                    &team) > 0 &&
         KeldTradeCalculator::GetTradeDiffRat(*from, *to, &team) >= profit;
}

// A caravan that has sold its goods is settled. Otherwise one that is at home sets out: on its last route, or
// between two ports of one sea that he finds on the chart.
void StoryPlayer::Trade_(float profit) {
  constexpr double Pause = 180;  // before a newcomer looks at the prices again
  auto& teams = Game().TradeFleet->TradeTeams;
  auto isSettled = [](auto& one) {
    return one && one->TeamState == TradeTeamState::DispatchTrade && one->DispatchData->CheckComplete();
  };
  auto isReady = [](auto& one) {
    return one && one->TeamState == TradeTeamState::Stay && TradeTools::CheckTradeTeamWorkable(*one);
  };
  auto isHere = [&](auto& one) {
    return isSettled(one) || (isReady(one) && Time::Real() - refused_ > Pause);
  };
  if (IsNewcomer && std::ranges::none_of(teams, isHere)) return LookRound_();
  if (!BeIn_(KeldGameUtils::IsInPort() && KeldPortMain::me ? KeldGameUtils::GetInPortId()
                                                           : KeldConfig::MainPort) ||
      !BeOutdoors_())
    return;
  route_ = {};
  auto team = std::ranges::find_if(teams, isSettled);
  if (team == teams.end())
    team = std::ranges::find_if(teams, [&](auto& one) { return isReady(one) && IsWorthwhile(*one, profit); });
  if (team == teams.end() && (team = std::ranges::find_if(teams, isReady)) != teams.end()) {
    route_ = Steward::BestRoute(**team, [&](const TradeRoute& route) {
      return route.From->PortMap == route.To->PortMap &&
             KeldTradeCalculator::GetTradeDiffRat(*route.From, *route.To, team->get()) >= profit;
    });
    if (!route_.From) team = teams.end();
  }
  doing_ = "waiting for a caravan";
  if (team == teams.end()) return refused_ = Time::Real(), Wait_(600);
  doing_ = "looking for the caravan's line";
  std::string line = "TradeInfoWidget[" + std::to_string(team - teams.begin() + 1) + "]";
  if (Seen::ByPath(line).empty())
    Press_("TradeWidget/root/Simple/Icon");
  else if (!Press_(line + "/Detail"))
    Press_(line + "/IconInfo");
  busyAt_ = Time::Real();
}

// From the talk about the way to the chart, there to the sea and to both ports.
bool StoryPlayer::Chart_(const Glance& glance) {
  if (!route_.From) return false;
  if (Press_(glance.Any({"\"更换商路", "\"设置商路", "BizControl/root/Buttons/OkBtn"}))) return true;
  if (glance.Any({"/background_btn", "\"确认贸易"})) return false;
  const auto& port = Seen::ByText("请选择目的地").empty() ? route_.From : route_.To;
  for (Object* shown : Seen::ByPath("PortWidget"))
    if (auto* widget = shown->Get<KeldMapPortWidget>(); widget && widget->PortData == port) {
      if (!Seen::Usable(shown)) Seen::ScrollTo(shown);
      return Press_(shown);
    }
  const Row& sea = KeldConfig::KXMapCfg[port->PortMap];
  return Press_(sea.Str("area") + "/" + sea.Str("part"));
}

}  // namespace KeldSea
