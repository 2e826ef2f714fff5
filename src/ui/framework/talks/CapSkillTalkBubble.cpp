#include "ui/framework/talks/CapSkillTalkBubble.h"

#include "core/views/StagioUtils.h"
#include "engine/scene/Tween.h"

static const MadeFrom<CapSkillTalkBubble> madeCapSkillTalkBubble{CapSkillTalkBubble::ResPath};

CapSkillTalkBubble* CapSkillTalkBubble::CreateMe(const std::string& str, Object* parent) {
  auto* bubble = StagioUtils::CreateObjBinding<CapSkillTalkBubble>(ResPath, parent);
  bubble->myText->SetText(str);
  bubble->SetLocalPos(0, 0);
  Tween::LocalMoveY(bubble->object(), 0.3f, 1);
  return bubble;
}

void CapSkillTalkBubble::FixedUpdate() {
  constexpr int LiveSteps = 150;  // 3 seconds
  if (++steps_ >= LiveSteps) KillSelf();
}
