#include "firstmode/battle/ui/SkillIcon.h"

#include "config/IconPaths.h"
#include "core/GameMain.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/ui/BattlePanels.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<SkillIcon> madeSkillIcon{SkillIcon::ResPath,
                                               {SkillIcon::SkillReadyAnim, SkillIcon::WaitingAnim}};

SkillIcon* SkillIcon::CreateMe(Shared<CapSkillBase> CapSkill, Object* parent, float offsetY) {
  auto* button = CreateObjBinding<SkillIcon>(ResPath, parent);
  button->SetLocalPos(0, offsetY);
  button->Icon->SetSprite(Icons::Skill + CapSkill->icon);
  button->Icon->SetGray(CapSkill->CanSkillActive() ? 0 : 1);
  button->Name->SetText(CapSkill->name);
  button->Btn->OnClick({button, &SkillIcon::OnClickSkill_});
  button->SkillObj = std::move(CapSkill);
  return button;
}

void SkillIcon::Update() {
  bool ready = SkillObj->State == SkillState::Ready;
  if (std::exchange(SkillIsReady, ready) != ready && ready) tLog::Log("播放技能就绪动画");
  BG->SetFill(ready ? 1 : SkillObj->CDTimer / SkillObj->SkillCD);
  animator->Keep(ready ? SkillReadyAnim : WaitingAnim);
}

void SkillIcon::OnClickSkill_() {
  if (Global::battleMain->IsOver()) return;
  const auto [hint, reason, why] = Refusal_();
  if (!hint) return ActiveSkill_();
  Global::battleMain->battleUI->ShowBattleHint(hint, why);
  tLog::Log(reason + SkillObj->id);
}

SkillIcon::Refusal SkillIcon::Refusal_() const {
  if (!SkillObj->CanSkillActive()) return {NotActiveHint, "技能未生效！", "旗舰的火炮室要有炮有人"};
  if (Global::battleMain->CheckAIOn()) return {AIOnHint, "自动战斗中："};
  if (SkillObj->State != SkillState::Ready) return {NotReadyHint, "技能还没准备好！"};
  if (!SkillObj->CanSkillStart())
    return {SkillNotActiveHint, "目标丢失或不在范围内", "敌船太远，或船动弹不得"};
  return {};
}

void SkillIcon::ActiveSkill_() {
  BattleMain& battle = *Global::battleMain;
  battle.SetCapSkillOn(true);
  Global::Main->soundMgr->PlaySound(SoundKey::BattleSkill);
  UIManager::CreatePanel<SkillSplash>(battle.battleUI->RootUIObj.Get())
      ->Init_(SkillObj->name, Icons::Skill + SkillObj->icon,
              [skill = SkillObj] { Global::battleMain->SpeakCapSkill(*skill); });
}
