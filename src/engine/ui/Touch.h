// One finger, or the left mouse button as if it were one.
//
// A touch belongs to the topmost element under it; nothing below hears of it. An element without a handler
// passes it up to its nearest ancestor that has one; with none it is swallowed, so a panel's background
// protects what lies below. Sprites hear touches through their collider, after all screens, when a camera
// picks for them.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

class Camera;

struct Touch {
  Vector2 at;          // on the screen, in screen units from the lower left
  Vector2 moved;       // since the last frame
  Vector2 began;       // where it went down
  Ref<Camera> camera;  // of the press; none on screen canvases
  Ref<Object> under;   // topmost object under the finger now
};
using TouchCallback = SimpleCallbackOf<const Touch&>;

// Whatever hears the finger. Up goes to what was pressed, wherever the finger lifts; then comes the click, or
// the end of the drag. A drag begins after 10 units; from then on there is no click.
class Widget : public Component {
 protected:
  friend class Finger;
  virtual bool TakesPress() const { return true; }
  virtual bool TakesDrag(Vector2 /*way*/) const { return false; }
  virtual void OnDown(const Touch&) {}
  virtual void OnUp(const Touch&) {}
  virtual void OnTap(const Touch&) {}
  virtual void OnEnter(const Touch&) {}  // also when it lies over something below this object
  virtual void OnLeave(const Touch&) {}
  virtual void OnDragBegin(const Touch&) {}
  virtual void OnDrag(const Touch&) {}
  virtual void OnDragEnd(const Touch&) {}
};

// For an element, or a sprite with a collider: who wants to hear what.
class TouchEvents : public Widget {
 public:
  std::vector<TouchCallback> down, up, click, enter, leave, dragBegin, drag, dragEnd;
  bool passDrag = false;  // lets a scroll area above it have the drag

 protected:
  bool TakesPress() const override { return !down.empty() || !up.empty() || !click.empty(); }
  bool TakesDrag(Vector2) const override;
  void OnDown(const Touch& touch) override { Tell(down, touch); }
  void OnUp(const Touch& touch) override { Tell(up, touch); }
  void OnTap(const Touch& touch) override { Tell(click, touch); }
  void OnEnter(const Touch& touch) override { Tell(enter, touch); }
  void OnLeave(const Touch& touch) override { Tell(leave, touch); }
  void OnDragBegin(const Touch& touch) override { Tell(dragBegin, touch); }
  void OnDrag(const Touch& touch) override { Tell(drag, touch); }
  void OnDragEnd(const Touch& touch) override { Tell(dragEnd, touch); }

 private:
  static void Tell(std::vector<TouchCallback> listeners,
                   const Touch& touch);  // a copy: they may change the list
};

// For scene code: answers also when a widget took the touch.
class Pointer {
 public:
  static bool WentDown();
  static bool WentUp();
  static bool IsDown();
  static Vector2 At();  // (0, 0) without a finger
  // What happened since the last question within this press; handed out once, and forgotten as the finger
  // lifts.
  static Vector2 TakeMovement();
  static Vector2 FrameMovement();  // since the last frame
  static bool OnUI();              // an element on the layer "UI" lies under the finger and takes touches
  static Object* First();          // what would take a touch here; nullptr
  static std::vector<Object*> AllUnder(Vector2 screen);  // topmost first
  static Object* Selected();                             // the widget pressed last
  // False for the moment in which a finger there would only be the second half of a double tap, or stop a
  // gliding list.
  static bool Takes(Vector2 screen);

  static Vector2 ToWorld(Vector2 screen, const Camera* camera);
  // The same point on an element's plane, in its own units. False when that fails.
  static bool OnElement(Vector2 screen, const Object* element, Vector2& own);
};
