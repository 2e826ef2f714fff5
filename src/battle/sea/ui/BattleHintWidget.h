// A short word over the battle's controls: why a skill cannot be used now. It goes by itself.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class BattleHintWidget : public ViewObjBase {
 public:
  static BattleHintWidget* CreatMe(Object* parent, const std::string& info);

 private:
  Child<Text> txt_Info_{this, "Text"};
};
