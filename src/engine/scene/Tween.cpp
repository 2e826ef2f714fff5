#include "engine/scene/Tween.h"

#include <algorithm>
#include <functional>

#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"
#include "engine/ui/Graphic.h"

namespace {

// What a tween changes, so that a newer one can end the older.
enum Property : unsigned {
  None = 0,
  PlaceX = 1,
  PlaceY = 2,
  Place = 3,
  Size = 4,
  Wide = 8,
  High = 16,
  Fade = 32,
  Hue = 64,
  HueAlpha = 128,
  Filled = 256,
  Zoom = 512,
  Slowness = 1024
};

using Change = std::function<void(float share)>;  // share: 0 at the start, 1 at the end
using Begin = std::function<Change(Object&)>;     // looks at the value from which it starts

template <class V>
V Mix(const V& from, const V& to, float share) {
  return share >= 1 ? to : from + (to - from) * share;
}
template <>
Color Mix(const Color& a, const Color& b, float share) {
  return {Mix(a.r, b.r, share), Mix(a.g, b.g, share), Mix(a.b, b.b, share), Mix(a.a, b.a, share)};
}

float Eased(Ease ease, float t) {
  switch (ease) {
    case Ease::Linear:
      return t;
    case Ease::OutQuad:
      return 1 - (1 - t) * (1 - t);
    case Ease::InOutQuad:
      return t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);
  }
  return t;
}

}  // namespace

struct Tween::Run {
  Ref<Object> object;  // it dies with it
  unsigned property = None;
  Begin begin;
  Change change;  // once begun
  float seconds = 0, elapsed = 0;
  Ease ease = Ease::OutQuad;
  bool realTime = false, perStep = false, running = true, begun = false;
  bool replaced = false;  // by a newer one; its time in the sequence still runs
  bool part = false;      // of a sequence, which runs it
  long long frame = Time::FrameCount();
  SimpleCallback onEnd;
  std::vector<std::shared_ptr<Run>> parts;  // of a sequence, one after the other
  size_t at = 0;

  void Stop() {  // lets go of everything: a callback may hold the object that holds this tween
    running = false;
    begin = nullptr;
    change = nullptr;
    auto ended = std::exchange(onEnd, {});
    for (auto& one : std::exchange(parts, {})) one->Stop();
  }
  void End() {
    SimpleCallback callback = std::exchange(onEnd, {});
    Stop();
    Loop::Guard([&] { callback(); }, "end of a tween");
  }
  bool Replace();  // ends what others do to its property; whether anything did
  void Start();
  void Advance(float delta);
  void AdvanceParts(float delta);
};

namespace {

std::vector<std::shared_ptr<Tween::Run>> active;

Tween::Run* Current(Tween::Run& run) {
  return run.at < run.parts.size() ? run.parts[run.at].get() : &run;
}

}  // namespace

bool Tween::Run::Replace() {
  bool any = false;
  for (size_t i = 0; i < active.size(); ++i) {
    Run *whole = active[i].get(), *one = Current(*whole);
    if (one == this || !one->running || !one->begun || !(one->property & property) ||
        !(one->object == object))
      continue;
    any = true;
    if (one == whole)
      one->Stop();
    else
      one->replaced = true, one->change = nullptr;
  }
  return any;
}

void Tween::Run::Start() {
  begun = true;
  Replace();
  if (begin) change = std::exchange(begin, nullptr)(*object);
  if (!parts.empty() && parts[0]->object) parts[0]->Start();
}

void Tween::Run::Advance(float delta) {
  if (!object) return Stop();
  if (!begun) Start();
  if (!parts.empty()) return AdvanceParts(delta);
  elapsed += delta;
  bool last = elapsed >= seconds - 1e-5f;
  if (Change now = std::exchange(change, nullptr)) {  // it may kill or replace this tween
    Loop::Guard([&] { now(last ? 1 : Eased(ease, elapsed / seconds)); }, "tween");
    if (running && !replaced) change = std::move(now);
  }
  if (last && running) End();
}

