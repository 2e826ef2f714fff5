#include "firstmode/battle/ui/DuelParts.h"

#include "config/GameConfig.h"
#include "core/views/SfxManager.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Canvas.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/units/PlayThen.h"
#include "firstmode/records/SailorData.h"

DuelSailorData::DuelSailorData(const SailorData& captain)
    : id(captain.cid),
      icon(captain.cfg.icon),
      name(captain.cfg.name),
      hp(BattleCalculator::CapHp(captain.lv)),
      atk(BattleCalculator::CapAtk(captain.AttrLead)),
      AttrLead(captain.AttrLead) {}

DuelSailorData::DuelSailorData(const NpcCap& captain)
    : id(captain.id),
      icon(captain.icon),
      name(captain.name),
      hp(captain.hp),
      atk(captain.atk),
      AttrLead(captain.lp) {}

// --- Figures

// Figures and sparks belong to the world, and so does the panel: they are drawn just above it.
static void LiftOntoPanel(Object* thing, const Canvas& panel, int above) {
  for (auto* drawn : thing->GetAllBelow<Drawn>()) {
    drawn->SetDrawingLayer(panel.DrawingLayer());
    drawn->SetOrder(drawn->Order() + panel.Order() + above);
  }
}

BattleRole* BattleRole::CreatMe(Vector2 pos, const std::string& npcId, Object* parent, int layer) {
  auto* role =
      CreateRole<BattleRole>(pos, GameConfig::SailorCfg[npcId].Str("anime"), CabinState::Normal, parent, 0);
  StagioUtils::CreateObj(SabreRes, role->object()->Find("body/hand_l"));
  LiftOntoPanel(role->object(), *Canvas::Of(parent), layer);
  return role;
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
  PlayThen(*this, *Anim, clip, std::move(afterwards));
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
  LiftOntoPanel(sparks->object(), *Canvas::Of(object()), OverBoth);
}

// --- Bars and rounds

void SailorHpBar::Setup(int maxNum, int curNum) {
  MaxNum = maxNum;
  SetCurNum(curNum);
}

void SailorHpBar::SetCurNum(int curNum) {
  HpNum->SetText(Format("{0}/{1}", curNum, MaxNum));
  HpBar->SetFill(static_cast<float>(curNum) / static_cast<float>(MaxNum));
}

void RoundCountWidget::NextRound() {
  if (!AllRoundOver()) object()->Find<Image>("c" + ToText(++CurRound))->SetSprite(DotRes);
}
