// What an event of a landing brings to the land teams, or takes from them.
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// The sign of count decides between gain and cost, since every branch that takes an amount adds it
// as it stands. Soldiers are not shared out: AddSoldiersAll gives the count to each team. Food is
// refused with an error line and changes nothing in the party.
static void GetMat(LandExploreTeamData& party, const std::string& matId, int count) {
  tLog::Log(Format("{0}-{1}", matId, count), "获取材料", 3);
  if (matId == KeldConfig::FoodID)
    tLog::LogError("不可获取水粮");
  else if (matId == KeldConfig::MoraleID)
    party.AddMorale(count);
  else if (matId == KeldConfig::SoldierID)
    party.AddSoldiersAll(count);
  else
    party.AddMats(matId, count);
}

// Takes a list such as "a,3;b,-2" and books three of a, then minus two of b, with a hint for each
// entry. "0" stands for no effect, which is also what a slot without a drop holds.
static void GetMats(LandExploreTeamData& party, const std::string& eff) {
  if (eff == "0") return;
  for (auto& entry : Split(eff, ';')) {
    auto pieces = Split(entry, ',');
    // An entry without a comma still gets a second piece, so pieces[1] can be read.
    pieces.resize(2);
    int count = ParseInt(pieces[1]);
    GetMat(party, pieces[0], count);
    std::string name = KeldConfig::KXMatesCfg[pieces[0]].Str("name") + "        ";
    KeldUIManager::FloatingHint(
        count >= 0 ? "获得 " + name + KeldGameUtils::GetColorStr("+" + ToText(count), KeldConfig::PositiveCol)
                   : "消耗 " + name + KeldGameUtils::GetColorNumber(count, false),
        true);
  }
}

void KeldLandCalculator::LandEventEffect(const std::string& exptye, const std::string& eventId,
                                         const std::string& dropId, int choice) {
  auto& party = *KeldPlayerGameData::Me->FleetData->LandTeam;
  auto& etype = KeldConfig::KXLandEventsCfg[exptye][eventId].Str("etype");
  if (etype == KeldConfig::EventChoice) {
    // Choices count from 1: with "a,1;b,-2;c,3" a choice of 2 applies just "b,-2". The other
    // paying kinds apply their whole list and ignore choice.
    auto options = Split(dropId, ';');
    if (choice < 1 || choice > static_cast<int>(options.size()))
      throw ParseError("no option " + ToText(choice));
    GetMats(party, options[choice - 1]);
  } else if (etype == KeldConfig::EventGood || etype == KeldConfig::EventBattle ||
             etype == KeldConfig::EventBoss) {
    GetMats(party, dropId);
  } else if (etype != KeldConfig::EventBad) {  // which only costs the walk
    tLog::LogError("没有处理这个事件效果：" + etype);
  }
}

// Morale is the one reward applied here. The ids 2, 4, 5 and food pass silently without effect,
// and others leave an error line.
void KeldLandCalculator::Effect_301_(LandExploreTeamData& teamData, const std::string& eff) {
  auto reward = Split(eff, ',');
  const std::string& id = reward.at(0);
  if (id == KeldConfig::MoraleID)
    teamData.AddMorale(CutToInt(ParseFloat(reward.at(1))));
  else if (id != "2" && id != "4" && id != "5" && id != KeldConfig::FoodID)
    tLog::LogError("没有处理这个选择奖励类型： " + id);
}

// Reads "cost;gain", each half an "id,amount" pair. Morale is checked before it is paid, so a
// party with 4 that owes 5 gets the message and returns with neither cost nor gain; exactly 5 is
// enough.
void KeldLandCalculator::Effect_403_(LandExploreTeamData& teamData, const std::string& eff) {
  auto halves = Split(eff, ';');
  auto cost = Split(halves.at(0), ','), gain = Split(halves.at(1), ',');
  if (cost.at(0) == KeldConfig::FoodID) tLog::LogError("不可获取水粮");
  if (cost[0] == KeldConfig::MoraleID) {
    int morale = ParseInt(cost.at(1));
    if (teamData.TeamMorale->Cur < morale) return void(KeldUIManager::MessageBox("士气不足", {}, "确认"));
    teamData.AddMorale(-morale);
  }
  GetMat(teamData, gain.at(0), ParseInt(gain.at(1)));
}

}  // namespace KeldSea
