#include "firstmode/fleet/FleetUI.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/fleet/CabinUI.h"
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/panels/ProtaInfoPanel.h"
#include "firstmode/port/college/TechnologyTreePanel.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/talks/QuestDialog.h"

ShipBodyView& FleetUI::View_() {
  return *Global::fleetMain->FleetView;
}

Object* FleetUI::GetRoot() {
  return Global::fleetMain->fleetUI->UIRoot.Get();
}

ExitWidget* FleetUI::AddExit(SimpleCallback onExit) {
  return ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), std::move(onExit));
}

// --- Building it

FleetUI::FleetUI() : MaxPage(CountOf(MyFleetData().ShipFlags) - 1) {
  UIRoot = Object::Make("FleetUI");
  InitBars_();
  InitWidgets_();
  ShowStarUp();
  ShowCurShip();
}

FleetUI::~FleetUI() = default;

void FleetUI::InitBars_() {
  HeadUI = UIManager::CreatePanel<HeadPanel>();
  HeadUI->Init(UIRoot.Get());
  HeadUI->OnProtaClick = {this, &FleetUI::OpenProtaInfo};
  TeamInfoUI = UIManager::CreatePanel<TeamInfoPanel>();
  TeamInfoUI->Init(UIRoot.Get());
  TeamInfoUI->Show();
  TeamInfoUI->SetMissionBtnActive(false);
  TeamInfoUI->SetNavationActive(false);
  TeamInfoUI->object()->Find<Button>("body/FleetManageBtn")->SetInteractable(false);  // it leads here
  AddExit({this, &FleetUI::OnExit});
}

void FleetUI::InitWidgets_() {
  PageScroll = CreateAtSpot<PageScrollWidget>(HeadUI->GetshipManagePos1());
  ShipHintInfo = CreateAtSpot<ShipHintInfoWidget>(HeadUI->GetshipManagePos6());
  MakeShipInfo_(false);
  leftWidget = CreateAtSpot<FleetSceneLeft>(TeamInfoUI->GetShipManagePos6());
  rightWidget = CreateAtSpot<FleetSceneRight>(TeamInfoUI->GetShipManagePos5());
  manageMenu = CreateAtSpot<FleetManageMenu>(TeamInfoUI->GetShipManagePos3());
  PageScroll->OnLastShip = leftWidget->OnLastShip = {this, &FleetUI::LastPage};
  PageScroll->OnNextShip = rightWidget->OnNextShip = {this, &FleetUI::NextPage};
  leftWidget->OnTargetShip = {this, &FleetUI::SelectPage};
  leftWidget->OnReduce = {this, &FleetUI::Narrow};
  rightWidget->OnAdd = {this, &FleetUI::BlowUp};
  manageMenu->OnSailor = {this, &FleetUI::OpenMarinerManagePanel};
  manageMenu->OnAdjust = {this, &FleetUI::AdjustSailor};
  manageMenu->OnTech = {this, &FleetUI::OpenTechnologyPanel};
}

void FleetUI::MakeShipInfo_(bool isFold) {
  shipInfor = ShipInforWidget::CreatMe(HeadUI->GetshipManagePos2(), isFold);
  shipInfor->OnEquip = {this, &FleetUI::OnEquipClick};
  shipInfor->OnFold = {this, &FleetUI::OnShipInfoFold};
}

void FleetUI::OnShipInfoFold(bool isFold) {
  shipInfor->KillSelf();
  MakeShipInfo_(!isFold);
  shipInfor->Show(*View_().shipData);
}

// --- What it shows

void FleetUI::RefreshShow() {
  ShowCurShip();
  TeamInfoUI->Show();
}

void FleetUI::ShowCurShip() {
  PageScroll->Show(CurPage, MaxPage);
  leftWidget->Show(CurPage, MaxPage);
  tLog::Log(Format("展示第{0}艘舰船。", CurPage));
  shipInfor->Show(*View_().shipData);
  ShowShipHintInfo();
}

