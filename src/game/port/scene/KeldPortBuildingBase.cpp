#include "game/port/scene/KeldPortBuildingBase.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/NoDragButton.h"
#include "core/views/SfxManager.h"
#include "game/port/BuildingBuildSFX.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/indoor/BuildingIndoorBase.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/PortBuildingView.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/PortBuildingLvUpDialog.h"
#include "ui/port/PortBuildingRepairDialog.h"

namespace KeldSea {

void KeldPortBuildingBase::Open(Object* parent, const Port& port, const Record& record) {
  portData = port;
  buildingData = record;
  CreatBuildingView(parent);
  buildingView->object()->GetOrAdd<NoDragButton>()->onClick = {this, [this] {
                                                                 buildingView->Touched();
                                                                 OnBuildingClick();
                                                               }};
  InitView();
  UpdateView();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldPortBuildingBase::OnTimeRefresh});
}

void KeldPortBuildingBase::SetBuildingCb(SimpleCallback quit, SimpleCallback changeState,
                                         SimpleCallbackOf<KeldPortBuildingBase*> enter,
                                         CheckBuildEnterCb checkEnter) {
  QuitCb = std::move(quit);
  ChangeStateCb = std::move(changeState);
  EnterCb = std::move(enter);
  CheckEnterCb = std::move(checkEnter);
}

std::string KeldPortBuildingBase::Land() const {
  return KeldConfig::KXPortCfg[portData->PortId].Str("terrain");
}
int KeldPortBuildingBase::LookLevel() const {
  return buildingData->Lv;
}

void KeldPortBuildingBase::CreatBuildingView(Object* parent) {
  buildingView = PortBuildingView::CreatMe(parent, *buildingData, Land());
}

// --- What one sees

void KeldPortBuildingBase::ShowBuildBar_() {
  if (!BuildSFX) {
    BuildSFX = BuildingBuildSFX::CreatMe(buildingView->GetSFXPot());
    BuildSFX->SetScale(0.5f);
  }
  BuildSFX->RefreshInfo("升级中", LongExtend::ToHMS(buildingData->GetBuildRemainTimes()),
                        buildingData->GetBuildProcess());
}

void KeldPortBuildingBase::ShowProgress_(Ref<BuildingBuildSFX>& bar, const std::string& title,
                                         long long seconds, float share) {
  if (!bar) {
    bar = BuildingBuildSFX::CreatMe(buildingView->GetSFXPot());
    bar->SetScale(0.5f);
    bar->HideSFX();
  }
  bar->object()->SetActive(!title.empty());
  if (!title.empty()) bar->RefreshInfo(title, LongExtend::ToHMS(std::max(0LL, seconds)), share);
}

void KeldPortBuildingBase::InitView() {
  if (buildingData->CheckIsBuilding()) ShowBuildBar_();
  buildingView->SetIconRedDot({this, &KeldPortBuildingBase::CheckRedDotShow});
}

void KeldPortBuildingBase::UpdateView() {
  auto& view = *buildingView;
  view.SetLevel(LookLevel());
  if (buildingData->IsEnable()) {
    view.PlayAnim(PortBuildingView::Anim_Normal);
    view.SetIconNormal();
  } else {
    view.PlayAnim(buildingData->Lv < 1 ? PortBuildingView::Anim_Repair : PortBuildingView::Anim_Build);
    if (!KeldBuildingCalculator::CheckBuildingUnlock(portData->PortId, buildingData->ID))
      view.SetIconNoBuild();
    else if (buildingData->CheckIsBuilding())
      buildingData->CheckBuildComplete() ? view.SetIconBuildFin() : view.SetIconBuildOn();
    else if (buildingData->Lv == 0)
      view.SetIconNoBuild();
  }
  view.RefreshIconRedDot();
  RefreshSideTaskTips();
}

void KeldPortBuildingBase::OnTimeRefresh() {
  UpdateView();
  if (BuildSFX) ShowBuildBar_();
}

