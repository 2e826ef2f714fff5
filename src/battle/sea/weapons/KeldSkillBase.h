// Whatever a unit can do in battle: guns, captains' skills, what monsters do. It cools down, is ready, and
// then starts by itself (AutoSkill) or is started. Its unit ticks it every step.
#pragma once

#include "engine/base/Callback.h"

namespace KeldSea {

class KeldBattleNpcBase;

enum class SkillState { NotReady = 0, Ready = 1, On = 2, Stop = 3 };

class KeldSkillBase : public Held {
 public:
  float SkillCD = 0;     // seconds
  float SKillRange = 0;  // world units
  SimpleCallback callback;
  KeldBattleNpcBase* self = nullptr;
  SkillState State = SkillState::NotReady;
  float CDTimer = 0;

  explicit KeldSkillBase(KeldBattleNpcBase* host) : self(host) {}

  virtual void Init(KeldBattleNpcBase* host);
  virtual void SkillUpdate();
  virtual void AutoSkill() {}
  virtual void StartSkill(SimpleCallback = {}) { State = SkillState::On; }
  virtual void SkillEnd() { State = SkillState::NotReady; }
  virtual bool CanSkillStart() { return State == SkillState::Ready; }
  virtual void StopSkill() {}
  virtual void OnDestory() {}
  void CoolDownUpdate();
  void Reset();
};

}  // namespace KeldSea
