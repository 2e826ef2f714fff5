#include "battle/sea/monsters/KeldMonster_Puffer.h"

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"

namespace KeldSea {

static const MadeFrom<KeldPufferBody> madeKeldPufferBody{KeldPufferBody::ResPath};

KeldMonster_Puffer::KeldMonster_Puffer(Record data, const Rect& rect, ShipFaction faction)
    : KeldMonsterUnit(KeldBattleNpcType::BattleType_Monster, std::move(data), rect, faction, 2) {}

void KeldMonster_Puffer::Open(Vector2 pos) {
  tLog::Log(myData->Id, "初始化河豚");
  auto* body = StagioUtils::CreateObjBinding<KeldPufferBody>(KeldPufferBody::ResPath);
  static_cast<KeldMonsterBody*>(body)->Init(this, pos);
  Show_(body, pos);
  SkillList = {MakeHeld<PufferSkill_IceBullet>(this), MakeHeld<PufferSkill_Bubble>(this)};
}

// --- Ice

void PufferSkill_IceBullet::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(KeldPufferBody::AnimIceAttack);
  Host->View->DelayDo({this, &PufferSkill_IceBullet::SkillEnd}, Lasts);
  Host->View->DelayDo({this, &PufferSkill_IceBullet::CreatBullets_}, 0.5f);
}

void PufferSkill_IceBullet::CreatBullets_() {
  SkillCD = 3;
  auto enemies = KeldTargets::Living(Host->Faction);
  if (!Host->IsAlive || enemies.empty()) return;
  for (int place : Utils::GetRandomFromList(BulletCount, BulletCount)) {
    Vector2 from = Host->View->PlaceOf(KeldPufferBody::FirePos + ToText(place));
    auto* target = Random::Game().OneOf(enemies);
    KeldBulletManager::CreateTraceBullet<IceBullet>("PufferIceBullet", GetDmg(), from, from - Host->GetPos(),
                                                    target, Host->Faction);
  }
}

Shared<KeldDmgData> PufferSkill_IceBullet::GetDmg() const {
  auto data = NewPacket_(1.6f);
  data->Speed = 0.02f;
  data->LifeTime = 10;
  if (Utils::RandomBool(DizzRat)) data->SetBuff(std::make_shared<KeldBuffData>(KeldBuffName::Dizz, 5.0f, 0));
  return data;
}

// --- The bubble

PufferSkill_Bubble::PufferSkill_Bubble(KeldMonsterUnit* host) : KeldMonsterSkillBase(host, 1.5f) {
  bData = NewPacket_(1.6f);
  bData->Speed = 0.02f;
  bData->LifeTime = 10;
}

void PufferSkill_Bubble::StartSkill(SimpleCallback) {
  Begin_();
  Host->View->PlayAnim(KeldPufferBody::AnimHowlAttack, {this, &PufferSkill_Bubble::SkillEnd});
  Host->View->DelayDo({this, &PufferSkill_Bubble::CreatBubble_}, 0.9f);
}

void PufferSkill_Bubble::CreatBubble_() {
  auto enemies = KeldTargets::Living(Host->Faction);
  if (!Host->IsAlive || enemies.empty()) return;
  Vector2 mouth = Host->View->PlaceOf(KeldPufferBody::HowlPos);
  KeldBulletManager::CreateTraceBullet<PufferBubble>("PufferBubble", bData, mouth,
                                                     (mouth - Host->GetPos()).Unit(),
                                                     Random::Game().OneOf(enemies), Host->Faction);
}

// --- What it shoots

void PufferBulletBase::Init(Vector2 Pos, Vector2 sDir, KeldBattleNpcBase* target, ShipFaction faction,
                            Data bData) {
  KeldgTraceBulletBase::Init(Pos, sDir.Unit(), target, faction, std::move(bData));
  minDis = 0.5f;
  RotateSpeed = 0;
}

void PufferBulletBase::Moving() {
  if (Timer < launchTime_) return SetPos(GetPos() + Dir * Speed);
  Speed = std::min(Speed + gain_, maxSpeed_);
  RotateSpeed = std::min(RotateSpeed + turnGain_, maxTurn_);
  KeldgTraceBulletBase::Moving();
}

void IceBullet::OnHit() {
  Vector2 place = Target->GetPos();
  PufferBulletBase::OnHit();
  SfxManager::PlaySFX("BlueLight", place, true)->SetScale(Vector2{0.5f, 0.5f});
}

void PufferBubble::Burst_() {
  IsAlive = false;
  KeldDmgObj::BlindSfx(object()->Find("body/cut"), myFaction, data);
  auto* animator = object()->FindBelow<Animator>();
  animator->Play(AnimExplore);
  if (!ActionOnAnimEnd(animator, AnimExplore, {this, [this] { KillSelf(); }})) KillSelf();
}

}  // namespace KeldSea
