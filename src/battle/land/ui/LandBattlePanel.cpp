#include "battle/land/ui/LandBattlePanel.h"

#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcCaptain.h"
#include "battle/land/ui/LandBattleMap.h"
#include "battle/land/ui/LandCapSkillBtn.h"
#include "battle/sea/ui/BattleHintWidget.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandSprites.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<LandBattlePanel> battlePanelMade{"Prefab/KeldSeaMod/UI/LandExplore/LandBattleUI"};

static void ShowSide(const LandBattlePanel::Side& side, Text& name, Text& power, Text& morale, Text& attack) {
  name.SetText(side.name);
  power.SetText(side.power);
  morale.SetText(ToText(side.morale.Cur));
  float loss = KeldLandCalculator::GetMoraleEffectRat(side.morale);
  attack.SetText(loss < 0 ? KeldGameUtils::GetColorStr(Utils::GetPercentStr(loss, 0), "FF0000")
                          : KeldGameUtils::GetColorStr(Utils::GetPercentStr(1, 0), "00FF00"));
}

static PairDataInt Health(const LandBattlePanel::Army& army) {
  PairDataInt sum;
  for (const LandNpcBase* npc : army) sum.Cur += npc->Data->HP.Cur, sum.Max += npc->Data->HP.Max;
  return sum;
}

static void ShowHealth(int now, int most, Text& number, Image& bar) {
  PairDataInt health(0, most);
  health.SetCur(now);
  number.SetText(health.ToString());
  bar.SetFill(health.GetRat());
}

LandBattlePanel* LandBattlePanel::CreateMe(LandBattleMain* host, Object* parent, const std::string& leftIcon,
                                           const Side& left, const Side& right) {
  auto* me = CreateObjBinding<LandBattlePanel>("Prefab/KeldSeaMod/UI/LandExplore/LandBattleUI", parent);
  me->Host = host;
  LandSprites::ShowFace(*me->LeftSideIcon, leftIcon);
  ShowSide(left, *me->LeftSideName, *me->LeftSidePow, *me->LeftMorale, *me->LeftAtkRat);
  ShowSide(right, *me->RightSideName, *me->RightSidePow, *me->RightMorale, *me->RightAtkRat);
  me->BattleMap = me->map_->Add<LandBattleMap>();
  me->btn_Speed->SetClick({me, &LandBattlePanel::SwitchSpeed});
  me->ShowSkills_(false);
  me->ShowSpeed();
  return me;
}

void LandBattlePanel::SetBattleNpcs(const Rect& map, const Army& npcs) {
  BattleMap->Init(map, npcs);
  SetCapSkillIcons(npcs);
}

void LandBattlePanel::SetCapSkillIcons(const Army& npcs) {
  for (LandNpcBase* npc : npcs) {
    if (npc->NpcClass != LandNpcClass::leader || npc->Faction != NpcFaction::Friend) continue;
    auto* captain = dynamic_cast<LandNpcCaptain*>(npc);
    if (!captain || !captain->CapSkill) continue;
    if (KeldConfig::KXLandCapSkillCfg[captain->SkillId].Str("type") == "0")  // the others cast themselves
      capSkillBtns.emplace_back(LandCapSkillBtn::CreateMe(Host, captain, SkillRoot.Get()));
  }
}

void LandBattlePanel::RefreshUI(const Army& leftArmy, const Army& rightArmy) {
  ManaNumText->SetText(ToText(Host->BattlePow.Cur));
  ManaProgressBar->SetFill(Host->BattlePow.GetRat());
  PairDataInt left = Health(leftArmy), right = Health(rightArmy);
  if (MaxLeft == 0) MaxLeft = left.Max, MaxRight = right.Max;
  ShowHealth(left.Cur, MaxLeft, *LeftSideNum, *LeftBar);
  ShowHealth(right.Cur, MaxRight, *RightSideNum, *RightBar);
  BattleMap->UpdateMap();
  for (auto& button : capSkillBtns) button->Update();
}

void LandBattlePanel::ShowSkills_(bool on) {
  SkillRoot->SetActive(on);
  ManaBar->SetActive(on);
}

void LandBattlePanel::ShowHint(const std::string& info) {
  if (Hint) Hint->KillSelf();
  Hint = BattleHintWidget::CreatMe(HintPos.Get(), info);
}

void LandBattlePanel::SwitchSpeed() {
  LandBattleMain::SwitchSpeed();
  ShowSpeed();
}

void LandBattlePanel::ShowSpeed() {
  txt_Speed->SetText("x" + ToText(LandBattleMain::GetLandSpeed()));
}

}  // namespace KeldSea
