// A notice that pops up, stays two seconds and leaves by itself.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

class PopHint : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/MapDetectionPop";
  static PopHint* CreatMe(Object* parent);

 protected:
  void Init() override;

 private:
  void Stay();
  void Close();
  Child<Animator> animator{this, ""};
};

}  // namespace KeldSea
