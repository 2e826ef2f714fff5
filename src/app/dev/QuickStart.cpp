#include "app/dev/QuickStart.h"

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

void QuickStart::Sail(const std::string& sea, const std::string& enemy, const std::string& skill,
                      const std::string& captains) {
  Scenes::Root()->Add<GameMain>();
  auto* start = Scenes::Root()->Add<QuickStart>();
  start->sea_ = sea.empty() ? "8005" : sea;
  start->enemy_ = enemy;
  start->skill_ = skill;
  start->captains_ = captains;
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

void QuickStart::Land(const std::string& port, const std::string& captains) {
  Scenes::Root()->Add<GameMain>();
  auto* start = Scenes::Root()->Add<QuickStart>();
  start->port_ = port;
  start->captains_ = captains;
}

void QuickStart::FightAshore(const std::string& battle, const std::string& captains,
                             const std::string& skill) {
  Scenes::Root()->Add<GameMain>();
  auto* start = Scenes::Root()->Add<QuickStart>();
  start->sea_ = "8005";
  start->landBattle_ = battle;
  start->captains_ = captains;
  start->landSkill_ = skill;
}

// As soon as the first scene is there.
void QuickStart::Update() {
  if (isStarted_) {
    if (KeldBattleMain::Me && KeldBattleMain::Me->myShip) Load_();
    return;
  }
  if (!Global::Main->sceneMgr->CurScene) return;
  isStarted_ = true;
  if (skill_.empty()) SetEnabled(false);
  if (FirstQuickStart::Start(sea_, port_, enemy_, With)) return;
  NewGame_();
  if (!skill_.empty()) Learn_();
  if (landBattle_.empty() && !captains_.empty()) {
    LandTrial first("v1a1");
    first.Level = std::max(first.Level, ParseInt(LandExploreTools::GetMapDiff(sea_)));
    first.Muster(Split(captains_, ','));
  }
  if (!port_.empty()) return KeldGameEvent::EnterPort(KeldWorldData::me->GetPortData(port_), false, false);
  if (!landBattle_.empty())
    return Global::Main->LoadKeldSeaScene({}, {this, [this](GameSceneBase*) { FightAshore_(); }});
  Global::Main->LoadKeldSeaScene({}, enemy_.empty()
                                         ? SceneLoadCallback()
                                         : SceneLoadCallback(this, [this](GameSceneBase*) { Fight_(); }));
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

void QuickStart::Load_() {
  auto& battle = *KeldBattleMain::Me;
  battle.Pow.Cur = battle.Pow.SurMax;
  battle.myShip->SetLockLife(true);
  for (auto& skill : battle.myShip->CapSkillList)
    if (skill->State == SkillState::NotReady) skill->CDTimer = skill->SkillCD;
}

// Three ships of war with their captains, at the home port.
static Shared<KeldBattleTeamData> WarFleet() {
  KeldPlayerGameData& game = *KeldPlayerGameData::Me;
  auto team = std::make_shared<KeldBattleTeamData>();
  team->SetMaxShipCount(8);
  team->SetHomePort(KeldConfig::MainPort);
  team->LocationPort = KeldConfig::MainPort;
  game.BattleFleet->SetBattleTeamCount(1);
  game.BattleFleet->SetBattleTeam(0, team);
  int place = 0;
  for (auto [id, captain] : {std::pair{"2204", "8001"}, {"2202", "8003"}, {"2203", "8020"}}) {
    auto ship = std::make_shared<KeldShipData>(id);
    game.GainCap(captain);
    game.GetMySailorData(captain)->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
    ship->SetCap(captain);
    ship->BuildData();
    ship->Repair();
    ship->SetSailorCount(ship->SailorAmount.Max);
    KeldBattleFleetTools::TeamSetShip(*team, ++place, game.AddShip(ship));
  }
  return team;
}

void QuickStart::Fight_() {
  auto words = Split(enemy_, ',');
  auto port = KeldConfig::KXPortCfg.Has(words[0]) ? KeldWorldData::me->GetPortData(words[0]) : nullptr;
  if (port)
    return KeldGameEvent::EnterPortBattle(
        WarFleet(), port, KeldSeaBattleTools::GetEnemyPortFleet(words[0]),
        [] { KeldSceneTools::LoadingLastScene({}); }, [] { KeldSceneTools::LoadingLastScene({}); });
  int level = words.size() > 1 ? ParseInt(words[1]) : KeldBattleCalculator::CalculatorShipLv(sea_);
  for (auto& [kind, fleets] : KeldConfig::KXNpcFleetCfg) {
    const Row* row = fleets.Find(words[0]);
    if (!row) continue;
    if (!row->Has("mid"))
      return KeldGameEvent::EnterFleetBattle(kind, std::make_shared<SeaBattleFleetData>(level, *row), false,
                                             {}, {});
    return Global::Main->LoadSeaBattle_Monster(
        kind, std::make_shared<SeaBattleMonsterData>(level, *row),
        [] { KeldSceneTools::LoadingLastScene({}); }, [] { KeldSceneTools::LoadingLastScene({}); });
  }
  throw ParseError("There is no fleet " + words[0]);
}

void QuickStart::NewGame_() {
  KeldSaveMgr::IsOffline = true;
  KeldSaveMgr::RefreshPlayerRoleData(NewAccount());
  KeldGameEvent::NewGame();
  SkippedTutorial::Skip();
  KeldGameUtils::GetMats(KeldGameUtils::GetMatsDic(With), false);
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
