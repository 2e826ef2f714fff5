// The cannons of the first mode. Each fires by itself at its ship's target, as soon as it is loaded and the
// target is in reach; the main guns and the plain deck gun only to the side.
#pragma once

#include <vector>

#include "engine/base/Vector2.h"
#include "firstmode/battle/records/DmgData.h"
#include "firstmode/battle/units/SkillBase.h"

class BattleShip;
class CannonData;

class CannonSkillBase : public SkillBase {
 public:
  CannonSkillBase(BattleShip& host, const CannonData& cData);

  bool CanSkillStart() const override;
  void StartSkill() override;

  const float SKillRange;

 protected:
  static constexpr float DownDis = 3;  // shells that are fired upwards fall from so high

  virtual void Fire_(Vector2 from, Vector2 target) = 0;
  bool CanFireSideCannon_() const;
  void FireUpwards_(const char* flash, const char* smoke) const;

  BattleShip& myShip;
  Shared<DmgData> bulletData;  // shared with the shells under way
};

// The main guns: a broadside of one ball for each.
class AutoCannon : public CannonSkillBase {
 public:
  AutoCannon(BattleShip& host, const CannonData& cData);

  bool CanSkillStart() const override { return CannonSkillBase::CanSkillStart() && CanFireSideCannon_(); }
  void ChangeSp(float sprat) { SkillCD = orignSp * sprat; }
  void AddBuff(BuffName name, float buffTime, float dmgRat);
  void RemoveBuff();

 private:
  void Fire_(Vector2 from, Vector2 target) override;

  std::vector<Shared<DmgData>> bulletDataList;
  const float orignSp;
};

class DeckNormalShot : public CannonSkillBase {
 public:
  DeckNormalShot(BattleShip& host, const CannonData& cData);
  bool CanSkillStart() const override { return CannonSkillBase::CanSkillStart() && CanFireSideCannon_(); }

 private:
  void Fire_(Vector2 from, Vector2 target) override;
};

// Its shell comes down a second later, where the target was.
class Carronade : public CannonSkillBase {
 public:
  using CannonSkillBase::CannonSkillBase;

 private:
  void Fire_(Vector2 from, Vector2 target) override;
};

// A mortar: its shell comes down on whoever is the target by then.
class HighCannon : public CannonSkillBase {
 public:
  using CannonSkillBase::CannonSkillBase;

 private:
  void Fire_(Vector2 from, Vector2 target) override;
  void Drop_();
};

class ChainCannon : public CannonSkillBase {
 public:
  ChainCannon(BattleShip& host, const CannonData& cData);

 private:
  void Fire_(Vector2 from, Vector2 target) override;
};

class FireCannon : public CannonSkillBase {
 public:
  FireCannon(BattleShip& host, const CannonData& cData);

 private:
  void Fire_(Vector2 from, Vector2 target) override;
};

// Grape shot hurts everybody in its cone.
class ShotCannon : public CannonSkillBase {
 public:
  using CannonSkillBase::CannonSkillBase;

 private:
  void Fire_(Vector2 from, Vector2 target) override;
};
