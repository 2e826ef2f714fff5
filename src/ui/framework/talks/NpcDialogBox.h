// One line over a person's head, in the buildings of both modes.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class NpcDialogBox : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/NpcOneDialog";
  static NpcDialogBox* CreateMe(const std::string& str, Vector2 pos, Object* parent);  // pos in the world
  void Refresh(const std::string& str, Vector2 pos);

 private:
  Child<Text> myText{this, "BG/Canvas/bubble/Text"};
};
