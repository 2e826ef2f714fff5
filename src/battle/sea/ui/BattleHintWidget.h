// A short word over the battle's controls: a skill cannot be used now, and why. It goes by itself.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class BattleHintWidget : public ViewObjBase {
 public:
  static BattleHintWidget* CreatMe(Object* parent, const std::string& info, const std::string& why = {});

 private:
  Child<Text> txt_Info_{this, "Text"}, txt_Why_{this, "Why/Text"};
  Child<Object> why_{this, "Why"};
};
