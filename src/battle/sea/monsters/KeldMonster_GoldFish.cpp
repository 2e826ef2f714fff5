/*
 * Builds the gold fish and its two attacks, whose effects are objects of their own. A skill
 * occupies the fish, plays a clip and, after a delay, makes its effect at a child of the body if
 * the fish is still alive. From then on the effect runs in its own FixedUpdate, with a shared
 * damage packet, its side and two timers, one for its life and one for the gap between strikes. At
 * its end it plays a last clip before it removes itself.
 */
#include "battle/sea/monsters/KeldMonster_GoldFish.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<GoldFishBody> madeGoldFishBody{GoldFishBody::ResPath};
static const MadeFrom<FishWind> madeFishWind{FishWind::ResPath, {FishWind::AnimBorn, FishWind::AnimDead}};
static const MadeFrom<LightingBubble> madeBubble{LightingBubble::ResPath};

static constexpr float Close = 1e-4f;  // steps do not add up exactly

KeldMonster_GoldFish::KeldMonster_GoldFish(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 0) {}

void KeldMonster_GoldFish::Open(Vector2 pos) {
  tLog::Log(myData->Id, "初始化锦鲤");
  auto* body = StagioUtils::CreateObjBinding<GoldFishBody>(GoldFishBody::ResPath);
  static_cast<KeldMonsterBody*>(body)->Init(this, pos);
  Show_(body, pos);
  SkillList = {MakeHeld<FishSkill_CallWind>(this), MakeHeld<GoldFishSkill_Bubble>(this)};
  SetAIMod(MakeHeld<KeldMonsterAIBase>(this));
  SetMoveAIMod(MakeHeld<KeldMonsterMoveAIBase>(this));
}

// --- Waterspouts

FishSkill_CallWind::FishSkill_CallWind(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 10) {
  bData = NewPacket_(1.2f);
}

void FishSkill_CallWind::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(GoldFishBody::AnimWaterAttack, {this, &FishSkill_CallWind::SkillEnd});
  Host->View->DelayDo({this, &FishSkill_CallWind::CreatWinds_}, 0.8f);
}

void FishSkill_CallWind::CreatWinds_() {
  // The fish may have died in the 0.8 s since the clip began.
  if (!Host->IsAlive) return;
  FishWind::CreatMe(Host->View->PlaceOf(GoldFishBody::WindPos0), {-1, 0}, bData, Host->Faction);
  FishWind::CreatMe(Host->View->PlaceOf(GoldFishBody::WindPos1), {1, 0}, bData, Host->Faction);
}

FishWind* FishWind::CreatMe(Vector2 spos, Vector2 dir, Shared<KeldDmgData> dmgData, ShipFaction faction) {
  auto* self = StagioUtils::CreateObjBinding<FishWind>(ResPath);
  self->SetPos(spos);
  self->Dmg = std::move(dmgData);
  self->Dir = dir;
  self->Faction = faction;
  self->animator_ = self->object()->GetBelow<Animator>();
  self->animator_->Play(AnimBorn);
  return self;
}

void FishWind::FixedUpdate() {
  if (IsDead) return;
  Timer += Time::Step;
  if (Timer > LifeTimer - Close) return Kill();
  // Scaled to length 1 first, so the pace stays 0.008 whatever the slant. With Dir.x at 1 and
  // sin(Timer) at 0 the step goes wholly sideways; with the sine at 1 the way is (1, 3), scaled to
  // about (0.32, 0.95), so it goes mostly upwards.
  SetPos(GetPos() + Vector2{Dir.x, 3 * std::sin(Timer)}.Unit() * Speed);
  for (auto* unit : KeldTargets::Within(Faction, GetPos(), AttractRange))
    unit->SetPos(unit->GetPos() - (unit->GetPos() - GetPos()).Unit() * AttractValue);
  AttackTimer += Time::Step;
  // With a gap of 1 the limit is 0.9999: a sum of 0.99999 counts as a full second instead of
  // costing one more step.
  if (AttackTimer < AttackGap - Close) return;
  AttackTimer = 0;
  for (auto* unit : KeldTargets::Near(Faction, GetPos(), AttractRange)) {
    SfxManager::PlaySFX("WoodChip", unit->GetMainViewObj()->object(), true);
    unit->OnHit(*Dmg);
  }
}

void FishWind::Kill() {
  IsDead = true;
  animator_->Play(AnimDead);
  // If the end of the clip cannot be waited for, it goes at once; otherwise it would be left
  // standing.
  if (!ActionOnAnimEnd(animator_.Get(), AnimDead, {this, [this] { KillSelf(); }})) KillSelf();
}

// --- The ball of lightning

GoldFishSkill_Bubble::GoldFishSkill_Bubble(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 2) {
  bData = NewPacket_(1.2f);
}

void GoldFishSkill_Bubble::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(GoldFishBody::AnimBubbleAttack, {this, &GoldFishSkill_Bubble::SkillEnd});
  Host->View->DelayDo({this, &GoldFishSkill_Bubble::CreatBubble_}, 1.4f);
}

void GoldFishSkill_Bubble::CreatBubble_() {
  if (Host->IsAlive)
    LightingBubble::CreatMe(Host->View->PlaceOf(GoldFishBody::BubblePos), bData, Host->Faction);
}

LightingBubble* LightingBubble::CreatMe(Vector2 spos, Shared<KeldDmgData> dmgData, ShipFaction faction) {
  auto* self = StagioUtils::CreateObjBinding<LightingBubble>(ResPath);
  self->SetPos(spos);
  self->DmgData = std::move(dmgData);
  self->Faction = faction;
  return self;
}

void LightingBubble::FixedUpdate() {
  if (IsDie) return;
  Timer += Time::Step;
  // No return here: this last step still runs on, so a strike that falls due together with the end
  // of the 8 s is still made.
  if (Timer > LifeTime - Close) Kill();
  // It keeps to one prey until that dies, even if another ship comes nearer.
  if (!Target || !Target->IsAlive) Target = KeldTargets::Nearest(KeldTargets::Living(Faction), GetPos());
  if (!Target) return Kill();
  SetPos(GetPos() + (Target->GetPos() - GetPos()).Unit() * Speed);
  AtkTimer += Time::Step;
  if (AtkTimer < AttackGap - Close) return;
  AtkTimer = 0;
  for (auto* unit : KeldTargets::Near(Faction, GetPos(), HitRange)) {
    SfxManager::PlaySFX("LaserBlueExplore", unit->GetMainViewObj()->object(), true)
        ->SetLocalScale(0.8f, 0.8f);
    unit->OnHit(*DmgData);
  }
}

void LightingBubble::Kill() {
  // Kill can be called twice in one step, by the end of its life and by the lack of a target; the
  // second call must not start the clip again.
  if (std::exchange(IsDie, true)) return;
  auto* animator = object()->Find("1")->FindBelow<Animator>();
  animator->Play(anim_Die);
  if (!ActionOnAnimEnd(animator, anim_Die, {this, [this] { KillSelf(); }})) KillSelf();
}

}  // namespace KeldSea
