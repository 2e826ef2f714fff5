// The moment a captain uses a skill: his face and its name run across the screen, framed in red for an enemy.
// Time nearly stands still meanwhile, so that one sees what comes next; touches go through.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCapSkillBase;

class KeldSkillCutIn : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/Panel/Battle/SkillCutIn", *Run = "Run";
  static void Play(const KeldCapSkillBase& skill);  // in the place of one that still runs

 private:
  static inline Ref<KeldSkillCutIn> shown_;
  static inline Tween slowMotion_;
  Child<Image> Face_{this, "Band/Face"}, Sign_{this, "Band/Sign"}, Ground_{this, "Band/back"},
      Edge_{this, "Band/edge"};
  Child<Text> Name_{this, "Band/Name"};
};

}  // namespace KeldSea
