/*
 * Reads a captain's skill from its configuration row and gives the heirs their common checks and
 * their damage packet. The constructor fills the fields by id, and the heirs' constructors then
 * build on them.
 */
#include "battle/sea/captainskills/KeldCapSkillBase.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

// Half of the first wait is over when the battle begins.
KeldCapSkillBase::KeldCapSkillBase(const std::string& sid, KeldBattleShip* host)
    : KeldSkillBase(host), id(sid), Host(host) {
  const Row& row = KeldConfig::KXSkillCfg[id];
  pow = row.Int("pow");
  icon = row.Str("icon");
  name = row.Str("name");
  rat = row.Float("rat");
  talk = row.Str("dialog");
  SkillCD = row.Float("cooldown");
  CDTimer = SkillCD * 0.5f;
}

bool KeldCapSkillBase::CanSkillStart() {
  // A ship in Occupy is still held by a skill that casts, so no other may start.
  return Host->State != BattleNPCState::Occupy && KeldSkillBase::CanSkillStart();
}

bool KeldCapSkillBase::HasCannons_() const {
  if (Host->myData->CannonCount > 0) return true;
  tLog::Log("没有船舰炮击伤害");
  return false;
}

// The attack is worked out at the moment of the call. Heirs that call this in their constructors
// keep that value in the packet.
Shared<KeldDmgData> KeldCapSkillBase::NewPacket_(float times) const {
  return std::make_shared<KeldDmgData>(KeldBattleCalculator::GetShipCannonAtk(*Host->myData) * times, 0.0f, 0,
                                       0.3f);
}

bool KeldCapSkillBase::IsTargetInRange_() const {
  // A missing or sunk target counts as out of range. The edge is still inside.
  const KeldBattleNpcBase* target = Host->myTarget;
  return target && target->IsAlive && Distance(target->GetPos(), Host->GetPos()) <= Range;
}

}  // namespace KeldSea