void Tween::Run::AdvanceParts(float delta) {
  for (;;) {
    auto one = parts[at];
    one->Advance(delta);
    if (!running || one->running) return;
    if (!one->object) return Stop();
    if (++at == parts.size()) return End();
    if (!parts[at]->object) return Stop();
    parts[at]->Start();
    if (parts[at]->seconds > 0) return;  // it advances from the next frame on
  }
}

void Tween::AdvanceAll(bool perStep) {
  const size_t count = active.size();
  auto isMine = [=](const Run& run) { return run.running && !run.part && run.perStep == perStep; };
  // What a new one replaces does not end in the same frame. The new one moves in its place, or what is begun
  // anew in every frame would stand still.
  for (size_t i = 0; i < count; ++i)
    if (auto run = active[i]; isMine(*run) && !run->begun && Current(*run)->Replace()) run->frame = -1;
  for (size_t i = 0; i < count; ++i) {
    auto run = active[i];
    if (!isMine(*run)) continue;
    if (!perStep && !run->begun && run->object && run->frame == Time::FrameCount())
      run->Start();
    else
      run->Advance(run->realTime ? Time::UnscaledDelta() : Time::Delta());
  }
  std::erase_if(active, [](auto& run) { return !run->running || run->part; });
}

void Tween::Clear() {
  for (auto& run : std::exchange(active, {})) run->Stop();
}

// --- What can be tweened

namespace {

std::shared_ptr<Tween::Run> Make(Object* object, float seconds, unsigned property = None, Begin begin = {}) {
  auto run = std::make_shared<Tween::Run>();
  run->object = object;
  run->seconds = std::max(0.0f, seconds);
  run->property = property;
  run->begin = std::move(begin);
  active.push_back(run);
  return run;
}

// From what `get` answers at the start to `to`.
template <class V, class Get, class Set>
Begin To(V to, Get get, Set set) {
  return [=](Object& o) -> Change {
    return [=, &o, from = V(get(o))](float share) { set(o, Mix(from, to, share)); };
  };
}

// The same for a component of the object; nothing happens when it has none.
template <class C, class V, class Get, class Set>
Begin Part(V to, Get get, Set set) {
  return [=](Object& o) -> Change {
    C* part = o.Get<C>();
    if (!part) return {};
    return [=, part = Ref<C>(part), from = V(get(*part))](float share) {
      if (part) set(*part.Get(), Mix(from, to, share));
    };
  };
}

// Images and texts have one colour, pictures and lines another.
template <class V, class Get, class Set>
Begin Dye(V to, Get get, Set set) {
  auto graphic = Part<Graphic>(to, get, set);
  auto drawn = Part<Drawn>(to, get, set);
  return [=](Object& o) { return o.Get<Graphic>() ? graphic(o) : drawn(o); };
}

Vector2 OnCurve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) {
  return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) +
                 (3 * b - a - 3 * c + d) * (t * t * t));
}

std::vector<Vector2> Curve(const std::vector<Vector2>& points) {
  constexpr int Pieces = 10;
  std::vector<Vector2> curve{points[0]};
  for (size_t i = 0; i + 1 < points.size(); ++i) {
    Vector2 before = i ? points[i - 1] : 2 * points[0] - points[1];
    Vector2 after = i + 2 < points.size() ? points[i + 2] : 2 * points[i + 1] - points[i];
    for (int piece = 1; piece <= Pieces; ++piece)
      curve.push_back(OnCurve(before, points[i], points[i + 1], after, float(piece) / Pieces));
  }
  return curve;
}

Vector2 Along(const std::vector<Vector2>& line, float way) {
  for (size_t i = 0; i + 1 < line.size(); ++i) {
    float length = Distance(line[i], line[i + 1]);
    if (way < length) return Mix(line[i], line[i + 1], way / length);
    way -= length;
  }
  return line.back();
}

}  // namespace

