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

static void GetMats(LandExploreTeamData& party, const std::string& eff) {
  if (eff == "0") return;
  for (auto& entry : Split(eff, ';')) {
    auto pieces = Split(entry, ',');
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

}  // namespace KeldSea
