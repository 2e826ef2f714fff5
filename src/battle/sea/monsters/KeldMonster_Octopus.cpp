/*
 * Builds the octopus, its volley of bubbles and its tentacles. The octopus fires through one
 * skill, whose Fire_ books its own next call until the volley is over. The tentacles move and lash
 * from their own BattleNPCUpdate; the lash only plays a clip, and the harm is done in
 * OnTriggerEnter when a ship touches the view. A bubble bends its own path and stays until its
 * bursting clip has ended.
 */
#include "battle/sea/monsters/KeldMonster_Octopus.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<KeldOctopusBody> madeKeldOctopusBody{KeldMonster_Octopus::MainResPath};
static const MadeFrom<KeldTentacleView> madeLimb{KeldTentacle::TResPath,
                                                 {KeldTentacle::AnimIdle, KeldTentacle::AnimAttack}};

KeldMonster_Octopus::KeldMonster_Octopus(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 2.3f) {}

void KeldMonster_Octopus::Open(Vector2 pos, int tentCount) {
  tLog::Log(myData->Id, "初始化章鱼");
  auto* body = StagioUtils::CreateObjBinding<KeldOctopusBody>(MainResPath);
  static_cast<KeldMonsterBody*>(body)->Init(this, pos);
  Show_(body, pos);
  SkillList = {MakeHeld<KeldOct_RoundCannon>(this)};
  for (int i = 0; i < tentCount; ++i) {
    Tentacles.push_back(MakeHeld<KeldTentacle>(*myData, tentCount, BattleRect, Faction));
    Tentacles.back()->Open(pos + LimbPlace_(i));
  }
  if (tentCount <= 4) return;
  constexpr Color FromTheDeep{0.6f, 0.72f, 1, 1};  // the big one is darker
  for (auto* part : body->object()->Find("body/look")->GetAllBelow<Picture>()) part->SetColor(FromTheDeep);
  // Needs the View that Open gave to each limb above, so the colouring comes last.
  for (auto& limb : Tentacles) limb->View->object()->Find<Picture>("side/look")->SetColor(FromTheDeep);
}

KeldBattleNpcs KeldMonster_Octopus::GetAllParts() {
  KeldBattleNpcs parts = KeldMonsterUnit::GetAllParts();
  // Lost limbs stay in Tentacles and are only left out of this list.
  for (auto& tentacle : Tentacles)
    if (tentacle->IsAlive) parts.push_back(tentacle);
  return parts;
}

// --- Bubbles

KeldOct_RoundCannon::KeldOct_RoundCannon(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 5) {
  bData = NewPacket_(1);
  bData->Speed = 0.02f;
  bData->LifeTime = 5;
}

void KeldOct_RoundCannon::StartSkill(SimpleCallback) {
  // Begin_ is not called, so this skill does not set the octopus to Occupy.
  State = SkillState::On;
  CurFireDir = Utils::RandomVector2();
  Fire_();
}

void KeldOct_RoundCannon::Fire_() {
  if (!Host->IsAlive) return;
  // The eighth call only ends the volley: bubbles leave on counts 1 to 7, at 0 to 0.6 s, and the
  // end comes at 0.7 s.
  if (++FireCount == FireNum) return SkillEnd();
  // Turned before the shot, so the seven go out at 45 to 315 degrees from the random start, and
  // that first direction stays free.
  CurFireDir = Utils::RotateByAngle(CurFireDir, FireAngleDelta, 1);
  Host->View->Anim->Keep(KeldOctopusBody::AnimAttack);
  Vector2 spot = Host->View->PlaceOf(KeldOctopusBody::FireSpot);
  SfxManager::PlaySFX("OctopusFire", spot, CurFireDir, true);
  KeldBulletManager::CreateDirBullet<KeldBubBullet>("BubBullet", bData, spot, CurFireDir, Host->Faction);
  KeldBattleMain::DelayDo({this, &KeldOct_RoundCannon::Fire_}, FireGap);
}

void KeldOct_RoundCannon::SkillEnd() {
  State = SkillState::NotReady;
  // Without this the next volley would count on from 8, miss the test for 8 and not stop.
  FireCount = 0;
  CurFireDir = {};
}

