#include "battle/land/views/LandBullets.h"

#include <algorithm>

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandCrowd.h"
#include "battle/land/views/LandRoleView.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Time.h"

namespace KeldSea {

namespace {
std::string NpcItem(const std::string& name) {
  return LandBullet::ResPath + name;
}

const MadeFrom<ArcherArrow> madeArcherArrow{NpcItem("ArrowBullet")};
const MadeFrom<JavelinArrow> madeJavelinArrow{NpcItem("JavelinBullet")};
const MadeFrom<FireArrow> madeFireArrow{NpcItem("FireArrowBullet")};
const MadeFrom<FireBall> madeFireBall{FireBall::Res};
}  // namespace

bool LandBullet::GetsCloser(Vector2 point) {
  const float before = std::exchange(lastDis, ::Distance(DirPos, point));
  return !std::exchange(measured_, true) || lastDis < before;
}

void LandBullet::Show(Vector2 target) {
  const float left = std::min(1.0f, ::Distance(DirPos, target) / std::max(Distance, Vector2::Tiny));
  look_->Apart = targetAside_ + (shooterAside_ - targetAside_) * left;
}

// --- Magic balls

template <class Ball>
Ball* DirectBullet::Launch(const char* res, Vector2 pos, LandNpcBase* target, const LandDmgData& dmg) {
  Ball* ball = StagioUtils::CreateObjBinding<Ball>(NpcItem(res));
  ball->data = dmg;
  ball->DirPos = pos;
  ball->Target = target;
  ball->TargetPos = target->GetPos();
  ball->Distance = ::Distance(pos, ball->TargetPos);
  ball->SetPos(pos);
  ball->shooterAside_ = LandCrowd::AsideAt(pos);
  ball->Show(ball->TargetPos);
  return ball;
}

void DirectBullet::FixedUpdate() {
  if (die) return;
  if (Target->IsAlive) TargetPos = Target->GetPos();
  UpdatePos();
  if (!GetsCloser(TargetPos)) return Target->IsAlive ? OnHit(Target) : OnMiss();
  Speed = std::clamp(Speed + gain_ * Time::Step, 0.0f, fastest_);
}

void DirectBullet::UpdatePos() {
  Dir = (TargetPos - GetPos()).Unit();
  DirPos += Dir * Speed * Time::Step;
  SetRotation(Dir);
  SetPos(DirPos);
  if (Target->IsAlive) targetAside_ = Target->RoleObj->SeenAside;
  Show(TargetPos);
}

void DirectBullet::OnHit(LandNpcBase* npc) {
  die = true;
  HitCb();
  tLog::Log("OnHit");
  npc->OnHit(data, GetPos());
  Burst(true);
  KillSelf();
}

void DirectBullet::OnMiss() {
  die = true;
  MissCb();
  tLog::Log("OnMiss");
  Burst(false);
  KillSelf();
}

void DirectBullet::Burst(bool hit) {
  if (hit) KeldSfxManager::PlaySFX("HitEffectTest", GetPos(), true);
}

void DirectBullet::BurstByChance(float chance, float dmgRat, const char* large, const char* small) {
  if (Utils::RandomRealBool(chance))
    KeldSfxManager::PlayHarmful(large, GetPos(),
                                {data.Atk * dmgRat, data.NpcType, data.Faction, AtkEffect::None});
  else
    KeldSfxManager::PlaySFX(small, GetPos(), true);
}

MagicBall* MagicBall::CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data) {
  return Launch<MagicBall>("MagicExplodeBall", pos, target, data);
}

void MagicBall::Burst(bool hit) {
  if (hit) BurstByChance(0.2f, 0.3f, "HitEffectBoomGreen", "HitEffectGreen");
}

MagicExplodeBall* MagicExplodeBall::CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data,
                                             float rat, float dmgRat) {
  auto* ball = Launch<MagicExplodeBall>("MagicPsychicBall", pos, target, data);
  ball->SetValue(rat, dmgRat);
  return ball;
}

