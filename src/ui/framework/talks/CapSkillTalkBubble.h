// A captain's short call that rises over the ship when a skill fires.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class CapSkillTalkBubble : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Panel/Battle/CapSkillTalkBubble";
  static CapSkillTalkBubble* CreateMe(const std::string& str, Object* parent);

 protected:
  void FixedUpdate() override;

 private:
  Child<Text> myText{this, "Canvas/Text"};
  int steps_ = 0;
};
