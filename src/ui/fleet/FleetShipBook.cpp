#include "ui/fleet/FleetShipBook.h"

#include "core/Hooks.h"
#include "core/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/KeldShipDetailWidget.h"
#include "ui/fleet/KeldShipUpPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldSailorImageWidget.h"
#include "ui/sailor/OfficerSelectPanel.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/FleetManage/ShipBook";
static const char* const CantSwitchSailorTalk = "30041";  // at sea
static const char* const CantLevelUpTalk = "30053";
static const MadeFrom<FleetShipBook> made{Res};

static ExploreFleetData& Fleet() { return *KeldPlayerGameData::Me->FleetData; }

void FleetShipBook::Enter(SimpleCallback quit) {
  if (Hooks::FleetExplore || !KeldUIManager::HasScreen())
    return KeldGameEvent::EnterFleetView_Explore(KeldGameUtils::IsInPort(), quit);
  auto* book = StagioUtils::CreateObjBinding<FleetShipBook>(Res, KeldUIManager::GetSceneUIRoot());
  book->quit_ = std::move(quit);
  book->SetFather();
}

void FleetShipBook::Init() {
  SetSortingOrder(62);
  ships_ = Fleet().GetShipDatas();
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

void FleetShipBook::Turn_(int step) {
  int count = static_cast<int>(ships_.size());
  page_ = (page_ + step + count) % count;
  Show_();
}

void FleetShipBook::Show_() {
  detail_->RefreshShipInfo(Ship_());
  detail_->ShipIcon->SetClickable(false);
  detail_->ShipIcon->SetFlagShip(Ship_() == Fleet().GetFlagShipData());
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
  if (!KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(CantSwitchSailorTalk);
  auto* panel = KeldUIManager::CreatePanel<OfficerSelectPanel>();
  if (!panel) return;
  panel->Init(KeldPlayerGameData::Me->GetEnableSailors(), Ship_()->Cap);
  panel->ReturnCb = {this, &FleetShipBook::SetCaptain_};
}

void FleetShipBook::SetCaptain_(const std::string& id) {
  if (id.empty()) Fleet().RemoveCap(Ship_());
  else if (id != Ship_()->Cap) Fleet().AddCap(Ship_(), id);
  Show_();
}

void FleetShipBook::OnLevelUp_() {
  if (!KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(CantLevelUpTalk);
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
