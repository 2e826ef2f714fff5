#include "net/screens/KeldPlayerProfilePanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/accounts/PlayerProfile.h"
#include "net/screens/KeldPlayerBackPack.h"
#include "net/screens/KeldPlayerSavePack.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldPlayerProfilePanel> madeKeldPlayerProfilePanel{
    "Prefab/KeldSeaMod/UI/Common/Profile"};

void KeldPlayerProfilePanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_BackPack->SetClick({this, &KeldPlayerProfilePanel::OnBackPackPage_});
  btn_Save->SetClick({this, &KeldPlayerProfilePanel::OnSavePage_});
  btn_Setting->SetClick({this, &KeldPlayerProfilePanel::OnSettingPage_});
  btn_Discovery->SetClick({this, &KeldPlayerProfilePanel::OnDiscoveryPage_});
  sound_.button->SetClick({this, &KeldPlayerProfilePanel::SetSound_});
  music_.button->SetClick({this, &KeldPlayerProfilePanel::SetBgm_});
  btn_DeletAccount->SetClick({this, &KeldPlayerProfilePanel::DeletAccount_});
  btn_Restart->SetClick({this, &KeldPlayerProfilePanel::RestartGame_});
  btn_LogOut->SetClick({this, &KeldPlayerProfilePanel::LogOut_});
  btn_Exit->SetClick({this, &KeldPlayerProfilePanel::ExitPanel_});

  ShowAccount_();
  BackPack = KeldPlayerBackPack::CreatMe(go_BackPack.Get());
  SavePack = KeldPlayerSavePack::CreatMe(go_Save.Get());
  ShowSwitches_();
  MakeDiscoveryBag(go_Discovery.Get());
  OnBackPackPage_();
}

void KeldPlayerProfilePanel::ShowAccount_() {
  txt_LoginType->SetText(NetMessager::SID);
  if (!PlayerProfile::playerData) return;
  txt_UID->SetText(PlayerProfile::playerData->UID);
  txt_UserName->SetText(PlayerProfile::playerData->Name);
  txt_GID->SetText(PlayerProfile::playerData->GID);
}

// --- Pages

void KeldPlayerProfilePanel::ShowPage_(int page) {
  Button* tabs[] = {btn_BackPack.Get(), btn_Save.Get(), btn_Setting.Get(), btn_Discovery.Get()};
  Object* pages[] = {go_BackPack.Get(), go_Save.Get(), go_Setting.Get(), go_Discovery.Get()};
  for (int i = 0; i < 4; ++i) {
    if (tabs[i]) tabs[i]->SetInteractable(i != page);
    if (pages[i]) pages[i]->SetActive(i == page);
  }
}

void KeldPlayerProfilePanel::OnSettingPage_() {
  ShowPage_(2);
  ShowSettingBtns();
}

void KeldPlayerProfilePanel::ShowSettingBtns() {
  auto show = [](Button& button, Text& text, const char* label, bool open, int days) {
    button.SetInteractable(open);
    text.SetText(open ? label : label + Format(BtnDisableHint, days));
  };
  int days = 0;
  bool open = KeldAccountMgr::CanDeletAccount(days);
  show(*btn_DeletAccount, *txt_CancelAccount, DeletAccountBtnStr, open, days);
  open = KeldAccountMgr::CanRestartGame(days);
  show(*btn_Restart, *txt_RestartGame, RestartGameBtnStr, open, days);
}

// --- Settings

void KeldPlayerProfilePanel::Switch::Show(bool on) {
  icon->SetActive(on);
  mark->SetActive(on);
  mute->SetActive(!on);
}

void KeldPlayerProfilePanel::ShowSwitches_() {
  sound_.Show(Global::Main->soundMgr->IsSoundOn());
  music_.Show(Global::Main->soundMgr->IsMusicOn());
}

void KeldPlayerProfilePanel::SetSound_() {
  Global::Main->soundMgr->SwitchSound();
  ShowSwitches_();
}

void KeldPlayerProfilePanel::SetBgm_() {
  Global::Main->soundMgr->SwitchMusic();
  ShowSwitches_();
}

// --- The account

void KeldPlayerProfilePanel::DeletAccount_() {
  KeldAccountMgr::NetCheckDeleteAccount();
}

void KeldPlayerProfilePanel::RestartGame_() {
  if (KeldGameUtils::IsInPort())
    KeldAccountMgr::ShowRestartGameUI();
  else
    KeldUIManager::MessageBox("请在港内进行进度再起");
}

void KeldPlayerProfilePanel::LogOut_() {
  KeldUIManager::MessageBoxChoice(LogOutHint, {this, &KeldPlayerProfilePanel::LogOutComfirm_});
}

void KeldPlayerProfilePanel::LogOutComfirm_() {
  Kill();
  KeldGameEvent::GameLogOut();
}

}  // namespace KeldSea
