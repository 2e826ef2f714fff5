#include "firstmode/port/TownUI.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "firstmode/panels/ProtaInfoPanel.h"
#include "firstmode/screens/maps/MapManager.h"
#include "firstmode/world/GameEventManager.h"
#include "ui/framework/UIManager.h"

TownUI::TownUI(const char* rootName, SimpleCallback reload) : reload_(std::move(reload)) {
  UIRoot = Object::Make(rootName);
  HeadUI = UIManager::CreatePanel<HeadPanel>();
  HeadUI->Init(UIRoot.Get());
  HeadUI->OnProtaClick = {this, &TownUI::OpenProtaInfo};

  TeamInfoUI = UIManager::CreatePanel<TeamInfoPanel>();
  TeamInfoUI->Init(UIRoot.Get());
  TeamInfoUI->Show();
  TeamInfoUI->SetNavationActive(false);
  TeamInfoUI->SetCenterBtnActive(true);
  TeamInfoUI->OnMapCallback = {this, &TownUI::OpenMapPanel};
  TeamInfoUI->OnFleetMgrCallback = {this, &TownUI::OnFleetMgr};
  TeamInfoUI->OnMainTaskCallback = TeamInfoUI->OnBranchCallback = {this, &TownUI::AddDeepth};
  TeamInfoUI->OnMainTaskClose = TeamInfoUI->OnBranchClose = {this, &TownUI::ReduceDeepth};
}

void TownUI::Cover_() {
  TeamInfoUI->SetMissionBtnActive(false);
  AddDeepth();
}

void TownUI::OpenProtaInfo() {
  if (ProtaInfoPanel::Instance) return;
  UIManager::CreatePanel<ProtaInfoPanel>(UIRoot.Get())->Init({this, &TownUI::ProtaInfoExit});
  Cover_();
}

void TownUI::OpenMapPanel() {
  auto mapUI = MakeHeld<MapManager>(UIRoot.Get(), SimpleCallback(this, &TownUI::OnMapExit));
  TeamInfoUI->OnMapCallback = {mapUI.get(), &MapManager::OnExit};
  Cover_();
}

void TownUI::OnMapExit() {
  TeamInfoUI->OnMapCallback = {this, &TownUI::OpenMapPanel};
  ReduceDeepth();
}

void TownUI::OnFleetMgr() {
  Global::Main->GameEvent->EnterFleet(reload_);
}
