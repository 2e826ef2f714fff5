#include "firstmode/port/PortMain.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/ControlMgr.h"
#include "core/GameMain.h"
#include "core/views/NoDragButton.h"
#include "engine/draw/Camera.h"
#include "engine/service/Settings.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/RewardNpc.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/tasks/TaskWidgets.h"
#include "firstmode/world/GameEventManager.h"

[[maybe_unused]] static const bool buildsPortScene = PortScene::NewMain.Set(
    [](Shared<PortData> port) -> Shared<PortMainBase> { return MakeHeld<PortMain>(std::move(port)); });

const Dic<std::string, std::string> PortMain::PortResDic = {
    {"WLD_M1", "Seaport_WLD_M1"}, {"WLD_L1", "Seaport_WLD_L1"}, {"SKU_M1", "Seaport_FRE_M1"},
    {"SKU_L1", "Seaport_FRE_L1"}, {"JPN_M1", "Seaport_JPN_M1"}, {"JPN_L1", "Seaport_JPN_L1"},
    {"ICE_M1", "Seaport_ICE_M1"}, {"ICE_L1", "Seaport_ICE_L1"}, {"GOD_M1", "Seaport_GOD_M1"},
    {"GOD_L1", "Seaport_GOD_L1"}};

SeaSceneUIBase& GameEventManager::PortUI_() {
  return *Global::portMain->portUI;
}

Shared<PortData> GameEventManager::LastPort_() {
  return PortMain::LastPort;
}

void SideTaskUI::RefreshTownPeople_() {
  Global::portMain->RefreshNpc();
}

// A port may have a town of its own. A land's other small towns lie in several ways, "Seaport_WLD_M1" to
// "_M4", so that neighbours differ.
static constexpr int MostPlans = 4;
static std::string TownOf(const std::string& portId, const std::string& style) {
  const std::string unique = PortMain::PortResPath + ("Seaport_" + portId);
  if (Resources::HasTemplate(unique)) return unique;
  const std::string first = PortMain::PortResPath + PortMain::PortResDic.Get(style);
  const int plan = ParseInt(portId) % MostPlans;
  const std::string own = first.substr(0, first.size() - 1) + ToText(plan == 0 ? MostPlans : plan);
  return Resources::HasTemplate(own) ? own : first;
}

// Half of the towns of one plan lie the other way round, so that neighbours differ. The sun shines from the
// same side there: the ground has a picture of its own.
static void Mirror(const Object& town) {
  const auto turn = [](Object* one) { one->SetLocalPos({-one->LocalPos().x, one->LocalPos().y}); };
  auto* ground = town.Find("ground")->Get<Picture>();
  std::string path = ground->GetSprite()->path;
  ground->SetSprite(path.replace(path.rfind("seaport_"), 7, "turned"));
  for (const char* group : {"BuildSpots", "Houses", "Sights", "Ships", "NpcPath"})
    if (const Object* all = town.FindOptional(group)) std::ranges::for_each(all->Children(), turn);
  for (const Object* way : town.Find("NpcPath")->Children()) std::ranges::for_each(way->Children(), turn);
}

PortMain::PortMain(Shared<::PortData> port) : PortData(std::move(port)) {
  Global::GameWorldData->TownPort = LastPort = PortData;
  PortObj = StagioUtils::CreateObjBinding<ViewObjBase>(TownOf(PortData->PortID, PortRow().Str("porttypeid")));
  if (const int id = ParseInt(PortData->PortID); (id / MostPlans + id) % 2 == 0) Mirror(*PortObj->object());
  PortObj->object()->Add<NoDragButton>();  // a drag that begins on a building does not open it
  if (float stored = Settings::GetFloat(PortScaleKey); stored != 0) PortScale = stored;
  ViewCenter = PortObj->GetPos();
  SetPortScale();
  portUI = MakeHeld<PortUI>(PortData);
  InitBuildings_();
  InitNpcs_();
  PortObj->SetPos(-PortObj->object()->Find("BuildSpots/WharfSpot")->Pos());
  Global::Main->GameEvent->EnterPortComplete(PortData->PortID);
}

void PortMain::OnDestroy() {
  if (portUI) portUI->DropUIEvents();
  Global::portMain.Leave(this);
  // The next town may stand already.
  if (Global::GameWorldData && !Global::portMain) Global::GameWorldData->TownPort = nullptr;
  CardPlayground = nullptr;
}

const Row& PortMain::PortRow() const {
  return GameConfig::PortCfg[PortData->PortID];
}

