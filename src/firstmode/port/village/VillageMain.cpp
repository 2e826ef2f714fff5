#include "firstmode/port/village/VillageMain.h"

#include "config/GameConfig.h"
#include "core/ControlMgr.h"
#include "core/GameMain.h"
#include "core/tLog.h"
#include "core/views/NoDragButton.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/village/VillageDialogs.h"
#include "firstmode/records/PortData.h"

[[maybe_unused]] static const bool buildsVillageScene =
    VillageScene::NewMain.Set([](Shared<VillageData> village) -> Shared<VillageMainBase> {
      return MakeHeld<VillageMain>(std::move(village));
    });
static const MadeFrom<VillageBuildBase> madeVillageBuildBase{
    "Prefab/Port/Seaport/Builds/Builds_Village/Wharf"};

VillageMain::VillageMain(Shared<VillageData> vData) : villageData(std::move(vData)) {
  VillageObj = StagioUtils::CreateObjBinding<ViewObjBase>(
      VillageViewResPath + GameConfig::VillageCfg[villageData->vid].Str("environment"));
  VillageObj->object()->Add<NoDragButton>();  // a drag that begins on a building does not open it
  villageUI = MakeHeld<VillageUI>(villageData);
  LimitRect.x = VillageObj->GetPos().x - LimitRect.width / 2;
  LimitRect.y = VillageObj->GetPos().y - LimitRect.height / 2;
  InitBuildings_();
  InitNpcs_();
}

void VillageMain::InitBuildings_() {
  for (auto [spotName, id] : {std::pair{"BuildSpots/WharfSpot", VillageBuildBase::Wharf},
                              std::pair{"BuildSpots/VillageHeadSpot", VillageBuildBase::VillageHeadHouse}})
    if (Object* spot = VillageObj->object()->FindOptional(spotName))
      BuildList.push_back(VillageBuildBase::CreateMe(id, spot));
}

void VillageMain::InitNpcs_() {
  for (Object* path : VillageObj->object()->Find("NpcPath")->Children()) {
    NpcList.push_back(VillageNpcBase::CreateMe(path->Name(), path));
    NpcList.back()->ClickCb = {this, &VillageMain::OnDialog};
  }
}

void VillageMain::VillageMainUpdate() {
  if (Freaze) return;
  if (Vector2 drag = Global::Control->GetDeltaPos(); drag != Vector2{})
    VillageObj->SetPos(StagioUtils::CheckPosInRect(LimitRect, VillageObj->GetPos() + drag * smoothRat, 0));
  for (auto& npc : NpcList) npc->PortNpcUpdate();
}

SimpleCallback VillageMain::FreezeForDialog_() {
  OnDialog();
  return {this, &VillageMain::OnDialogExit};
}

void VillageMain::OpenSupplyDialog() {
  tLog::Log("打开补给对话");
  MakeHeld<VillageSupplyDialog>(FreezeForDialog_());
}

void VillageMain::OpenRobDialog() {
  MakeHeld<VillageRobDialog>(FreezeForDialog_());
}

void VillageMain::OpenRepairDialog() {
  MakeHeld<VillageRepairDialog>(FreezeForDialog_());
}

void VillageMain::OpenExploreDialog(const std::string& roleId) {
  MakeHeld<VillageExploreDialog>(FreezeForDialog_(), roleId);
}

// --- Buildings and people

VillageBuildBase* VillageBuildBase::CreateMe(const std::string& bid, Object* spot) {
  auto* building = StagioUtils::CreateObjBinding<VillageBuildBase>(ResPath + bid, spot);
  building->BuildId = bid;
  building->Btn->SetClick({building, &VillageBuildBase::OnClick});
  PortBuildBase::BuildInLocalStyle(*building->object());
  return building;
}

void VillageBuildBase::OnClick() {
  tLog::Log("建筑被点击了！");
  tLog::Log(BuildId == Wharf ? "点击港口" : "点击村长屋");
  BuildId == Wharf ? Global::villageMain->OpenSupplyDialog() : Global::villageMain->OpenRobDialog();
}

VillageNpcBase* VillageNpcBase::CreateMe(const std::string& npcId, Object* root) {
  auto* npc = StagioUtils::CreateObjBinding<VillageNpcBase>(
      "Prefab/Port/Seaport/NPC/NPC_Village/" + GameConfig::PortNpcCfg[npcId].Str("res"), root);
  npc->Init(npcId, root);
  return npc;
}

void VillageNpcBase::EndAction() {
  MyState = PortNpcState::Walk;
  if (Global::villageMain) Global::villageMain->OnDialogExit();
}

// --- The screen

VillageUI::VillageUI(const Shared<VillageData>& village)
    : TownUI("VillageUI", [village] { Global::Main->LoadVillageScene(village); }) {}

void VillageUI::SetHome_(bool isHome) {
  if (!UIRoot) return;  // a panel that ends with its scene
  HeadUI->SetPlayInteractable(isHome);
  if (isHome) TeamInfoUI->SetMissionBtnActive(true);
  Global::villageMain->Freaze = !isHome;
}
