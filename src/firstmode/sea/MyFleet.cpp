#include "firstmode/sea/MyFleet.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "engine/scene/Time.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/ExploreViewMgr.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/HintChoicePanel.h"
#include "ui/framework/talks/QuestDialog.h"

namespace {

constexpr const char *LackFoodsTalkID = "80220", *ExhaustFoodsTalkID = "80219", *ReputLimitTalk = "25056",
                     *MapLimttTalk = "25055", *FindPortTalk = "80246", *FindMainPortTalk = "25053",
                     *FindVillageTalk = "80244", *BarredTalk = "25052",
                     *LeaveSeaHint = "是否要进入下一个海域", *DockHint = "是否要在【{0}】停靠";

SimpleCallback SailOn() {
  return {Global::exploreMain.Get(), &ExploreMain::TimeIn};
}

// A second question is dropped; the answer to the first lets the sea go on.
void AskAtSea(const std::string& question, SimpleCallback onConfirm) {
  Global::exploreMain->TimeOut();
  if (auto* box = UIManager::CreatePanel<HintChoicePanel>(Global::exploreMain->exploreUI->GetUIRoot()))
    box->Init(question, std::move(onConfirm), SailOn());
}

void CountLag(bool& isOver, float& timer, float lag) {
  if (!isOver && (timer += Time::Step) > lag) isOver = true, timer = 0;
}

Vector2 CellOfSea(const std::string& seaId) {
  return StagioUtils::StrToVector2(GameConfig::MapCfg[seaId].Str("part"));
}

const std::string* SeaBeyond(Vector2 dir) {
  Vector2 cell = CellOfSea(Global::GameWorldData->CurSeaId) + dir;
  return GameConfig::MapPartCfg.Find(Format("{0},{1}", RoundToInt(cell.x), RoundToInt(cell.y)));
}

}  // namespace

MyFleet::MyFleet(Vector2 pos) : fleetData(Global::GameWorldData->MyFleetData) {
  const Row& flagship = fleetData->GetFlagShipData()->ShipCfg;
  fleetView = ShipViewObj::CreateMe<ExploreShipViewObj>(flagship.Str("resid"), flagship.Str("bodysize"),
                                                        AreaMapData::MapRect, Faction);
  fleetView->KillCb = {this, &MyFleet::Kill};
  fleetView->OnEnterPort = {this, &MyFleet::OnEnterPort};
  fleetView->OnEnterVillage = {this, &MyFleet::OnEnterVillage};
  Global::GameWorldData->WorldDate.OnDayStart.emplace_back(this, &MyFleet::OnDayEnd);
  fleetView->StopMoving();
  fleetView->ChangeSpeed(static_cast<float>(fleetData->Speed));
  fleetView->ChangeDirection(Utils::GetAnim8DirTag(fleetData->ShipViewDir));
  SetPos(pos);
}

void MyFleet::Kill() {
  if (!Global::GameWorldData || Global::GameWorldData->MyFleetData != fleetData)
    return;  // another game by now
  Global::GameWorldData->SetCurFleetPos(GetPos());
  fleetData->ShipViewDir = fleetView->CurDir;
  std::erase(Global::GameWorldData->WorldDate.OnDayStart, SimpleCallback_Int(this, &MyFleet::OnDayEnd));
}

void MyFleet::MovingUpdate() {
  fleetView->MovingUpdate();
  CountLag(CanEnterPort, EnterPortTimer, EnterPortLag);
  CountLag(CanLeaveSea, LeaveSeaTimer, LeaveSeaLag);
  if (CanLeaveSea && !Global::exploreMain->isPause) LeaveSeaJudge();
}

// --- Finding ports and villages

