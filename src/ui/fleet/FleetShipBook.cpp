#include "ui/fleet/FleetShipBook.h"

#include "core/Hooks.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/TheGame.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/KeldShipDetailWidget.h"
#include "ui/fleet/KeldShipUpPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldSailorImageWidget.h"
#include "ui/sailor/OfficerSelectPanel.h"

namespace KeldSea {

static const char* const CantSwitchSailorTalk = "30041";  // at sea
static const char* const CantLevelUpTalk = "30053";
static const MadeFrom<FleetShipBook> madeFleetShipBook{FleetShipBook::Res};

void FleetShipBook::Enter(SimpleCallback quit) {
  if (!KeldUIManager::HasScreen())
    return KeldGameEvent::EnterFleetView_Explore(KeldGameUtils::IsInPort(), quit);
  Open_(nullptr, std::move(quit));
}

void FleetShipBook::Enter(const Team& warFleet, SimpleCallback quit) {
  if (!KeldUIManager::HasScreen()) return KeldGameEvent::EnterFleetView_Battle(warFleet, quit);
  Open_(warFleet, std::move(quit));
}

void FleetShipBook::Open_(const Team& warFleet, SimpleCallback quit) {
  auto* book = StagioUtils::CreateObjBinding<FleetShipBook>(Res, KeldUIManager::GetSceneUIRoot());
  book->warFleet_ = warFleet;
  book->quit_ = std::move(quit);
  book->SetFather();
  book->Start_();
}

void FleetShipBook::Start_() {
  SetSortingOrder(62);
  ships_ = warFleet_ ? warFleet_->GetShipDatas() : MyFleet().GetShipDatas();
  for (size_t i = 0; i < ships_.size(); ++i)
    if (!ships_[i]->CheckCap()) page_ = static_cast<int>(i);  // there is something to do
  btn_Last->SetClick({this, &FleetShipBook::Turn_, -1});
  btn_Next->SetClick({this, &FleetShipBook::Turn_, 1});
  btn_Captain->SetClick({this, &FleetShipBook::OnCaptain_});
  btn_LevelUp->SetClick({this, &FleetShipBook::OnLevelUp_});
  btn_Quit->SetClick({this, &FleetShipBook::Quit_});
  detail_ = KeldShipDetailWidget::CreatMe(detailSpot_.Get(), Ship_());
  Show_();
}

Shared<KeldShipData> FleetShipBook::FlagShip_() const {
  return warFleet_ ? warFleet_->GetFlagShipData() : MyFleet().GetFlagShipData();
}

void FleetShipBook::Turn_(int step) {
  int count = static_cast<int>(ships_.size());
  page_ = (page_ + step + count) % count;
  Show_();
}

void FleetShipBook::Show_() {
  detail_->RefreshShipInfo(Ship_());
  detail_->ShipIcon->SetClickable(false);
  detail_->ShipIcon->SetFlagShip(Ship_() == FlagShip_());
  txt_Page->SetText(Format("{0}/{1}", page_ + 1, ships_.size()));
  btn_Last->object()->SetActive(ships_.size() > 1);
  btn_Next->object()->SetActive(ships_.size() > 1);

  for (Object* old : capSpot_->Children()) old->Destroy();
  auto cap = Ship_()->CheckCap() ? KeldPlayerGameData::Me->GetMySailorData(Ship_()->Cap) : nullptr;
  KeldSailorImageWidget::CreatMe(capSpot_.Get(), cap);
  txt_CapName->SetText(cap ? Format("{0}  Lv{1}", cap->cfg.name, cap->lv) : "还没有船长");
  txt_CapInfo->SetText(cap ? OfficerRow::AbilityText(*cap) : "没人掌舵的船，只能叫漂流物。");
  btn_Captain->SetLabel(cap ? "换船长" : "选船长");
}

void FleetShipBook::OnCaptain_() {
  if (!warFleet_ && !KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(CantSwitchSailorTalk);
  auto* panel = KeldUIManager::CreatePanel<OfficerSelectPanel>();
  if (!panel) return;
  panel->Init(KeldPlayerGameData::Me->GetEnableSailors(), Ship_()->Cap);
  panel->ReturnCb = {this, &FleetShipBook::SetCaptain_};
}

void FleetShipBook::SetCaptain_(const std::string& id) {
  if (warFleet_)
    SetWarCaptain_(id);
  else if (id.empty())
    MyFleet().RemoveCap(Ship_());
  else if (id != Ship_()->Cap)
    MyFleet().AddCap(Ship_(), id);
  Show_();
}

void FleetShipBook::SetWarCaptain_(const std::string& id) {
  auto& game = *KeldPlayerGameData::Me;
  std::string former = Ship_()->SetCap(id);
  if (!former.empty()) game.GetMySailorData(former)->CancelOccupy();
  if (!id.empty())
    game.GetMySailorData(id)->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
}

void FleetShipBook::OnLevelUp_() {
  if (!warFleet_ && !KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(CantLevelUpTalk);
  auto* panel = KeldUIManager::CreatePanel<KeldShipUpPanel>();
  if (!panel) return;
  panel->Init(Ship_());
  panel->SetSortingOrder(GetSortingOrder());
  panel->ExitCb = {this, &FleetShipBook::Show_};
}

void FleetShipBook::Quit_() {
  LeaveFather();
  KillSelf();
  quit_();
}

}  // namespace KeldSea
