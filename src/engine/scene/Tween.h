// Values that change by themselves over a time.
//
//   Tween::LocalMove(card, {0, 20}, 0.3f).OnEnd({this, &Deck::OnCardUp});
//   fade_ = Tween::Alpha(root, 0, 0.3f).RealTime();   ...   fade_.Kill();
//   Tween::Sequence(hint).Wait(0.3f).Then(Tween::MoveBy(hint, {0, 100},
//   0.5f)).Call(cb).Then(Tween::Alpha(hint, 0, 0.3f));
//
// Ends exactly on the last value, then calls. Killed, it stops where it is and never calls. It dies with the
// object it moves and goes on while that is hidden. The newer tween of the same property of the same object
// ends the older as a kill does; a sequence only lets that part go. It starts from the value found at the end
// of the frame's updates. Ease-out quadratic and scaled time unless told otherwise.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Vector2.h"

class Object;

enum class Ease { OutQuad, Linear, InOutQuad };

class Tween {
 public:
  Tween() = default;

  static Tween Move(Object* object, Vector2 to, float seconds);  // in the world
  static Tween LocalMove(Object* object, Vector2 to, float seconds);
  static Tween MoveBy(Object* object, Vector2 by, float seconds);  // local, by an amount
  static Tween LocalMoveX(Object* object, float to, float seconds);
  static Tween LocalMoveY(Object* object, float to, float seconds);
  static Tween At(Object* element, Vector2 to, float seconds);  // an element's place from its anchor
  // Local, from where it stands through all points, evenly; smooth: along a curve.
  static Tween Path(Object* object, std::vector<Vector2> points, float seconds, bool smooth);
  static Tween Scale(Object* object, Vector2 to, float seconds);
  static Tween Scale(Object* object, float to, float seconds) {
    return Scale(object, Vector2{to, to}, seconds);
  }
  static Tween Width(Object* element, float to, float seconds);
  static Tween Height(Object* element, float to, float seconds);
  static Tween Alpha(Object* object, float to,
                     float seconds);  // of the subtree: its AlphaGroup, made when missing
  static Tween Tint(Object* object, Color to, float seconds);  // of its image, text or picture
  static Tween TintAlpha(Object* object, float to, float seconds);
  static Tween Fill(Object* image, float to, float seconds);
  static Tween CameraSize(Object* camera, float to, float seconds);
  // So many swings a second, each to about the other side; ends at local (0, 0).
  static Tween Shake(Object* object, float seconds, float strength, int swings, float scatterDegrees);
  static Tween SlowMotion(float from, float to, float seconds);  // Time's factor, in scaled time
  // A bare number; `owner` is the object it dies with.
  static Tween Value(Object* owner, float from, float to, float seconds, SimpleCallback_Float onChange);
  static Tween Sequence(Object* owner);

  Tween& SetEase(Ease ease);
  Tween& RealTime();
  Tween& PerStep();  // changes its value once a fixed step
  Tween& OnEnd(SimpleCallback callback);
  // Sequences only: one after the other.
  Tween& Then(Tween next);
  Tween& Wait(float seconds);
  Tween& Call(SimpleCallback callback);

  void Kill();  // a sequence is stopped as a whole
  bool Running() const;

  struct Run;

 private:
  friend class Loop;
  explicit Tween(std::shared_ptr<Run> run) : run_(std::move(run)) {}
  static void AdvanceAll(bool perStep);
  static void Clear();
  std::shared_ptr<Run> run_;
};
