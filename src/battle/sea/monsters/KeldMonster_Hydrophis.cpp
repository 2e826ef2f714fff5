/*
 * Runs the sea serpent and its thunder clouds, which search, move and strike from BattleNPCUpdate
 * instead of through skills. Both look for the nearest living target about every half second, and
 * both use a CanAttack flag that a strike clears and a counter sets again. The serpent stands
 * still during that wait, while a cloud uses it to flee. Open makes the serpent's body first and
 * then the clouds around it.
 */
#include "battle/sea/monsters/KeldMonster_Hydrophis.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<KeldHydrophisBody> madeKeldHydrophisBody{KeldHydrophisBody::ResPath};

// Once in so many seconds; then the counter begins again.
static bool TicksBeyond(float& counter, float seconds) {
  counter += Time::Step;
  // A counter at exactly the limit waits one more step, and what it ran over by is dropped, not
  // carried on.
  if (counter <= seconds) return false;
  counter = 0;
  return true;
}

static bool Lives(const KeldBattleNpcBase* unit) {
  // Target is null until the first search, half a second in.
  return unit && unit->IsAlive;
}

// --- The serpent

KeldMonster_Hydrophis::KeldMonster_Hydrophis(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 2.8f) {}

void KeldMonster_Hydrophis::Open(Vector2 pos, int partCount) {
  Body = StagioUtils::CreateObjBinding<KeldHydrophisBody>(KeldHydrophisBody::ResPath);
  static_cast<KeldMonsterBody*>(Body.Get())->Init(this, pos, "Body");
  Body->dmgData = std::make_shared<KeldDmgData>(static_cast<float>(myData->fAtk), myData->kper, 0, 0.3f);
  Show_(Body.Get(), pos);
  for (int i = 0; i < partCount; ++i) {
    // partCount also divides the serpent's durability among the clouds, and LimbPlace_ has places
    // for up to six.
    ThunderClouds.push_back(MakeHeld<KeldHydrophisC>(*myData, partCount, BattleRect, Faction));
    ThunderClouds.back()->Open(pos + LimbPlace_(i));
  }
}

KeldBattleNpcs KeldMonster_Hydrophis::GetAllParts() {
  KeldBattleNpcs parts = KeldMonsterUnit::GetAllParts();
  for (auto& cloud : ThunderClouds)
    if (cloud->IsAlive) parts.push_back(cloud);
  return parts;
}

void KeldMonster_Hydrophis::BattleNPCUpdate() {
  if (!IsAlive) return;
  KeldMonsterUnit::BattleNPCUpdate();
  // The base's update may have ended it.
  if (!IsAlive) return;
  if (TicksBeyond(SelectTargetCounter, SelectTargetDeltaTime))
    Target = KeldTargets::Nearest(KeldTargets::Living(Faction), GetPos());
  if (!CanAttack) CanAttack = TicksBeyond(CDCounter, AttackCoolDown);
  BoostCount += Time::Step;
  // After a bite it rests for 3 s, swims for about 2 s at 0.016 a step and then at 0.048, until
  // Bite_ resets speed and count.
  if (BoostCount > BoostTime) bodySpeed = Speed * BoostRat;
  if (!Lives(Target)) return;
  if (State == BattleNPCState::Move && CanAttack) Swim_();
  if (State != BattleNPCState::Occupy && CanAttack && Distance(Target->GetPos(), GetPos()) <= AttackRange)
    Bite_();
}

void KeldMonster_Hydrophis::Swim_() {
  Vector2 way = (Target->GetPos() - GetPos()).Unit();
  // Right on top of its prey there is no way to go, and the test below would turn it to the left.
  if (way == Vector2{}) return;
  // It is drawn looking left, so IsFlip means that it looks right: with way.x at 0.5 and IsFlip
  // false it turns.
  if ((way.x > 0) != Body->IsFlip) Body->Flip();
  SetPos(GetPos() + way * (bodySpeed * sprat));
}

void KeldMonster_Hydrophis::Bite_() {
  CanAttack = false;
  bodySpeed = Speed;
  BoostCount = 0;
  Body->PlayAttack(Target->GetPos());
}

void KeldHydrophisBody::PlayAttack(Vector2 tPos) {
  PlayAnim(AttackAnim);
  DelayDo({this, &KeldHydrophisBody::PlayAttackSfx_, tPos}, BiteAfter);
}

void KeldHydrophisBody::OnHit(const KeldDmgData& dmg) {
  tLog::Log("击中海蛇");
  KeldMonsterBody::OnHit(dmg);
}

void KeldHydrophisBody::PlayAttackSfx_(Vector2 tPos) {
  KeldDmgObj::BlindSfx(SfxManager::PlaySFX("SnakeAtk", tPos, true)->object(), Host->Faction, dmgData);
}

// --- A thunder cloud

KeldHydrophisC::KeldHydrophisC(const KeldBattleShipData& serpent, int ThunderCount, const Rect& rect,
                               ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_MonsterPart, LimbRecord_(serpent, ThunderCount), rect,
                      faction, 2.27f) {}

void KeldHydrophisC::Open(Vector2 pos) {
  auto data = std::make_shared<KeldDmgData>(static_cast<float>(myData->fAtk), myData->kper, 0, 0.3f);
  Cloud = KeldHydrophisCView::CreatMe(this, Faction, data);
  Show_(Cloud.Get(), pos);
}

void KeldHydrophisC::BattleNPCUpdate() {
  if (!IsAlive) return;
  KeldMonsterUnit::BattleNPCUpdate();
  if (!IsAlive) return;
  if (TicksBeyond(SelectTargetCounter, SelectTargetDeltaTime))
    Target = KeldTargets::Nearest(KeldTargets::Living(Faction), GetPos());
  if (!CanAttack) CanAttack = TicksBeyond(CDCounter, AttackCoolDown);
  if (!Lives(Target)) return;
  if (State == BattleNPCState::Move) SetPos(GetPos() + Way_().Unit() * (Speed * sprat));
  if (State == BattleNPCState::Occupy || !CanAttack || Distance(Target->GetPos(), GetPos()) > AttackRange)
    return;
  // From here on Way_ gives EscapeDir, for the 3 s until the counter sets CanAttack again.
  CanAttack = false;
  Vector2 away = GetPos() - Target->GetPos();
  Cloud->PlayAttack();
  // At most a quarter turn off the straight way out: at 0 it flees directly, at 90 or -90
  // sideways, but not back towards the ship.
  EscapeDir = Utils::RotateByAngle(away, Random::Game().Range(-90.0f, 90.0f), 1);
}

// To its prey, round it, and away from it once it has struck.
Vector2 KeldHydrophisC::Way_() const {
  if (!CanAttack) return EscapeDir;
  Vector2 way = Target->GetPos() - GetPos();
  // The inner limit is 2.1 - 0.3 = 1.8: from 2 away it heads straight in, from 1.5 it goes at a
  // right angle. The caller scales the result to length 1.
  return way.Length() < AttackRange - AttackRangeOffset ? Utils::VerticalClockWise(way) : way;
}

}  // namespace KeldSea
