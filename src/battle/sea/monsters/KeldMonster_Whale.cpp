#include "battle/sea/monsters/KeldMonster_Whale.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"

namespace KeldSea {

static const MadeFrom<KeldWhaleBody> madeKeldWhaleBody{KeldWhaleBody::ResPath};

KeldMonster_Whale::KeldMonster_Whale(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 0) {}

void KeldMonster_Whale::Open(Vector2 pos) {
  tLog::Log(myData->Id, "初始化鲸鱼");
  auto* body = StagioUtils::CreateObjBinding<KeldWhaleBody>(KeldWhaleBody::ResPath);
  static_cast<KeldMonsterBody*>(body)->Init(this, pos);
  Show_(body, pos);
  SkillList = {MakeHeld<WhaleSkill_Eruption>(this), MakeHeld<WhaleSkill_Howl>(this)};
}

// --- Burning stones

WhaleSkill_Eruption::WhaleSkill_Eruption(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 5) {
  bData = NewPacket_(1);
  bData->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Fire, 5.0f, CutToInt(bData->Atk * 0.3f)));
}

void WhaleSkill_Eruption::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(KeldWhaleBody::AnimEruptionAttack);
  Host->View->DelayDo({this, &WhaleSkill_Eruption::CreatBullet_, 0}, 2);
}

void WhaleSkill_Eruption::CreatBullet_(int count) {
  auto enemies = KeldTargets::Living(Host->Faction);
  if (count < MaxBulletCount && Host->IsAlive && !enemies.empty()) {
    auto* target = Random::Game().OneOf(enemies);
    Vector2 place = Utils::GetRandomPosCircle(target->GetPos(), 0, 1);
    KeldBulletManager::CreatePBullet<EruptionBullet>("EruptionBullet", bData, place + Vector2{0, Height},
                                                     place, Host->Faction);
    Host->View->DelayDo({this, &WhaleSkill_Eruption::CreatBullet_, count + 1}, BulletGap);
  }
  SkillEnd();
}

void EruptionBullet::Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) {
  KeldpBulletBase::Init(Pos, TargetPos, faction, std::move(bData));
  Speed = sp;
  SetRotation(Dir);
  rangeSfx = SfxManager::PlaySFX("CarrondRange", Target, false);
}

void EruptionBullet::UpdatePos() {
  Speed += 0.005f;
  KeldpBulletBase::UpdatePos();
}

void EruptionBullet::OnMiss(bool) {
  Object* explosion = SfxManager::PlaySFX("CarrondExplo", Target, true)->object();
  KeldDmgObj::BlindSfx(explosion->Find("cut"), myFaction, data);
  KillSelf();
}

void EruptionBullet::OnDestroyed() {
  if (rangeSfx) rangeSfx->Kill();
}

// --- The song

WhaleSkill_Howl::WhaleSkill_Howl(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 18) {
  bData = NewPacket_(1.8f);
  bData->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 5.0f, 0));
}

void WhaleSkill_Howl::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(KeldWhaleBody::AnimHowlAttack);
  Host->View->DelayDo({this, &WhaleSkill_Howl::SkillEnd}, 1.3f);
  Host->View->DelayDo({this, &WhaleSkill_Howl::Howl_}, 0.36f);
}

void WhaleSkill_Howl::Howl_() {
  if (!Host->IsAlive) return;
  FullHowlSfx = SfxManager::PlayFullscreenSfx("FullHowl", true);
  for (int i = 0; i < 4; ++i)
    Host->View->DelayDo(
        {this,
         [this] { SfxManager::PlaySFX("HowlWave", Host->View->PlaceOf(KeldWhaleBody::HowlPos), true); }},
        0.25f * static_cast<float>(i));
  for (auto* unit : KeldTargets::Living(Host->Faction)) unit->OnHit(*bData);
}

void WhaleSkill_Howl::SkillEnd() {
  KeldMonsterSkillBase::SkillEnd();
  if (FullHowlSfx) FullHowlSfx->Kill();
}

}  // namespace KeldSea
