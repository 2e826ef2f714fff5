#include "net/screens/KeldLoginUI.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "firstmode/panels/SaveLoadPanels.h"
#include "game/state/KeldGameEvent.h"
#include "net/accounts/DetecAddiction.h"
#include "net/accounts/KeldLoginCfg.h"
#include "net/accounts/KeldLoginMgr.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/channels/AndroidLoginChannel.h"
#include "net/channels/KeldAndroidLogin.h"
#include "net/channels/KeldDebugLogin.h"
#include "net/channels/TapTapMgr.h"
#include "net/screens/KeldAgreementPanel.h"
#include "net/screens/KeldLoginSelectPanel.h"
#include "net/screens/KeldLoginUIPanel.h"
#include "net/screens/KeldNoticePanel.h"
#include "net/screens/SelectModPanel.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/MessageMgr.h"
#include "net/transport/NetLog.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

namespace KeldSea {

namespace {

// The login scene's; the next one takes its place.
Shared<KeldLoginUI> current;

// A notice is the JSON text of a title and a content, or plain text.
void ShowNotice(const std::string& notice, std::string title, SimpleCallback cb) {
  std::string content = notice;
  try {
    Json parts = Json::Parse(notice);
    if (parts.Has("title")) title = parts["title"].AsString();
    if (!parts.Has("title") || !parts.Has("content")) throw ParseError("incomplete");
    content = parts["content"].AsString();
  } catch (const ParseError&) {
    tLog::LogError("Notice is NOT a JSON");
  }
  if (auto* panel = KeldUIManager::CreatePanel<KeldNoticePanel>()) panel->Init(title, content, std::move(cb));
}

}  // namespace

KeldLoginUI::KeldLoginUI() {
  LoginUI = KeldUIManager::CreateMainUIObj<KeldLoginUIPanel>();
  LoginUI->SetUIMsgHandler(this);
  RegistUIHandler();
  CheckAgreement_();
}

void KeldLoginUI::Kill() {
  LoginUI->Kill();
  if (ModPanel) ModPanel->Kill();
  if (LoginSelectPanel) LoginSelectPanel->Kill();
  KeldSceneUIBase::Kill();
}

void KeldLoginUI::RegistUIHandler() {
  UIMsgDic = {{UIMsg_SelectMod, {this, &KeldLoginUI::OnStartSelectMod_}},
              {UIMsg_NewGame, {this, &KeldLoginUI::OnSeaNewGame_}},
              {UIMsg_Continue, {this, &KeldLoginUI::OnSeaContinue_}},
              {UIMsg_ShowNotice, {this, &KeldLoginUI::OnShowNotice_}},
              {UIMsg_Logout, {this, &KeldLoginUI::LogoutAccount_}}};
}

void KeldLoginUI::HandleUIMsg(const std::string& msg) {
  if (!UIMsgDic.Has(msg)) return LogFault("未实现该消息：" + msg);
  UIMsgDic.Get(msg)();
}

void KeldLoginUI::CheckAgreement_() {
  if (KeldLoginCfg::IsAgreed()) return;
  auto* panel = KeldUIManager::CreatePanel<KeldAgreementPanel>();
  if (!panel) return;
  panel->InitAccept([] { KeldLoginCfg::SetAgreed(true); },
                    [] {
                      KeldLoginCfg::SetAgreed(false);
                      Loop::End();
                    });
}

// --- Which game

void KeldLoginUI::OnStartSelectMod_() {
  LoginUI->SetUIViewActive(false);
  auto* panel = KeldUIManager::CreatePanel<SelectModPanel>();
  if (!panel) return;
  ModPanel = panel;
  panel->ModSeaCb = {this, &KeldLoginUI::SelectSeaMod_};
  panel->ModKeldCb = {this, &KeldLoginUI::SelectKeldMod_};
}

void KeldLoginUI::SelectKeldMod_() {
  DetecAddiction::SetCallBack({this, &KeldLoginUI::OnEnterKeldGame_});
  AskEntrance_(NetMessager::MOD_KELD);
}

void KeldLoginUI::SelectSeaMod_() {
  DetecAddiction::SetCallBack({this, &KeldLoginUI::OnEnterSeaGame_});
  AskEntrance_(NetMessager::MOD_SEA);
}

void KeldLoginUI::AskEntrance_(const std::string& mode) {
  if (ModPanel) ModPanel->Kill();
  LoginUI->SetUIViewActive(false);
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "获取服务器地址...");
  InitCallback answer{this, &KeldLoginUI::OnEntrance_};
  if (mode == NetMessager::MOD_SEA)
    MessageMgr::GetEntrence(answer, mode);
  else
    KeldNetMgr::GetEntrence(answer, mode);
}