void FleetUI::ShowShipHintInfo() {
  const ShipData& ship = *View_().shipData;
  bool hasEmptyCabin = false;
  for (auto& [kind, cabins] : ship.CabinDic)
    for (auto& cabin : cabins) hasEmptyCabin |= kind != GameConfig::CargoCabin && !cabin->Role;
  ShipHintInfo->Show(FleetCalculator::GetShipNecessarySailorC(ship) > ship.CurSailorNum, hasEmptyCabin,
                     ship.CurSta < ship.Sta);
}

void FleetUI::ShowStarUp() {
  bool isAnyReady = false;
  for (auto& [id, sailor] : MyFleetData().MySailors) isAnyReady |= sailor->CanStarUp();
  manageMenu->ShowStarUp(isAnyReady);
}

// --- From ship to ship

void FleetUI::LastPage() {
  if (CurPage != 0) SelectPage(CurPage - 1);
}

void FleetUI::NextPage() {
  if (CurPage != MaxPage) SelectPage(CurPage + 1);
}

void FleetUI::SelectPage(int targetPage) {
  if (targetPage == CurPage || View_().isFreeze) return;
  View_().ChangeShipBody(MyFleetData().ShipFlags.at(static_cast<size_t>(targetPage)), targetPage < CurPage,
                         {this, &FleetUI::OnPageShown_, targetPage});
  slideCover_ = StagioUtils::CreateObj(SlideCoverPath, UIRoot.Get());
}

void FleetUI::OnPageShown_(int page) {
  slideCover_->Destroy();
  CurPage = page;
  ShowCurShip();
}

void FleetUI::BlowUp() {
  tLog::Log("放大视角");
  View_().BlowShipBody();
}

void FleetUI::Narrow() {
  View_().NarrowShipBody();
  tLog::Log("缩小视角");
}

// --- The home page and what covers it

void FleetUI::SetWidgetsActive_(bool isActive) {
  for (Object* widget : {PageScroll->object(), ShipHintInfo->object(), shipInfor->object(),
                         leftWidget->object(), rightWidget->object(), manageMenu->object()})
    widget->SetActive(isActive);
}

void FleetUI::CoverHomePage_() {
  SetWidgetsActive_(false);
  AddDeepth();
}

void FleetUI::ExitHomePage() {
  HeadUI->SetPlayInteractable(false);
}

void FleetUI::ReturnHomePage() {
  RefreshShow();
  SetWidgetsActive_(true);
  ShowStarUp();
  HeadUI->SetPlayInteractable(true);
  View_().Root->SetActive(true);
  View_().RefreshShow();
  Unfreeze_();
}

void FleetUI::OpenProtaInfo() {
  if (ProtaInfoPanel::Instance) return;
  View_().isFreeze = true;
  CoverHomePage_();
  OpenPanel<ProtaInfoPanel>()->Init({this, &SeaSceneUIBase::ReduceDeepth});
}

void FleetUI::OpenTechnologyPanel() {
  CoverHomePage_();
  OpenPanel<TechnologyTreePanel>()->Init({this, &SeaSceneUIBase::ReduceDeepth});
}

void FleetUI::OpenCabinPanel(const Shared<CabinData>& cabinData, const Shared<ShipData>& shipData) {
  CoverHomePage_();
  MakeHeld<CabinUI>(cabinData, shipData, SimpleCallback{this, &SeaSceneUIBase::ReduceDeepth})->Init();
}

// --- Sharing the crew out

void FleetUI::AdjustSailor() {
  questDialog = QuestDialog::CreateChoice(GameUtils::GetTalks(AdjustSailorTalk), "取消", "确定",
                                          {this, &FleetUI::AdjustCancel}, {this, &FleetUI::AdjustConfirm});
}

void FleetUI::AdjustCancel() {
  questDialog->KillSelf();
}

void FleetUI::AdjustConfirm() {
  MyFleetData().AdjustSailor();
  questDialog->KillSelf();
  questDialog = QuestDialog::CreateMe(AdjustOverTalk, true, {});
  RefreshShow();
}
