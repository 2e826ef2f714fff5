// How a port's cannons fire: each has one weapon for near targets and one for far ones.
#pragma once

#include <memory>
#include <string>

#include "battle/sea/weapons/KeldSkillBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleCannon;
class KeldDmgData;

struct PortCannonValue {
  float range = 0;
  int fsp = 0, atk = 0;
  float ksrat = 0;
};

class KeldPortCannonSkillBase : public KeldSkillBase {
 public:
  KeldPortCannonSkillBase(KeldBattleCannon* host, const PortCannonValue& cannonValue);
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;

  KeldBattleCannon* Host;
  Shared<KeldDmgData> dmgData;
};

class KeldPortCannonSkill : public KeldPortCannonSkillBase {
 public:
  using KeldPortCannonSkillBase::KeldPortCannonSkillBase;
  void StartSkill(SimpleCallback cb = {}) override;
};

class KeldPortCarronade : public KeldPortCannonSkillBase {
 public:
  static constexpr float DownDis = 3;
  using KeldPortCannonSkillBase::KeldPortCannonSkillBase;
  void StartSkill(SimpleCallback cb = {}) override;
};

class KeldPortFireCannon : public KeldPortCannonSkillBase {
 public:
  KeldPortFireCannon(KeldBattleCannon* host, const PortCannonValue& cannonValue);
  void StartSkill(SimpleCallback cb = {}) override;
};

class KeldPortCannonSkillMgr {
 public:
  // pos 1: the far weapon, 2: the near one. None for an unknown effect.
  static Shared<KeldSkillBase> GetCannonSkill(KeldBattleCannon* host, int pos, const std::string& effect);
};

}  // namespace KeldSea
