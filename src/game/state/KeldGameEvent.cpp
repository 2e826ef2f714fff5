// New game, load, save, and the ways out of a game.
#include "game/state/KeldGameEvent.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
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
  const Json& scene = KeldSaveMgr::LastSaveJson["scene"];
  if (scene.Str("name", "") == SceneMgr::KeldPortScene)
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
    KeldUIManager::SystemMessageBox("招募可能没存上，游戏得关一下。\n再打开时，会从最近的存档继续。",
                                    Loop::End);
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

void Hooks::OnSceneBroken() {
  KeldSea::KeldGameEvent::BackToLogin();
  KeldSea::KeldUIManager::SystemMessageBox("游戏出了差错，无法进入这里。已有的存档没有变动。");
}