void KeldBubBullet::Setup() {
  animator_ = object()->GetBelow<Animator>();
  VirticalDir = Utils::VerticalClockWise(TargetDir);
}

void KeldBubBullet::BulletUpdate() {
  if (!IsMoving) return;
  KeldDirBulletBase::BulletUpdate();
  if (!IsMoving) return;
  // The sideways push turns by 0.4 degrees a step, a full circle in 900 steps, which bends the
  // path.
  VirticalDir = Utils::RotateByAngle(VirticalDir, rsp, 1);
  SetPos(GetPos() + VirticalDir * sp);
}

void KeldBubBullet::Explode_() {
  // It may touch several bodies, or touch one and then miss, while the clip plays; only the first
  // call may start the end.
  if (std::exchange(isExploding_, true)) return;
  animator_->Play(AnimExplode);
  if (!ActionOnAnimEnd(animator_.Get(), AnimExplode, {this, [this] { KillSelf(); }})) KillSelf();
}

// --- Tentacles

KeldTentacle::KeldTentacle(const KeldBattleShipData& octopus, int allTentNum, const Rect& rect,
                           ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_MonsterPart, LimbRecord_(octopus, allTentNum), rect,
                      faction, 1.25f) {}

void KeldTentacle::Open(Vector2 pos) {
  auto* view = StagioUtils::CreateObjBinding<KeldTentacleView>(TResPath);
  static_cast<KeldMonsterBody*>(view)->Init(this, pos);
  // OnTriggerEnter reads this without a check, so it has to be set before a ship can touch the
  // limb.
  view->dmgData = std::make_shared<KeldDmgData>(static_cast<float>(myData->fAtk), myData->kper, 0, 0.3f);
  Show_(view, pos);
}

void KeldTentacle::BattleNPCUpdate() {
  if (!IsAlive) return;
  KeldMonsterUnit::BattleNPCUpdate();
  if (!IsAlive) return;
  static constexpr float Close = 1e-4f;  // steps do not add up exactly
  SearchingTargetTimer += Time::Step;
  if (SearchingTargetTimer > SearchingTargetDeltaTime - Close) {
    SearchingTargetTimer = 0;
    Target = KeldTargets::Nearest(KeldTargets::Living(Faction), GetPos());
  }
  if (!CanAttack) {
    CDCounter += Time::Step;
    // It goes on creeping after a living target during this wait; only the lash is held back.
    if (CDCounter > CoolDown) {
      CanAttack = IsMoving = true;
      CDCounter = 0;
    }
  }
  if (State == BattleNPCState::Move) {
    IsMoving = Target && Target->IsAlive;
    CurDir = IsMoving ? (Target->GetPos() - GetPos()).Unit() : Vector2{};
    if (IsMoving) SetPos(GetPos() + CurDir * (Speed * sprat));
  }
  if (State == BattleNPCState::Occupy || !CanAttack || !Target || !Target->IsAlive ||
      Distance(Target->GetPos(), GetPos()) >= AttackRange)
    return;
  CanAttack = IsMoving = false;
  if ((Target->GetPos().x < GetPos().x) != View->IsFlip) View->Flip();
  View->PlayAnim(AnimAttack);
}

// It lashes to the right, or to the left when it is turned.
bool KeldTentacleView::Flip() {
  Object* side = object()->Find("side");
  // Only this child is mirrored, by switching the sign of x; the object itself keeps its scale.
  side->SetLocalScale({-side->LocalScale().x, 1});
  return IsFlip = !IsFlip;
}

void KeldTentacleView::OnTriggerEnter(Collider& contact) {
  Object* other = contact.object();
  auto* ship = other->Get<KeldHitView>();
  // Both tests are needed: the tag leaves out other objects, and ship is null where there is no
  // KeldHitView to take the hit.
  if (other->Tag() != "MyShip" || !ship) return;
  tLog::Log("触手攻击到人");
  SfxManager::PlaySFX("WoodChip", other, true)->SetLocalScale(0.5f, 0.5f);
  ship->OnHit(*dmgData);
}

}  // namespace KeldSea
