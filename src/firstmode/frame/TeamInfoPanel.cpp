#include "firstmode/frame/TeamInfoPanel.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/views/Plenty.h"
#include "engine/ui/Element.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/tasks/TaskWidgets.h"

static const MadeFrom<TeamInfoPanel> madeTeamInfoPanel{"Prefab/UI/Panel/TeamInfo"};

void TeamInfoPanel::Init(Object* parent) {
  Instance = this;
  object()->SetParent(parent, false);
  SetSortingOrder(50);
  btn_Observe->SetClick({this, &TeamInfoPanel::OnObserveClick});
  btn_StopMoving->SetClick({this, &TeamInfoPanel::OnStopClick});
  btn_Map->SetClick({this, &TeamInfoPanel::OnMapClick});
  btn_MapOnPort->SetClick({this, &TeamInfoPanel::OnMapClick});
  btn_Principal->SetClick({this, &TeamInfoPanel::OnPrincipalClick});
  btn_Branch->SetClick({this, &TeamInfoPanel::OnBranchClick});
  btn_FleeManager->SetClick({this, &TeamInfoPanel::OnFleeManagerClick});
  SetLackFoodsHint(false);
  SetCenterBtnActive(false);
}

// --- How the fleet is

void TeamInfoPanel::ShowMeasure_(Object& info, const std::string& text, float value, float most) {
  info.Find<Text>("Data")->SetText(text);
  info.Find<Element>("ProgressBar")->SetWidth(most > 0 ? value / most * maxSliderWidth : 0);
}

void TeamInfoPanel::Show() {
  if (Instance != this) return;
  const FleetData& fleet = MyFleetData();
  auto count = [](Object& info, int value, int most, int plenty) {
    ShowMeasure_(info, ToText(value), static_cast<float>(value), static_cast<float>(most));
    const Plenty& looks = PlentyOf(static_cast<float>(value) / static_cast<float>(std::max(plenty, 1)));
    info.Find<Text>("Data")->SetColor(looks.text);
    info.Find<Image>("ProgressBar")->SetColor(looks.bar);
  };
  count(*sailors_, fleet.CurSailorNum, fleet.MaxSailorNum, fleet.MaxSailorNum);
  CheckLackSailor(fleet);
  ShowMeasure_(*supplies_, ToText(Round(fleet.FoodSupRat * 100, 2)) + "%", fleet.FoodSupRat, 1);
  const int lasting = 12 * FleetCalculator::CalculateFoodDayLoss();  // the warning comes with half of it
  count(*food_, fleet.FoodAmount, fleet.FoodSupAmount, lasting);
  count(*water_, fleet.WaterAmount, fleet.FoodSupAmount, lasting);
  count(*endurance_, fleet.CurSta, fleet.MaxSta, fleet.MaxSta);
  img_LackLife->SetActive(fleet.CurSta < fleet.MaxSta);
  if (!Global::exploreMain) ShowShipSpeed(fleet.Speed);  // the sea's screen adds what the wind gives
  txt_Strength->SetText(ToText(fleet.GetBattlePower()));
  txt_ShipNum->SetText(ToText(static_cast<int>(fleet.ShipDataDic.Count())));
  ShowMarinerSta(fleet);
  newTask_->SetActive(fleet.MainTask && !fleet.MainTask->CheckShow());
}

void TeamInfoPanel::CheckLackSailor(const FleetData& fleet) {
  img_LackSailor->SetActive(std::ranges::any_of(fleet.ShipFlags, [](auto& ship) {
    return ship->CurSailorNum < FleetCalculator::GetShipNecessarySailorC(*ship);
  }));
}

void TeamInfoPanel::ShowMarinerSta(const FleetData& fleet) {
  bool isUnmanned = false;
  for (auto& [pos, ship] : fleet.ShipDataDic)
    for (auto& [kind, cabins] : ship->CabinDic)
      for (auto& cabin : cabins) isUnmanned |= kind != GameConfig::CargoCabin && !cabin->Role;
  img_LackCaptain->SetActive(isUnmanned);
}

// --- Buttons

void TeamInfoPanel::SetNavationActive(bool on) {
  for (auto* button : {&btn_Observe, &btn_Map, &btn_StopMoving}) (*button)->object()->SetActive(on);
}

void TeamInfoPanel::SetMissionBtnActive(bool on) {
  btn_Principal->object()->SetActive(on);
  btn_Branch->object()->SetActive(on);
}

void TeamInfoPanel::SetCenterBtnActive(bool on) {
  btn_MapOnPort->object()->SetActive(on);
  img_MapOnPort->SetActive(on);
}

void TeamInfoPanel::OnMapClick() {
  tLog::Log("点击地图");
  OnMapCallback();
}

void TeamInfoPanel::OnStopClick() {
  OnStopCallback();
  tLog::Log("点击停止");
}

void TeamInfoPanel::OnObserveClick() {
  OnObserveCallback();
  tLog::Log("点击观察");
}

void TeamInfoPanel::OnFleeManagerClick() {
  OnFleetMgrCallback();
  tLog::Log("点击舰队管理");
}

void TeamInfoPanel::SwitchFace_(Button& button, bool& isUp) {
  isUp = !isUp;
  button.object()->Find("Up")->SetActive(isUp);
  button.object()->Find("Down")->SetActive(!isUp);
}

void TeamInfoPanel::OnPrincipalClick() {
  SwitchQingMiao();
  if (auto& task = MyFleetData().MainTask) task->Show();
  MainTaskWidget::CreatMe(GetMainTaskPos(), {this, &TeamInfoPanel::MainTaskClose});
  OnMainTaskCallback();
  Show();
}

void TeamInfoPanel::MainTaskClose() {
  SwitchQingMiao();
  OnMainTaskClose();
}

void TeamInfoPanel::OnBranchClick() {
  SwitchAfu();
  MakeHeld<SideTaskUI>(SimpleCallback(this, &TeamInfoPanel::BranchClose));  // its widget's callbacks keep it
  OnBranchCallback();
}

void TeamInfoPanel::BranchClose() {
  SwitchAfu();
  OnBranchClose();
}
