/*
 * Turns each trigger entry into at most one hit on the opposing side, passing dmgData to the hit
 * view of whatever entered.
 */
#include "battle/sea/weapons/KeldDmgObj.h"

#include "battle/sea/KeldDmgData.h"
#include "battle/sea/units/KleddBattleViewObj.h"
#include "core/tLog.h"
#include "engine/contact/Collider.h"

namespace KeldSea {

KeldDmgObj* KeldDmgObj::BlindSfx(Object* obj, ShipFaction faction, Shared<KeldDmgData> data) {
  auto* area = obj->Add<KeldDmgObj>();
  area->Faction = faction;
  area->dmgData = std::move(data);
  return area;
}

void KeldDmgObj::OnTriggerEnter(Collider& contact) {
  Object* other = contact.object();
  // MyShip and Friend strike objects tagged "enemy"; any other faction strikes those tagged
  // "MyShip".
  bool mine = Faction == ShipFaction::MyShip || Faction == ShipFaction::Friend;
  if (other->Tag() != (mine ? "enemy" : "MyShip")) return;
  if (mine) tLog::Log("击中敌人 dmg 计算");
  auto* view = other->Get<KeldHitView>();
  if (!view) return;
  // What has no KleddBattleViewObj counts as a ship here.
  bool isShip = !other->Get<KleddBattleViewObj>();
  if (isShip) HitCb(other);
  view->OnHit(*dmgData);
  if (!isShip) HitCb(other);
}

}  // namespace KeldSea
