// New game, load, save, and the ways out of a game.
#include "game/state/KeldGameEvent.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/FTUEStepData.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "net/accounts/KeldLoginMgr.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// Behind the cover of the intro, which has loaded already.
void KeldGameEvent::NewGame() {
  KeldPlayerGameData::New(KeldSaveMgr::PlayerRoleData);
  KeldPlayerGameData::Me->SetPos(KeldConfig::PlayerStartPos);
  if (IsTutorialDone) FinishTutorial_();
}

// The home village has become the player's port, the second village is being built, the story is open.
void KeldGameEvent::FinishTutorial_() {
  auto& tutorial = *NewFTUEMgr::me;
  if (tutorial.GetFTUEState(NewFTUEMgr::Step018) == TaskState::Done) return;
  for (auto& [id, step] : tutorial.FtueStepDic) step->State = TaskState::Done;
  for (auto& [part, isOpen] : tutorial.UIOpenStateDic) isOpen = 1;
  KeldTaskMgr::me->UnlockTask();
  KeldPlayerGameData::Me->FleetData->UpdateStartSailorCount();
  auto home = KeldGameUtils::GetMainPortData(), village = KeldWorldData::me->GetPortData("7017");
  if (!home->CheckBuildComplete()) {
    home->SetBuild();
    home->SetNation(KeldForceData::Me->Nation);
    KeldForceData::Me->BuildData();
  }
  if (!village->CheckBuildComplete()) village->OpenBuild();
  BeforEnterSea(home->PortMap);  // its lessons have led out of a port: pirates and crates are about
}

// The lesson of the war fleets: two captains, two ships of war, ready at home, and the pirates' den on the
// chart.
void KeldGameEvent::TakeLesson(const std::string& step) {
  auto& game = *KeldPlayerGameData::Me;
  auto& teams = game.BattleFleet->BattleTeams;
  if (!IsTutorialDone || step != NewFTUEMgr::Step029 || teams.empty()) return;
  auto den = KeldWorldData::me->GetPortData("7025");
  den->SetVisited();
  if (auto sea = KeldWorldData::me->GetSeaById(den->PortMap); !sea->CheckVisited()) {
    sea->Visited();
    KeldAchieveTools::AchieveCount("findsea", 1);
  }
  auto team = teams[0];
  if (!team) {
    team = std::make_shared<KeldBattleTeamData>();
    team->SetHomePort(KeldConfig::MainPort);
    team->LocationPort = KeldConfig::MainPort;
    game.BattleFleet->SetBattleTeam(0, team);
  }
  for (const char* captain : {"8020", "8048"}) {
    bool isNew = !game.PlayerRoleData->CheckOwnSailor(captain);
    game.GainCap(captain);
    auto ship = std::make_shared<KeldShipData>("2204");
    int key = game.AddShip(ship);
    KeldUIManager::FloatingHint(KeldConfig::KXSailorCfg[captain].Str("name") + " 带着一艘战舰来报到");
    if (!isNew || key == 0 || team->GetShipCount() >= team->MaxShipCount) continue;
    ship->SetCap(captain);
    game.GetMySailorData(captain)->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
    ship->BuildData();
    ship->Repair();
    ship->SetSailorCount(ship->SailorAmount.Max);
    int place = 1;
    while (team->ShipDataDic.Get(place) != 0) ++place;
    KeldBattleFleetTools::TeamSetShip(*team, place, key);
  }
}

void KeldGameEvent::LoadFirstSea() {
  Global::Main->LoadKeldSeaScene({}, [](GameSceneBase*) { NewFTUEMgr::me->Trigger_NewGame(); });
}

// A save that cannot be read stays on the server as it is: the player learns which part is damaged and is
// back at the login screen.
void KeldGameEvent::Load() {
  try {
    KeldPlayerGameData::Load(KeldSaveMgr::LastSaveJson, KeldSaveMgr::PlayerRoleData, KeldSaveMgr::AntiJson);
  } catch (const ParseError& error) {
    tLog::LogError(std::string("存档损坏：") + error.what());
    return KeldUIManager::SystemMessageBox(Format(DamagedSaveHint, error.what()), BackToLogin);
  }
  if (IsTutorialDone) FinishTutorial_();
  const Json& scene = KeldSaveMgr::LastSaveJson["scene"];
  if (scene.Str("name", "") == "KeldPortScene")
    if (auto port = KeldWorldData::me->GetPortData(scene.Str("portid", "")))
      return EnterPort(port, true, false);
  Global::Main->LoadKeldSeaScene({}, {});  // also for a save that names no place
}

void KeldGameEvent::Save(SimpleCallback onSuccess, SimpleCallback onFailed) {
  if (!onFailed) onFailed = [] { KeldUIManager::MessageBox(SaveFailedHint); };
  KeldSaveMgr::NetSave(std::move(onSuccess), std::move(onFailed));
}

// A paid draw that cannot be stored ends the game: the next start goes on from the last save.
void KeldGameEvent::DrawSailorSave(SimpleCallback onsuccess) {
  KeldSaveMgr::NetSave(std::move(onsuccess), [] {
    tLog::Log("抽卡存档失败，退出游戏");
    Loop::Quit();
  });
}

void KeldGameEvent::BackToLogin() {
  Global::Main->LoadLoginScene();
  if (KeldUIManager::CurSecenUI) KeldUIManager::CurSecenUI->Clear();
}

void KeldGameEvent::GameLogOut() {
  if (KeldPlayerGameData::Me) KeldPlayerGameData::Me->OnDestroy();
  LogOut();
}

void KeldGameEvent::LogOut() {
  KeldLoginMgr::LogOut();
  Loop::Quit();
}

// --- What the other sources share

void KeldGameEvent::Sound_(SoundKey sound) {
  if (Global::Main) Global::Main->soundMgr->PlaySound(sound);
}

void KeldGameEvent::Fame_(const std::string& deed, bool isShow) {
  KeldGameUtils::GetMat(KeldConfig::FameID, KeldConfig::KXFame[deed].AsInt(), isShow);
}

}  // namespace KeldSea
