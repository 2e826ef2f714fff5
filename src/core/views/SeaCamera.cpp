#include "core/views/SeaCamera.h"

#include <algorithm>

#include "core/Global.h"
#include "core/views/SmoothMove.h"
#include "engine/draw/Window.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static const Behaviour<SeaCamera> behavesSeaCamera{"SeaCamera"};

void SeaCamera::Init() {
  Global::SeaCam = this;
  Camera* below = object()->GetBelow<Camera>();
  Me = below ? below : Camera::Main();
  Vector2 screen = Window::Units();
  hightHalf = Me->Size() - yOffset;
  widthHalf = hightHalf * screen.x / screen.y - xOffset;
}

void SeaCamera::SetFollowTarget(Object* target, const Rect& worldRect, bool xFreez, bool yFreez) {
  WorldRect = worldRect;
  Host = FollowTarget = target;
  IsXFreeze = xFreez, IsYFreeze = yFreez;
  if (Host) SetPos(xFreez ? GetPos().x : Host->Pos().x, yFreez ? GetPos().y : Host->Pos().y);
  IsFollowing = true;
}

void SeaCamera::SetTempFollow(Object* target) {
  FollowTarget = target;
  if (FollowTarget) SetPos(FollowTarget->Pos());
  IsFollowing = true;
}

void SeaCamera::ResetFollow() {
  SetTempFollow(Host.Get());
}

void SeaCamera::CameraUpdatePos() {
  if (!FollowTarget || !IsFollowing) return;
  // Not std::clamp: a rectangle may be narrower than both margins.
  auto follow = [](float at, float low, float high) { return at < low ? low : std::min(at, high); };
  auto* smooth = FollowTarget->Get<SmoothLook>();
  Vector2 target = smooth ? smooth->Seen() : FollowTarget->Pos(), pos = GetPos();
  if (!IsXFreeze) pos.x = follow(target.x, WorldRect.xMin() + widthHalf, WorldRect.xMax() - widthHalf);
  if (!IsYFreeze) pos.y = follow(target.y, WorldRect.yMin() + hightHalf, WorldRect.yMax() - hightHalf);
  // A zoom also shows the world's edge: from there it returns softly.
  constexpr float Calm = 1.5f;
  beyond_ =
      std::exchange(zoomed_, false) ? GetPos() - pos : beyond_ * std::max(1 - Calm * Time::Delta(), 0.0f);
  SetPos(pos + beyond_);
}

void SeaCamera::Zoom(Object* target, float restoreTime, float dynamics, SimpleCallback cb) {
  IsFollowing = false, zoomed_ = true;
  if (!CameraTween_.Running()) restSize_ = Me->Size();
  CameraTween_.Kill();
  Me->SetSize(restSize_ * dynamics);
  CameraTween_ = Tween::CameraSize(Me->object(), restSize_, restoreTime).OnEnd({this, [this, cb] {
                                                                                  IsFollowing = true;
                                                                                  cb();
                                                                                }});
  Vector2 pos = target ? target->Pos() : GetPos();
  SetPos(std::clamp(pos.x, WorldRect.xMin(), WorldRect.xMax()),
         std::clamp(pos.y, WorldRect.yMin(), WorldRect.yMax()));
}

void SeaCamera::Shake(float duration, int level, SimpleCallback cb) {
  struct Force {
    float strength;
    int vibrato;
    float randomness;
  };
  constexpr Force forces[] = {{0.05f, 60, 15}, {0.01f, 300, 15}, {0.15f, 500, 30}};
  const Force& force = forces[std::clamp(level, 1, 3) - 1];
  ShakeCb_ = std::move(cb);
  Tween::Shake(Me->object(), duration, force.strength, force.vibrato, force.randomness)
      .OnEnd({this, &SeaCamera::OnShakeCB});
}

void SeaCamera::Tremble(float duration, int level) {
  constexpr double Rest = 6;     // seconds of the player's time
  constexpr float Short = 0.5f;  // a roar is longer
  if (level <= 1 && duration < Short && Time::Real() < trembled_ + Rest) return;
  trembled_ = Time::Real();
  Shake(duration, level);
}

void SeaCamera::OnShakeCB() {
  ShakeCb_();
  Me->object()->SetLocalPos({0, 0});
  ShakeCb_ = nullptr;
}
