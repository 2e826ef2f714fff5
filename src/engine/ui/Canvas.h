// What elements are drawn on. Every panel root carries one; canvases nest, each with its own order.
//
// Over the screen: always 720 units wide, 1280 high and on taller screens up to 1600, and it stands in
// the middle of the screen wherever its parent is. In the world: 100 units are one world unit, and
// it lies on a drawing layer among the sprites. Before a camera: fills its view with the same 720 x 1280, but
// its places are world places, so that figures can stand on it. Nested: stays an element of the canvas around
// it and only has its own order, as a card while it is dragged; this is what code gets that adds one below a
// canvas. Equal orders: the later made canvas lies on top.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/Element.h"

class Camera;

class Canvas : public Component {
 public:
  enum class Kind { Screen, World, Camera, Nested };

  Kind kind() const { return kind_; }
  void SetScreen();
  void SetWorld(std::string_view drawingLayer = "Default");
  void SetCamera(Camera* camera);  // nullptr: the main one
  void SetNested();

  int Order() const { return order_; }
  void SetOrder(int order);
  void SetTouchable(bool on) { touchable_ = on; }
  bool Touchable() const { return touchable_; }

  // Those that can be seen, from back to front by order and age. Each shows what is below it, down to the
  // next canvas. Nested ones in the world belong to the world's order.
  static std::vector<Canvas*> Shown();
  // How far what closes in this frame has dimmed the screen: what takes its place begins there.
  static float Lifted();
  const std::string& DrawingLayer() const { return layer_; }  // in the world
  Kind OuterKind() const;                   // its kind; of a nested one that of the canvas around it
  Camera* GetCamera() const;                // nullptr on the screen
  static Canvas* Of(const Object* object);  // the canvas it lies on; nullptr when none

  static constexpr float Width = 720;  // of every screen; beside it lies the frame of wide windows
  static Vector2 ScreenSize();         // in screen units: at least 720 x 1280
  // Where an object stands on the screen, in screen units from the lower left, whatever canvas or scene it is
  // in.
  static Vector2 ScreenPoint(const Object* object);

 protected:
  ~Canvas() override;
  void Init() override;
  void OnDestroyed() override;

 private:
  friend struct UiAccess;
  friend struct DrawAccess;
  void SetKind(Kind kind);
  Kind kind_ = Kind::Screen;
  int order_ = 0;
  long long born_ = 0;
  std::string layer_ = "Default";
  Ref<Camera> camera_;
  bool touchable_ = true;
};
