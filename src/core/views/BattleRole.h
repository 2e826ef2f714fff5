// A captain in a duel, sabre in hand.
#pragma once

#include "core/views/RoleBase.h"

// Each beats the one before it, and the lightest the heaviest.
enum class DuelAttackType { Light = 0, Mid = 1, Heavy = 2 };

enum class BattleRoleState { Move = 0, Attack = 1, Hit = 2, Ready = 3, Die = 4, None = 5 };

// After every blow, given or taken, it walks back to its place. Places count from its parent.
class BattleRole : public RoleBase {
 public:
  static constexpr const char *AnimReady = "Ready", *AnimDie = "Die", *AnimHit = "Hit",
                              *SabreRes = "Prefab/Battle/DuelSabre", *PainRes = "Prefab/Battle/DuelPain";
  static constexpr float wkSpeed = 0.012f, HitSfxOffsetY = 0.4f, HitMoveDis = 0.3f;
  static BattleRole* CreatMe(Vector2 pos, const std::string& npcId, Object* parent, int layer);

  void SetReadyPos(float x);
  void RaiseSabre();  // above the other's: held alike, two blades look like one
  void Attack(DuelAttackType dType);
  void OnHit(bool isHard = true);  // harder than the other
  void OnHitDie();

  BattleRoleState State = BattleRoleState::None;

 protected:
  void Update() override;
  void Arm_(int layer);  // drawn so far above its panel

 private:
  void Act_(BattleRoleState state, const char* clip, float forward, SimpleCallback afterwards);
  void BackToReady_();
  void ShowHit_(bool isHard);

  float ReadyPosX = 0;
  int layer_ = 0;
  Ref<Object> sabre_, pain_;  // in his hand, on his face
};
