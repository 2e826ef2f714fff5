// The six kinds of ship's guns. They fire by themselves as soon as they are loaded and their ship's target is
// in range; the broadside also wants it abeam. Which kind a gun is, its record's CannonEffect says.
#pragma once

#include <memory>
#include <vector>

#include "battle/sea/KeldDmgData.h"
#include "battle/sea/units/KeldBuffName.h"
#include "battle/sea/weapons/KeldSkillBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class SFXObject;

namespace KeldSea {

class KeldBattleShip;
class KeldCannonData;

class KeldCannonSkillBase : public KeldSkillBase {
 public:
  using Cannon = Shared<KeldCannonData>;
  KeldCannonSkillBase(KeldBattleShip* host, Cannon cData);

  KeldBattleShip* myShip;
  Cannon weaponData;

  // By the gun's effect; none, for one that names no kind.
  static Shared<KeldSkillBase> GetCannonSkill(KeldBattleShip* ship, Cannon cannon);

  void AutoSkill() override;
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;

 protected:
  Shared<KeldDmgData> NewPacket_() const;
};

// The broadside: one shot for each of the ship's cannons.
class KeldAutoCannon : public KeldCannonSkillBase {
 public:
  KeldAutoCannon(KeldBattleShip* host, Cannon cData);

  std::vector<Shared<KeldDmgData>> bulletDataList;
  float orignSp;

  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;
  void ChangeSp(float sprat);  // of the loading time at first; 1 restores it
  void AddBuff(KeldBuffName buffName, float buffTime, float dmgRat);
  void RemoveBuff();
  void UpdateDmgValue();

 private:
  bool CanFireSideCannon_(Vector2 targetPos) const;
  int hurried_ = 0, burning_ = 0;  // by how many captains at once: the last to end takes it back
};

// A shell that comes down where the target was.
class KeldCarronade : public KeldCannonSkillBase {
 public:
  static constexpr float DownDis = 3;
  KeldCarronade(KeldBattleShip* host, Cannon cData);
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> bulletData;

 private:
  void Drop_(SFXObject* mark);
};

// Slows.
class KeldChainCannon : public KeldCannonSkillBase {
 public:
  KeldChainCannon(KeldBattleShip* host, Cannon cData);
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> bulletData;
};

// Burns.
class KeldFireCannon : public KeldCannonSkillBase {
 public:
  KeldFireCannon(KeldBattleShip* host, Cannon cData);
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> bulletData;
};

// Hits everybody before its muzzle.
class KeldShotCannon : public KeldCannonSkillBase {
 public:
  KeldShotCannon(KeldBattleShip* host, Cannon cData);
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> bulletData;
};

// A shell that falls after its target.
class KeldHighCannon : public KeldCannonSkillBase {
 public:
  static constexpr float DownDis = 3;
  KeldHighCannon(KeldBattleShip* host, Cannon cData);
  void StartSkill(SimpleCallback cb = {}) override;
  Shared<KeldDmgData> bulletData;
};

}  // namespace KeldSea
