#include "app/dev/QuickStart.h"

#include "app/Options.h"
#include "app/dev/Given.h"
#include "app/dev/firstmode/FirstQuickStart.h"
#include "app/dev/simulation/NewAccount.h"
#include "battle/land/LandTrial.h"
#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "engine/scene/Scenes.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldWorldData.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "net/accounts/KeldSaveMgr.h"

using namespace KeldSea;

bool QuickStart::IsWanted(const Options& options) {
  return !(options.sea + options.port + options.battle + options.land).empty();
}

void QuickStart::Begin(const Options& options) {
  Scenes::Root()->Add<GameMain>();
  auto* start = Scenes::Root()->Add<QuickStart>();
  start->sea_ = options.sea.empty() ? "8005" : options.sea;
  start->port_ = options.port;
  start->enemy_ = options.battle;
  start->landBattle_ = options.land;
  (options.land.empty() ? start->skill_ : start->landSkill_) = options.skill;
  start->captains_ = options.captains;
  start->with_ = options.with;
}

// A new game is made behind the intro, long before its first lesson would begin.
class TutorialSkipper : public Component {
  void Update() override {
    if (NewFTUEMgr::me) SkippedTutorial::Skip();
  }
};

void QuickStart::SkipTutorial() {
  Scenes::Root()->Add<GameMain>();
  Scenes::Root()->Add<TutorialSkipper>();
}

void QuickStart::Update() {
  if (!isStarted_ && Global::Main->sceneMgr->CurScene) return Start_();
  if (!skill_.empty() && KeldBattleMain::Me && KeldBattleMain::Me->myShip) KeepReady_();
}

void QuickStart::Start_() {
  isStarted_ = true;
  if (FirstQuickStart::Start(sea_, port_, enemy_, with_)) return;
  NewGame_();
  if (!skill_.empty()) Learn_();
  if (landBattle_.empty() && !captains_.empty()) {
    LandTrial first("v1a1");
    first.Level = std::max(first.Level, ParseInt(LandExploreTools::GetMapDiff(sea_)));
    first.Muster(Split(captains_, ','));
  }
  SimpleCallback fight;
  if (!enemy_.empty()) fight = {this, &QuickStart::Fight_};
  if (!landBattle_.empty()) fight = {this, &QuickStart::FightAshore_};
  if (port_.empty()) return Global::Main->LoadKeldSeaScene({}, [fight](GameSceneBase*) { fight(); });
  auto port = KeldWorldData::me->GetPortData(port_);
  fight ? Global::Main->LoadKeldPortScene(port, {}, fight) : KeldGameEvent::EnterPort(port, false, false);
}

void QuickStart::FightAshore_() {
  auto words = Split(landBattle_, ',');
  LandTrial trial(words[0]);
  if (words.size() > 1) trial.Level = ParseInt(words[1]);
  trial.Muster(captains_.empty() ? std::vector<std::string>() : Split(captains_, ','));
  auto& game = *KeldPlayerGameData::Me;
  if (!landSkill_.empty())
    game.GetMySailorData(game.FleetData->LandTeam->GetTeamCap())->LandSkillAbi =
        std::make_shared<LandSkillAbilityAdata>(landSkill_);
  trial.Enter();
}

void QuickStart::Learn_() {
  auto& game = *KeldPlayerGameData::Me;
  for (auto& ship : game.FleetData->GetShipDatas())
    if (auto captain = game.GetMySailorData(ship->Cap))
      captain->SeaSkillAbi = std::make_shared<SeaSkillAbilityAdata>(skill_);
}

void QuickStart::KeepReady_() {
  auto& battle = *KeldBattleMain::Me;
  battle.Pow.Cur = battle.Pow.SurMax;
  battle.myShip->SetLockLife(true);
  for (auto& skill : battle.myShip->CapSkillList)
    if (skill->State == SkillState::NotReady) skill->CDTimer = skill->SkillCD;
}

