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
  // It stays in the picture, below the head bar and, at its height, left of the small map if both fit.
  constexpr float HalfWidth = 1.5f, Height = 1, HeadBar = 0.3f;  // the bar: of half the view's height
  constexpr Vector2 Map{194, 354};                               // screen units, from the upper right corner
  const Vector2 middle = Camera::Main()->object()->Pos(), wanted = GetPos() + Vector2{0, 0.4f};
  const float half = Camera::Main()->Size(), unit = 2 * half / Canvas::ScreenSize().y,
              free = std::max(0.0f, unit * Canvas::Width / 2 - HalfWidth),
              beside = std::clamp(wanted.y + 2 * Height - (middle.y + half - Map.y * unit), 0.0f, 1.0f);
  object()->Find("Canvas")->SetPos(
      {std::max(middle.x - free, std::min(wanted.x, middle.x + free - beside * Map.x * unit)),
       std::min(wanted.y, middle.y + half * (1 - HeadBar) - Height)});
}
