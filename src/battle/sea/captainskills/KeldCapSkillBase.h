// A captain's skill in a sea battle. The player starts it with the ship's button and pays energy, an enemy's
// AI starts it by chance. KeldCapSkillMgr makes it from its id; heirs set it up in their constructors and do
// their work in StartSkill, until they call SkillEnd.
#pragma once

#include <memory>
#include <string>

#include "battle/sea/KeldDmgData.h"
#include "battle/sea/weapons/KeldSkillBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleShip;

class KeldCapSkillBase : public KeldSkillBase {
 public:
  KeldCapSkillBase(const std::string& sid, KeldBattleShip* host);

  std::string id, icon, name, talk;
  float rat = 0;  // the chance that an enemy uses it when it is ready
  int pow = 0;    // the energy it costs
  KeldBattleShip* Host;
  Shared<KeldDmgData> Dmg;
  float Range = 0;

  void StartSkill(SimpleCallback cb = {}) override { KeldSkillBase::StartSkill(cb); }
  void SkillEnd() override { KeldSkillBase::SkillEnd(); }
  bool CanSkillStart() override;
  virtual bool CanSkillActive() { return true; }  // false: it cannot work on this ship
  void ResetCDTimer() { CDTimer = 0; }

 protected:
  bool HasCannons_() const;                           // for those whose effect comes from the guns
  Shared<KeldDmgData> NewPacket_(float times) const;  // the ship's cannon attack, that many times
  bool IsTargetInRange_() const;                      // the host's living target, within Range
};

class KeldCapSkillMgr {
 public:
  // None, with an error line, for an id that is no skill.
  static Shared<KeldCapSkillBase> CapSkill(const std::string& skillId, KeldBattleShip* ship);
};

}  // namespace KeldSea
