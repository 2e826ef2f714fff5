#include "battle/sea/units/KeldBuffs.h"

#include "battle/sea/units/KeldBattleNpcBase.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SfxManager.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"

namespace KeldSea {

const Dic<KeldBuffName, std::string> KeldBuffBase::BuffIconDic{{KeldBuffName::Fire, "Fire"},
                                                               {KeldBuffName::Dizz, "Dizz"},
                                                               {KeldBuffName::Slow, "Slow"},
                                                               {KeldBuffName::Freeze, "Freeze"},
                                                               {KeldBuffName::Fast, "Weak"}};

KeldBuffBase::KeldBuffBase(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk)
    : Name(bName),
      IconRes(BuffIconDic.Get(bName)),
      LifeTime(lfTime),
      curLifeTime(lfTime),
      Dmg(atk),
      Host(host) {}

void KeldBuffBase::Reset(float lfTime, int atk) {
  LifeTime = curLifeTime = lfTime;
  Dmg = atk;
  ON = true;
}

void KeldBuffBase::BuffUpdate() {
  if (!ON) return;
  BuffCountDown();
  Effecting();
}

void KeldBuffBase::BuffCountDown() {
  if (curLifeTime <= 0)
    OnRemove();
  else
    curLifeTime -= Time::Step;
}

void KeldBuffBase::OnRemove() {
  ON = false;
  Host->RemoveBuff(Name);
}

static SFXObject* Attach(const char* key, KeldBattleNpcBase* host) {
  return SfxManager::PlaySFX(key, host->GetMainViewObj()->object(), false);
}

// Plays its last clip, if it has one, and goes.
static void FadeBuff(const Ref<SFXObject>& effect, const char* clip) {
  if (!effect) return;
  if (effect->ActionOnAnimEnd(effect->Anim.Get(), clip, {effect.Get(), &SFXObject::Kill}))
    effect->Anim->Play(clip);
  else
    effect->Kill();
}

// --- Fire

KeldFireBuff::KeldFireBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk)
    : KeldBuffBase(host, bName, lfTime, atk), fireSfx_(Attach("FireBuff", host)) {}

void KeldFireBuff::Effecting() {
  if (curCountDown_ > 0) {
    curCountDown_ -= Time::Step;
    return;
  }
  curCountDown_ = FireDmgTime;
  tLog::Log("受到火焰伤害" + ToText(Dmg), "buff 生效", 3);
  Host->OnHit(KeldDmgData(static_cast<float>(Dmg), 0, 0, 0.3f));
}

void KeldFireBuff::OnRemove() {
  KeldBuffBase::OnRemove();
  FadeBuff(fireSfx_, "fireout");
}

// --- What holds a unit

KeldDizzBuff::KeldDizzBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk)
    : KeldBuffBase(host, bName, lfTime, atk) {
  host->ChangeState(BattleNPCState::Occupy);
  sFX_ = Attach("DizzBuff", host);
}

void KeldDizzBuff::OnRemove() {
  KeldBuffBase::OnRemove();
  Host->ChangeState(BattleNPCState::Move);
  if (sFX_) sFX_->Kill();
}

KeldFreezeBuff::KeldFreezeBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk)
    : KeldBuffBase(host, bName, lfTime, atk) {
  host->ChangeState(BattleNPCState::Occupy);
  sFX_ = Attach("FreezeBuff", host);
}

void KeldFreezeBuff::OnRemove() {
  KeldBuffBase::OnRemove();
  Host->ChangeState(BattleNPCState::Move);
  FadeBuff(sFX_, Disappera);
}

// --- Slow

KeldSlowBuff::KeldSlowBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk)
    : KeldBuffBase(host, bName, lfTime, atk) {
  host->ChangeSpeed(0.5f);
}

void KeldSlowBuff::OnRemove() {
  KeldBuffBase::OnRemove();
  Host->ChangeSpeed(1);
}

// --- The mark of an element

KeldElementBuff::KeldElementBuff(KeldBattleNpcBase* host, const std::string& element)
    : KeldBuffBase(host, KeldBuffName::Element, KeldConfig::ElementLifeTime, 0), Element(element) {}

void KeldElementBuff::ResetElement(const std::string& element) {
  Element = element;
  LifeTime = KeldConfig::ElementLifeTime;
  ON = true;
}

void KeldElementBuff::ResetElement(float lfTime, const std::string& element) {
  Reset(lfTime, 0);
  Element = element;
}

void KeldElementBuff::OnRemove() {
  ON = false;
  Host->RemoveElemnetBuff();
}

Shared<KeldBuffBase> KeldBuffMgr::CreateBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime,
                                             int atk) {
  if (bName == KeldBuffName::Fire) return MakeHeld<KeldFireBuff>(host, bName, lfTime, atk);
  if (bName == KeldBuffName::Dizz) return MakeHeld<KeldDizzBuff>(host, bName, lfTime, atk);
  if (bName == KeldBuffName::Slow) return MakeHeld<KeldSlowBuff>(host, bName, lfTime, atk);
  if (bName == KeldBuffName::Freeze) return MakeHeld<KeldFreezeBuff>(host, bName, lfTime, atk);
  LogFault("没有处理这个buff" + ToText(static_cast<int>(bName)));
  return nullptr;
}

}  // namespace KeldSea
