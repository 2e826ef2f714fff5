#include "battle/land/ui/LandCapSkillBtn.h"

#include "battle/land/LandBattleMain.h"
#include "battle/land/fighters/LandNpcCaptain.h"
#include "battle/land/troopskills/LandCapNpcSkillBase.h"
#include "core/tLog.h"
#include "game/landexplore/LandSprites.h"

namespace KeldSea {

static const char* const SkillBtnRes = "Prefab/KeldSeaMod/UI/LandExplore/CaptainSkillBtn";
static const MadeFrom<LandCapSkillBtn> skillBtnMade{SkillBtnRes};

LandCapSkillBtn* LandCapSkillBtn::CreateMe(LandBattleMain* host, LandNpcCaptain* Cap, Object* parent) {
  auto* me = CreateObjBinding<LandCapSkillBtn>(SkillBtnRes, parent);
  me->Host = host;
  me->CapObj = Cap;
  LandSprites::ShowFace(*me->Icon, Cap->Id);
  me->Name->SetText(Cap->SkillName);
  me->Pow->SetText(ToText(Cap->CapSkill->Pow));
  me->CDMask->SetFill(0);
  me->Btn->SetClick({me, &LandCapSkillBtn::OnClickSkill_});
  return me;
}

void LandCapSkillBtn::Update() {
  if (!CapObj) return;
  if (!CapObj->IsAlive) return DisableMe();
  const auto& skill = *CapObj->CapSkill;
  bool isShort = Host->BattlePow.Cur < skill.Pow;
  Pow->SetColor(isShort ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1});
  if (!skill.isSkillReady())
    State = SkillIconState::NotReady;
  else if (!isShort)
    State = SkillIconState::Ready;
  CDMask->SetFill(skill.isSkillReady() ? 0 : 1 - skill.CDTimer / skill.SkillCD);
  FireObj->SetActive(!isShort && State == SkillIconState::Ready);
}

void LandCapSkillBtn::DisableMe() {
  State = SkillIconState::Disable;
  CDMask->SetFill(0);
  FireObj->SetActive(false);
  DisableObj->SetActive(true);
  Btn->SetInteractable(false);
}

void LandCapSkillBtn::OnClickSkill_() {
  if (!CapObj->IsAlive) return DisableMe();
  if (!CapObj->CapSkill->isSkillReady()) return Host->ShowHint("技能还没准备好！");
  ActiveSkill_();
}

void LandCapSkillBtn::ActiveSkill_() {
  int energy = Host->BattlePow.Cur, cost = CapObj->CapSkill->Pow;
  if (energy < cost) return Host->ShowHint("技能能量不足");
  if (!CapObj->CastCapSkill(static_cast<float>(energy))) {
    Host->ShowHint("目前没有释放目标");
    return tLog::Log("目标丢失或不在范围内");
  }
  tLog::Log("队长技能释放：" + CapObj->SkillName);
  FireObj->SetActive(false);
  Host->UsePow(cost);
}

}  // namespace KeldSea
