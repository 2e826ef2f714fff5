// The end of a trade run: what the risk took, what the player gets, and who hears of it.
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeason.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

// The bands are tested from the top down and every bound belongs to the band below it: a risk of
// exactly 0.5 is still mid risk, 0.51 is mid-high. The band decides how large a loss can be;
// whether there is one at all is rolled in Account.
void TradeTools::TradeRiskAccount(TradeLineData& line) {
  if (line.Risk > 0.7f)
    TradeHighRiskAccount(line);
  else if (line.Risk > 0.5f)
    TradeMidHighRiskAccount(line);
  else if (line.Risk > 0.2f)
    TradeMidRiskAccount(line);
  else
    TradeLowRiskAccount(line);
}

// The band is set before the roll, so the line carries it even when nothing is lost. The risk
// itself is the chance of a loss: at 0.3 about three runs in ten go on to draw a share between
// least and most.
static void Account(TradeLineData& line, TradeLineRiskType band, float least, float most) {
  line.LineLoss.SetRiskType(band);
  if (!Utils::RandomRealBool(line.Risk)) return;
  if (band == TradeLineRiskType::LowRisk) tLog::Log("随机到了风险", "", 3);
  TradeTools::SetTradeLossGold(line, Random::Game().Range(least, most));
}

void TradeTools::TradeHighRiskAccount(TradeLineData& line) {
  Account(line, TradeLineRiskType::HighRisk, 0.4f, 0.6f);
}
void TradeTools::TradeMidHighRiskAccount(TradeLineData& line) {
  Account(line, TradeLineRiskType::MidHighRisk, 0.25f, 0.4f);
}
void TradeTools::TradeMidRiskAccount(TradeLineData& line) {
  Account(line, TradeLineRiskType::MidRisk, 0.1f, 0.25f);
}
void TradeTools::TradeLowRiskAccount(TradeLineData& line) {
  tLog::Log(line.Risk, "风险", 3);
  Account(line, TradeLineRiskType::LowRisk, 0.05f, 0.08f);
}

// Takes the same share of the price and of the goods, then lets the captain's luck lessen both.
// With a price of 1000, 40 goods, a ratio of 0.5 and a luck of 0.2, the first loss is 500 gold and
// 20 goods, the final one 400 and 16.
void TradeTools::SetTradeLossGold(TradeLineData& line, float ratio) {
  int gold = RoundToInt(static_cast<float>(line.SellPrice) * ratio);
  int goods = RoundToInt(static_cast<float>(line.Count) * ratio);
  auto team = line.TradeTeam();
  // A line without a team, or a team without a captain, has no luck and bears the full loss.
  float luck = team && !team->CapId.empty() ? KeldAbilityCalculator::GetTradeLuckyRat(team->CapId) : 0;
  int goldLoss = RoundToInt((1 - luck) * static_cast<float>(gold));
  int goodsLoss = RoundToInt(static_cast<float>(goods) * (1 - luck));
  tLog::LogGreen(Format("跑商幸运指数为：{0}", luck));
  tLog::LogGreen(Format("初始跑商损失:{0} 最终损失{1}", gold, goldLoss));
  line.LineLoss.SetLoss(goldLoss, goodsLoss);
}

// Here the loss is certain: there is no roll against the risk, and the share is drawn from the
// range of the highest band. The loss has to be set before the log entry, which reads it from the
// line.
void TradeTools::TradeDangerPortAccount(TradeLineData& line) {
  SetTradeLossGold(line, Random::Game().Range(0.4f, 0.6f));
  KeldGameLogsTools::AddLog_TradeFleetAttacked(line.SellPort, line.Goods, line.LineLoss.Loss);
}

// Goes by the loss, not by whether the risk struck: a loss that was rounded to 0 still counts as a
// perfect run.
void TradeTools::SetTradeLogs(const TradeLineData& line, const TradeTeamData& team) {
  if (line.LineLoss.Loss < 1)
    KeldGameLogsTools::AddLog_TradeOverPerfect(line, team);
  else
    KeldGameLogsTools::AddLog_TradeOver(line, team);
}

// Settles the line that starts at buyPort and then lets the caller go on through cb. Without such
// a line nothing happens and cb is not called.
void TradeTools::CompleteTradeTeam(const std::string& buyPort, SimpleCallback cb) {
  auto line = TradeFleetData::me->GetTradeLine(buyPort);
  if (!line) return;
  // The caravan keeps its line until the player has answered the dialog, and must not be paid again
  // meanwhile.
  if (line->IsSettled) return cb();
  // Set ahead of the payments, so that a second call which comes in while they are made already
  // finds the line settled.
  line->IsSettled = 1;

  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXTradeComplete);
  // The loss is rolled first, because the earnings, the goods sold, the logs and the task check
  // below all work on the line as this leaves it.
  TradeRiskAccount(*line);
  int earn = KeldTradeCalculator::GetTradeLineEarn(*line);
  // A run that earned nothing pays no gold, but still counts for the achievement and the season.
  if (earn > 0) KeldGameUtils::GetMat(KeldConfig::GoldID, earn, true);
  if (auto port = KeldWorldData::me->GetPortData(line->SellPort))
    port->TakeInGoods(KeldTradeCalculator::GetTradeSellCount(*line));
  KeldAchieveTools::AchieveCount("trade", 1);
  KeldSeasonTools::AddForceTradeCount(earn);
  if (auto team = line->TradeTeam()) {
    team->SetLastTradeLine(*line);
    SetTradeLogs(*line, *team);
  }
  // cb is handed over here; a true result means that the task manager has taken charge of it.
  // Calling it here as well could then let the caller go on twice.
  bool isTaken = KeldTaskMgr::me->CheckTradeTrigger(
      line->BuyPort, line->SellPort, KeldTradeCalculator::GetTradeLineRealProfit(*line),
      KeldTradeCalculator::GetTradeLineRealProfitRat(*line), line->Risk, cb);
  if (!isTaken) cb();
}

}  // namespace KeldSea
