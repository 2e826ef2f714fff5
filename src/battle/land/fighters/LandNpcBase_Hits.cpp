// What is done to a fighter: hits, what they throw him about with, and the buffs they bring.
#include "battle/land/CutObj.h"
#include "battle/land/fighters/LandBuffIcon.h"
#include "battle/land/fighters/LandBuffs.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/SfxText.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "game/fleet/KeldElementCalculator.h"

namespace KeldSea {

// --- Hits

void LandNpcBase::OnHit(const LandDmgData& dmg, Vector2 dPos) {
  if (WardOff_(dmg)) return;
  OnHitEffects(dmg, dPos);
  const int before = Data->HP.Cur;
  const float ratio = ElementBuff ? KeldElementCalculator::CalDmgRat(ElementBuff->Element, dmg.Element) : 1;
  const bool isPure = dmg.Effect == AtkEffect::RealDmg;
  if (isPure ? Data->OnPureHit(RoundToInt(dmg.Atk), ratio) : Data->OnHit(dmg, ratio)) Die();
  RoleObj->ShowHit();
  OnHpChanged();
  ShowDmgText_(before - Data->HP.Cur);
  if (dmg.Buff) AddBuff(*dmg.Buff);
  if (dmg.Element != KeldConfig::Element_None) AddElementBuff(dmg.Element);
}

bool LandNpcBase::WardOff_(const LandDmgData& dmg) {
  if (!IsAlive || IsInvincible || IsSafe) return true;
  if (IsImmuneOne) return ResetImmuneOne(), true;
  if (IsImmuneRang && dmg.AtkType == LandAtkType::Range) return true;
  if (Data->CanMiss()) return OnMiss(), true;
  return false;
}

void LandNpcBase::OnBuffHit(const LandDmgData& dmg) {
  if (!IsAlive || IsInvincible) return;
  const int whole = static_cast<int>(dmg.Atk);
  ShowDmgText_(whole);
  if (Data->OnPureHit(whole, 1)) Die();
  OnHpChanged();
}

void LandNpcBase::AddHp(int hpAdd) {
  Data->SetHp(Data->HP.Cur + hpAdd);
  OnHpChanged();
}

void LandNpcBase::SetImmuneOne(SimpleCallback cb) {
  IsImmuneOne = true;
  ImmuneCb = std::move(cb);
}

void LandNpcBase::ResetImmuneOne() {
  IsImmuneOne = false;
  ImmuneCb();
}

void LandNpcBase::ShowDmgText_(int lost) {
  if (!IsDmgTextShow || !RoleObj) return;
  auto colour = Faction == NpcFaction::Friend ? SfxTextType::Red : SfxTextType::Yellow;
  SfxText::CreatMe(RoleObj->object(), colour, Format("-{0}", lost), SfxTextMoveType::Random);
}

void LandNpcBase::OnCollision(Collider& other) {
  Object* thing = other.object();
  if (auto* cut = thing->Tag() == KeldConfig::CutTag ? thing->Get<CutObj>() : nullptr) {
    tLog::Log(RoleObj->object()->Name());
    if (cut->Dmg.Faction != Faction) OnHit(cut->Dmg, thing->Pos());
  }
  auto* figure = thing->Get<LandRoleView>();
  if (figure && figure->Host && CurTarget) MoveMod->OnMoveCollision(*figure->Host);
}

// --- Being thrown about, once a step, so that neither frame rate nor speed changes the way

void LandNpcBase::OnHitEffects(const LandDmgData& dmg, Vector2 dPos) {
  switch (dmg.Effect) {
    case AtkEffect::None:
    case AtkEffect::RealDmg:
      return;
    case AtkEffect::Knockback:
      return KnockBack_(GetPos() - dPos);
    case AtkEffect::KnockUp:
      return KnockUp_((GetPos() - dPos).Unit());
  }
  LogFault("没有处理这个攻击效果：" + ToText(static_cast<int>(dmg.Effect)));
}

void LandNpcBase::KnockBack_(Vector2 backDir) {
  auto push = [this, backDir](float share) { SetPos(GetPos() + backDir * share); };
  KnockBackTween = Tween::Value(RoleObj->object(), 0.15f, 0, 0.2f, {this, push}).PerStep();
}

void LandNpcBase::KnockUp_(Vector2 dir) {
  if (std::exchange(IsKnockUp, true)) return;
  ChangeState(NpcState::OCCUPY);
  tLog::Log("击飞效果");
  auto land = [this] {
    IsKnockUp = false;
    Idle();
  };
  Fly_(dir, KnockUpYSpeed).OnEnd({this, [this, dir, land] {
                                    Fly_(dir, -KnockUpYSpeed).OnEnd({this, land});
                                  }});
}

Tween LandNpcBase::Fly_(Vector2 dir, float ySpeed) {
  const Vector2 step = Vector2{dir.x * 0.5f, Random::Game().Range(-0.2f, 0.2f) + ySpeed} * 0.08f;
  auto fly = [this, step](float) { SetPos(GetPos() + step); };
  return KnockBackTween = Tween::Value(RoleObj->object(), 0.15f, 0, 0.3f, {this, fly}).PerStep();
}

// --- Buffs

void LandNpcBase::AddBuff(const LandBuffData& buff) {
  if (!IsAlive) return;
  tLog::Log("添加了Buff:" + LandBuffMgr::NameOf(buff.Name), "Buff");
  if (auto running = BuffDic.Get(buff.Name); running && running->ON)
    return running->Reset(buff.LifeTime, buff.Rat, buff.Dmg);
  auto made = LandBuffMgr::CreateBuff(this, buff.Name, buff.LifeTime, buff.Rat, buff.Dmg);
  if (!made) return;
  std::erase(DeadBuffs, buff.Name);  // it takes the place of one that has just ended
  BuffDic.Set(buff.Name, made);
  ShowBuffIcon(buff.Name);
}

void LandNpcBase::RemoveBuff(LandBuffName name) {
  if (!BuffDic.Has(name)) return LogFault("没有这个buff" + LandBuffMgr::NameOf(name));
  DeadBuffs.push_back(name);
  RemoveBuffIcon(name);
}

void LandNpcBase::UpdateBuffs_() {
  for (auto& [name, buff] : BuffDic) buff->BuffUpdate();
  for (LandBuffName name : DeadBuffs)
    if (BuffDic.Remove(name)) tLog::Log("删除了buff");
  DeadBuffs.clear();
}

void LandNpcBase::ShowBuffIcon(LandBuffName name) {
  auto buff = BuffDic.Get(name);
  if (!buff || buff->IconRes.empty()) return;
  BuffIcons.Set(name, LandBuffIcon::CreateMe(RoleObj->GetBuffsPos(), buff->IconRes));
  RefreshIconPos();
}

void LandNpcBase::RemoveBuffIcon(LandBuffName name) {
  if (!BuffIcons.Has(name)) return;
  BuffIcons[name]->KillSelf();
  BuffIcons.Remove(name);
  RefreshIconPos();
}

void LandNpcBase::RefreshIconPos() {
  float place = 0;
  for (auto& [name, icon] : BuffIcons) icon->SetLocalPos(0.2f * place++, 0);
}

void LandNpcBase::AddElementBuff(const std::string& element) {
  if (ElementBuff)
    ElementBuff->ResetElement(element);
  else
    ElementBuff = MakeHeld<LandElementBuff>(this, element);
}

}  // namespace KeldSea