void PortMain::InitBuildings_() {
  using Build = PortBuildBase;
  const Row& row = PortRow();
  std::vector<std::string> ids(Build::NecessaryBuildings.begin(), Build::NecessaryBuildings.end());
  if (row.Str("main") == "1") ids.push_back(Build::Palace);
  if (std::ranges::count(GameConfig::MainPortsType, row.Str("porttypeid"))) ids.push_back(Build::Transfer);
  ids.push_back(Build::College);

  for (const std::string& id : ids) {
    Object* spot = PortObj->object()->FindOptional("BuildSpots/" + Build::BuildTagDic.Get(id));
    if (!spot) continue;
    if (id == Build::College && row.Str("tskill") == "null")
      Build::CreatEmptyBuild(Format("EmptyBuilding_{0}", ParseInt(PortData->PortID) % 3), spot);
    else
      BuildList.push_back(Build::CreateMe(id, spot));
  }
  UpdateBuildings();
}

void PortMain::InitNpcs_() {
  const Object* paths = PortObj->object()->Find("NpcPath");
  for (const auto& [id, row] : GameConfig::PortNpcCfg)
    if (Object* path = paths->FindOptional(id); path && row.Str("portcfg") == "0")
      NpcList.push_back(PortNpcBase::CreateMe(id, path));
  const std::string& job = PortRow().Str("office");
  if (Object* path = paths->FindOptional(RewardNpc::Id); path && job != "0")
    NpcList.push_back(RewardNpc::CreateMe(RewardNpc::Id, job, path));
  for (auto& npc : NpcList) npc->ClickCb = {this, &PortMain::OnTalk};
}

// --- The view

void PortMain::SetPortScale() {
  const bool near = PortScale == 1, wide = Global::Main->IsChangeCanvesModel;
  Camera::Main()->SetSize(near ? 9 : 12);
  LimitRect = near ? (wide ? LimitRectExpandx1 : LimitRectx1) : (wide ? LimitRectExpandx06 : LimitRectx06);
  LimitRect.x = ViewCenter.x - LimitRect.width / 2;
  LimitRect.y = ViewCenter.y - LimitRect.height / 2;
  PortObj->SetPos(LimitMove_(PortObj->GetPos()));
}

float PortMain::SwitchPortScale() {
  PortScale = PortScale == 1 ? 0.6f : 1;
  Settings::SetFloat(PortScaleKey, PortScale);
  SetPortScale();
  return PortScale;
}

Vector2 PortMain::LimitMove_(Vector2 pos) const {
  return StagioUtils::CheckPosInRect(LimitRect, pos, 0);
}

void PortMain::PortMainUpdate() {
  if (Freaze) return;
  if (Global::Control->GetPressDown()) portUI->PortPanel->HidePortInfoPanel();
  if (Global::Control->GetPressUp()) portUI->PortPanel->ShowPortInfoPanel();
  if (Vector2 drag = Global::Control->GetDeltaPos(); drag != Vector2{})
    PortObj->SetPos(LimitMove_(PortObj->GetPos() + drag * smoothRat));
  for (auto& npc : NpcList) npc->PortNpcUpdate();
}

// --- Standing still

void PortMain::ShowTown_(bool on) {
  PortObj->object()->SetActive(on);
  portUI->TeamInfoUI->SetMissionBtnActive(on);
  Freaze = !on;
}

void PortMain::EnterBuilding() {
  portUI->AddDeepth();
  Camera::Main()->SetSize(9);
  ShowTown_(false);
  isInBuiding = true;
}

void PortMain::ExitBuilding() {
  ShowTown_(true);
  SetPortScale();
  isInBuiding = false;
  portUI->ReduceDeepth();
  UpdateBuildings();
  Global::Main->GameEvent->ExitBuilding(PortData->PortID);
  RefreshNpc();
}

void PortMain::PortFreaze() {
  portUI->ShowPortInfoPanel(false);
  ShowTown_(false);
  portUI->AddDeepth();
}

void PortMain::PortUnFreaze() {
  portUI->ShowPortInfoPanel(true);
  ShowTown_(true);
  portUI->ReduceDeepth();
}

void PortMain::UpdateBuildings() {
  for (auto& building : BuildList)
    building->SetTaskHint(GameTaskMgr::CheckBuildingTask(PortData->PortID, building->BuildId));
}

void PortMain::RefreshNpc() {
  for (auto& npc : NpcList) npc->RefreshNpc();
}

void PortMain::ExitCardBattle(CardBattleState state) {
  if (state != CardBattleState::Continue) MyFleetData().AccountCardBattle(state == CardBattleState::Win);
}