void MyFleet::ExploreUpdate() {
  auto finds = [this](auto* place, SoundKey sound) {
    if (!place || place->data->CheckVisited() ||
        Distance(GetPos(), place->data->Pos) >= GameConfig::ExploreDistance)
      return false;
    Global::Main->soundMgr->PlaySound(sound);
    place->data->Visited();
    place->SetShow(true);
    return true;
  };
  for (auto& island : Global::exploreMain->viewMgr->IslandObjs) {
    if (finds(island->GetPortObj(), SoundKey::FindPort)) {
      const Row& port = GameConfig::PortCfg[island->PortObj->data->PortID];
      const bool isMain = std::ranges::count(GameConfig::MainPortsType, port.Str("porttypeid")) > 0;
      const int reputation = isMain ? GameConfig::FindMainPortRep : GameConfig::FindPortReputation;
      Found_(isMain ? FindMainPortTalk : FindPortTalk, {port.Str("name"), ToText(reputation)}, reputation);
    }
    if (finds(island->GetVillageObj(), SoundKey::FindVillage))
      Found_(FindVillageTalk, {ToText(GameConfig::FindVillageReputation)}, GameConfig::FindVillageReputation);
  }
}

void MyFleet::Found_(Id talkId, const std::vector<std::string>& words, int reputation) {
  auto lines = GameUtils::GetTalks(talkId);
  lines.at(1) = lines.at(1).GetMessageFormat(words);
  Global::exploreMain->TimeOut();
  QuestDialog::CreateMe(lines, true, {this, &MyFleet::OnFoundEnd, reputation});
}

void MyFleet::OnFoundEnd(int reputation) {
  Global::exploreMain->TimeIn();
  Global::exploreMain->GainReputation(reputation);
}

// --- Docking

void MyFleet::OnEnterPort(Shared<PortData> port) {
  if (!CanEnterPort || Global::exploreMain->isPause) return;
  AskAtSea(Format(DockHint, GameConfig::PortCfg[port->PortID].Str("name")),
           {this, &MyFleet::SailorLevelUp, port});
}

void MyFleet::SailorLevelUp(Shared<PortData> port) {
  SimpleCallback enter(Global::Main->GameEvent.get(), &GameEventManager::EnterPort, port);
  auto risen = fleetData->SailorLevelUp();
  if (risen.empty()) return enter();
  Global::Main->soundMgr->PlaySound(SoundKey::Reward);
  Global::exploreMain->exploreUI->OpenSailorLvUpPanel(std::move(risen), enter);
}

void MyFleet::OnEnterVillage(Shared<VillageData> village) {
  if (!CanEnterPort || Global::exploreMain->PutOff({this, &MyFleet::OnEnterVillage, village})) return;
  AskAtSea(Format(DockHint, VillageViewObj::Name),
           {Global::Main->GameEvent.get(), &GameEventManager::EnterVillage, village});
}

// --- The arrow

void MyFleet::RestoreNavigation() {
  if (!fleetData->TargetPort.empty()) SetPortNavigation(fleetData->TargetPort);
  if (!fleetData->TargetVillage.empty()) SetVillageNavigation(fleetData->TargetVillage);
}

void MyFleet::SetPortNavigation(Id portId) {
  const std::string seaId = GameConfig::PortMapCfg.Get(portId);
  Navigate_(GameConfig::PortCfg[portId].Str("name"), seaId,
            Global::GameWorldData->GetPortData(seaId, portId)->Pos);
}

void MyFleet::SetVillageNavigation(Id villageId) {
  const std::string seaId = GameConfig::VillageMapDic.Get(villageId);
  Navigate_(VillageViewObj::Name, seaId,
            Global::GameWorldData->WorldMapDic.Get(seaId)->AreaVillages.Get(villageId)->Pos);
}

// Of a place on another sea it shows the way to that sea.
void MyFleet::Navigate_(Id name, Id seaId, Vector2 pos) {
  constexpr float Far = 10000;
  const std::string& here = Global::GameWorldData->CurSeaId;
  Global::exploreMain->exploreUI->reputationInfo->SetNavTarget(name, {this, &MyFleet::CancelNavigation});
  fleetView->SetNavigation(seaId == here ? pos : (CellOfSea(seaId) - CellOfSea(here)) * Far);
}

void MyFleet::CancelNavigation() {
  fleetData->CancelNavigation();
  fleetView->CancelNavigation();
}

