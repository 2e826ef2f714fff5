#include "core/views/StagioUtils.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Element.h"
#include "engine/ui/Touch.h"

void StagioUtils::FunctionAllChildren(Object* root, const std::function<void(Object*)>& action) {
  if (!root) return;
  action(root);
  for (Object* child : root->Children()) FunctionAllChildren(child, action);
}

void StagioUtils::SetLayer(std::string_view LayerName, Object* go) {
  if (!go) return;
  go->SetLayer(LayerName);
  for (Object* child : go->Children())
    if (child->ActiveSelf()) SetLayer(LayerName, child);
}

// --- Texts and values

Color StagioUtils::ParseColor(const std::string& colorStr) {
  Color color;
  if (!Color::Parse("#" + colorStr, color)) tLog::LogError("传入颜色不合法：" + colorStr);
  return color;
}

std::string StagioUtils::Vector2ToStr(Vector2 value) {
  return ToText(Round(value.x, 2)) + "," + ToText(Round(value.y, 2));
}

Vector2 StagioUtils::StrToVector2(const std::string& info) {
  auto pieces = Split(info, ',');
  if (pieces.size() < 2) throw ParseError("not a place: \"" + info + "\"");
  return {ParseFloat(pieces[0]), ParseFloat(pieces[1])};
}

// --- Under the finger

bool StagioUtils::IsClickUI() {
  return Pointer::OnUI();
}
Object* StagioUtils::GetFirstPointGameObject() {
  Object* first = Pointer::First();
  if (!first || !first->element()) return nullptr;
  const Widget* hears = first->GetAbove<Widget>();
  return hears ? hears->object() : first;
}

// --- Clips

float StagioUtils::GetAnimatorClipLength(const Animator* animator, std::string_view clipName) {
  return animator ? animator->ClipLength(clipName) : 0;
}

float StagioUtils::GetAnimatorCurTime(const Animator* animator) {
  return animator ? animator->StateTime() : -1;
}

// --- In the world

bool StagioUtils::IsInCollider(Vector2 pos, const Layers& layers) {
  return Contacts::At(pos, layers) != nullptr;
}

Collider* StagioUtils::GetPosCollider(Vector2 pos, const Layers& layers) {
  Collider* collider = Contacts::At(pos, layers);
  if (collider) {
    LogLine(Vector2ToStr(pos));
    LogLine("在该物体内部" + collider->object()->Name());
  }
  return collider;
}

bool StagioUtils::IsDirCollision(Vector2 pos, Vector2 dir, float dis, const Layers& layers) {
  return static_cast<bool>(Contacts::Ray(pos, dir, dis, layers));
}

// --- Rectangles

Vector2 StagioUtils::CheckPosInRect(const Rect& rect, Vector2 pos, float Width) {
  return {std::max(rect.xMin() + Width, std::min(rect.xMax() - Width, pos.x)),
          std::max(rect.yMin() + Width, std::min(rect.yMax() - Width, pos.y))};
}

Vector2 StagioUtils::TransformRectScale(const Rect& rect0, const Rect& rect1) {
  return {rect1.width / rect0.width, rect1.height / rect0.height};
}

Vector2 StagioUtils::TransformRectPos(const Rect& rect0, const Rect& rect1, Vector2 pos0) {
  Vector2 scale = TransformRectScale(rect0, rect1);
  return {rect1.x + scale.x * (pos0.x - rect0.x), rect1.y + scale.y * (pos0.y - rect0.y)};
}

Rect StagioUtils::RectLocalToWorld(const Element* rectTs) {
  Vector2 size = rectTs->Size(), scale = rectTs->object()->WorldScale(), middle = rectTs->object()->Pos();
  size = {size.x * scale.x, size.y * scale.y};
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}
