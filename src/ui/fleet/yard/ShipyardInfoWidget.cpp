#include "ui/fleet/yard/ShipyardInfoWidget.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/KeldEquiIcon.h"
#include "ui/fleet/KeldSelectableShipIcon.h"

namespace KeldSea {

static const MadeFrom<ShipBuildLineWidget> madeShipBuildLineWidget{ShipBuildLineWidget::ResPath};
static const MadeFrom<ShipyardInfoWidget> madeShipyardInfoWidget{ShipyardInfoWidget::Res};

// --- A slip

ShipBuildLineWidget* ShipBuildLineWidget::CreatMe(Object* parent, int pos) {
  auto* row = StagioUtils::CreateObjBinding<ShipBuildLineWidget>(ResPath, parent);
  row->Pos = pos;
  row->btn_Main->SetClick({row, [row] { row->ClickCb(row->Pos); }});
  return row;
}

std::string ShipBuildLineWidget::NameOf(const ShipBuildData& job) {
  return job.BuildType == ShipBuildData::BuildType_Ship ? KeldConfig::KXShipCfg[job.ShipId].Str("name")
                                                        : KeldConfig::EquipCfg[job.EquipId].Str("e_name");
}

void ShipBuildLineWidget::ShowOnly_(const Object* part) {
  BuildData = nullptr;
  for (Object* one : {&*ts_Ship, &*ts_Empty, &*ts_Lock, &*get_, &*cancel_}) one->SetActive(one == part);
  object()->element()->SetHeight(part == &*ts_Lock ? 60.0f : 94.0f);  // more of the room is seen
}

void ShipBuildLineWidget::SetLock() {
  ShowOnly_(ts_Lock.Get());
  img_Lock->SetSprite(Format("Sprite/KeldSea/Berth/slip{0}", Pos % 4));
  txt_Lock->SetText(Format(LockCondition, KeldConfig::ShipBuildPosLockMap.Get(Pos + 1)));
}

void ShipBuildLineWidget::SetBuild(const ShipBuildLine::Job& job) {
  ShowOnly_(ts_Ship.Get());
  BuildData = job;
  txt_ShipName->SetText(NameOf(*job));
  ShowIcon_();
  RefreshInfo();
}

void ShipBuildLineWidget::ShowIcon_() {
  for (Object* old : ts_IconRoot->Children()) old->Destroy();
  if (BuildData->BuildType == ShipBuildData::BuildType_Ship) {
    auto* card = KeldSelectableShipIcon::CreatMe(ts_IconRoot.Get());
    card->SetShipData(std::make_shared<KeldShipData>(BuildData->ShipId));
    card->SetClickable(false);
    card->ShowPictureOnly();
    card->SetLocalScale(0.45f, 0.45f);
  } else {
    auto* card = KeldEquiIcon::CreatMe(ts_IconRoot.Get());
    card->SetEquipData(std::make_shared<KeldEquipData>(BuildData->EquipId));
    card->SetLocalScale(0.58f, 0.58f);
  }
}

void ShipBuildLineWidget::RefreshInfo() {
  if (!BuildData) return;
  bool complete = BuildData->CheckComplete();
  get_->SetActive(complete);
  cancel_->SetActive(!complete);
  txt_Finsh->SetText(complete ? FinStr : "");
  txt_RestTime->SetText(complete ? "" : LongExtend::ToHMS(std::max(0LL, BuildData->GetRestTime())));
  sld_BuildDay->SetValue(complete ? 1 : BuildData->GetBuildProcess());
}

// --- The card

ShipyardInfoWidget* ShipyardInfoWidget::CreatMe(Object* parent, const Shared<ShipBuildLine>& buildLine) {
  auto* card = StagioUtils::CreateObjBinding<ShipyardInfoWidget>(Res, parent);
  card->BuildLineData = buildLine;
  for (int pos = 0; pos < KeldConfig::MaxShipBuildLine; ++pos) {
    auto* row = ShipBuildLineWidget::CreatMe(card->list_.Get(), pos);
    row->ClickCb = {card, &ShipyardInfoWidget::OnBuildLineClick};
    card->BuildLineList.emplace_back(row);
  }
  card->RefreshInfo();
  KeldSeaDate::Me->RegisterRefreshCb_Real({card, &ShipyardInfoWidget::RefreshLineWidget});
  return card;
}

void ShipyardInfoWidget::OnDestroyed() {
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &ShipyardInfoWidget::RefreshLineWidget});
}

void ShipyardInfoWidget::RefreshInfo() {
  const ShipBuildLine& line = *BuildLineData;
  txt_BuildLine->SetText(Format("{0}/{1}", line.ShipBuildingLs.Count(), line.MaxCount));
  for (auto& row : BuildLineList) {
    if (row->Pos >= line.MaxCount)
      row->SetLock();
    else if (auto job = line.ShipBuildingLs.Get(row->Pos))
      row->SetBuild(job);
    else
      row->SetUnUse();
  }
}

void ShipyardInfoWidget::RefreshLineWidget() {
  for (auto& row : BuildLineList) row->RefreshInfo();
}

void ShipyardInfoWidget::OnBuildLineClick(int pos) {
  if (pos < BuildLineData->MaxCount) BuildLineCb(pos);
}

}  // namespace KeldSea
