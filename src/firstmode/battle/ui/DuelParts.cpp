#include "firstmode/battle/ui/DuelParts.h"

#include "engine/base/Number.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/records/SailorData.h"

DuelSailorData::DuelSailorData(const SailorData& captain)
    : id(captain.cid),
      icon(captain.cfg.icon),
      name(captain.cfg.name),
      hp(BattleCalculator::CapHp(captain.lv)),
      atk(BattleCalculator::CapAtk(captain.AttrLead)),
      AttrLead(captain.AttrLead) {}

DuelSailorData::DuelSailorData(const NpcCap& captain)
    : id(captain.id),
      icon(captain.icon),
      name(captain.name),
      hp(captain.hp),
      atk(captain.atk),
      AttrLead(captain.lp) {}

// --- Bars and rounds

void SailorHpBar::Setup(int maxNum, int curNum) {
  MaxNum = maxNum;
  SetCurNum(curNum);
}

void SailorHpBar::SetCurNum(int curNum) {
  HpNum->SetText(Format("{0}/{1}", curNum, MaxNum));
  HpBar->SetFill(static_cast<float>(curNum) / static_cast<float>(MaxNum));
}

void RoundCountWidget::NextRound() {
  if (!AllRoundOver()) object()->Find<Image>("c" + ToText(++CurRound))->SetSprite(DotRes);
}
