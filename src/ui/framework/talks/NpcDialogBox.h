// One line over a person's head, in the towns and buildings of both modes. It gives way at the screen's edges
// while its tail stays with the speaker.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class NpcDialogBox : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/NpcOneDialog";
  static NpcDialogBox* CreateMe(const std::string& str, Vector2 pos, Object* parent);  // pos in the world
  void Refresh(const std::string& str, Vector2 pos);
  void LieAside(float side) { side_ = side; }  // -1: all to the left of the speaker, 1: to the right
  void LateUpdate() override;

 private:
  Child<Text> myText{this, "BG/Canvas/Text"};
  float side_ = 0;
  Child<Element> bubble_{this, "BG/Canvas/bubble"}, tail_{this, "BG/Canvas/bubble/tail"};
};
