#include "ui/sailor/OfficerSelectPanel.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const char* const RowRes = "Prefab/KeldSeaMod/UI/SailorStatus/PickSailorRow";
static const MadeFrom<OfficerRow> madeRow{RowRes};
static const MadeFrom<OfficerSelectPanel> madeOfficerSelectPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/PickSailor"};

std::string OfficerRow::AbilityText(const KeldSailorData& sailor) {
  std::string text;
  for (auto& ability : sailor.GetActiveAbils())
    text += (text.empty() ? "" : "\n") +
            Format("【{0}】{1}", ability->AbilName(), KeldStrUtils::GetSailorAbilityInfo(*ability, false));
  return text;
}

OfficerRow* OfficerRow::CreatMe(Object* parent, const Sailor& sailor, bool isCurrent) {
  auto* row = StagioUtils::CreateObjBinding<OfficerRow>(RowRes, parent);
  row->Data = sailor;
  KeldSailorImageWidget::CreatMe(row->iconSpot_.Get(), sailor);
  row->name_->SetText(sailor->cfg.name);
  row->level_->SetText(Format("Lv{0}", sailor->lv));
  row->info_->SetText(AbilityText(*sailor));
  row->chosen_->SetActive(isCurrent);
  row->btn_->SetClick({row, &OfficerRow::OnClick_});
  return row;
}

void OfficerSelectPanel::Init(std::vector<Sailor> sailors, const std::string& curSailorId) {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &OfficerSelectPanel::OnReturn});
  KeldGameUtils::SortMySailor(sailors);
  if (!curSailorId.empty()) current_ = KeldPlayerGameData::Me->GetMySailorData(curSailorId);
  if (current_) sailors.insert(sailors.begin(), current_);
  for (auto& sailor : sailors) {
    rows_.emplace_back(OfficerRow::CreatMe(list_.Get(), sailor, sailor == current_));
    rows_.back()->ClickCb = {this, &OfficerSelectPanel::SetCurOfficer};
  }
  none_->SetActive(sailors.empty());
}

void OfficerSelectPanel::SetCurOfficer(const Sailor& sailor) {
  current_ = sailor;
  OnReturn();
}

void OfficerSelectPanel::OnReturn() {
  ReturnCb(current_ ? current_->id : "");
  Kill();
}

Object* OfficerSelectPanel::GetFirstSailorBtn() const {
  return rows_.empty() ? nullptr : rows_.front()->object();
}

}  // namespace KeldSea
