// Fighters do not push each other, so a dozen of both sides may stand on one spot, and before the fight the
// armies are far apart. This makes a picture of them: each figure is drawn beside its place, so that two
// armies face each other across a strip of open ground, each in staggered ranks, and the nearer are larger.
// No rule of the battle knows.
#pragma once

#include "battle/land/LandDmgData.h"
#include "battle/land/fighters/LandTargets.h"
#include "core/views/ViewObjBase.h"

class SeaCamera;

namespace KeldSea {

class LandCrowd {
 public:
  // Again and again, since each time they only shuffle a little. The fewer came to this battle, the larger
  // they are seen.
  void Spread(const LandArmy& fighters, size_t came);
  void Muster(const LandArmy& fighters, size_t came);  // all at once, before anybody looks

  // How far beside his place he is seen who stands, or shoots, exactly there; and the enemy next to there.
  static Vector2 AsideAt(Vector2 spot);
  static Vector2 AsideOfFoe(Vector2 place, NpcFaction side);

  Vector2 Middle;    // between the two armies, as they are seen
  float Nearer = 0;  // so much each of them is drawn towards it

 private:
  void Look_(const LandArmy& fighters, float many);

  float front_[2] = {};  // how far each army has come
  float widest_ = 0;     // they were apart
};

// Between the rig, which follows whom the rules say, and its camera: shows him together with those he faces.
class LandGaze : public ViewObjBase {
 public:
  static LandGaze* Between(SeaCamera& rig);

  void LetGo();  // from now on the player moves the rig himself, from what he sees

 protected:
  using ViewObjBase::Init;
  void LateUpdate() override;

 private:
  Ref<SeaCamera> rig_;
  Vector2 eye_;  // where the camera is: it follows softly whoever leaps
  bool looked_ = false;
};

}  // namespace KeldSea
