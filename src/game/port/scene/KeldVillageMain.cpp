#include "game/port/scene/KeldVillageMain.h"

#include "config/KeldConfig.h"
#include "core/ControlMgr.h"
#include "core/Global.h"
#include "core/scenes/KeldPortScene.h"
#include "core/tLog.h"
#include "game/faction/KeldFactionTools.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/KeldVillageView.h"
#include "game/port/scene/TownNpcs.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/MaskPanel.h"
#include "ui/port/KeldSailDialog.h"
#include "ui/port/KeldSaveDialog.h"
#include "ui/port/KeldVillageTreasureDialog.h"
#include "ui/port/KeldVillageUI.h"
#include "ui/port/LandVillageBuildDialog.h"

namespace KeldSea {

[[maybe_unused]] static const bool buildsKeldPortSceneVillage =
    KeldPortScene::NewVillageMain.Set([](KeldPortScene::Port port) -> Shared<KeldSceneMainBase> {
      auto village = MakeHeld<KeldVillageMain>(port);
      village->Open();
      return village;
    });

KeldVillageMain::KeldVillageMain(Shared<KeldPortData> port) : portData(std::move(port)) {
  Me = this;
}
KeldVillageMain::~KeldVillageMain() {
  Me.Leave(this);
}

void KeldVillageMain::Open() {
  villageView = KeldVillageView::CreatMe(portData, {this, &KeldVillageMain::OnPortNpcClick});
  VillageUI = MakeHeld<KeldVillageUI>();
  VillageUI->Open(portData);
  TreasureNpc = VillageTreasureNpc::CreatMe({this, &KeldVillageMain::OnTreasureClick},
                                            villageView->GetTreasureNpcSpot());
  UpdateTreasureNpcShow();
  SaveNpc = KeldSaveNpc::CreatMe({this, &KeldVillageMain::OnSaveClick}, villageView->GetSaveNpcSpot());
  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldVillageMain::OnDayEnd});
  if (!portData->CheckExploreComplete() && !portData->IsMainPort())
    KeldGameEvent::EnterLandExplore(portData->PortId);
}

void KeldVillageMain::Kill() {
  KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldVillageMain::OnDayEnd});
  if (maskPanel) maskPanel->Kill();
  villageView->npcMgr->Kill();
  VillageUI->Kill();
  Me.Leave(this);
}

// --- Each frame, and the clock

void KeldVillageMain::NormalUpdate() {
  if (isFreze || !villageView) return;
  KeldSeaDate::Me->GameDayUpdate();
  villageView->VillageViewUpdate();
}

void KeldVillageMain::FrezeView(bool freze) {
  isFreze = freze;
  if (!freze) Global::Control->GetDeltaPos();
}

void KeldVillageMain::OnTimePause() {
  tLog::Log("村庄时间暂停", "green", 3);
  isFreze = true;
}

void KeldVillageMain::OnTimeContinue() {
  tLog::Log("村庄时间继续", "green", 3);
  FrezeView(false);
  if (!VillageUI || !TreasureNpc) return;
  VillageUI->RefreshShow();
  UpdateTreasureNpcShow();
  KeldPortView::ShowFleet(villageView->object());
}

void KeldVillageMain::SetNpcActive(bool shown) {
  TreasureNpc->object()->SetActive(shown);
  SaveNpc->object()->SetActive(shown);
}

void KeldVillageMain::ChangeGuideState() {
  SceneState = KeldSceneState::Guide;
  maskPanel = KeldUIManager::CreaMaskPanel(VillageUI->UIRoot.Get());
  VillageUI->SetBotActive(false);
  VillageUI->SetTradeActive(false);
  SetNpcActive(false);
}

void KeldVillageMain::ChangeNormalState() {
  SceneState = KeldSceneState::Normal;
  if (maskPanel) maskPanel->Kill();
  VillageUI->SetBotActive(true);
  VillageUI->SetTradeActive(true);
  SetNpcActive(true);
}

bool KeldVillageMain::CheckSceneEmpty() {
  return VillageUI->CheckDeepthEmpty();
}
void KeldVillageMain::OnDayEnd() {
  villageView->UpdateBuildSFX();
}
void KeldVillageMain::UpdateTreasureNpcShow() {
  TreasureNpc->RefreshShow(portData->TreasureEmpty() ? KeldTaskState::Read : KeldTaskState::Finish);
}

// --- Whom one talks to

void KeldVillageMain::OnPortNpcClick(std::string id) {
  if (id == "VillageHead") return OnBuildPortClick();
  if (id == "PortClass") return OnPortClassNpcClick();
  if (id == "Speciality") return OnSpecialityNpcClick();
  if (id == "Mine") return OnMineNpcClick();
  if (id == "Sail") OnSupplyClick();
}

bool KeldVillageMain::IsEnemy_() const {
  return portData->GetFriend() == FactionFriend::Enemy;
}

void KeldVillageMain::OnBuildPortClick() {
  BuildDialog = LandVillageBuildDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), portData, {});
}

void KeldVillageMain::OnPortClassNpcClick() {
  static const Dic<std::string, std::string> talks{
      {"C", "fnchat150"}, {"B", "fnchat151"}, {"A", "fnchat152"}, {"S", "fnchat153"}, {"SS", "fnchat154"}};
  KeldUIManager::CreatNpcChat(IsEnemy_() ? "fnchat149" : talks.Get(portData->PortClass, "fnchat149"));
}

static void TellOf(const char* talk, const std::string& what) {
  KeldUIManager::CreatNpcChat(KeldNpcTalkStruct(KeldGameUtils::GetKXNpcTalk(talk).GetMessageFormat(
      {KeldGameUtils::GetColorStr(what, KeldConfig::MarkTextCol)})));
}

void KeldVillageMain::OnSpecialityNpcClick() {
  if (IsEnemy_()) return void(KeldUIManager::CreatNpcChat("fnchat155"));
  TellOf("fnchat156", KeldConfig::KXGoodsCfg[portData->Speciality].Str("good"));
}

void KeldVillageMain::OnMineNpcClick() {
  if (IsEnemy_() || portData->Mine == "null")
    return void(KeldUIManager::CreatNpcChat(IsEnemy_() ? "fnchat157" : "fnchat159"));
  TellOf("fnchat158", KeldStrUtils::GetMineTypeStr(portData->Mine));
}

void KeldVillageMain::OnSupplyClick() {
  KeldSailDialog::CreatVillage(KeldUIManager::GetSceneUIRoot(), portData, KeldPlayerGameData::Me->FleetData,
                               {});
}
void KeldVillageMain::OnTreasureClick() {
  KeldVillageTreasureDialog::CreatMe(VillageUI->UIRoot.Get(), portData, {});
}
void KeldVillageMain::OnSaveClick() {
  KeldSaveDialog::CreatMe(VillageUI->UIRoot.Get(), {});
}

}  // namespace KeldSea
