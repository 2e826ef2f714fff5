// The pieces of a captains' duel: what each brings, his figure, his bar, and the count of the rounds.
#pragma once

#include "core/views/RoleBase.h"

class SailorData;
struct NpcCap;

// Each beats the one before it, and the lightest the heaviest.
enum class DuelAttackType { Light = 0, Mid = 1, Heavy = 2 };

struct DuelSailorData {
  DuelSailorData() = default;
  explicit DuelSailorData(const SailorData& captain);
  explicit DuelSailorData(const NpcCap& captain);
  void OnDmg(int dmg) { hp = std::max(0, hp - dmg); }
  bool IsDead() const { return hp == 0; }

  std::string id, icon, name;
  int hp = 0, atk = 0, AttrLead = 0;
};

enum class BattleRoleState { Move = 0, Attack = 1, Hit = 2, Ready = 3, Die = 4, None = 5 };

// After every blow, given or taken, it walks back to its place. Places count from its parent.
class BattleRole : public RoleBase {
 public:
  static constexpr const char *AnimReady = "Ready", *AnimDie = "Die", *AnimHit = "Hit",
                              *SabreRes = "Prefab/Battle/DuelSabre";
  static constexpr float wkSpeed = 0.012f, HitSfxOffsetY = 0.4f, HitMoveDis = 0.3f;
  static BattleRole* CreatMe(Vector2 pos, const std::string& npcId, Object* parent, int layer);

  void SetReadyPos(float x);
  void Attack(DuelAttackType dType);
  void OnHit();
  void OnHitDie();

  BattleRoleState State = BattleRoleState::None;

 protected:
  void Update() override;

 private:
  void Act_(BattleRoleState state, const char* clip, float forward, SimpleCallback afterwards);
  void BackToReady_();
  void ShowHit_();

  float ReadyPosX = 0;
};

class SailorHpBar : public ViewObjBase {
 public:
  void Setup(int maxNum, int curNum);
  void SetCurNum(int curNum);

 private:
  Child<Text> HpNum{this, "num"};
  Child<Image> HpBar{this, "bar"};
  int MaxNum = 1;
};

class RoundCountWidget : public ViewObjBase {
 public:
  static constexpr const char* DotRes = "Sprite/UI/common/dot";
  static constexpr int MaxRound = 5;

  void NextRound();
  bool AllRoundOver() const { return CurRound == MaxRound; }

 private:
  int CurRound = 0;
};
