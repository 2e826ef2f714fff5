#include "battle/land/LandTrial.h"

#include <algorithm>

#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleMods.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/KeldScene.h"
#include "game/state/TheGame.h"

namespace KeldSea {

namespace {

// The nine steps of the way, each with a level between that of its villages and that of its ruins.
struct StepAshore {
  char letter;
  int level, teams;
};
constexpr StepAshore StepsAshore[] = {{'a', 4, 1},  {'b', 8, 2},  {'d', 12, 2}, {'c', 17, 3}, {'e', 22, 3},
                                      {'f', 28, 4}, {'g', 33, 4}, {'h', 39, 5}, {'i', 46, 5}};

void RaiseTo(KeldSailorData& captain, int level) {
  while (captain.lv < level) {
    if (captain.CanLevelUp())
      captain.LevelUp();
    else if (captain.CanStarUp())
      captain.StarUp();
    else
      break;
  }
  const KeldSailorData::Ability skills[] = {captain.LandTroopAbi, captain.LandSkillAbi};
  for (auto& skill : skills)
    while (skill && skill->CanLevelUp()) captain.LvUpSkillAbility(skill);
}

void GiveShip(const std::string& captain) {
  if (std::ranges::count(MyFleet().Caps, captain)) return;
  auto ship = std::make_shared<KeldShipData>("2111");
  MyFleet().SetMaxShipCount(8);
  MyFleet().SetShipFormation(Game().AddShip(ship), MyFleet().GetEmptyShipPos());
  MyFleet().AddCap(ship, captain);
  ship->BuildData();
  ship->Repair();
}

void BackFromTrial() {
  MyFleet().LandTeamAccount();
  KeldSceneTools::LoadingLastScene({});
}

}  // namespace

LandTrial::LandTrial(const std::string& battleId) : BattleId(battleId) {
  if (const Row* task = KeldConfig::KXLandTaskBattleCfg.Find(battleId)) {
    Level = task->Int("level");
    for (const StepAshore& step : StepsAshore)
      if (step.level <= Level + 1) Teams = step.teams;
    return;
  }
  for (auto& [type, bank] : KeldConfig::KXLandBattleCfg) {
    const Row* row = bank.Find(battleId);
    if (!row) continue;
    const bool isInland = row->Has("level");
    const std::string& key = row->Str(isInland ? "level" : "bank");  // "3bx", "3m2": teams, then the step
    auto* step = isInland ? std::ranges::find(StepsAshore, key.at(1), &StepAshore::letter)
                          : StepsAshore + (key.at(2) - '1');
    if (step < StepsAshore || step >= std::end(StepsAshore)) break;
    ExploreType = type;
    Level = step->level;
    Teams = key[0] - '0';
    IsBoss = row->Str("type") == KeldConfig::EventBoss;
    return;
  }
  throw ParseError("There is no land battle " + battleId);
}

void LandTrial::Muster(std::vector<std::string> captains) const {
  if (captains.empty()) {
    captains = {"8070", "8001", "8003", "8073", "8069", "8022"};
    captains.resize(static_cast<size_t>(Teams));
  }
  std::vector<LandExploreTeamData::Team> teams;
  for (const std::string& captain : captains) {
    if (!Game().PlayerRoleData->CheckOwnSailor(captain)) Game().GainCap(captain);
    RaiseTo(*Game().GetMySailorData(captain), Level);
    GiveShip(captain);
    teams.emplace_back(std::make_shared<LandExploreBattleTeam>(captain))->Reset();
  }
  MyFleet().SetMaxShipCount(std::max(MyFleet().GetMaxShipCount(), MyFleet().GetShipOnCount()));
  MyFleet().SetMaxSailor();
  MyFleet().LandTeam->ClearAll();
  MyFleet().LandTeam->InitBattleTeams(teams);
}

void LandTrial::Enter() const {
  auto open = [trial = *this](GameSceneBase* root) {
    auto* scene = dynamic_cast<LandBattleScene*>(root);
    if (!scene) return;
    const auto mod = trial.ExploreType.empty() ? LandBattleMod::TaskBattle : LandBattleMod::LandExplore;
    LandBattleMain* battle = &scene->NewMain();
    battle->Open(mod, trial.ExploreType, trial.BattleId, trial.Level, trial.IsBoss);
    if (mod == LandBattleMod::LandExplore)  // there is no landing to go on with
      battle->BattleMod_ = std::make_shared<LandBattleMod_SeaEvents>(LandBattleMod::SeaEvent, battle);
    battle->BattleMod_->WinCb = battle->BattleMod_->LossCb = &BackFromTrial;
  };
  Global::Main->LoadLandBattleScene(open, {});
}

}  // namespace KeldSea