void KeldLoginUI::OnEntrance_(bool ok, const std::string& notice) {
  NetLog::Log(notice, "NOTICE");
  UIManager::KillLoadingPanel();
  if (!ok) return KeldUIManager::SystemMessageBox("获取服务器失败", Loop::End);
  ShowNotice(notice, "", {this, &KeldLoginUI::OnClicStart_});
}

// --- Who plays

void KeldLoginUI::OnClicStart_() {
  LoginUI->SetUIViewActive(false);
  TapTapMgr::Init();
  SimpleCallback onLogin{this, &KeldLoginUI::OnLogin_};
  if (NetMessager::GAMEMODE == NetMessager::MOD_SEA) {
    if (auto* panel = UIManager::CreatePanel<AndroidLoginChannel>()) panel->SuccessCB = onLogin;
  } else if (NetMessager::GAMEMODE != NetMessager::MOD_KELD) {
    LogFault("未处理该类型：" + NetMessager::GAMEMODE);
  } else if (NetMessager::SUB_CHANNEL == "DEV") {
    KeldDebugLogin::CreatMe(onLogin);
  } else {
    KeldAndroidLogin::CreatMe(onLogin);
  }
}

void KeldLoginUI::OnLogin_() {
  tLog::Log("登录成功了");
  DetecAddiction::AddictionChecking();
}

// --- The second mode's menu

void KeldLoginUI::OnEnterKeldGame_() {
  LoginUI->ShowKeldGameMenu();
  NetLog::Log(KeldSaveMgr::miniJson, "当前存档");
  auto* panel = KeldUIManager::CreatePanel<KeldLoginSelectPanel>();
  if (!panel) return;
  LoginSelectPanel = panel;
  if (KeldSaveMgr::miniJson.Count() > 0)
    panel->ShowLoadGame({this, &KeldLoginUI::OnKeldContinue_});
  else
    panel->ShowNewGame({this, &KeldLoginUI::OnKeldNewGame_});
}

void KeldLoginUI::OnKeldNewGame_() {
  KeldLoginMgr::KeldoNewGame({this, [this] {
                                Kill();
                                Global::Main->LoadingKeldOpenScene(KeldGameEvent::NewGame, {});
                              }});
}

void KeldLoginUI::OnKeldContinue_() {
  KeldSaveMgr::NetLoad({this,
                        [this] {
                          Kill();
                          KeldGameEvent::Load();
                        }},
                       [] { KeldUIManager::SystemMessageBox(LoadFailedHint); });
}

// --- The first mode's menu

void KeldLoginUI::OnEnterSeaGame_() {
  LoginUI->ShowGameMenu(false);
}

void KeldLoginUI::OnSeaNewGame_() {
  tLog::Log("game start!");
  Global::Main->StartNewGame();
  Kill();
}

void KeldLoginUI::OnSeaContinue_() {
  tLog::Log("load game!");
  if (auto* list = UIManager::CreatePanel<SaveLoadMgrPanel>()) list->Init_({});
}

// --- Notice and log-out

void KeldLoginUI::OnShowNotice_() {
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "获取公告内容...");
  KeldNetMgr::GetNotice({this, &KeldLoginUI::OnNotice_});
}

void KeldLoginUI::OnNotice_(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  NetLog::Log(data, "返回消息内容");
  if (code == KeldNetMgr::SUCCESS)
    ShowNotice(data["notice"].AsString(), "未获取到公告", {});
  else if (code == KeldNetMgr::FAIL)
    KeldUIManager::SystemMessageBox("获取公告内容失败...");
  else
    tLog::LogError("未处理的存储消息：" + code);
}

void KeldLoginUI::LogoutAccount_() {
  KeldUIManager::MessageBoxChoice("是否退出当前账号？", {this, [this] {
                                                           LoginUI->SetUIViewActive(true);
                                                           LoginUI->ShowLoginInit();
                                                           KeldGameEvent::LogOut();
                                                         }});
}

}  // namespace KeldSea

void Hooks::ShowLogin() {
  using namespace KeldSea;
  if (current) current->UIMsgDic.Clear();  // its callbacks keep it
  current.reset();
  current = MakeHeld<KeldLoginUI>();
}
