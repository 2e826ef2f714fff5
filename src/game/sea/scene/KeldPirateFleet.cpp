#include "game/sea/scene/KeldPirateFleet.h"

#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Tween.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/SeaBattleDialog.h"

namespace KeldSea {

static KeldSeaFleet& Prey() {
  return *KeldSeaMain::me->myFleet;
}

// Of a ship that nobody commands any more: it lies alongside until the talk is over, and is seen no more.
struct Alongside : Component {
  void Update() override {
    if (SeaBattleDialog::me || std::exchange(leaves, true)) return;
    Tween::Alpha(object(), 0, 0.8f).OnEnd({object(), &Object::Destroy});
  }
  bool leaves = false;
};

Shared<KeldPirateFleet> KeldPirateFleet::CreateMe(Vector2 pos, Shared<KeldNpcFleetData> data) {
  auto pirates = MakeHeld<KeldPirateFleet>(std::move(data));
  pirates->Init();
  pirates->fleetView->Host = pirates;
  pirates->fleetView->ChangeSpeed(mySpeed);
  pirates->SetPos(pirates->OriginalPos = pos);
  pirates->WaringTag =
      StagioUtils::CreateObj(WaringTagResPath, pirates->fleetView->object()->Find("Mark/WaringPos"));
  pirates->WaringTag->SetActive(false);
  return pirates;
}

void KeldPirateFleet::NpcFleetUpdate() {
  if (fleetData->CheckDead() || fleetData->CheckForbid()) return;
  const Vector2 here = GetPos(), prey = Prey().GetPos();
  if (State == Waiting) {
    fleetView->DirectChangeDir(prey - here);
    if (Distance(here, prey) <= ChaseRange) Chase_();
  } else if (State == Chasing) {
    fleetView->DirectChangeDir(prey - here);
    if (Distance(prey, OriginalPos) >= AlertRange) GiveUp_();
  } else if (State == Returning) {
    fleetView->DirectChangeDir(OriginalPos - here);
    if (Distance(here, OriginalPos) <= HomeRange) {
      State = Waiting;
      fleetView->StopMoving();
    }
  } else {
    LogOnce("没有处理这种状态" + ToText(State));
  }
  KeldNpcFleet::NpcFleetUpdate();
}

void KeldPirateFleet::Chase_() {
  State = Chasing;
  fleetView->SetMove();
  Prey().Chase();
  WaringTag->SetActive(true);
}

void KeldPirateFleet::GiveUp_() {
  State = Returning;
  Prey().UnChase();
  WaringTag->SetActive(false);
}

void KeldPirateFleet::OnCollision(Collider& collision) {
  if (collision.object()->Tag() == "MyShip") Catch_();
}

void KeldPirateFleet::Catch_() {
  if (!SeaBattleDialog::me && KeldSeaMain::me->PutOff({this, &KeldPirateFleet::Catch_})) return;
  std::exchange(fleetView, {})->object()->Add<Alongside>();
  KeldSeaMain::me->RemovePirateFleet(this);
  Prey().MeetPairte(fleetData);
}

void KeldPirateFleet::Kill() {
  if (State == Chasing) GiveUp_();
  KeldNpcFleet::Kill();
}

}  // namespace KeldSea
