#include "battle/land/captainskills/LandCastSkill.h"

#include "battle/land/captainskills/LandFieldEffects.h"
#include "battle/land/views/LandRoleView.h"

namespace KeldSea {

void LandCast::Begin(LandNpcBase* caster, const std::string& anim, SimpleCallback animEnd) {
  caster->ChangeState(NpcState::OCCUPY);
  caster->SetInvincible(true);
  caster->PlayAnim(anim, std::move(animEnd));
}

void LandCast::Release(LandNpcBase* caster) {
  caster->Idle();
  caster->SetInvincible(false);
}

KeldSFXObject* LandCast::OnFigure(const std::string& sfxKey, LandNpcBase* npc, Vector2 offset) {
  auto* effect = KeldSfxManager::PlaySFX(sfxKey, npc->RoleObj->object(), true);
  effect->SetLocalPos(offset);
  return effect;
}

void LandCast::AtFeet(const std::string& sfxKey, LandNpcBase* npc) {
  OnFigure(sfxKey, npc, npc->GetFeetSpot()->LocalPos());
}

void LandCast::ShowIcon(const std::string& sfxKey, LandNpcBase* npc) {
  const float size = npc->RoleObj->IsLeader() ? 1.7f : 0.6f;
  OnFigure(sfxKey, npc, {0, 0.2f})->SetScale({size, size});
}

AngelSFX* LandCast::CallAngel(LandNpcBase* caster, const std::string& anim, float above) {
  auto* angel = AngelSFX::CreateMe(anim);
  angel->object()->SetParent(LandFieldEffect::Ground());
  angel->SetPos(caster->GetPos() + Vector2{0, above} + caster->GetFaceDir() * -0.15f);
  return angel;
}

LandArmy LandCast::LivingAround(const LandArmy& army, Vector2 pos, float range) {
  LandArmy found;
  for (LandNpcBase* npc : army)
    if (npc->IsAlive && Distance(pos, npc->GetPos()) <= range) found.push_back(npc);
  return found;
}

void LandCastSkill::StartSkill(SimpleCallback cb) {
  LandCapNpcSkillBase::StartSkill(std::move(cb));
  StartCast();
}

void LandCastSkill::Cast(const std::string& anim, const char* circle) {
  LandCast::Begin(self, anim, {this, &LandCastSkill::CastEnd});
  if (circle) LandCast::AtFeet(circle, self);
}

void LandCastSkill::ReleaseAndEnd() {
  LandCast::Release(self);
  SkillEnd();
}

LandDmgData LandDamageSkill::Damage(const std::string& element, AtkEffect effect) const {
  LandDmgData dmg = Packet(dmgMod, effect);
  dmg.SetElement(element);
  return dmg;
}

LandDmgData LandDamageSkill::Bringing(LandDmgData dmg, LandBuffName buff, float seconds, int eachTick) {
  dmg.SetBuff(std::make_shared<LandBuffData>(buff, seconds, 0, eachTick));
  return dmg;
}

}  // namespace KeldSea
