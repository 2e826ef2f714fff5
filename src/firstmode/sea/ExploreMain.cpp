#include "firstmode/sea/ExploreMain.h"

#include <utility>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/views/Lookout.h"
#include "core/views/OneOf.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/sea/ExploreViewMgr.h"
#include "firstmode/sea/MecNpcFleet.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/PirateNpcFleet.h"
#include "firstmode/sea/SeaMonster.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"

[[maybe_unused]] static const bool buildsExploreScene =
    ExploreScene::NewMain.Set([]() -> Shared<ExploreMainBase> {
      auto main = MakeHeld<ExploreMain>();
      main->Open();
      return main;
    });

void WorldData::UpdateCurFleetPos() {
  if (Global::exploreMain) CurFleetPos = Global::exploreMain->myShip->GetPos();
}

void WorldData::SyncFogData() {
  if (Global::exploreMain)
    Global::exploreMain->areaData->SyncFogData(Global::exploreMain->viewMgr->GetFogColorData());
}

// --- Building the scene

ExploreMain::ExploreMain() {
  Global::exploreMain = this;
}
ExploreMain::~ExploreMain() {
  if (exploreUI) exploreUI->DropUIEvents();
  Global::exploreMain.Leave(this);
}

void ExploreMain::Open() {
  WorldData& world = *Global::GameWorldData;
  areaData = world.GetCurSeaData();
  areaData->CreatMapGrids();
  InitWind();
  exploreUI = MakeHeld<ExploreUI>();
  myShip = MakeHeld<MyFleet>(world.CurFleetPos);
  InitView_();
  myShip->RestoreNavigation();
  if (!areaData->CheckVisited()) {
    areaData->SetVisited();
    Global::Main->GameEvent->FindNewSea();
  }
  InitNpcFleet();
  InitMonster();
  exploreUI->SailUIUPdate();
  exploreUI->RefreshTripInfo();
}

void ExploreMain::InitWind() {
  if (Global::GameWorldData->WindDays == 0) Global::GameWorldData->InitWind();
}

void ExploreMain::InitView_() {
  viewMgr = MakeHeld<ExploreViewMgr>(areaData);
  viewMgr->Open();
  viewMgr->InitIslands();
  viewMgr->InitFloating();
  myShip->SetPos(Global::GameWorldData->GetExitPortPos());
  myShip->fleetView->ShowWake();
  ExploreCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  ExploreCamera->SetFollowTarget(Lookout::CreateMe(myShip->fleetView.Get())->object(), AreaMapData::MapRect);
  OneOf::Sea = ParseInt(areaData->MapId);
  viewMgr->InitTerrian(GameConfig::MapCfg[areaData->MapId].Str("terrainid"));
  viewMgr->InitWaves();
  viewMgr->InitCloudDoodas();
  viewMgr->InitCloudMasks();
  viewMgr->ViewUpdate();
  viewMgr->warFogMgr->ShowNow();  // the ship is seen from the first picture on
}

void ExploreMain::InitNpcFleet() {
  for (auto& record : areaData->AreaPirate)
    if (!record->CheckDead()) PirateFleet.push_back(MakeHeld<PirateNpcFleet>(record));
  for (bool isWarFleet : {false, true})
    Global::Main->DelayDo({this, &ExploreMain::CreatShuttle_, isWarFleet, size_t{0}}, 1);
}

// They put to sea one after the other.
void ExploreMain::CreatShuttle_(bool isWarFleet, size_t Count) {
  const auto& records = isWarFleet ? areaData->AreaWarFleet : areaData->AreaMecFleet;
  while (Count < records.size() && records[Count]->CheckDead()) ++Count;
  if (Count >= records.size() || Global::exploreMain.Get() != this) return;
  auto& record = records[Count];
  (isWarFleet ? WarFleets : MecFleets)
      .push_back(MakeHeld<MecNpcFleet>(record, *areaData->AreaPorts.Get(record->BornPort),
                                       *areaData->AreaPorts.Get(record->TargetPort), areaData->MapGrids));
  Global::Main->DelayDo({this, &ExploreMain::CreatShuttle_, isWarFleet, Count + 1},
                        Random::Game().Range(5.0f, 10.0f));
}

void ExploreMain::InitMonster() {
  if (areaData->AreaMonster && !areaData->AreaMonster->CheckDead())
    Monster = MakeHeld<SeaMonster>(areaData->AreaMonster);
}

void ExploreMain::HideUI() {
  exploreUI->HideUI();
}

void ExploreMain::OnDestory() {
  viewMgr->OnDestory();
  Global::Main->GameEvent->ExitExplore();
  Global::exploreMain.Leave(this);
}

// --- Time

void ExploreMain::ExploreViewUpdate() {
  if (!isPause) myShip->GetCommand();
}

void ExploreMain::ExploreMainUpdate() {
  constexpr float SailGap = 0.2f;
  viewMgr->ViewUpdate();
  if (isPause) return;
  Global::GameWorldData->WorldDate.SeaDateUpdate();
  myShip->MovingUpdate();
  NPCFleetUpdate();
  for (auto& meeting : std::exchange(putOff_, {})) meeting();
  if (isPause || (sailTimer += Time::Step) <= SailGap) return;
  sailTimer = 0;
  SailUpdate();
}

void ExploreMain::SailUpdate() {
  exploreUI->SailUIUPdate();
  myShip->ExploreUpdate();
}

void ExploreMain::NPCFleetUpdate() {
  for (auto& pirate : PirateFleet) pirate->NpcFleetUpdate();
  for (auto* fleets : {&MecFleets, &WarFleets})
    for (auto& fleet : *fleets) fleet->NpcFleetUpdate();
}

void ExploreMain::TimeOut() {
  myShip->fleetView->StopMoving();
  isPause = true;
  exploreUI->shippingInfo->SetTimeTag(false);
}

void ExploreMain::TimeIn() {
  isPause = false;
  exploreUI->shippingInfo->SetTimeTag(true);
}

bool ExploreMain::PutOff(SimpleCallback meeting) {
  if (!isPause && !Global::Main->IsSwitching()) return false;
  putOff_.push_back(std::move(meeting));
  return true;
}

void ExploreMain::GainReputation(int adventure) {
  GameUtils::GetMaterials(Format("{0},{1}", GameConfig::AdvReputationId, adventure), true);
}

void ExploreMain::RemovePirate(const PirateNpcFleet& pirate) {
  std::erase_if(PirateFleet, [&](auto& one) { return one.get() == &pirate; });
}
