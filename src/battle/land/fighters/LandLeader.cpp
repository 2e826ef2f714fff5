/*
 * Fits out a captain or an elite with a plain attack, a way of moving, a life bar and, if he
 * learns one, a special skill. All his skills lie in SkillList, from which AutoCastSkill starts
 * the normal ones that are ready.
 */
#include "battle/land/fighters/LandLeader.h"

#include "battle/land/captainskills/LandNpcSkillMgr.h"
#include "battle/land/fighters/LandMoveMods.h"
#include "battle/land/troopskills/LandCapNpcSkillBase.h"
#include "battle/land/troopskills/LandStrikes.h"
#include "battle/land/ui/LandHpBarWeidget.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"

namespace KeldSea {

LandLeader::LandLeader(Shared<LandNpcData> data, LandRoleType roleType, const std::string& id, Vector2 pos,
                       bool faceLeft, const Rect& battleRect)
    : LandNpcBase(std::move(data), roleType, id, pos, faceLeft, battleRect) {
  // The plain attack is added first, inside the argument, because its range is what the mover
  // needs.
  MoveMod = std::make_unique<MoveModCaptain>(this, AddSkill<SimpleAttack>()->SkillRange);
  HpBar = LandHpBarWeidget::CreateMe(RoleObj->GetHpBarPos(), Data->HP, roleType == LandRoleType::Elite);
}

LandLeader::~LandLeader() = default;

void LandLeader::LearnCapSkill(const std::string& skillId) {
  if (skillId == "0") return;
  const Row* row = KeldConfig::KXLandCapSkillCfg.Find(skillId);
  // Without a row the cooldown is 0. An unknown id yields no skill: CapSkill is then null and the
  // list stays as it was.
  auto skill = LandNpcSkillMgr::GenarateSkill(skillId, row ? row->Float("cd") : 0, this);
  CapSkill = skill.get();
  if (skill) SkillList.push_back(skill);
}

void LandLeader::AutoCastSkill() {
  // Readiness is asked right before each start, so a skill begun in this pass can already hold
  // back the next.
  for (auto& skill : SkillList)
    if (skill->SkillType == LandSkillType::normal && skill->CanSkillStart()) skill->StartSkill();
}

void LandLeader::OnHpChanged() {
  HpBar->SetCurValue(Data->HP);
}

}  // namespace KeldSea