WindMagicBall* WindMagicBall::CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data) {
  return Launch<WindMagicBall>("MagicWindBall", pos, target, data);
}

WaterBall* WaterBall::CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data) {
  return Launch<WaterBall>("MagicBall_1", pos, target, data);
}

// --- Arrows

template <class Arrow>
Arrow* ArrowBullet::Launch(const std::string& res, Vector2 pos, Vector2 targetPos, NpcFaction faction,
                           const LandDmgData& dmg) {
  Arrow* arrow = StagioUtils::CreateObjBinding<Arrow>(res);
  arrow->data = dmg;
  arrow->myFaction = faction;
  arrow->Target = targetPos;
  arrow->Distance = ::Distance(pos, targetPos);
  arrow->Dir = (targetPos - pos).Unit();
  arrow->DirPos = pos;
  arrow->SetPos(pos);
  arrow->shooterAside_ = LandCrowd::AsideAt(pos);
  arrow->targetAside_ = LandCrowd::AsideOfFoe(targetPos, faction);
  arrow->UpdatePos();
  return arrow;
}

void ArrowBullet::FixedUpdate() {
  if (die) return;
  if (GetsCloser(Target)) return UpdatePos();
  die = true;
  MissCb();
  OnMiss();
}

void ArrowBullet::UpdatePos() {
  DirPos += Dir * Speed;
  const Vector2 shown = DirPos + Vector2{0, lastDis * (Distance - lastDis) * hight};
  SetRotation(shown - GetPos(), {-1, 0});
  SetPos(shown);
  Show(Target);
}

void ArrowBullet::OnTriggerEnter(Collider& other) {
  auto* view = die ? nullptr : other.object()->Get<LandRoleView>();
  if (!view || !view->Host || !view->Host->IsAlive || view->Host->Faction == myFaction) return;
  OnHit(view);
  HitCb();
  die = true;
  KillSelf();
}

void ArrowBullet::OnHit(LandRoleView* npcView) {
  npcView->Host->OnHit(data, GetPos());
}

void ArrowBullet::StickInGround(const std::string& EndRes) {
  object()->SetTurn(0);
  object()->Find<Collider>("")->SetEnabled(false);
  myRender->SetSprite(NpcItem(EndRes + std::to_string(Random::Decor().Range(1, 4))));
  myRender->SetDrawingLayer("IslandLayer");
  myRender->SetOrder(1);
  if (Dir.x > 0) Flip();
  DelayDo({this, &ArrowBullet::KillSelf}, 2);
}

ArcherArrow* ArcherArrow::CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction,
                                   const LandDmgData& data) {
  return Launch<ArcherArrow>(NpcItem("ArrowBullet"), pos, targetPos, faction, data);
}

Bolt* Bolt::CreateBolt(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data) {
  return Launch<Bolt>(NpcItem("ArrowBullet"), pos, targetPos, faction, data);
}

JavelinArrow* JavelinArrow::CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction,
                                     const LandDmgData& data) {
  return Launch<JavelinArrow>(NpcItem("JavelinBullet"), pos, targetPos, faction, data);
}

void JavelinArrow::OnMiss() {
  StickInGround("Javelin_");
  tLog::Log("miss");
}

FireArrow* FireArrow::CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data) {
  return Launch<FireArrow>(NpcItem("FireArrowBullet"), pos, targetPos, faction, data);
}

void FireArrow::OnMiss() {
  StickInGround("ArrowElite_");
  fire->SetActive(false);
}

FireBall* FireBall::CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data) {
  return Launch<FireBall>(Res, pos, targetPos, faction, data);
}

void FireBall::OnMiss() {
  Explode_();
  KillSelf();
}

void FireBall::Explode_() {
  KeldSfxManager::PlayHarmful("ThrowBomb_Explo", GetPos(), data)->SetScale({0.3f, 0.3f});
}

}  // namespace KeldSea
