#include "battle/land/captainskills/LandFieldEffects.h"

#include <algorithm>
#include <cmath>

#include "battle/land/CutObj.h"
#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/scene/Time.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

namespace {
const MadeFrom<ThunderBallSFX> madeThunderBallSFX{ThunderBallSFX::Res, {"Explode"}};
const MadeFrom<FallingBomb> madeFallingBomb{FallingBomb::Res};
const MadeFrom<BombardmentBullet> madeBombardmentBullet{BombardmentBullet::Res};
const MadeFrom<ThrowBombSFX> madeThrowBombSFX{ThrowBombSFX::Res};
const MadeFrom<FallingStronSFX> madeFallingStronSFX{FallingStronSFX::Res, {"Explode"}};
const MadeFrom<KeldFireTile> madeKeldFireTile{KeldFireTile::Res, {"Trailing_Fire3"}};
const MadeFrom<SharkAttackSFX> madeSharkAttackSFX{SharkAttackSFX::Res, {"Swim", "Attack"}};
const MadeFrom<WindBreathStromSFX> madeWindBreathStromSFX{WindBreathStromSFX::Res, {"Show", "Last", "End"}};
const MadeFrom<TornadoSFX> madeTornadoSFX{TornadoSFX::Res};

float ShareOf(float part, float whole) {
  return part < whole ? part / whole : 1;
}
}  // namespace

Object* LandFieldEffect::Ground() {
  return LandBattleMain::me ? LandBattleMain::me->battleView->GetBattleViewRoot() : nullptr;
}

template <class Effect>
Effect* LandFieldEffect::Make(Vector2 pos, const LandDmgData& dmg) {
  Effect* effect = StagioUtils::CreateObjBinding<Effect>(Effect::Res, Ground());
  effect->Initialize(false);
  effect->SetPos(pos);
  effect->myDmg = dmg;
  return effect;
}

void LandFieldEffect::MarkGround(Vector2 pos, Vector2 DmgRange) {
  range = KeldSfxManager::PlaySFX("StoneRange", pos, false);
  range->object()->SetParent(Ground());
  range->SetScale(DmgRange / 3.8f);
}

void LandFieldEffect::Arm(Object* area) const {
  CutObj::BlendSFX(area, myDmg);
}

void LandFieldEffect::Explode(const char* explodeSFX, Vector2 pos) {
  KeldSfxManager::PlayHarmful(explodeSFX, pos, myDmg);
  Kill();
  range->Kill();
}

// --- Balls, bombs and shells

ThunderBallSFX* ThunderBallSFX::CreateMe(float angle, float speed, Vector2 oPos, Vector2 tPos,
                                         const LandDmgData& dmg) {
  auto* ball = Make<ThunderBallSFX>(oPos, dmg);
  ball->startPos = oPos;
  ball->offsetPos = oPos + Utils::RotateByAngle(tPos - oPos, angle, 1) * 0.6f;
  ball->targetPos = tPos;
  ball->moveTime = Utils::GetBezierLength(oPos, ball->offsetPos, tPos) / speed;
  return ball;
}

void ThunderBallSFX::FixedUpdate() {
  if (!isShoot) return;
  SetPos(Utils::GetBezier(startPos, offsetPos, targetPos, ShareOf(timer, moveTime)));
  timer += Time::Step;
  if (GetPos() != targetPos) return;
  isShoot = false;
  EndWith("Explode");
  KeldSfxManager::PlayHarmful("ThunderBall_Explode2", targetPos, myDmg);
}

FallingBomb* FallingBomb::CreateMe(Vector2 tPos, const LandDmgData& dmg) {
  auto* bomb = Make<FallingBomb>(tPos + Vector2{0, 2}, dmg);
  bomb->targetPos = tPos;
  bomb->MarkGround(tPos, {1.2f, 1});
  return bomb;
}

void FallingBomb::FixedUpdate() {
  constexpr float fallingSpeed = 12;
  SetPos(targetPos.x, std::max(targetPos.y, GetPos().y - fallingSpeed * Time::Step));
  if (GetPos() == targetPos) Explode("FallingBomb_Explode", targetPos);
}

BombardmentBullet* BombardmentBullet::CreatMe(Vector2 pos, const LandDmgData& landDmg) {
  auto* shell = Make<BombardmentBullet>(pos + Vector2{0, 2}, landDmg);
  Tween::LocalMove(shell->object(), pos, 0.5f).PerStep().OnEnd({shell, &BombardmentBullet::OnLanded_});
  return shell;
}

void BombardmentBullet::OnLanded_() {
  KeldSfxManager::PlayHarmful("EggTime_Explo", GetPos(), myDmg)->SetScale(0.8f);
  Kill();
}

ThrowBombSFX* ThrowBombSFX::CreateMe(Vector2 oPos, Vector2 tPos, const LandDmgData& dmg) {
  auto* bomb = Make<ThrowBombSFX>(oPos, dmg);
  bomb->startPos = oPos;
  bomb->targetPos = tPos;
  bomb->distance = Distance(oPos, tPos);
  bomb->offsetPos = (oPos + tPos) / 2 + Vector2{0, std::min(bomb->distance, 1.5f)};
  bomb->MarkGround(tPos, {1, 0.8f});
  return bomb;
}

