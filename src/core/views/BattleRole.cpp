#include "core/views/BattleRole.h"

#include "config/GameConfig.h"
#include "core/views/SfxManager.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Canvas.h"

// Figures and sparks belong to the world, and so does a duel's panel: they are drawn just above it.
static void LiftOntoPanel(Object* thing, const Canvas* panel, int above) {
  for (auto* drawn : thing->GetAllBelow<Drawn>()) {
    if (panel) drawn->SetDrawingLayer(panel->DrawingLayer());
    drawn->SetOrder(drawn->Order() + (panel ? panel->Order() : 0) + above);
  }
}

BattleRole* BattleRole::CreatMe(Vector2 pos, const std::string& npcId, Object* parent, int layer) {
  auto* role =
      CreateRole<BattleRole>(pos, GameConfig::SailorCfg[npcId].Str("anime"), CabinState::Normal, parent, 0);
  role->Arm_(layer);
  return role;
}

void BattleRole::Arm_(int layer) {
  StagioUtils::CreateObj(SabreRes, object()->Find("body/hand_l"));
  LiftOntoPanel(object(), Canvas::Of(object()), layer);
}

void BattleRole::SetReadyPos(float x) {
  ReadyPosX = x;
  BackToReady_();
}

void BattleRole::BackToReady_() {
  Anim->Play(AnimReady);
  State = BattleRoleState::Move;
}

void BattleRole::Update() {
  if (State != BattleRoleState::Move) return;
  Vector2 at = GetLocalPos();
  if (std::abs(ReadyPosX - at.x) <= wkSpeed)
    State = BattleRoleState::Ready;
  else
    SetLocalPos(at.x + std::copysign(wkSpeed, ReadyPosX - at.x), at.y);
}

void BattleRole::Act_(BattleRoleState state, const char* clip, float forward, SimpleCallback afterwards) {
  State = state;
  object()->StopAllDelays();
  Anim->Play(clip);
  ActionOnAnimEnd(Anim.Get(), clip, std::move(afterwards));
  Tween::LocalMoveX(object(), GetLocalPos().x + (IsFaceLeft ? -forward : forward), 0.3f);
}

void BattleRole::Attack(DuelAttackType dType) {
  constexpr const char* AttackAnimDic[] = {"AttackA", "AttackB", "AttackC"};
  Act_(BattleRoleState::Attack, AttackAnimDic[static_cast<int>(dType)], HitMoveDis,
       {this, &BattleRole::BackToReady_});
}

void BattleRole::OnHit() {
  ShowHit_();
  Act_(BattleRoleState::Hit, AnimHit, -3 * HitMoveDis, {this, &BattleRole::BackToReady_});
}

void BattleRole::OnHitDie() {
  ShowHit_();
  Act_(BattleRoleState::Die, AnimHit, 0, {this, [this] { Anim->Play(AnimDie); }});
}

void BattleRole::ShowHit_() {
  constexpr int OverBoth = 400;
  SFXObject* sparks = SfxManager::PlaySFX("BladeHit", object()->WorldPoint({0, 2 * HitSfxOffsetY}), true);
  LiftOntoPanel(sparks->object(), Canvas::Of(object()), OverBoth);
}
