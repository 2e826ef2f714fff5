#include "ui/framework/widgets/PopHint.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const char* const AnimPop = "MapDetectionPop_pop";
static const char* const AnimClose = "MapDetectionPop_close";
constexpr float StayTime = 2;
static const MadeFrom<PopHint> madePopHint{PopHint::ResPath, {AnimPop, AnimClose}};

PopHint* PopHint::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<PopHint>(ResPath, parent);
}

// The template leads from clip to clip by itself: pop, stay, close.
void PopHint::Init() {
  ActionOnAnimEnd(animator.Get(), AnimPop, {this, &PopHint::Stay});
}
void PopHint::Stay() {
  DelayDo({this, &PopHint::Close}, StayTime);
}
void PopHint::Close() {
  ActionOnAnimEnd(animator.Get(), AnimClose, {this, &PopHint::KillSelf});
}

}  // namespace KeldSea
