// The moment a captain uses a skill: his face and its name run across the screen, framed in red for an enemy.
// It keeps to the half of the screen where the ship is not; touches go through.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCapSkillBase;

class KeldSkillCutIn : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/Panel/Battle/SkillCutIn", *Run = "Run";
  static void Play(const KeldCapSkillBase& skill);  // in the place of one that still runs

 private:
  static inline Ref<KeldSkillCutIn> shown_;
  Child<Object> Band_{this, "Band"};
  Child<Image> Face_{this, "Band/Face"}, Sign_{this, "Band/Sign"}, Ground_{this, "Band/back"},
      Edge_{this, "Band/edge"};
  Child<Text> Name_{this, "Band/Name"};
};

}  // namespace KeldSea
