// What elements are drawn on. Every panel root carries one; canvases nest, each with its own order.
//
// Over the screen: 720 x 1280 units stay visible, taller screens gain height and wider ones width, and it fills
// the screen wherever its parent stands. In the world: 100 units are one world unit, and it lies on a drawing
// layer among the sprites. On a camera: in world units before that camera, so that figures can stand on it.
// Equal orders: the later made canvas lies on top.
#pragma once

#include <string>
#include <string_view>

#include "engine/ui/Element.h"

class Camera;

class Canvas : public Component {
 public:
  enum class Kind { Screen, World, Camera };

  Kind kind() const { return kind_; }
  void SetScreen();
  void SetWorld(std::string_view drawingLayer = "Default");
  void SetCamera(Camera* camera, float distance = 0);

  int Order() const { return order_; }
  void SetOrder(int order);
  void SetTouchable(bool on) { touchable_ = on; }
  bool Touchable() const { return touchable_; }

  static Vector2 ScreenSize();  // in screen units: at least 720 x 1280
  // Where an object stands on the screen, in screen units from the lower left, whatever canvas or scene it is in.
  static Vector2 ScreenPoint(const Object* object);

 protected:
  void Init() override;

 private:
  friend struct UiAccess;
  friend struct DrawAccess;
  Kind kind_ = Kind::Screen;
  int order_ = 0;
  long long born_ = 0;
  std::string layer_ = "Default";
  Ref<Camera> camera_;
  bool touchable_ = true;
};
