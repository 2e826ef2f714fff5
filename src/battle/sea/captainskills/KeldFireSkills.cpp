/*
 * Works with lightning and fire that live on apart from the captain's ship. The ball lightning is
 * over as a skill as soon as it starts, and its shot follows after the charge. The sea of fire
 * runs longer: it lays an inner and later an outer ring of tiles, remembers them in fireTiles and
 * puts them out in SkillEnd.
 */
#include "battle/sea/captainskills/KeldFireSkills.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"

namespace KeldSea {

// --- Ball lightning

KeldCapSkill_BallLighting::KeldCapSkill_BallLighting(const std::string& sid, float dmgRat,
                                                     KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), DmgRat(dmgRat) {
  // Without guns there is no attack to multiply, so Dmg stays empty and Range 0.
  if (!HasCannons_()) return;
  Range = 4;
  Dmg = NewPacket_(DmgRat);
  Dmg->SetElement(KeldConfig::Element_Thunder);
  Dmg->Speed = 0.02f;
  Dmg->LifeTime = 5;
}

bool KeldCapSkill_BallLighting::CanSkillStart() {
  return KeldCapSkillBase::CanSkillStart() && IsTargetInRange_();
}

void KeldCapSkill_BallLighting::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  // Ends at once, before the checks, so every way out leaves the skill closed. The ball needs only
  // the delayed call below.
  SkillEnd();
  if (!Host->IsAlive || !KeldTargets::HasLiving(*Host)) return;
  TargetDir = Host->myTarget->GetPos() - Host->GetPos();
  SfxManager::PlaySFX("LightingFire", Host->GetPos(), TargetDir, true)->SetParent(Host->myView->object());
  // The direction is copied, so a later start that changes TargetDir does not turn this ball. The
  // position is read when it fires, from wherever the ship is by then.
  Host->myView->DelayDo({this,
                         [this, dir = TargetDir] {
                           KeldBulletManager::CreateDirBullet<KeldBallLighting>(
                               "BallLighting", Dmg, Host->GetPos(), dir, Host->Faction);
                         }},
                        ChargeTime);
}

// --- Fire on the water

static const MadeFrom<FireTile> madeFireTile{FireTile::ResPath, {FireTile::AnimStart, FireTile::AnimEnd}};

// Has no parent, so the tile stays in its place on the water when the ship sails on.
FireTile* FireTile::CreatMe(Vector2 pos, Shared<KeldDmgData> dmg, ShipFaction faction) {
  auto* self = StagioUtils::CreateObjBinding<FireTile>(ResPath);
  self->SetPos(pos);
  KeldDmgObj::BlindSfx(self->object(), faction, std::move(dmg))->HitCb = [](Object* hit) {
    if (hit->Get<KleddBattleViewObj>()) tLog::Log("击中海怪");
  };
  return self;
}

void FireTile::Kill() {
  auto* animator = object()->FindBelow<Animator>();
  animator->Play(AnimEnd);
  if (!ActionOnAnimEnd(animator, AnimEnd, {this, [this] { KillSelf(); }})) KillSelf();
}

// The tiles carry an attack of 0 and harm by the burning alone; the smoke strikes with the full
// multiple and sets on fire as well.
KeldCapSkill_FireSea::KeldCapSkill_FireSea(const std::string& sid, float atkRat, KeldBattleShip* host)
    : KeldCapSkillBase(sid, host), fireDmg(NewPacket_(0)), smokeDmg(NewPacket_(atkRat)) {
  // Three tenths of the smoke's attack, rounded up: 101 gives 30.3 and so 31.
  auto burning = std::make_shared<KeldBuffData>(KeldBuffName::Fire, 5.0f, CeilToInt(smokeDmg->Atk * 0.3f));
  // The loop copies only the pointers, so both packets are changed themselves. They share one
  // burning buff, and a change to it would show in both.
  for (auto& packet : {fireDmg, smokeDmg}) {
    packet->SetElement(KeldConfig::Element_Fire);
    packet->SetBuff(burning);
  }
}

static std::vector<Vector2> PlacesBelow(Object* ring) {
  std::vector<Vector2> places;
  for (Object* place : ring->Children()) places.push_back(place->Pos());
  return places;
}

void KeldCapSkill_FireSea::StartSkill(SimpleCallback cb) {
  KeldCapSkillBase::StartSkill(cb);
  if (!Host->IsAlive) return KeldCapSkillBase::SkillEnd();
  Host->ChangeState(BattleNPCState::Occupy);
  Object* ship = Host->GetMainViewObj()->object();
  SfxManager::PlaySFX("Power", ship, true);
  SFXObject* smoke = SfxManager::PlaySFX("FireSmoke", ship, true);
  smoke->SetScale(SmokeSize);
  // Both rings are read now as plain positions. The outer one is laid later, at the places of this
  // moment, without need of the smoke effect or the ship's new position.
  FirePos0 = PlacesBelow(smoke->object()->Find("FirePos0"));
  FirePos1 = PlacesBelow(smoke->object()->Find("FirePos1"));
  fireTiles.clear();
  LayFire_(FirePos0);
  KeldDmgObj::BlindSfx(smoke->object()->Find("cut"), Host->Faction, smokeDmg);
  // The end is counted from the outer ring, so the inner one burns longer by OuterRingAfter.
  Host->myView->DelayDo({this,
                         [this] {
                           Host->myView->DelayDo({this, &KeldCapSkill_FireSea::SkillEnd}, FireLifeTime);
                           LayFire_(FirePos1);
                         }},
                        OuterRingAfter);
  // The ship gets free by this timer, which is why SkillEnd leaves its state alone.
  Host->myView->DelayDo({Host, &KeldBattleShip::ChangeState, BattleNPCState::Move}, SailAfter);
}

void KeldCapSkill_FireSea::LayFire_(const std::vector<Vector2>& ring) {
  for (Vector2 place : ring) fireTiles.push_back(FireTile::CreatMe(place, fireDmg, Host->Faction));
}

void KeldCapSkill_FireSea::SkillEnd() {
  KeldCapSkillBase::SkillEnd();
  // The list is emptied first, so another call does not start the tiles' end clips anew. Tiles
  // that are already gone are passed over.
  for (auto& tile : std::exchange(fireTiles, {}))
    if (tile) tile->Kill();
}

}  // namespace KeldSea
