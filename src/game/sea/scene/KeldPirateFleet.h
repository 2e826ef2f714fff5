// Pirates: they lie in wait at home, chase the player's fleet when it comes close, and go home when it has
// got away.
#pragma once

#include "engine/base/Shared.h"
#include "game/sea/scene/KeldNpcFleet.h"

namespace KeldSea {

class KeldPirateFleet : public KeldNpcFleet {
 public:
  static constexpr const char* WaringTagResPath = "Prefab/Environment/PirateWarning";
  static constexpr float AlertRange = 20, ChaseRange = 5, mySpeed = 6, HomeRange = 0.2f;
  enum { Waiting = 0, Chasing = 1, Returning = 2 };

  static Shared<KeldPirateFleet> CreateMe(Vector2 pos, Shared<KeldNpcFleetData> data);
  using KeldNpcFleet::KeldNpcFleet;

  Ref<Object> WaringTag;
  Vector2 OriginalPos;
  int State = Waiting;

  void NpcFleetUpdate() override;
  void OnCollision(Collider& collision) override;
  void Kill() override;  // who was chasing counts no more

 private:
  void Chase_();
  void GiveUp_();
  void Catch_();
};

}  // namespace KeldSea
