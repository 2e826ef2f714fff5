#include "ui/framework/talks/CapSkillTalkBubble.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"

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
  if (++steps_ >= LiveSteps) return KillSelf();
  // It stays in the picture, below the head bar.
  constexpr float HalfWidth = 1.5f, Height = 1, HeadBar = 0.3f;  // the bar: of half the view's height
  const Vector2 middle = Camera::Main()->object()->Pos(), wanted = GetPos() + Vector2{0, 0.4f};
  const float half = Camera::Main()->Size(),
              free = std::max(0.0f, half * Canvas::Width / Canvas::ScreenSize().y - HalfWidth);
  object()->Find("Canvas")->SetPos({std::clamp(wanted.x, middle.x - free, middle.x + free),
                                    std::min(wanted.y, middle.y + half * (1 - HeadBar) - Height)});
}
