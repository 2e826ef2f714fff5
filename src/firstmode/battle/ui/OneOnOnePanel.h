// The duel of two captains: up to five rounds in which the player chooses a light, medium or heavy blow and
// the enemy draws one. The beaten one takes the other's attack; equal blows cost both half. It only tells
// who won, and leaves the ships to the battle.
#pragma once

#include "engine/ui/Canvas.h"
#include "firstmode/battle/ui/DuelParts.h"
#include "ui/framework/PanelBase.h"
#include "ui/framework/talks/AutoText.h"

class OneOnOnePanel : public PanelBase {
 public:
  // endCb hears 1 when the player's captain has won, -1 when he has lost, 0 for a draw.
  void Init_(const SailorData& myCap, const NpcCap& enmCap, SimpleCallback_Int endCb);
  static int IsLeftWin(DuelAttackType left, DuelAttackType right);  // likewise

  struct Duellist {
    void Enter(const DuelSailorData& data, Object* stage, int layer);
    void Say(const std::vector<std::string>& lines);

    Child<Object> Dialog, StartPos, ReadyPos, BarObj;
    Child<Text> AtkNum;
    DuelSailorData Data = {};
    Ref<BattleRole> Role = {};
    Ref<SailorHpBar> HpBar = {};
    Ref<AutoText> Talk = {};
  };
  Duellist Left{{this, "body/TopDialog"},  // the player's
                {this, "body/Arena/LeftPos"},
                {this, "body/Arena/LReadyPos"},
                {this, "body/DuelUI/LHp"},
                {this, "body/DuelUI/Latk/Text"}};
  Duellist Right{{this, "body/BtnDialog"},
                 {this, "body/Arena/RightPos"},
                 {this, "body/Arena/RReadyPos"},
                 {this, "body/DuelUI/RHp"},
                 {this, "body/DuelUI/Ratk/Text"}};

 protected:
  void Update() override;

 private:
  void OnAttack_(DuelAttackType LeftChoice);
  void Hit_(int outcome);
  bool CheckDuelOver();
  void DuelOver(int DuelRsult);
  void EnableButtons_(bool on);

  Child<Canvas> canvas_{this, ""};
  Child<Animator> UIAnim{this, "body/DuelUI"};
  Child<Object> arena_{this, "body/Arena"}, rounds_{this, "body/DuelUI/RoundCount"};
  Child<Button> AttackLBtn{this, "body/AttackLBtn"}, AttackMBtn{this, "body/AttackMBtn"},
      AttackHBtn{this, "body/AttackHBtn"};
  Ref<RoundCountWidget> RoundCount;
  bool IsBothReady = false, isOver_ = false;
  SimpleCallback_Int EndCallback;
};
