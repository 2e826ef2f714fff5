#include "ui/framework/widgets/RedDot.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const char* const UIResPath = "Prefab/KeldSeaMod/UI/Common/RedDot";
static const char* const SpriteResPath = "Prefab/KeldSeaMod/BuildPort/BuildingShow/RedDot";
static const MadeFrom<RedDot> madeRedDot{UIResPath}, madeInScenes{SpriteResPath};

RedDot* RedDot::CreatMe(Object* parent, bool isUIType) {
  return StagioUtils::CreateObjBinding<RedDot>(isUIType ? UIResPath : SpriteResPath, parent);
}

RedDotControl* RedDotControl::CreatMe(Object* parent, BoolSimpleCallback checkShowCb, bool isUIType) {
  auto* control = parent->Add<RedDotControl>();
  control->CheckShowCb = std::move(checkShowCb);
  control->redDot = RedDot::CreatMe(parent, isUIType);
  control->Hide();
  control->RefreshShow();
  return control;
}

}  // namespace KeldSea
