#include "battle/sea/ui/BattleHintWidget.h"

#include "core/views/StagioUtils.h"
#include "engine/scene/Animator.h"

static constexpr const char *Res = "Prefab/UI/Panel/Battle/SkillTips", *Clip = "SkillTips";
static const MadeFrom<BattleHintWidget> madeBattleHintWidget{Res, {Clip}};

BattleHintWidget* BattleHintWidget::CreatMe(Object* parent, const std::string& info, const std::string& why) {
  auto* self = StagioUtils::CreateObjBinding<BattleHintWidget>(Res, parent);
  self->txt_Info_->SetText(info);
  self->txt_Why_->SetText(why);
  self->why_->SetActive(!why.empty());
  auto* anim = self->object()->Get<Animator>();
  anim->SetRealTime(true);  // battles run faster than the player reads
  anim->Play(Clip);
  self->ActionOnAnimEnd(anim, Clip, {self, [self] { self->KillSelf(); }}, true);
  return self;
}
