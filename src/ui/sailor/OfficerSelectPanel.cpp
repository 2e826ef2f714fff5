#include "ui/sailor/OfficerSelectPanel.h"

#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorDetailPanel.h"

namespace KeldSea {

static const MadeFrom<OfficerSelectPanel> madeOfficerSelect{"Prefab/KeldSeaMod/UI/SailorStatus/PickSailor"};

void OfficerSelectPanel::Init(std::vector<Sailor> sailors, const std::string& curSailorId) {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &OfficerSelectPanel::OnReturn});
  KeldGameUtils::SortMySailor(sailors);
  if (!curSailorId.empty()) current_ = KeldPlayerGameData::Me->GetMySailorData(curSailorId);
  if (current_) sailors.insert(sailors.begin(), current_);
  ShowOfficerInfos(sailors);
}

void OfficerSelectPanel::ShowOfficerInfos(const std::vector<Sailor>& sailors) {
  for (auto& card : cards_) card->KillSelf();
  cards_.clear();
  for (auto& sailor : sailors) {
    auto* card = KeldAtlasSailorWidget::CreatMe(list_.Get());
    card->SetSailorData(sailor->id);
    card->ClickCb = {this, &OfficerSelectPanel::OnSelectOfficer};
    card->SetShowPart(false);
    if (sailor == current_) card->SetLocal(true, "<color=#00DB00>已选择</color>");
    cards_.emplace_back(card);
  }
  none_->SetActive(sailors.empty());
}

void OfficerSelectPanel::OnSelectOfficer(KeldAtlasSailorWidget* card) {
  auto* page = KeldUIManager::CreatePanel<KeldSailorDetailPanel>(object()->Parent());
  if (!page) return;
  object()->SetActive(false);
  page->InitMod(card->SailorId, SailorDetailModType::Select);
  page->SetSortingOrder(GetSortingOrder() + 1);
  page->SelectCb = {this, &OfficerSelectPanel::SetCurOfficer};
  page->CloseCb = {this, &OfficerSelectPanel::CancelSetOfficer};
}

void OfficerSelectPanel::SetCurOfficer(const Sailor& sailor) {
  current_ = sailor;
  OnReturn();
}

void OfficerSelectPanel::OnReturn() {
  ReturnCb(current_ ? current_->id : "");
  Kill();
}

KeldAtlasSailorWidget* OfficerSelectPanel::GetFirstSailorBtn() const {
  return cards_.empty() ? nullptr : cards_.front().Get();
}

}  // namespace KeldSea