// --- The edge of the sea

void MyFleet::LeaveSeaJudge() {
  const Vector2 pos = GetPos();
  const Rect& sea = fleetView->MoveRect;
  auto near = [](float a, float b) { return std::abs(a - b) < MapGap; };
  if (near(pos.y, sea.yMax())) return LeaveCurSea(GameConfig::dirUp);
  if (near(pos.y, sea.yMin())) return LeaveCurSea(GameConfig::dirDown);
  if (near(pos.x, sea.xMin())) return LeaveCurSea(GameConfig::dirLeft);
  if (near(pos.x, sea.xMax())) return LeaveCurSea(GameConfig::dirRight);
}

void MyFleet::LeaveCurSea(Vector2 dir) {
  CanLeaveSea = false;
  if (SeaBeyond(dir)) return AskAtSea(LeaveSeaHint, {this, &MyFleet::EnterOtherSea, dir});
  Global::exploreMain->TimeOut();
  QuestDialog::CreateMe(MapLimttTalk, true, SailOn());
}

bool MyFleet::IsBarred(Id seaId) {
  constexpr const char *IslandSea = "30055", *LastBattle = "20406";
  return seaId == IslandSea && Global::GameWorldData->MyGameTask->OpenMainTask <= LastBattle;
}

void MyFleet::EnterOtherSea(Vector2 dir) {
  const std::string& next = *SeaBeyond(dir);
  if (IsBarred(next)) {
    QuestDialog::CreateMe(BarredTalk, true, SailOn());
    return;
  }
  if (int needed = GameConfig::MapCfg[next].Int("popneed"); fleetData->AllReputation() < needed) {
    auto lines = GameUtils::GetTalks(ReputLimitTalk);
    lines.at(0) = lines.at(0).GetMessageFormat({ToText(needed)});
    QuestDialog::CreateMe(lines, true, SailOn());
    return;
  }
  Vector2 entry = GetPos();
  const Rect& sea = fleetView->MoveRect;
  if (dir.y != 0) entry.y = dir.y > 0 ? sea.yMin() + MapGap : sea.yMax() - MapGap;
  if (dir.x != 0) entry.x = dir.x > 0 ? sea.xMin() + MapGap : sea.xMax() - MapGap;
  Global::exploreMain->TimeOut();
  Global::Main->GameEvent->AcrossSea(next, entry);
}

// --- A day at sea

void MyFleet::OnDayEnd(int) {
  constexpr int WarningDays = 5;
  ExploreMain& sea = *Global::exploreMain;
  const int water = fleetData->ChangeWaterAmount(-FleetCalculator::CalculateWaterDayLoss()),
            food = fleetData->ChangeFoodAmount(-FleetCalculator::CalculateFoodDayLoss()),
            days = FleetCalculator::CalculateMaxShippingDay();
  const bool isStarving = water == 0 || food == 0;
  if (days == 0 && isStarving) Starve_();
  fleetData->SailorCacheExp();
  sea.exploreUI->RefreshTripInfo();
  if (fleetData->CurSailorNum == 0) {
    tLog::Log("GameOver");
    sea.TimeOut();
    return Global::Main->GameOver();
  }
  tLog::Log(Format("water:{0},food:{1}", water, food), "食物和水的数量");
  if (!isStarving) {
    fleetData->ClearHungrySailor();
  } else if (fleetData->HungerySailorNum == 0) {
    fleetData->SetHungrySailorNum();
    tLog::Log("饥荒开始");
    sea.exploreUI->ShowTalk(ExhaustFoodsTalkID);
  }
  if (days != WarningDays) return;
  sea.TimeOut();
  sea.exploreUI->ShowTalk(LackFoodsTalkID);
}

// A tenth of those who were aboard when the famine began, rounded up.
void MyFleet::Starve_() {
  fleetData->ReduceSailor((fleetData->HungerySailorNum + 9) / 10);
  fleetView->ChangeSpeed(static_cast<float>(fleetData->Speed));
}
