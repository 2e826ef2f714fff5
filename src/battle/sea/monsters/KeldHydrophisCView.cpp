#include "battle/sea/monsters/KeldHydrophisCView.h"

#include "battle/sea/weapons/KeldChainLighting.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"

namespace KeldSea {

static const MadeFrom<KeldHydrophisCView> madeKeldHydrophisCView{KeldHydrophisCView::ResPath};

KeldHydrophisCView* KeldHydrophisCView::CreatMe(KeldBattleNpcBase* host, ShipFaction faction,
                                                Shared<KeldDmgData> data) {
  auto* self = StagioUtils::CreateObjBinding<KeldHydrophisCView>(ResPath);
  self->Init(host, self->GetPos(), "Body");
  self->Faction = faction;
  self->DmgData = std::move(data);
  return self;
}

void KeldHydrophisCView::SetCollision(bool on) {
  if (auto* collider = object()->GetBelow<Collider>()) collider->SetEnabled(on);
}

void KeldHydrophisCView::PlayAttack() {
  auto near = KeldTargets::Near(Faction, GetPos(), atkRange);
  if (!near.empty()) AttackShip(*near.front());
}

void KeldHydrophisCView::AttackShip(KeldBattleNpcBase& unit) {
  tLog::Log("雷云发动攻击", "发动攻击");
  SFXObject* hit = SfxManager::PlaySFX("LightingHit", unit.GetMainViewObj()->object(), false);
  KeldChainLighting::CreatMe(object()->Find("LightingPos"), hit->object());
  hit->DelayDo({hit, &SFXObject::Kill}, StrikeTime);
  unit.OnHit(*DmgData);
}

void KeldHydrophisCView::PlayAnimDie(SimpleCallback end) {
  tLog::Log("PlayAnimDie");
  PlayAnim(Anim_Die, std::move(end));
}

}  // namespace KeldSea