Tween Tween::Move(Object* object, Vector2 to, float seconds) {
  return Tween(Make(object, seconds, Place,
                    To(to, [](Object& o) { return o.Pos(); }, [](Object& o, Vector2 v) { o.SetPos(v); })));
}

Tween Tween::LocalMove(Object* object, Vector2 to, float seconds) {
  return Tween(
      Make(object, seconds, Place,
           To(to, [](Object& o) { return o.LocalPos(); }, [](Object& o, Vector2 v) { o.SetLocalPos(v); })));
}

Tween Tween::MoveBy(Object* object, Vector2 by, float seconds) {
  unsigned axes = (by.x != 0 ? PlaceX : None) | (by.y != 0 ? PlaceY : None);
  return Tween(Make(object, seconds, axes, [=](Object& o) -> Change {
    return [=, &o, from = o.LocalPos()](float share) {
      Vector2 now = o.LocalPos(), next = Mix(from, from + by, share);
      o.SetLocalPos({by.x != 0 ? next.x : now.x, by.y != 0 ? next.y : now.y});
    };
  }));
}

Tween Tween::LocalMoveX(Object* object, float to, float seconds) {
  return Tween(Make(object, seconds, PlaceX,
                    To(
                        to, [](Object& o) { return o.LocalPos().x; },
                        [](Object& o, float x) { o.SetLocalPos({x, o.LocalPos().y}); })));
}

Tween Tween::LocalMoveY(Object* object, float to, float seconds) {
  return Tween(Make(object, seconds, PlaceY,
                    To(
                        to, [](Object& o) { return o.LocalPos().y; },
                        [](Object& o, float y) { o.SetLocalPos({o.LocalPos().x, y}); })));
}

Tween Tween::At(Object* element, Vector2 to, float seconds) {
  return Tween(
      Make(element, seconds, Place,
           Part<Element>(to, [](Element& e) { return e.At(); }, [](Element& e, Vector2 v) { e.SetAt(v); })));
}

Tween Tween::Path(Object* object, std::vector<Vector2> points, float seconds, bool smooth) {
  return Tween(Make(object, seconds, Place, [=](Object& o) -> Change {
    std::vector<Vector2> line{o.LocalPos()};
    for (Vector2 p : points)
      if (!(p == line.back())) line.push_back(p);
    if (smooth && line.size() > 2) line = Curve(line);
    float length = 0;
    for (size_t i = 0; i + 1 < line.size(); ++i) length += Distance(line[i], line[i + 1]);
    return [=, &o](float share) { o.SetLocalPos(share >= 1 ? line.back() : Along(line, length * share)); };
  }));
}

Tween Tween::Scale(Object* object, Vector2 to, float seconds) {
  return Tween(Make(
      object, seconds, Size,
      To(to, [](Object& o) { return o.LocalScale(); }, [](Object& o, Vector2 v) { o.SetLocalScale(v); })));
}

Tween Tween::Width(Object* element, float to, float seconds) {
  return Tween(Make(
      element, seconds, Wide,
      Part<Element>(to, [](Element& e) { return e.Size().x; }, [](Element& e, float v) { e.SetWidth(v); })));
}

Tween Tween::Height(Object* element, float to, float seconds) {
  return Tween(Make(
      element, seconds, High,
      Part<Element>(to, [](Element& e) { return e.Size().y; }, [](Element& e, float v) { e.SetHeight(v); })));
}

Tween Tween::Alpha(Object* object, float to, float seconds) {
  auto fade = Part<AlphaGroup>(
      to, [](AlphaGroup& g) { return g.Alpha(); }, [](AlphaGroup& g, float v) { g.SetAlpha(v); });
  return Tween(Make(object, seconds, Fade, [=](Object& o) {
    o.GetOrAdd<AlphaGroup>();
    return fade(o);
  }));
}

