// A ghost of the ship's old crew. It drifts round the ship on curved ways, dives at an enemy who comes near,
// drifts on, and flies home when its time is over.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;
class KeldBattleShip;

enum class GhostState { Wandering = 0, Chase = 1, Dead = 2 };

class KeldGhost : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/EffectFolvar/Bullet_Greed";
  static constexpr float AtkRange = 0.3f, TriggerRange = 0.1f, Range = 5, Speed = 2.5f, AtkCd = 2;
  static KeldGhost* CreatMe(KeldBattleShip* host, Shared<KeldDmgData> data, Vector2 pos);

  GhostState State = GhostState::Chase;
  KeldBattleShip* Host = nullptr;
  KeldBattleNpcBase* Target = nullptr;
  float Timer = 0, MoveTime = 0;        // on its way
  Vector2 StartPos, OffsetPos, EndPos;  // of that way; from the ship while it drifts
  bool isCoolDown = true;               // ready to strike
  float cdTimer = 0;
  Shared<KeldDmgData> Dmg;

  bool CheckHost() const;
  void ReadyDead();
  void Kill();
  static Vector2 GetOffsetPos(Vector2 start, Vector2 end);  // beside the straight way

 protected:
  void FixedUpdate() override;

 private:
  KeldBattleNpcBase* GetTarget_() const;
  bool CheckTarget_() const;
  void CatchTarget_();
  void ChangeToChasing_();
  void ChangeToWandering_();
  void SetOut_(GhostState state, Vector2 from, Vector2 to);
  void Wander_();
  void Chase_();
  void GoHome_();
};

}  // namespace KeldSea
