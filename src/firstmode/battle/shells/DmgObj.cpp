#include "firstmode/battle/shells/DmgObj.h"

#include "engine/contact/Collider.h"

DmgObj* DmgObj::BlindSfx(Object* obj, ShipFaction faction, Shared<DmgData> data) {
  auto* area = obj->Add<DmgObj>();
  area->Init(faction, std::move(data));
  return area;
}

void DmgObj::Init(ShipFaction faction, Shared<DmgData> dmg) {
  myFaction = faction;
  dmgData = std::move(dmg);
}

void DmgObj::OnTriggerEnter(Collider& collision) {
  Object* other = collision.object();
  if (!BulletManager::CanHit(myFaction, other)) return;
  if (BulletManager::IsMySide(myFaction)) tLog::Log("击中敌人 dmg 计算");
  if (auto* part = other->Get<BattleViewObj>()) {
    part->OnHit(*dmgData);
    return HitCb(other);
  }
  if (auto* ship = other->Get<BattleHitView>()) {
    HitCb(other);
    ship->OnHit(*dmgData);
  }
}
