#include "ui/framework/talks/NpcDialogBox.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Element.h"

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
  constexpr float Column = 9 / 16.0f, Edge = 6, Corner = 34;  // of a wide screen the game takes a column
  const Camera* camera = Camera::Main();
  const Vector2 view = camera->Extent();
  const float half = bubble_->Size().x / 2, unit = bubble_->WorldRect().width / 2 / half;
  const float mouth = (GetPos().x - camera->object()->Pos().x) / unit;
  const float reach = std::max(std::min(view.x, view.y * Column) / 2 / unit - Edge - half, 0.0f);
  const float most = std::max(half - Corner, 0.0f);
  const float aside = std::clamp(std::clamp(mouth, -reach, reach) - mouth, -most, most);
  bubble_->SetAt({aside, 0});
  tail_->SetAt({-aside, tail_->At().y});
}
