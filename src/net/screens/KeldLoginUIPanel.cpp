#include "net/screens/KeldLoginUIPanel.h"

#include "core/views/StagioUtils.h"
#include "engine/service/Platform.h"
#include "net/screens/KeldLoginUI.h"
#include "net/screens/KeldNoticePanel.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldLoginUIPanel> madeKeldLoginUIPanel{"Prefab/KeldSeaMod/UI/Login/LoginPanel"};

const std::string KeldLoginUIPanel::AgeHintInfo =
    "1、本游戏是一款玩法复杂的航海类游戏，适用于年满16周岁及以上的用户。"
    "由于单机类技术限制，本品不对未满18岁的用户开放。\n"
    "2、本游戏背景为架空航海世界，需要玩家具备一定的历史和地理知识，通过探索与经商经营自己的舰队。\n"
    "3、游戏在广阔海洋中的探索与经营，能提高玩家的地理历史知识，树立挑战环境奋勇向前的探索家精神。\n"
    "4、根据国家相关要求，游戏中有用户实名认证系统，未通过实名认证的用户不可进入游戏。";

void KeldLoginUIPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  txt_Verson->SetText("澜屿V:" + Platform::Version() + " " + NetMessager::SUB_CHANNEL);
  auto sends = [this](const char* msg) { return SimpleCallback(this, &KeldLoginUIPanel::Send_, msg); };
  btn_Start->SetClick(sends(KeldLoginUI::UIMsg_SelectMod));
  btn_NewGame->SetClick(sends(KeldLoginUI::UIMsg_NewGame));
  btn_Continue->SetClick(sends(KeldLoginUI::UIMsg_Continue));
  btn_Notice->SetClick(sends(KeldLoginUI::UIMsg_ShowNotice));
  btn_Change->SetClick(sends(KeldLoginUI::UIMsg_Logout));
  btn_Age->SetClick({this, &KeldLoginUIPanel::ShowAgeHint});
  for (Button* button : {&*btn_NewGame, &*btn_Continue, &*btn_Change, &*btn_Notice})
    button->SetInteractable(false);
}

void KeldLoginUIPanel::Send_(const char* msg) {
  if (Handle) Handle->HandleUIMsg(msg);
}

void KeldLoginUIPanel::SetUIViewActive(bool on) {
  btn_Start->object()->SetActive(on);
}

void KeldLoginUIPanel::Menu_(bool firstMode) {
  btn_NewGame->object()->SetActive(firstMode);
  btn_Continue->object()->SetActive(firstMode);
  btn_Change->SetInteractable(true);
  btn_Notice->SetInteractable(true);
  Anim->Play(AnimShowMenu);
}

void KeldLoginUIPanel::ShowKeldGameMenu() {
  Menu_(false);
}

void KeldLoginUIPanel::ShowGameMenu(bool newGame) {
  IsNewGame = newGame;
  btn_Continue->SetInteractable(!newGame);
  if (auto* image = btn_Continue->object()->Get<Image>())
    image->SetColor(newGame ? Color{0.5f, 0.5f, 0.5f, 1} : StagioUtils::ParseColor(BlueBtnCol));
  btn_NewGame->SetInteractable(true);
  Menu_(true);
}

void KeldLoginUIPanel::ShowLoginInit() {
  Anim->Play(AnimLoginInit);
}

void KeldLoginUIPanel::ShowAgeHint() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldNoticePanel>()) panel->Init("适龄提示", AgeHintInfo, {});
}

}  // namespace KeldSea