// Three ships of war with their captains, at the home port, whose office is high enough to allow them.
static Shared<KeldBattleTeamData> WarFleet() {
  KeldPlayerGameData& game = *KeldPlayerGameData::Me;
  while (KeldGameUtils::FleetShipMaxCount() < 3 || KeldGameUtils::BattleFleetMaxCount() < 1)
    Given::RaiseOffice();
  auto team = std::make_shared<KeldBattleTeamData>();
  team->SetHomePort(KeldConfig::MainPort);
  team->LocationPort = KeldConfig::MainPort;
  game.BattleFleet->SetBattleTeamCount(1);
  game.BattleFleet->SetBattleTeam(0, team);
  int place = 0;
  for (auto [id, captain] : {std::pair{"2204", "8001"}, {"2202", "8003"}, {"2203", "8020"}}) {
    auto ship = Given::Commanded(id, captain, SailorAllotType::BattleFleet);
    ship->SetSailorCount(ship->SailorAmount.Max);
    KeldBattleFleetTools::TeamSetShip(*team, ++place, game.AddShip(ship));
  }
  return team;
}

// Each enemy is met as the game meets it: ports and storms by a war fleet, the story's foes as its battles.
void QuickStart::Fight_() {
  const auto words = Split(enemy_, ',');
  const std::string& id = words[0];
  const SimpleCallback back = [] { KeldSceneTools::LoadingLastScene({}); };
  if (KeldConfig::KXPortCfg.Has(id)) {
    auto port = KeldWorldData::me->GetPortData(id);
    if (id == KeldConfig::MainPort) {  // it is defended
      Given::Siege("f102", id);
      return KeldGameEvent::EnterPortDefendBattle(id, WarFleet(),
                                                  KeldFactionTools::GetSiegeFleetOfPort(id)[0], back, back);
    }
    auto guard = port->Nation == "0" ? nullptr : KeldSeaBattleTools::GetEnemyPortFleet(id);
    return KeldGameEvent::EnterPortBattle(WarFleet(), port, guard, back, back);
  }
  if (KeldConfig::KXStoryBattleCfg.Has(id)) return KeldGameEvent::EnterTaskBattle(id, {}, {});
  int level = words.size() > 1 ? ParseInt(words[1]) : KeldBattleCalculator::CalculatorShipLv(sea_);
  for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg) {
    const Row* row = fleets.Find(id);
    if (!row) continue;
    if (row->Has("mid"))
      return Global::Main->LoadSeaBattle_Monster(kind, std::make_shared<SeaBattleMonsterData>(level, *row),
                                                 back, back);
    auto enemy = std::make_shared<SeaBattleFleetData>(level, *row);
    if (kind == KeldConfig::StormFleet)
      return Global::Main->LoadSeaBattle_WFleet(WarFleet(), kind, enemy, back, back);
    return KeldGameEvent::EnterFleetBattle(kind, enemy, false, {}, {});
  }
  throw ParseError("There is no fleet " + words[0]);
}

void QuickStart::NewGame_() {
  KeldSaveMgr::IsOffline = true;
  KeldSaveMgr::RefreshPlayerRoleData(NewAccount());
  KeldGameEvent::NewGame();
  SkippedTutorial::Skip();
  KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(with_), false);
  if (!port_.empty()) {
    if (!KeldWorldData::me->GetPortData(port_)) throw ParseError("There is no port " + port_);
    sea_ = KeldGameUtils::GetPortMapId(port_);
  }
  auto sea = KeldWorldData::me->GetSeaById(sea_);
  if (!sea) throw ParseError("There is no sea " + sea_);
  KeldGameEvent::BeforEnterSea(sea_);
  for (auto& island : sea->AreaIslands)  // the way out of a port is known once its sea has been seen
    if (!port_.empty() && island->Port == port_)
      KeldWorldData::me->GetPortData(port_)->UpdateExitPos(island->Pos.x, island->Pos.y - 8);
  if (sea == KeldWorldData::me->GetCurSeaData()) return;
  KeldWorldData::me->SetCurSea(sea_);
  for (auto& island : sea->AreaIslands)
    if (!island->Port.empty()) return KeldPlayerGameData::Me->SetPos(island->Pos - Vector2{0, 8});
}
