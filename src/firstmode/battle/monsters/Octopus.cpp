#include "firstmode/battle/monsters/Octopus.h"

#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "firstmode/battle/BattleMain.h"

static const MadeFrom<OctopusBody> madeOctopusBody{Monster_Octopus::MainResPath};
static const MadeFrom<TentacleView> madeTentacleView{Tentacle::TResPath,
                                                     {TentacleView::AnimIdle, TentacleView::AnimAttack}};

Monster_Octopus::Monster_Octopus(const std::string& monsterId, int TentaclesNum, Vector2 pos,
                                 const Rect& mRect, ShipFaction faction)
    : MonsterUnit(std::make_shared<BattleShipData>(monsterId), mRect, faction, BuffOffsertY) {
  tLog::Log(monsterId, "初始化章鱼");
  SkillList.push_back(MakeHeld<Oct_RoundCannon>(*this, Blow_(DmgData::Cannon)));
  Body = Appear_<OctopusBody>(MainResPath, pos, HpBarOffertY, 2);
  GrowParts_<Tentacle>(TentaclesNum);
}

// --- Bubbles

Oct_RoundCannon::Oct_RoundCannon(Monster_Octopus& host, Shared<DmgData> bubble)
    : SkillBase(5), Host(host), bData(std::move(bubble)) {
  bData->Speed = 0.02f;
  bData->LifeTime = 5;
}

bool Oct_RoundCannon::CanSkillStart() const {
  return Host.State != BattleNPCState::Occupy && SkillBase::CanSkillStart();
}

void Oct_RoundCannon::StartSkill() {
  SkillBase::StartSkill();
  Fire(Utils::RandomVector2(), 1);
}

void Oct_RoundCannon::Fire(Vector2 CurFireDir, int FireCount) {
  if (!Host.IsAlive) return;
  if (FireCount == FireNum) return SkillEnd();
  CurFireDir = Utils::RotateByAngle(CurFireDir, FireAngleDelta, 1);
  Host.Body->PlayAttack();
  Vector2 mouth = Host.Body->GetFireSpot();
  SfxManager::PlaySFX("OctopusFire", mouth, CurFireDir, true);
  BulletManager::CreateDirBullet<BubBullet>("BubBullet", bData, mouth, CurFireDir, ShipFaction::Enemy);
  Global::Main->DelayDo({this, &Oct_RoundCannon::Fire, CurFireDir, FireCount + 1}, 0.1f);
}

void BubBullet::BulletUpdate() {
  DirBulletBase::BulletUpdate();
  if (!IsMoving) return;
  VirticalDir = Utils::RotateByAngle(VirticalDir, rsp, 1);
  SetPos(GetPos() + VirticalDir * sp);
}

void BubBullet::OnClash(Collider& collision) {
  if (IsMoving) DirBulletBase::OnClash(collision);  // one that has burst is harmless
}

// --- Tentacles

Tentacle::Tentacle(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect)
    : MonsterUnit(std::move(data), mRect, ShipFaction::Enemy, BuffOffertY) {
  MyView = Appear_<TentacleView>(TResPath, pos, HpBarOffertY, 0.7f);
  MyView->dmgData = Blow_(DmgData::Clash);
}

void Tentacle::Act_() {
  Watch_();
  if (MayMove_()) Move_(ToTarget_(), Speed);
  BattleMain& battle = *Global::battleMain;
  if (!MayAttack_() || !battle.myShip->IsAlive) return;
  Vector2 way = battle.FindClosetFriendShip(GetPos())->GetPos() - GetPos();
  if (way.Length() >= AttackRange) return;
  CanAttack = false;
  MyView->Strike(way);
}

void TentacleView::Strike(Vector2 way) {
  side_->SetLocalScale({way.x < 0 ? -1.0f : 1.0f, 1});
  Anim->Play(AnimAttack);
}

void TentacleView::OnTriggerEnter(Collider& other) {
  auto* ship = other.object()->Get<BattleShipViewObj>();
  if (!ship || !Host->IsAlive) return;
  tLog::Log("触手攻击到人");
  SfxManager::PlaySFX("WoodChip", ship->object(), true)->SetScale(0.5f);
  ship->OnHit(*dmgData);
}
