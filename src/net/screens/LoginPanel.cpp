#include "net/screens/LoginPanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "engine/service/Platform.h"
#include "firstmode/panels/SaveLoadPanels.h"
#include "net/accounts/DetecAddiction.h"
#include "net/accounts/LoginMgr.h"
#include "net/channels/AndroidLoginChannel.h"
#include "net/screens/KeldLoginUIPanel.h"
#include "net/screens/NoticePanel.h"
#include "net/transport/MessageMgr.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<LoginPanel> madeLoginPanel{"Prefab/UI/Panel/LoginPanel"};

const std::string& LoginPanel::AgeHintInfo = KeldSea::KeldLoginUIPanel::AgeHintInfo;

void LoginPanel::Start() {
  VerText->SetText("V:" + Platform::Version() + " " + NetMessager::SUB_CHANNEL);
  StartGameBtn->SetClick({this, &LoginPanel::OnStartGame});
  LoadSaveBtn->SetClick({this, &LoginPanel::OnLoadSave});
  ClickMaskBtn->SetClick({this, &LoginPanel::OnClickLogin});
  AgeButton->SetClick({this, &LoginPanel::ShowAgeHint});
  ClickMaskBtn->object()->SetActive(false);
  DetecAddiction::SetCallBack({this, &LoginPanel::OnCanEnterGame});
  GetEnterSrv();
}

void LoginPanel::GetEnterSrv() {
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "获取服务器地址...");
  MessageMgr::GetEntrence({this, &LoginPanel::OnGetEnterDone}, NetMessager::MOD_SEA);
}

void LoginPanel::OnGetEnterDone(bool ok, const std::string&) {
  UIManager::KillLoadingPanel();
  if (ok)
    ClickMaskBtn->object()->SetActive(true);
  else
    UIManager::MessageBox("获取服务器失败", [] { Loop::Quit(); });
}

void LoginPanel::OnClickLogin() {
  ClickMaskBtn->object()->SetActive(false);
  ClickTextObj->SetActive(false);
  if (auto* panel = UIManager::CreatePanel<AndroidLoginChannel>())
    panel->SuccessCB = {this, &LoginPanel::OnLoginSuccess};
}

void LoginPanel::OnLoginSuccess() {
  tLog::Log("登录成功了");
  DetecAddiction::AddictionChecking();
}

void LoginPanel::OnCanEnterGame() {
  LoginMgr::NetNotice({this, &LoginPanel::ShowNotice});
}

void LoginPanel::ShowNotice(const std::string& text) {
  if (auto* panel = UIManager::CreatePanel<NoticePanel>())
    panel->Init("一点消息", text, {this, &LoginPanel::ShowGameMenu});
}

void LoginPanel::ShowGameMenu() {
  Anim->Play("ShowMenu");
  StartGameBtn->object()->SetActive(true);
  LoadSaveBtn->object()->SetActive(true);
}

void LoginPanel::OnStartGame() {
  tLog::Log("game start!");
  Global::Main->StartNewGame();
}

void LoginPanel::OnLoadSave() {
  tLog::Log("load game!");
  if (auto* list = UIManager::CreatePanel<SaveLoadMgrPanel>()) list->Init_({});
}

void LoginPanel::ShowAgeHint() {
  if (auto* panel = UIManager::CreatePanel<NoticePanel>()) panel->Init("适龄提示", AgeHintInfo, {});
}
