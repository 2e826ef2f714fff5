#include "firstmode/battle/skills/ChargeSkills.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "core/views/SeaCamera.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/shells/BulletManager.h"

static const MadeFrom<BerserkerRole> madeBerserkerRole{BerserkerRole::Res, {"rush", "atk_1", "atk_2", "end"}};
static constexpr float WarriorZoomTime = 0.3f;

// --- The ship's charge

CapSkill_FearlessRush::CapSkill_FearlessRush(const std::string& sid, BattleShip& host)
    : HoldingCapSkill(sid, host, {.range = 5}) {
  DealClash_(4);
  Dmg->Speed = 0.1f;
  Dmg->LifeTime = 1.5f;
  Dmg->SetBuff({BuffName::Dizz, 5});
}

void CapSkill_FearlessRush::Begin() {
  HoldShip_();
  Host.SetInvinvible(true);
  Host.SetClashable(false);
  rush_ = RushShip::CreatMe(Host, Host.ToTarget(), Dmg);
  rush_->OnKill = {this, &CapSkill_FearlessRush::SkillEnd};
}

void CapSkill_FearlessRush::SkillEnd() {
  HoldingCapSkill::SkillEnd();
  Host.SetInvinvible(false);
  Host.SetClashable(true);
  if (!rush_) return;
  rush_->OnKill = {};  // its ship has sunk under it
  rush_->Kill();
}

RushShip* RushShip::CreatMe(BattleShip& battleShip, Vector2 dir, Shared<DmgData> dmgData) {
  BattleShipViewObj& view = *battleShip.myView;
  auto* rush = view.object()->Add<RushShip>();
  rush->Dir = dir.Unit();
  rush->Faction = battleShip.Faction;
  rush->Speed = dmgData->Speed;
  rush->dmg = std::move(dmgData);
  view.SetSailDir(rush->Dir);
  battleShip.CleanHelmDegree();

  rush->rushFire = SfxManager::PlaySFX("RushFire", view.GetPos() + rush->Dir * 0.5f, rush->Dir, false);
  rush->rushFire->object()->SetParent(view.object());
  battleShip.PlayAboard("RushSmoke", rush->Dir);

  // Whoever lies alongside is then met anew.
  auto* hull = view.object()->Get<Collider>();
  hull->SetEnabled(false);
  rush->DelayDo({hull, &Collider::SetEnabled, true}, 0.1f);
  return rush;
}

void RushShip::FixedUpdate() {
  if (Global::battleMain->BattlePause()) return;
  SetPos(GetPos() + Dir * Speed);
  if (Time::StepTimer(Timer, WaveTimeGap)) SfxManager::PlaySFX("Wave", GetPos(), true)->SetScale(0.5f);
  Life += Time::Step;
  if (Life > dmg->LifeTime) return Kill();
  if (Life > dmg->LifeTime - EndTime) Speed = std::max(0.0f, Speed - Time::Step * (dmg->Speed / EndTime));
}

void RushShip::Kill() {
  object()->Remove(this);
  rushFire->Kill();
  std::exchange(OnKill, {})();
}

void RushShip::HitEnemy(Collider& other) {
  Object* victim = other.object();
  if (!BulletManager::CanHit(Faction, victim)) return;
  tLog::Log(victim->Name(), "无畏冲锋撞击");
  SfxManager::PlaySFX("RushExplosion", victim, true)->SetScale(0.8f);
  if (victim->Get<BattleShipViewObj>()) SfxManager::PlaySFX("WoodChip", victim, true)->SetScale(0.8f);
  BulletManager::HandOver(victim, *dmg);
}

// --- The warrior

CapSkill_Berserker::CapSkill_Berserker(const std::string& sid, BattleShip& host)
    : HoldingCapSkill(sid, host, {.range = 5}) {
  DealClash_(5);
  Dmg->Atk = std::trunc(Dmg->Atk);
  tLog::Log(ToText(Dmg->Atk), "船长技能水手伤害");
}

void CapSkill_Berserker::Begin() {
  tLog::Log("狂战士之怒");
  HoldShip_();
  Wear_("Power", true)->SetEndCallback({this, &CapSkill_Berserker::StartRush});
  Role = BerserkerRole::CreateMe(Host.GetPos(), Dmg, IsOnStage_());
  RoleFollow = true;
  if (!IsOnStage_()) return;
  SfxManager::BulletTimeEffect();
  sfx_Screen = SfxManager::PlayFullscreenSfx("FullStart", false);
  Global::battleMain->BattleCamera->SetTempFollow(Role->object());
  Global::battleMain->BattleCamera->Zoom(Host.myView->object(), WarriorZoomTime, 0.5f);
}

