/*
 * Puts buffs to work on a fighter and takes them off again. CreateBuff picks the class by name and
 * calls Open, which shows the effect and changes the host; the ticks then come through BuffUpdate,
 * and End undoes what Open did. For the ratio buffs this only balances if the same Rat is taken
 * off that was put on. LandAura holds the effect that goes with a buff.
 */
#include "battle/land/fighters/LandBuffs.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"

namespace KeldSea {

void LandAura::Show(const LandNpcBase& host, const std::string& key) {
  sfx_ = KeldSfxManager::PlaySFX(key, host.RoleObj->object(), false);
}

void LandAura::ShowAtFeet(const LandNpcBase& host, const std::string& key) {
  Show(host, key);
  sfx_->SetPos(host.GetFeetSpot()->Pos());
}

void LandAura::ShowAsShield(const LandNpcBase& host, const std::string& key) {
  Show(host, key);
  sfx_->SetLocalPos(0, 0.1f);
}

void LandAura::FadeOut(const std::string& clip) {
  // The effect kills itself once the clip is over, while this aura lets go of it at once, so a
  // second FadeOut does nothing.
  if (sfx_) sfx_->PlayAnim(clip, {sfx_.Get(), &SFXObject::Kill});
  sfx_ = nullptr;
}

// --- Hurting

void LandTickBuff::Effecting() {
  // The count starts at a full second, so the first harm comes about a second after the buff, not
  // with it. Reset leaves this count alone: a renewed fire keeps its rhythm.
  if (curCountDown > 0) {
    curCountDown -= Time::Step;
    return;
  }
  curCountDown = FireDmgTime;
  ShowTick();
  // Sent as Neutral and without an attack type or effect, so the harm carries nothing of whoever
  // laid the buff.
  Host->OnBuffHit({static_cast<float>(Dmg), NpcAtkType::None, NpcFaction::Neutral, AtkEffect::None});
}

void LandFireBuff::ShowTick() {
  tLog::Log("受到火焰伤害" + ToText(Dmg), "buff 生效");
}

void LandFireBuff::End() {
  LandTickBuff::End();
  AtkSfx.FadeOut("fireout");
}

void LandBleedBuff::ShowTick() {
  tLog::Log("受到流血伤害" + ToText(Dmg), "buff 生效");
  KeldSfxManager::PlaySFX("BleedBuff", Host->RoleObj->object(), true);
}

// --- Holding

void LandHoldBuff::Open() {
  if (Host->State == NpcState::MOVE) Host->Idle();  // or he would run on the spot
  Host->ChangeState(NpcState::OCCUPY);
  Show();
}

void LandHoldBuff::End() {
  LandBuffBase::End();
  Host->Idle();
  sfx.Kill();
}

// --- Ratios

void LandRatioBuff::Open() {
  sfx_.ShowAtFeet(*Host, kind_.sfxKey);
  Shift_(1);
}

void LandRatioBuff::Reset(float lfTime, float rat, int atk) {
  // The old ratio must come off before Reset overwrites Rat. Going from 0.2 to 0.5 shifts by -0.2
  // and then by 0.5, which leaves 0.5 and not 0.7.
  Shift_(-1);
  LandBuffBase::Reset(lfTime, rat, atk);
  Shift_(1);
}

void LandRatioBuff::End() {
  LandBuffBase::End();
  Shift_(-1);
  sfx_.FadeOut("BuffEnd");
}

void LandRatioBuff::Shift_(float sign) {
  // A sign of 1 applies the ratio and -1 takes it back. For a lowering kind 0.3 and -0.3 both give
  // -0.3 at the start and 0.3 at the end.
  std::invoke(kind_.change, *Host->Data, sign * (kind_.lowers ? -std::abs(Rat) : Rat));
}

void LandAtkBuff::End() {
  tLog::Log("移除AtkBuff");
  LandRatioBuff::End();
}

// --- Without an end in time

void LandImmuneBuff::Open() {
  Shieldsfx.ShowAsShield(*Host, "OneShieldUp");
  // Time does not end this buff, as its BuffCountDown is empty. The host is handed OnRemove to
  // call instead.
  Host->SetImmuneOne({this, &LandBuffBase::OnRemove});
}

void LandImmuneBuff::End() {
  Shieldsfx.FadeOut("ShieldOver");
  LandBuffBase::End();
}

LandElementBuff::LandElementBuff(LandNpcBase* host, const std::string& element)
    : LandBuffBase(host, {LandBuffName::Element, static_cast<float>(KeldConfig::ElementLifeTime), 0, 0}),
      Element(element) {}

void LandElementBuff::ResetElement(float lfTime, const std::string& element) {
  Reset(lfTime, 0, 0);
  Element = element;
}

void LandElementBuff::ResetElement(const std::string& element) {
  Element = element;
  LifeTime = KeldConfig::ElementLifeTime;
  ON = true;
}

void LandElementBuff::End() {
  // Leaves out the base End, which would remove by name from the other buffs, where this mark is
  // not kept.
  Host->RemoveElemnetBuff();
}

// --- Making them

static Shared<LandBuffBase> MakeLandBuff(LandNpcBase* host, const LandBuffData& data) {
  switch (data.Name) {
    case LandBuffName::Fire:
      return MakeHeld<LandFireBuff>(host, data);
    case LandBuffName::Dizz:
      return MakeHeld<LandDizzBuff>(host, data);
    case LandBuffName::Slow:
      return MakeHeld<LandSlowBuff>(host, data);
    case LandBuffName::Freeze:
      return MakeHeld<LandFreezeBuff>(host, data);
    case LandBuffName::Atk:
      return MakeHeld<LandAtkBuff>(host, data);
    case LandBuffName::DownAtk:
      return MakeHeld<LandAtkDownBuff>(host, data);
    case LandBuffName::Armor:
      return MakeHeld<LandArmor>(host, data);
    case LandBuffName::DownArmor:
      return MakeHeld<LandArmorDownBuff>(host, data);
    case LandBuffName::Bleed:
      return MakeHeld<LandBleedBuff>(host, data);
    case LandBuffName::ImmuneOne:
      return MakeHeld<LandImmuneBuff>(host, data);
    default:
      return nullptr;
  }
}

Shared<LandBuffBase> LandBuffMgr::CreateBuff(LandNpcBase* host, LandBuffName bName, float lfTime, float rat,
                                             int atk) {
  // Open is called here and not in the base constructor, where a virtual call would not yet reach
  // the subclass.
  auto buff = MakeLandBuff(host, {bName, lfTime, rat, atk});
  if (buff)
    buff->Open();
  else
    LogFault("没有处理这个buff" + NameOf(bName));
  return buff;
}

std::string LandBuffMgr::NameOf(LandBuffName name) {
  static constexpr const char* names[] = {"Fire",    "Dizz",  "Slow",      "Freeze", "Fast",      "Atk",
                                          "DownAtk", "Armor", "DownArmor", "Bleed",  "ImmuneOne", "Element"};
  // The enum's value is the index, so the names above must stand in the enum's order, and a new
  // buff needs its entry there.
  return names[static_cast<size_t>(name)];
}

}  // namespace KeldSea
