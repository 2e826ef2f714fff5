// The rectangle of something on a canvas: size, where it hangs on its parent, and its pivot.
//
// `at` counts from the anchor, a point or range of the parent's rectangle in shares of it (0.5, 0.5 is the
// centre), to the pivot. With a range the element stretches: its size is then added to the range. Right when
// read, also within the Init of the same frame. Rows, columns and grids (Layout.h) place their children.
#pragma once

#include "engine/scene/Component.h"

class Element : public Component {
 public:
  Vector2 Size() const;  // laid out
  void SetSize(Vector2 size);
  void SetWidth(float width);
  void SetHeight(float height);

  Vector2 At() const { return at_; }
  void SetAt(Vector2 at);
  void SetAnchor(Vector2 anchor) { SetAnchor(anchor, anchor); }
  void SetAnchor(Vector2 low, Vector2 high);
  Vector2 AnchorLow() const { return low_; }
  void SetPivot(Vector2 pivot);  // the rectangle stays, `at` changes

  Rect OwnRect() const;    // in its own units, counted from the pivot
  Rect WorldRect() const;  // upright, in the world (on a screen canvas: in screen units)

  void SetTouchable(bool on) { touchable_ = on; }  // off: touches go through it alone to what lies below
  bool Touchable() const { return touchable_; }
  // Hides what its children draw outside its rectangle.
  void SetClips(bool on) { clips_ = on; }
  bool Clips() const { return clips_; }
  // Rows, columns and grids leave it where it is: the background of a list.
  void SetFree(bool on);
  bool Free() const { return free_; }
  // What its texts stand on. Colours that cannot be read on paper are drawn as the theme says (see
  // Text::Readable).
  enum class Ground { Parents, Dark, Paper };
  void SetGround(Ground ground) { ground_ = ground; }
  bool OnPaper() const;

 private:
  friend class Object;
  friend struct UiAccess;  // layout, templates and touch
  Vector2 at_, size_{100, 100}, low_{0.5f, 0.5f}, high_{0.5f, 0.5f}, pivot_{0.5f, 0.5f};
  bool touchable_ = true, clips_ = false, free_ = false;
  bool canvas_ =
      false;  // carries a canvas that is not nested: its size and place come from the screen or the world
  Ground ground_ = Ground::Parents;
};

// One alpha over a whole subtree, multiplied down. It does not change who takes touches unless told so.
class AlphaGroup : public Component {
 public:
  void SetAlpha(float alpha) { alpha_ = alpha; }
  float Alpha() const { return alpha_; }
  void SetTouchable(bool on) { touchable_ = on; }  // off: the whole subtree lets touches through
  bool Touchable() const { return touchable_; }

 private:
  float alpha_ = 1;
  bool touchable_ = true;
};
