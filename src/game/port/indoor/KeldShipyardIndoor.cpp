#include "game/port/indoor/KeldShipyardIndoor.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/TheGame.h"
#include "ui/fleet/yard/KeldDockMgrUI.h"
#include "ui/fleet/yard/KeldEquipBuildPanel.h"
#include "ui/fleet/yard/KeldShipyardDialog.h"
#include "ui/fleet/yard/ShipyardInfoWidget.h"
#include "ui/fleet/yard/ShipyardPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/BuildingIndoorPanel.h"

namespace KeldSea {

static const MadeFrom<KeldShipyardIndoor> madeKeldShipyardIndoor{KeldShipyardIndoor::Res};
[[maybe_unused]] static const bool opensShipyard =
    KleddBuildingIndoorMgr::Add<KeldShipyardIndoor>(PortBuildingCfg::BuildingShipyard);

void KeldShipyardIndoor::Open() {
  BuildingIndoorBase::Open();
  shipyard_ = std::dynamic_pointer_cast<BuildingData_Shipyard>(BuildingData);
  if (!indoorPanel) return;
  indoorPanel->LeveUpCb = {this, &KeldShipyardIndoor::OnLevelUp};
  indoorPanel->SetDock({this, &KeldShipyardIndoor::OnDock});
  btn_Boss->SetClick({this, &KeldShipyardIndoor::OnBoss});
  YardInfo = ShipyardInfoWidget::CreatMe(indoorPanel->GetBuildingInfoPos(), shipyard_->BuildLine);
  YardInfo->BuildLineCb = {this, &KeldShipyardIndoor::OnBuildLine};
}

ShipBuildLine& KeldShipyardIndoor::Line_() const {
  return *shipyard_->BuildLine;
}

void KeldShipyardIndoor::OnDialogExit() {
  BuildingIndoorBase::OnDialogExit();
  if (YardInfo) YardInfo->RefreshInfo();
}

void KeldShipyardIndoor::OnLevelUp() {
  if (Line_().CheckIsBuilding())
    KeldUIManager::CreatNpcChat(CantLvUpTalk);
  else
    LevelUp();
}

void KeldShipyardIndoor::OnDock() {
  bool noShips = KeldShipDataTools::CheckShipDockEmpty(), noEquips = KeldEquipTools::CheckEquipBagEmpty();
  if (noShips && noEquips) return void(KeldUIManager::CreatNpcChat(DockEmptyTalk));
  HidePanel_();
  KeldDockMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), Back_(), noShips, noEquips);
}

// --- Orders

void KeldShipyardIndoor::OpenShipYardTalk(int pos) {
  HidePanel_();
  auto* dialog =
      KeldShipyardDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), shipyard_->BuildLine, pos, Back_());
  dialog->BuildShipCb = {this, &KeldShipyardIndoor::OpenBuildPanel};
  dialog->BuildEquipCb = {this, &KeldShipyardIndoor::OpenEquipBuildPanel};
}

template <class T>
T* KeldShipyardIndoor::OpenOrderPanel_(int pos) {
  CurPos = pos;
  if (Line_().ShipBuildingLs.Has(pos)) return tLog::LogError("当前没有空位，不可建造"), nullptr;
  T* panel = KeldUIManager::CreatePanel<T>();
  if (!panel) return nullptr;
  HidePanel_();
  panel->InitData(shipyard_);
  panel->BackCb = Back_();
  return panel;
}

void KeldShipyardIndoor::OpenBuildPanel(int pos) {
  if (auto* panel = OpenOrderPanel_<ShipyardPanel>(pos))
    panel->ShipBuildCb = {this, &KeldShipyardIndoor::BuildShip};
}

void KeldShipyardIndoor::OpenEquipBuildPanel(int pos) {
  if (auto* panel = OpenOrderPanel_<KeldEquipBuildPanel>(pos))
    panel->EquipBuildCb = {this, &KeldShipyardIndoor::BuildEquip};
}

void KeldShipyardIndoor::BuildShip(const Shared<KeldShipData>& ship) {
  StartJob_(ShipBuildData::CreatShipBuildData(ship->ID, ship->ShipCfg->Int("time")),
            KeldShipDataTools::GetShipBuildMats(ship->ID));
}

void KeldShipyardIndoor::BuildEquip(const Shared<KeldEquipData>& piece) {
  StartJob_(ShipBuildData::CreatEquipBuildData(piece->Id, piece->Cfg->Int("time")),
            KeldEquipTools::GetEquipBuildMats(piece->Id));
}

void KeldShipyardIndoor::StartJob_(const ShipBuildLine::Job& job, const KeldGameUtils::Mats& costs) {
  KeldGameUtils::UseMats(costs, true);
  Line_().AddShip(CurPos, job);
}

// --- What lies on a slip

void KeldShipyardIndoor::OnBuildLine(int pos) {
  HidePanel_();
  CurPos = pos;
  auto job = Line_().ShipBuildingLs.Get(pos);
  if (!job) return OpenShipYardTalk(pos);
  if (job->CheckComplete()) return GetShip();
  KeldUIManager::MessageBoxChoice(Format(CancelShipHint, ShipBuildLineWidget::NameOf(*job)),
                                  {this, &KeldShipyardIndoor::CancelShip}, Back_());
}

void KeldShipyardIndoor::GetShip() {
  if (KeldShipDataTools::CheckShipDockFull()) {
    KeldUIManager::FloatingHint(ShipMaxHint);
    return OnDialogExit();
  }
  auto job = Line_().GainShip(CurPos);
  Global::Main->soundMgr->PlaySound(SoundKey::KXReward);
  bool isShip = job->BuildType == ShipBuildData::BuildType_Ship;
  if (isShip)
    Game().AddShip(std::make_shared<KeldShipData>(job->ShipId));
  else
    Game().AddEquipToBag(std::make_shared<KeldEquipData>(job->EquipId));

  std::string name = ShipBuildLineWidget::NameOf(*job);
  KeldNpcTalkStruct talk = KeldGameUtils::GetKXNpcTalk(isShip ? ShipFinishTalk : EquipFinishTalk);
  talk.message = Format(talk.message, name);
  KeldUIManager::CreatNpcChat(talk, Back_());
  KeldUIManager::FloatingHint("获得 " + name + (isShip ? "        1艘" : "        x1"));
}

void KeldShipyardIndoor::CancelShip() {
  if (Line_().ShipBuildingLs.Get(CurPos)->CheckComplete())
    return void(KeldUIManager::MessageBox(CancelShipCompleteHint, Back_()));
  Line_().RemoveShip(CurPos);
  OnDialogExit();
}

}  // namespace KeldSea
