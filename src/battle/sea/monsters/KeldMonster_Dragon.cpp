/*
 * Builds the dragon and runs its two attacks. A skill sets the dragon to Occupy, starts a clip and
 * books a delayed shot; the end of the clip frees the dragon again. The fire skill looks for its
 * target only when the bullet leaves, and the bullet passes its damage on to an explosion. The
 * laser skill keeps four eyes that circle from the start, and each picks its own target when it is
 * told to burn.
 */
#include "battle/sea/monsters/KeldMonster_Dragon.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"

namespace KeldSea {

static const MadeFrom<KeldDragonBody> madeKeldDragonBody{KeldDragonBody::ResPath};
static const MadeFrom<DragonLaser> madeEye{DragonLaser::ResPath};

KeldMonster_Dragon::KeldMonster_Dragon(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 0) {}

void KeldMonster_Dragon::Open(Vector2 pos) {
  tLog::Log(myData->Id, "初始化飞龙");
  auto* body = StagioUtils::CreateObjBinding<KeldDragonBody>(KeldDragonBody::ResPath);
  static_cast<KeldMonsterBody*>(body)->Init(this, pos);
  Show_(body, pos);
  // Must come after Show_: the laser skill's constructor asks the host for its place and hangs the
  // eyes below its View.
  SkillList = {MakeHeld<DragonSkill_FireBullet>(this), MakeHeld<DragonSkill_Laser>(this)};
  SetAIMod(MakeHeld<KeldMonsterAIBase>(this));
  SetMoveAIMod(MakeHeld<KeldMonsterMoveAIBase>(this));
}

// --- Fire

DragonSkill_FireBullet::DragonSkill_FireBullet(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 1.5f) {
  bData = NewPacket_(1.8f);
}

bool DragonSkill_FireBullet::CanSkillStart() {
  return KeldMonsterSkillBase::CanSkillStart() && !KeldTargets::Living(Host->Faction).empty();
}

// It loads again as soon as the bullet has left; the dragon is free when its clip has ended.
void DragonSkill_FireBullet::StartSkill(SimpleCallback) {
  Begin_();
  // The clip's end only sets the dragon back to Move; the skill's own State is changed earlier, in
  // CreatBullet_.
  Host->View->PlayAnim(KeldDragonBody::AnimFireAttack,
                       {Host, &KeldMonsterUnit::ChangeState, BattleNPCState::Move});
  Host->View->DelayDo({this, &DragonSkill_FireBullet::CreatBullet_}, 0.5f);
}

void DragonSkill_FireBullet::CreatBullet_() {
  static constexpr float Farthest = 1000;
  // Set before the search for a target, so that the skill does not stay On when nobody is left to
  // shoot at.
  State = SkillState::NotReady;
  auto* target =
      KeldTargets::Nearest(KeldTargets::Near(Host->Faction, Host->GetPos(), Farthest), Host->GetPos());
  if (!target) return;
  Vector2 mouth = Host->View->PlaceOf(KeldDragonBody::FirePos);
  KeldBulletManager::CreatePBullet<DragonFireBullet>("EruptionBullet", bData, mouth, target->GetPos(),
                                                     Host->Faction);
}

void DragonFireBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  KeldpBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  Speed = sp;
  SetRotation(Dir);
}

void DragonFireBullet::OnMiss(bool) {
  Object* explosion = SfxManager::PlaySFX("CarrondExplo", Target, true)->object();
  // The explosion's child "cut" takes over the bullet's damage and side, so this comes before
  // KillSelf.
  KeldDmgObj::BlindSfx(explosion->Find("cut"), myFaction, data);
  KillSelf();
}

// --- The eyes

DragonSkill_Laser::DragonSkill_Laser(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 10) {
  bData = NewPacket_(0.6f);
  // One eye on each side of the dragon, 1.5 away and a quarter turn apart; all four share one
  // damage packet.
  for (Vector2 offset : {Vector2{1.5f, 0}, Vector2{0, 1.5f}, Vector2{-1.5f, 0}, Vector2{0, -1.5f}})
    Lasers.push_back(DragonLaser::CreatMe(bData, host, host->GetPos() + offset));
}

void DragonSkill_Laser::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(KeldDragonBody::AnimWindAttack, {this, &DragonSkill_Laser::SkillEnd});
  Host->View->DelayDo({this,
                       [this] {
                         for (auto& laser : Lasers) laser->PlayLaserAttack();
                       }},
                      0.4f);
}

DragonLaser* DragonLaser::CreatMe(Shared<KeldDmgData> dmgData, KeldMonsterUnit* host, Vector2 pos) {
  auto* self = StagioUtils::CreateObjBinding<DragonLaser>(ResPath, host->View->object());
  self->SetPos(pos);
  self->SetLocalScale(1.5f, 1.5f);
  self->Host = host;
  self->Dmg = std::move(dmgData);
  return self;
}

void DragonLaser::FixedUpdate() {
  // It stands still while it burns. At 1 degree a step, a full circle takes 360 steps.
  if (!IsOccupy) object()->TurnAround(Host->GetPos(), -RoateSpeed);
}

void DragonLaser::PlayLaserAttack() {
  IsOccupy = true;
  auto* target = KeldTargets::Nearest(KeldTargets::Living(Host->Faction), GetPos());
  // LaserEnd clears IsOccupy again; without that the eye would go on standing still.
  if (!target) return LaserEnd();
  laserView = LaserView::CreatRedLaser(object(), (target->GetPos() - GetPos()).Unit(), Dmg, Host->Faction);
  laserView->SetLocalScale(0.6f, 0.6f);
  DelayDo({this, &DragonLaser::LaserEnd}, laserView->LifeTime);
}

void DragonLaser::LaserEnd() {
  IsOccupy = false;
  // There is no beam yet if the first attack found no target.
  if (laserView) laserView->Kill();
}

}  // namespace KeldSea
