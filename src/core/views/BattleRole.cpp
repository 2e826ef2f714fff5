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
  constexpr Color Dusk{0.9f, 0.78f, 0.86f, 1};
  layer_ = layer;
  DressNear();
  for (auto* part : object()->GetAllBelow<Picture>()) part->SetColor(Dusk);
  StagioUtils::CreateObj("Prefab/Battle/DuelLight", object());
  sabre_ = StagioUtils::CreateObj(SabreRes, object()->Find("body/hand_l"));
  pain_ = StagioUtils::CreateObj(PainRes, object()->Find("body/head"));
  pain_->Find<Picture>("lids")->SetSprite(SpriteOf(avatar + Near, "lids", "lids"));
  LiftOntoPanel(object(), Canvas::Of(object()), layer);
}

void BattleRole::SetReadyPos(float x) {
  ReadyPosX = x;
  BackToReady_();
}

void BattleRole::RaiseSabre() {
  sabre_->SetLocalTurn(-25);
}

void BattleRole::BackToReady_() {
  pain_->SetActive(false);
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

void BattleRole::OnHit(bool isHard) {
  ShowHit_(isHard);
  Act_(BattleRoleState::Hit, AnimHit, -3 * HitMoveDis, {this, &BattleRole::BackToReady_});
}

void BattleRole::OnHitDie() {
  ShowHit_(true);
  Act_(BattleRoleState::Die, AnimHit, 0, {this, [this] { Anim->Play(AnimDie); }});
}

// On his chest, but below his hands and what they hold.
void BattleRole::ShowHit_(bool isHard) {
  constexpr int OverHead = 9;
  Object* sparks = SfxManager::PlaySFX("BladeHit", object(), true)->object();
  sparks->SetLocalPos({0, 1.5f * HitSfxOffsetY});
  sparks->SetLocalScale(isHard ? 0.42f : 0.14f);
  LiftOntoPanel(sparks, Canvas::Of(object()), layer_ + OverHead);
  pain_->SetActive(true);
}
