#include "firstmode/battle/skills/ShotSkills.h"

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/shells/Bullets.h"
#include "firstmode/battle/units/PlayThen.h"
#include "firstmode/records/ShipSlotData.h"

static const MadeFrom<SheepBomb> madeSheepBomb{SheepBomb::Respath, {SheepBomb::AnimBorn, SheepBomb::AnimFLy}};

CapSkill_ShockCannon::CapSkill_ShockCannon(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.cannons = true, .range = 5}) {
  DealCannons_(1);
  Dmg->Speed = 0.1f;
  Dmg->LifeTime = 1;
}

void CapSkill_ShockCannon::Begin() {
  Vector2 from = Host.GetPos(), TargetDir = Host.ToTarget();
  SfxManager::PlaySFX("FireSmokeA", from, TargetDir, true);
  SfxManager::PlaySFX("CarrondFireSmoke", from, TargetDir, true)->SetScale(0.8f);
  BulletManager::CreateDirBullet<SkillShockBullet>("SkillShockBullet", Dmg, from, TargetDir, Host.Faction,
                                                   TargetDir);
  SkillEnd();
}

CapSkill_IceHell::CapSkill_IceHell(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.range = 5}) {
  DealClash_(4);
  Dmg->Speed = 0.1f;
  Dmg->LifeTime = 1;
  Dmg->SetBuff({BuffName::Freeze, 6});
}

void CapSkill_IceHell::Begin() {
  Vector2 TargetDir = Host.ToTarget();
  SfxManager::PlaySFX("MagicFire", Host.GetPos(), TargetDir, true);
  BulletManager::CreateDirBullet<SkillIceBullet>("SkillIceBullet", Dmg, Host.GetPos(), TargetDir,
                                                 Host.Faction, TargetDir);
  SkillEnd();
}

CapSkill_BallLighting::CapSkill_BallLighting(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.cannons = true, .range = 4}) {
  DealCannons_(1.2f);
  Dmg->Speed = 0.02f;
  Dmg->LifeTime = 5;
}

void CapSkill_BallLighting::Begin() {
  Host.PlayAboard("LightingFire", Host.ToTarget());
  Later_({this, &CapSkill_BallLighting::Shoot_, Host.ToTarget()}, 0.5f);
  SkillEnd();
}

void CapSkill_BallLighting::Shoot_(Vector2 TargetDir) {
  BulletManager::CreateDirBullet<BallLighting>("BallLighting", Dmg, Host.GetPos(), TargetDir, Host.Faction);
}

CapSkill_PointShots::CapSkill_PointShots(const std::string& sid, BattleShip& host)
    : HoldingCapSkill(sid, host, {.cannons = true, .range = 4}) {
  DealCannons_(0.4f);
  Dmg->Speed = 0.15f;
  Dmg->LifeTime = 0.6f;
  if (CanSkillActive()) Dmg->KsRat = host.myData->CannonAtRoom->CannonKsrat;
}

void CapSkill_PointShots::Begin() {
  HoldShip_();
  Volley_(Host.ToTarget(), 0);
}

void CapSkill_PointShots::Volley_(Vector2 TargetDir, int ShootCount) {
  if (ShootCount > ShootTime) return EndAfter_(ShakeAfter);
  SfxManager::PlaySFX("FireSmokeA", Host.GetPos(), TargetDir, true);
  for (float angle : {0.0f, BulletAngle, -BulletAngle}) {
    Vector2 dir = Utils::RotateByAngle(TargetDir, angle, 1);
    BulletManager::CreateDirBullet<SkillCannonBullet>("SkillCannonBullet", Dmg, Host.GetPos(), dir,
                                                      Host.Faction, dir);
  }
  Later_({this, &CapSkill_PointShots::Volley_, TargetDir, ShootCount + 1}, 0.2f);
}

// --- The sheep

CapSkill_SheepBomb::CapSkill_SheepBomb(const std::string& sid, BattleShip& host)
    : CapSkillBase(sid, host, {.cannons = true, .range = 4}) {
  DealCannons_(1);
  Dmg->LifeTime = 1;  // of the flight
}

void CapSkill_SheepBomb::Begin() {
  SfxManager::PlaySFX("SheepSmoke", Host.GetPos(), GameConfig::dirUp, true);
  SheepBomb::CreatMe(Host.myView->object(), *Host.myTarget, Host.Faction, Dmg);
  SkillEnd();
}

SheepBomb* SheepBomb::CreatMe(Object* parent, BattleNpcBase& target, ShipFaction faction,
                              Shared<DmgData> dmg) {
  auto* sheep = CreateObjBinding<SheepBomb>(Respath, parent);
  sheep->Target = BattleNpcBase::Keep(&target);
  sheep->Faction = faction;
  sheep->Dmg = std::move(dmg);
  PlayThen(*sheep, *sheep->animator, AnimBorn, {sheep, &SheepBomb::Shoot});
  return sheep;
}

void SheepBomb::Shoot() {
  OrignPos = GetPos();
  TargetPos = Target->GetPos();
  OffsetPos = TargetPos + Vector2{TargetPos.x < OrignPos.x ? 1.0f : -1.0f, 5};
  sfx_Range = SfxManager::PlaySFX("StoneRange", TargetPos, false);
  IsMoving = true;
  animator->Play(AnimFLy);
  SfxManager::PlaySFX("FireCannonFire", OrignPos, OffsetPos - OrignPos, true);
}

void SheepBomb::FixedUpdate() {
  if (!IsMoving) return;
  float flown = Timer / Dmg->LifeTime;
  SetPos(Utils::GetBezier(OrignPos, OffsetPos, TargetPos, flown));
  object()->SetLocalScale(1 + std::min(flown, 1 - flown));
  if (Time::StepTimer(Timer, Dmg->LifeTime)) Bomb();
}

void SheepBomb::Bomb() {
  SFXObject* burst = SfxManager::PlaySFX("CarrondExplo", TargetPos, true);
  DmgObj::BlindSfx(burst->object()->Find("cut"), Faction, Dmg)->HitCb = [](Object* hit) {
    SfxManager::PlaySFX("CannonExplo", hit->Pos(), true)->SetScale(0.7f);
  };
  KillSelf();
}