Tween Tween::Tint(Object* object, Color to, float seconds) {
  return Tween(Make(object, seconds, Hue | HueAlpha,
                    Dye(to, [](auto& g) { return g.GetColor(); }, [](auto& g, Color v) { g.SetColor(v); })));
}

Tween Tween::TintAlpha(Object* object, float to, float seconds) {
  return Tween(
      Make(object, seconds, HueAlpha,
           Dye(to, [](auto& g) { return g.GetColor().a; }, [](auto& g, float v) { g.SetAlpha(v); })));
}

Tween Tween::Fill(Object* image, float to, float seconds) {
  return Tween(
      Make(image, seconds, Filled,
           Part<Image>(to, [](Image& i) { return i.Fill(); }, [](Image& i, float v) { i.SetFill(v); })));
}

Tween Tween::CameraSize(Object* camera, float to, float seconds) {
  return Tween(
      Make(camera, seconds, Zoom,
           Part<Camera>(to, [](Camera& c) { return c.Size(); }, [](Camera& c, float v) { c.SetSize(v); })));
}

Tween Tween::Shake(Object* object, float seconds, float strength, int swings, float scatterDegrees) {
  constexpr float Degree = 3.14159265f / 180;
  Tween tween(Make(object, seconds, Place, [=](Object& o) -> Change {
    return [=, &o, swing = -1, angle = Random::Decor().Range(0.0f, 360.0f)](float share) mutable {
      int now = static_cast<int>(share * seconds * static_cast<float>(swings));
      if (share >= 1) return o.SetLocalPos({});
      if (now == swing) return;
      swing = now;
      angle += 180 + Random::Decor().Range(-scatterDegrees, scatterDegrees);
      o.SetLocalPos(strength * Vector2{std::cos(angle * Degree), std::sin(angle * Degree)});
    };
  }));
  return tween.SetEase(Ease::Linear);
}

Tween Tween::SlowMotion(float from, float to, float seconds) {
  Time::SetScale(Time::SlowMotion, from);
  return Tween(Make(Scenes::Root(), seconds, Slowness,
                    To(
                        to, [](Object&) { return Time::Scale(Time::SlowMotion); },
                        [](Object&, float v) { Time::SetScale(Time::SlowMotion, v); })));
}

Tween Tween::Value(Object* owner, float from, float to, float seconds, SimpleCallback_Float onChange) {
  return Tween(Make(owner, seconds, None,
                    [=](Object&) -> Change { return [=](float share) { onChange(Mix(from, to, share)); }; }));
}

Tween Tween::Sequence(Object* owner) {
  return Tween(Make(owner, 0));
}

// --- How

Tween& Tween::SetEase(Ease ease) {
  if (run_) run_->ease = ease;
  return *this;
}

Tween& Tween::RealTime() {
  if (run_) run_->realTime = true;
  return *this;
}

Tween& Tween::PerStep() {
  if (run_) run_->perStep = true;
  return *this;
}

Tween& Tween::OnEnd(SimpleCallback callback) {
  if (run_) run_->onEnd = std::move(callback);
  return *this;
}

Tween& Tween::Then(Tween next) {
  if (!run_ || !next.run_ || !run_->running) return *this;
  next.run_->part = true;
  run_->parts.push_back(next.run_);
  return *this;
}

Tween& Tween::Wait(float seconds) {
  return Then(Tween(Make(run_ ? run_->object.Get() : nullptr, seconds)));
}

Tween& Tween::Call(SimpleCallback callback) {
  Tween call(Make(run_ ? run_->object.Get() : nullptr, 0));
  call.OnEnd(std::move(callback));
  return Then(std::move(call));
}

void Tween::Kill() {
  if (run_) std::exchange(run_, nullptr)->Stop();
}

bool Tween::Running() const {
  return run_ && run_->running;
}
