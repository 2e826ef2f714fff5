// A captain's skill in the first mode's battle. It cools down like a cannon, but waits to be started: by the
// player's button or by its ship's AI, and only after its captain has said his line.
#pragma once

#include "core/views/SFXObject.h"
#include "firstmode/battle/units/BattleShip.h"
#include "firstmode/battle/units/SkillBase.h"

class CapSkillBase : public SkillBase {
 public:
  struct Needs {
    bool cannons = false;  // a manned gun room; without one it never cools down
    float range = 0;       // a target within so many units; 0: none
  };
  CapSkillBase(const std::string& sid, BattleShip& host, Needs needs);

  bool CanSkillActive() const { return isActive_; }
  void SkillUpdate() override;
  bool CanSkillStart() const override;
  void StartSkill() override;  // comes to nothing when its ship or its target has gone meanwhile

  const std::string id;
  std::string icon, name, talk;
  float rat = 0;  // the chance that a computer's captain uses it when it is ready
  BattleShip& Host;
  const float Range;

 protected:
  virtual void Begin() = 0;
  virtual bool HasAim_() const { return Range == 0 || Host.HasTarget(); }
  virtual bool WaitsForItsShip_() const { return true; }  // does not start while that is held
  void AutoSkill() override {}

  // Its damage, as a multiple of what its ship's guns or its ship's ram deal.
  void DealCannons_(float times);
  void DealClash_(float times);

  void Later_(SimpleCallback step, float seconds) const;  // never comes when the ship sinks
  void EndAfter_(float seconds) { Later_({this, &CapSkillBase::SkillEnd}, seconds); }
  SFXObject* Wear_(const char* effect, bool goesByItself = false) const;  // under the ship's view

  // The large skills of the player's flagship open in slow motion, with a flash and a close look. Answers the
  // flash, which stays until it is killed.
  bool IsOnStage_() const { return Host.Faction == ShipFaction::MyShip; }
  SFXObject* StartBulltTime(SimpleCallback end = {}) const;
  void StartBriefBulltTime_(SimpleCallback end = {});  // the flash goes with the slow motion

  Shared<DmgData> Dmg;
  Ref<SFXObject> sfx_Screen;

 private:
  bool isActive_ = true;
};

// A skill during which its ship lies still and its guns are silent.
class HoldingCapSkill : public CapSkillBase {
 public:
  using CapSkillBase::CapSkillBase;
  void SkillEnd() override;

 protected:
  void HoldShip_() { Host.ChangeState(BattleNPCState::Occupy); }
};

class CapSkillMgr {
 public:
  static Shared<CapSkillBase> CapSkill(const std::string& skillId, BattleShip& ship);  // or none
};
