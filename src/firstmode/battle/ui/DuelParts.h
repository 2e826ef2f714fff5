// The pieces of a captains' duel: what each brings, his bar, and the count of the rounds.
#pragma once

#include "core/views/BattleRole.h"

class SailorData;
struct NpcCap;

struct DuelSailorData {
  DuelSailorData() = default;
  explicit DuelSailorData(const SailorData& captain);
  explicit DuelSailorData(const NpcCap& captain);
  void OnDmg(int dmg) { hp = std::max(0, hp - dmg); }
  bool IsDead() const { return hp == 0; }

  std::string id, icon, name;
  int hp = 0, atk = 0, AttrLead = 0;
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
