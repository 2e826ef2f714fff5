// A short word over the battle's controls: why a skill cannot be used now. It goes by itself.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class BattleHintWidget : public ViewObjBase {
 public:
  static BattleHintWidget* CreatMe(Object* parent, const std::string& info);

 private:
  // Of a skill that looks ready all the same: the template says why.
  static constexpr const char* NotNow = "当前无法释放技能";

  Child<Text> txt_Info_{this, "Text"};
  Child<Object> why_{this, "Why"};
};
