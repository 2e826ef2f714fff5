#include "firstmode/sea/PirateNpcFleet.h"

#include "config/GameConfig.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"

PirateNpcFleet::PirateNpcFleet(Shared<NpcFleetData> data)
    : NpcFleet(std::move(data)), OriginalPos(fleetData->Pos) {
  Launch_(OriginalPos, mySpeed);
  fleetView->OnMeetMyShip = {this, &PirateNpcFleet::OnCatch};
  WaringTag =
      StagioUtils::CreateObj("Prefab/Environment/PirateWarning", fleetView->object()->Find("Mark/WaringPos"));
  WaringTag->SetActive(false);
  FleetLevel =
      std::max(Cfg.Int("minlevel"), GameConfig::MapCfg[Global::GameWorldData->CurSeaId].Int("battlelv"));
  BattleRepu = GameConfig::FleetLvCfg[ToText(FleetLevel)].Int("bpop");
}

bool PirateNpcFleet::CheckPower() const {
  return MyFleetData().BattleReputation - BattleRepu <= CatchRepu;
}

void PirateNpcFleet::NpcFleetUpdate() {
  if (fleetData->CheckDead()) return;
  CheckState_();
  fleetView->MovingUpdate();
}

void PirateNpcFleet::CheckState_() {
  constexpr float AtHome = 0.2f;
  const Vector2 prey = Global::exploreMain->myShip->GetPos();
  CheckTargetDir_(State == Returning ? OriginalPos : prey);
  if (State == Waiting) {
    if (Distance(GetPos(), prey) <= ChaseRange && CheckPower()) StartChase_();
  } else if (State == Chasing) {
    if (Distance(prey, OriginalPos) >= AlertRange) Back_();
  } else if (Distance(GetPos(), OriginalPos) <= AtHome) {
    State = Waiting;
    fleetView->StopMoving();
  }
}

void PirateNpcFleet::StartChase_() {
  State = Chasing;
  fleetView->SetMove();
  Global::exploreMain->myShip->Chase();
  WaringTag->SetActive(true);
}

void PirateNpcFleet::Back_() {
  State = Returning;
  Global::exploreMain->myShip->UnChase();
  WaringTag->SetActive(false);
}

// They leave this map for good, although the new year brings their record back.
void PirateNpcFleet::OnCatch() {
  ExploreMain& sea = *Global::exploreMain;
  if (!sea.myShip->isMeetPirate && sea.PutOff({this, &PirateNpcFleet::OnCatch})) return;
  if (!sea.myShip->MeetPirate(Id)) return;
  fleetData->Killed();
  fleetView->KillSelf();
  if (State == Chasing) sea.myShip->UnChase();
  sea.RemovePirate(*this);
}
