// A thing in a scene: a name, a place in the tree, and components that give it looks and behaviour.
//
// The tree owns objects. Made from a template (see Template.h) or empty; destroyed with its whole subtree by
// Destroy(). From that call on it gets no pass, touch, contact or drawing and is not found any more; its
// place and fields stay readable until the frame ends, when the destroyed hooks run. Remember one with a Ref
// (Ref.h).
//
// Places: y points up, units are world units, and screen units on canvases. Turns are degrees,
// counter-clockwise. A negative x scale mirrors the object with all below it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Held.h"
#include "engine/base/Vector2.h"
#include "engine/scene/Ref.h"

class Component;
class Element;

// Handle of a delay. Stopping an empty or ended one is harmless.
struct Delay {
  unsigned id = 0;
  explicit operator bool() const { return id != 0; }
};

// A 2 x 3 matrix: local to world.
struct Matrix {
  float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;  // (a, b) is where right points, (c, d) where up points
  Vector2 Point(Vector2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
  Vector2 Vector(Vector2 v) const { return {a * v.x + c * v.y, b * v.x + d * v.y}; }
  Matrix operator*(const Matrix& child) const;
  Matrix Inverse() const;
};

class Object final : public Held {
 public:
  // An empty object, at (0, 0) of its parent or at the top of the current scene.
  static Object* Make(std::string_view name, Object* parent = nullptr);

  const std::string& Name() const { return name_; }
  void SetName(std::string_view name);
  const std::string& Tag() const { return tag_; }  // "Untagged" at first
  void SetTag(std::string_view tag);
  const std::string& Layer() const { return layer_; }  // "Default" at first
  void SetLayer(std::string_view layer);               // this object only; see StagioUtils for subtrees
  std::string Path() const;                            // names from the top, joined by "/"
  unsigned Born() const { return born_; }  // counts up with every object made: the older comes first

  // --- The tree. Destroyed children are never seen here.
  Object* Parent() const { return parent_; }
  // Keeps the place in the world, or else the local numbers as they are. nullptr: top of the current scene.
  void SetParent(Object* parent, bool keepWorld = true);
  std::vector<Object*> Children() const;
  int ChildCount() const;
  Object* Child(int index) const;  // nullptr when there is none
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void MoveToLast() { SetSiblingIndex(-1); }
  bool IsBelow(const Object* ancestor) const;  // itself included
  // By slash path, letter by letter, also below hidden objects. A missing one is a fault, and the answer is a
  // stand-in outside every scene: never nullptr.
  Object* Find(std::string_view path) const;
  template <class T>
  T* Find(std::string_view path) const;  // its component, likewise; an empty path is the object itself
  // For children that may be missing.
  Object* FindOptional(std::string_view path) const;

  // --- Components. Add binds the declared children and runs Init before it returns.
  template <class T>
  T* Add();
  template <class T>
  T* Get() const;  // on exactly this object, by class or base class; nullptr when there is none
  template <class T>
  T* GetOrAdd();
  template <class T>
  T* GetBelow() const;  // here or on the first below, depth first
  template <class T>
  T* FindBelow() const;  // the same, but a missing one is a fault and the answer a stand-in
  template <class T>
  T* GetAbove() const;  // here or on the nearest parent
  template <class T>
  std::vector<T*> GetAllBelow() const;
  std::vector<Component*> Components() const;
  void Remove(Component* component);             // the object stays
  Element* element() const { return element_; }  // its rectangle on a canvas, or nullptr (ui/Element.h)

  // --- Seen or not.
  bool ActiveSelf() const { return active_; }
  bool Visible() const { return visible_; }  // it and all its parents are on
  void SetActive(bool on);

  // --- Place. A number that is not finite is refused with an error line.
  Vector2 Pos() const;
  void SetPos(Vector2 world);
  Vector2 LocalPos() const { return element_ ? ElementPos() : pos_; }
  void SetLocalPos(Vector2 local);
  float Turn() const;
  void SetTurn(float degrees);
  float LocalTurn() const { return turn_; }
  void SetLocalTurn(float degrees);
  Vector2 LocalScale() const { return scale_; }
  void SetLocalScale(Vector2 scale);
  void SetLocalScale(float scale) { SetLocalScale(Vector2{scale, scale}); }
  Vector2 WorldScale() const;
  // Turns it so that what points along `from` at rest points along `to`. (0, 0) counts as from right.
  void Face(Vector2 to, Vector2 from = {1, 0});
  void TurnAround(Vector2 worldPoint, float degrees);
  const Matrix& ToWorld() const;
  Vector2 WorldPoint(Vector2 local) const { return ToWorld().Point(local); }
  Vector2 LocalPoint(Vector2 world) const { return ToWorld().Inverse().Point(world); }

  // --- Delays. Looked at once a frame, never run inside this call, and gone with the object or when it is
  // hidden.
  Delay DelayDo(SimpleCallback action, float seconds, bool realTime = false);
  void StopDelay(const Delay& delay);
  void StopAllDelays();  // not its children's

  void Destroy();
  bool Gone() const override { return gone_; }

  template <class T>
  static Object* StandInOf() {
    return StandIn();
  }
  Life* life();

 private:
  friend class Component;
  friend class Element;
  friend class Delays;
  friend struct ObjectAccess;  // the passes of the engine
  friend struct UiAccess;
  friend struct DrawAccess;
  friend struct ContactAccess;
  Object() = default;
  ~Object() override;
  void Attach(Component* component);  // binds, runs Init, then waits for its first pass
  void PlaceChanged();
  void RefreshVisible();
  void ChildrenChanged();
  const Object* Carrier() const;  // whose place carries it; none for screen canvases
  Vector2 MeasuredScale() const;  // in the world, units of canvases included
  std::vector<Object*>& Siblings();
  static Object* StandIn();
  void Lacks(std::string_view path, const char* type) const;
  // ui/Element.cpp. Elements: rows and columns place them first, so that every place is right when read.
  Vector2 ElementPos() const;
  void SetElementPos(Vector2 local);  // SetLocalPos and SetPos of an element end here: `at` follows
  // Asked first by ToWorld of an element: true when its world matrix comes from the screen or a camera, not
  // from its parent.
  bool ElementToWorld(Matrix& world) const;
  // Of its own space in its parent's: 1 except where screen units and world units meet. Not part of
  // WorldScale.
  float Unit() const { return element_ || (parent_ && parent_->element_) ? ElementUnit() : 1; }
  float ElementUnit() const;

  std::string name_, tag_ = "Untagged", layer_ = "Default";
  Object* parent_ = nullptr;
  std::vector<Object*> children_;       // gone ones included until the frame ends
  std::vector<Component*> components_;  // likewise
  Element* element_ = nullptr;
  Life* life_ = nullptr;
  Vector2 pos_, scale_{1, 1};
  float turn_ = 0;
  mutable Matrix world_;
  mutable bool worldStale_ = true;
  bool active_ = true, visible_ = true, gone_ = false, buried_ = false;
  int delays_ = 0;  // how many wait, so that most objects need no look-up
  unsigned born_ = 0;
  const std::string* template_ =
      nullptr;  // the path it was made from, for error lines; kept by the templates
};

#include "engine/scene/Component.h"  // the templates above need it
