#include "core/scenes/LoginScene.h"

#include "core/Hooks.h"
#include "core/scenes/PreviewPanel.h"
#include "core/scenes/PreviewPortBG.h"
#include "core/scenes/TovrinSplash.h"

void LoginScene::Start() {
  TovrinSplash::CreateMe({this, &LoginScene::ShowPreview_});
}

void LoginScene::ShowPreview_() {
  PreviewPanel::CreateMe({this, &LoginScene::ShowLoginPanel_});
  PPBG_ = PreviewPortBG::CreateMe();
}

void LoginScene::ShowLoginPanel_() {
  Hooks::ShowLogin();
}

void LoginScene::Update() {
  if (PPBG_) PPBG_->NpcUpdate();
}