void KeldPortBuildingBase::RefreshSideTaskTips() {
  buildingView->SetSideTask(
      KeldTaskMgr::me->CheckBuildingHaveSideTask(KeldGameUtils::GetInPortId(), buildingData->ID));
}

bool KeldPortBuildingBase::CanCreatNPC() const {
  return buildingView->GetBirthPot() != nullptr;
}

// --- A touch

void KeldPortBuildingBase::OnBuildingClick() {
  tLog::Log("点击了建筑" + buildingData->ID, "green");
  if (!buildingData->IsEnable()) return OnBuildBuilding();
  if (!KeldConfig::KXBuildingCfg.Find(buildingData->ID))
    return void(KeldUIManager::CreatNpcChat("fnchat170"));
  if (CheckEnterBuilding()) OnEnterBuilding();
}

void KeldPortBuildingBase::OnBuildBuilding() {
  Object* root = KeldUIManager::GetSceneUIRoot();
  if (buildingData->Lv > 0) {
    const auto end = [this] {
      UpdateView();
      if (auto room = KeldPortMain::me->BuildingIndoor) room->OnDialogExit();
    };
    auto* dialog = PortBuildingLvUpDialog::CreatMe(root, buildingData, {this, end});
    dialog->BuildCb = {this, &KeldPortBuildingBase::SetBuild};
    dialog->CompleteCb = {this, &KeldPortBuildingBase::SetBuildComplete};
  } else {
    auto* dialog =
        PortBuildingRepairDialog::CreatMe(root, buildingData, {this, &KeldPortBuildingBase::UpdateView});
    dialog->CompleteCb = {this, &KeldPortBuildingBase::SetBuildComplete};
  }
}

bool KeldPortBuildingBase::CheckEnterBuilding() {
  return !CheckEnterCb || CheckEnterCb(this);
}

void KeldPortBuildingBase::OnEnterBuilding() {
  EnterCb(this);
  tLog::Log("进入建筑" + buildingData->ID);
}

void KeldPortBuildingBase::OnQuitBuilding() {
  QuitCb();
  tLog::Log("退出了建筑：" + buildingData->ID);
}

// --- Building

void KeldPortBuildingBase::SetBuild() {
  if (KeldPortMain::me && KeldPortMain::me->BuildingIndoor) OnQuitBuilding();
  ShowBuildBar_();
  UpdateView();
  buildingView->SetIconBlink();
  ChangeStateCb();
  tLog::Log("SetBuild");
}

void KeldPortBuildingBase::SetRepaire() {
  if (BuildSFX) BuildSFX->KillSelf();
  BuildSFX = BuildingBuildSFX::CreatMe(buildingView->GetSFXPot());
  BuildSFX->SetScale(0.5f);
  BuildSFX->HideInfo();
  buildingData->SetRepaire();
  BuildSFX->DelayDo({this, &KeldPortBuildingBase::AfterRepaire}, 1);
  tLog::Log("SetRepaire");
}

void KeldPortBuildingBase::Ready_() {
  if (BuildSFX) BuildSFX->KillSelf();
  BuildSFX = nullptr;
  if (auto* burst = SfxManager::PlaySFX("BuildingReadySfx", buildingView->GetSFXPot(), true))
    burst->SetScale(2.0f);
}

void KeldPortBuildingBase::AfterRepaire() {
  Ready_();
  UpdateView();
  tLog::Log("AfterRepaire");
}

void KeldPortBuildingBase::SetBuildComplete() {
  Global::Main->soundMgr->PlaySound(SoundKey::KXReward);
  Ready_();
  buildingData->BuildComplete();
  if (buildingData->Lv > 1) KeldGameEvent::GainBuilding(buildingData);
  KeldForceData::Me->BuildData();
  UpdateView();
  buildingView->SetIconBlink();
  ChangeStateCb();
}

void KeldPortBuildingBase::Kill() {
  KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldPortBuildingBase::OnTimeRefresh});
  SetBuildingCb({}, {}, {}, {});
  buildingView->KillSelf();
}

}  // namespace KeldSea