void ThrowBombSFX::FixedUpdate() {
  constexpr float moveSpeed = 2;
  length += moveSpeed * Time::Step;
  SetPos(Utils::GetBezier(startPos, offsetPos, targetPos, ShareOf(length, distance)));
  if (GetPos() == targetPos) Explode("ThrowBomb_Explo", targetPos);
}

// --- Meteors

FallingStronSFX* FallingStronSFX::CreatMe(Vector2 oPos, Vector2 tPos, Vector2 dmgRange,
                                          const LandDmgData& stoneDmg, const LandDmgData& fireDmg) {
  auto* stone = Make<FallingStronSFX>(oPos, stoneDmg);
  stone->FireDmg = fireDmg;
  stone->TargetPos = tPos;
  stone->DmgRange = dmgRange;
  stone->Dir = (tPos - oPos).Unit();
  stone->SetRotation(stone->Dir, {0, -1});
  stone->MarkGround(tPos, dmgRange);
  return stone;
}

void FallingStronSFX::FixedUpdate() {
  constexpr float speed = 10, smokeInterval = 0.03f;
  if (isExplode) return;
  const Vector2 from = GetPos();
  const float left = Distance(from, TargetPos);
  if (left >= std::exchange(lastDis_, left)) return OnHit();
  SetPos(from + Dir * speed * Time::Step);
  if (smokeTimer > smokeInterval) {
    KeldSfxManager::PlaySFX("Metero_Smoke", from - Dir, true)->SetScale(DmgRange.x * 0.5f);
    smokeTimer = 0;
  }
  smokeTimer += Time::Step;
}

void FallingStronSFX::OnHit() {
  isExplode = true;
  SetPos(TargetPos);
  object()->SetTurn(0);
  PlayAnim("Explode");
  AfterAnimDone({this, &FallingStronSFX::Kill});
  auto* blast = KeldSfxManager::PlaySFX("Metero_Explo", TargetPos, true);
  blast->SetScale(DmgRange * 0.5f);
  Arm(blast->object()->Find("firecut"));
  CutObj::BlendSFX(blast->object()->Find("dizzcut"), FireDmg);

  tLog::Log("创建火焰");
  auto* fire = KeldFireTile::CreatMe(TargetPos, FireDmg);
  fire->SetScale({0.5f, 0.5f});
  fire->DelayDo({fire, &KeldFireTile::GoOut}, 3);
  range->Kill();
}

KeldFireTile* KeldFireTile::CreatMe(Vector2 pos, const LandDmgData& dmg) {
  auto* fire = Make<KeldFireTile>(pos, dmg);
  fire->Arm(fire->cut.Get());
  return fire;
}

// --- The shark

SharkAttackSFX* SharkAttackSFX::CreatMe(Vector2 origin, Vector2 direction, const LandDmgData& dmg) {
  auto* shark = Make<SharkAttackSFX>(origin, dmg);
  shark->MoveDir = direction;
  shark->SetScale({direction.x, 1});
  shark->Arm(shark->cut.Get());
  shark->DelayDo({shark, &SharkAttackSFX::SharkAttack}, 2);
  return shark;
}

void SharkAttackSFX::FixedUpdate() {
  if (isAtack) return;
  SetPos(GetPos() + MoveDir * 3 * Time::Step);
  for (LandNpcBase* npc : KeldGameUtils::GetLandBattleOppositeList(myDmg.Faction))
    if (npc->IsAlive && Distance(npc->GetPos(), GetPos()) < 0.5f) return SharkAttack();
}

void SharkAttackSFX::SharkAttack() {
  isAtack = true;
  EndWith("Attack");
}

// --- Winds

WindBreathStromSFX* WindBreathStromSFX::CreateMe(Vector2 pos, const LandDmgData& dmg, float lifetime) {
  auto* storm = Make<WindBreathStromSFX>(pos, dmg);
  storm->PlayAnim("Show", {storm, &WindBreathStromSFX::OnShowAnimEnd, lifetime});
  storm->Arm(storm->cut.Get());
  return storm;
}

void WindBreathStromSFX::OnShowAnimEnd(float lifetime) {
  PlayAnim("Last");
  DelayDo({this, &WindBreathStromSFX::StromEnd}, lifetime);
}

TornadoSFX* TornadoSFX::CreateMe(Vector2 pos, const LandDmgData& dmg) {
  auto* tornado = Make<TornadoSFX>(pos, dmg);
  tornado->StartPos = pos;
  tornado->Arm(tornado->cut.Get());
  tornado->DelayDo({tornado, &TornadoSFX::Kill}, MoveTime);
  return tornado;
}

void TornadoSFX::FixedUpdate() {
  SetPos(StartPos + Vector2{timer * MoveSp, 0.2f * std::sin(2 * timer)});
  timer += Time::Step;
}

}  // namespace KeldSea
