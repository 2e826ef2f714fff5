#include "battle/sea/captainskills/SummonThunderClound.h"

#include "battle/sea/monsters/KeldHydrophisCView.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "engine/scene/Time.h"

namespace KeldSea {

SummonThunderClound::SummonThunderClound(Vector2 pos, Shared<KeldDmgData> data, ShipFaction faction)
    : View(KeldHydrophisCView::CreatMe(nullptr, faction, std::move(data))), Faction(faction) {
  View->SetPos(pos);
  View->SetCollision(false);
}
SummonThunderClound::~SummonThunderClound() = default;

void SummonThunderClound::BattleNPCUpdate() {
  SelectTargetCounter += Time::Step;
  if (SelectTargetCounter > SelectTargetDeltaTime) {
    SelectTargetCounter = 0;
    Target = KeldTargets::Nearest(KeldTargets::Living(Faction), GetPos());
  }
  CoolDown();
  if (!CanAttack || !Target || !Target->IsAlive || Distance(Target->GetPos(), GetPos()) > AttackRange) return;
  CanAttack = false;
  View->PlayAttack();
  tLog::Log("攻击敌人", "召唤雷云");
}

void SummonThunderClound::CoolDown() {
  if (CanAttack) return;
  CDCounter += Time::Step;
  if (CDCounter <= AttackCoolDown) return;
  CDCounter = 0;
  CanAttack = true;
}

Vector2 SummonThunderClound::GetPos() const {
  return View->GetPos();
}

void SummonThunderClound::Kill() {
  View->PlayAnimDie({View.Get(), [view = View] { view->KillSelf(); }});
}

}  // namespace KeldSea