void CapSkill_Berserker::StartRush() {
  if (State != SkillState::On) return;
  sfx_Screen->Kill();
  if (IsOnStage_()) sfx_Screen = SfxManager::PlayFullscreenSfx("FullLoop", false);
  RoleFollow = false;
  SelectTargets();
}

void CapSkill_Berserker::SelectTargets() {
  if (State != SkillState::On) return;
  auto unvisited = Global::battleMain->Opponents(Host.Faction);
  std::erase_if(unvisited, [this](auto& unit) { return std::ranges::count(VisitedList, unit.get()) > 0; });
  BattleNpcBase* next = BattleMain::SelectClosetNpc(Host.GetPos(), unvisited);
  if (!next || Distance(next->GetPos(), Role->GetPos()) >= Range || CountOf(VisitedList) == MaxTargetsNum)
    return EndPose();
  VisitedList.push_back(next);
  Role->Rush(*next, {this, &CapSkill_Berserker::SelectTargets});
}

void CapSkill_Berserker::SkillUpdate() {
  CapSkillBase::SkillUpdate();
  if (!Role) return;
  if (RoleFollow)
    Role->SetPos(Host.GetPos());
  else if (Role->Target)
    Role->Target->IsAlive ? Role->MoveUpdate() : EndPose();
}

void CapSkill_Berserker::EndPose() {
  if (IsOnStage_()) Global::battleMain->BattleCamera->SetTempFollow(Host.myView->object());
  Role->SetPos(Host.GetPos());
  RoleFollow = true;
  Role->EndPose({this, &CapSkill_Berserker::SkillEnd});
}

void CapSkill_Berserker::SkillEnd() {
  if (State != SkillState::On) return;
  sfx_Screen->Kill();
  Role->KillSelf();
  VisitedList.clear();
  RoleFollow = false;
  if (IsOnStage_()) Global::battleMain->BattleCamera->ResetFollow();
  HoldingCapSkill::SkillEnd();
}

BerserkerRole* BerserkerRole::CreateMe(Vector2 pos, Shared<DmgData> dmg, bool isOnStage) {
  auto* warrior = CreateObjBinding<BerserkerRole>(Res);
  warrior->SetPos(pos);
  warrior->Dmg = std::move(dmg);
  warrior->isOnStage_ = isOnStage;
  SfxManager::PlaySFX("Zuse", warrior->object(), true);
  return warrior;
}

void BerserkerRole::Rush(BattleNpcBase& target, SimpleCallback cb) {
  Target = &target;
  SetFace(target.GetPos() - GetPos());
  lastDis_ = 0;
  Anim->Play("rush");
  AtkCb = std::move(cb);
  IsMoving = true;
}

// He strikes when he comes no nearer.
void BerserkerRole::MoveUpdate() {
  if (!IsMoving) return;
  Vector2 way = Target->GetPos() - GetPos();
  float distance = way.Length();
  if (distance == 0 || (lastDis_ != 0 && distance >= lastDis_)) Attack();
  lastDis_ = distance;
  SetPos(GetPos() + way.Unit() * Speed);
}

void BerserkerRole::Attack() {
  static const std::vector<std::string> AtkAnims{"atk_1", "atk_2"};
  Anim->Play(Random::Game().OneOf(AtkAnims));
  IsMoving = false;
  SfxManager::PlaySFX("RoleHit", GetPos(), true);
  DrawCamera_();
  DelayDo(AtkCb, 0.5f);
  Target->OnHit(*Dmg);
}

void BerserkerRole::SetFace(Vector2 way) {
  if (IsFlip != (way.x <= 0)) Flip();
  SetRotation(way, IsFlip ? GameConfig::dirLeft : GameConfig::dirRight);
}

void BerserkerRole::DrawCamera_() {
  if (isOnStage_) Global::battleMain->BattleCamera->Zoom(object(), WarriorZoomTime, 0.9f);
}

void BerserkerRole::EndPose(SimpleCallback cb) {
  object()->StopAllDelays();
  if (IsFlip) Flip();
  object()->SetTurn(0);
  DrawCamera_();
  DelayDo(std::move(cb), isOnStage_ ? WarriorZoomTime : 0.9f);
  Anim->Play("end");
}
