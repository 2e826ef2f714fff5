#include "ui/framework/talks/NpcDialogBox.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

static const MadeFrom<NpcDialogBox> madeNpcDialogBox{NpcDialogBox::ResPath};

NpcDialogBox* NpcDialogBox::CreateMe(const std::string& str, Vector2 pos, Object* parent) {
  auto* box = StagioUtils::CreateObjBinding<NpcDialogBox>(ResPath, parent);
  box->Refresh(str, pos);
  return box;
}

void NpcDialogBox::Refresh(const std::string& str, Vector2 pos) {
  myText->SetText(str);
  SetPos(pos);
}

void NpcDialogBox::LateUpdate() {
  constexpr float Edge = 6, Corner = 34, Margin = 26;
  Element* words = myText->object()->element();
  bubble_->SetSize({words->Size().x + 2 * Margin, words->Size().y + Margin});
  const Camera* camera = Camera::Main();
  const float view = camera->Size() * Canvas::Width / Canvas::ScreenSize().y;  // half its width
  const float half = bubble_->Size().x / 2, unit = bubble_->WorldRect().width / 2 / half;
  const float mouth = (GetPos().x - camera->object()->Pos().x) / unit;
  const float reach = std::max(view / unit - Edge - half, 0.0f);
  const float most = std::max(half - Corner, 0.0f);
  const float aside = std::clamp(std::clamp(mouth + side_ * most, -reach, reach) - mouth, -most, most);
  bubble_->SetAt({aside, 0});
  words->SetAt({aside, words->At().y});
  tail_->SetAt({-aside, tail_->At().y});
}
