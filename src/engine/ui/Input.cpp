// From the raw events of the window, or of a script, to presses, taps, drags and typed text.
#include <algorithm>
#include <optional>

#include "engine/draw/Camera.h"
#include "engine/draw/Window.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Hit.h"
#include "engine/ui/Touch.h"
#include "engine/ui/Widgets.h"

// The one finger, from its touching down to its lifting.
class Finger {
 public:
  void NewFrame() {
    wentDown = wentUp = tapped_ = false, frameMoved = {};
    seenFor_ += Time::UnscaledDelta(), sinceTouch_ += Time::UnscaledDelta();
    Watch();
  }

  void Down(Vector2 where) {
    if (down) return;  // a second finger
    isStray_ = IsTooSoon(where);
    sinceTouch_ = 0;
    down = wentDown = true;
    at = began = where;
    frameMoved = {};
    dragged_ = nullptr;
    Look();
    camera_ = hit_.camera;
    if (isStray_) return;
    Object* pressed = PressedBy(hit_);
    if (ScrollArea* list = GlidingBelow(hit_)) list->Stop(), pressed = nullptr;
    place_ = where;
    // Whoever taps it has seen it. On a sheet's bare paper he still means the button that was there before.
    shown_ = FaceAt(where), seenFor_ = 1;
    if (pressed || !shown_.sheet) tappedWords_ = shown_.words;
    pressed_ = selected = pressed;
    pressedPath_ = pressed ? pressed->Path() : "";
    if (InputField* field = InputField::Focused(); field && pressed_ != field->object())
      field->SetFocus(false);
    Tell(pressed_, &Widget::OnDown);
  }

  void Move(Vector2 where) {
    if (!down) return;
    Vector2 by = where - at;
    at = where;
    taken += by, frameMoved += by, moved_ = by;
    Look();
    if (!dragged_ && !wasDragged_ && Distance(at, began) >= DragFrom)
      BeginDrag();
    else
      Tell(dragged_, &Widget::OnDrag);
  }

  void Up(Vector2 where) {
    if (!down) return;
    if (where.x != at.x || where.y != at.y) Move(where);
    moved_ = taken = {};
    Look();
    wentUp = true;
    down = false;
    Ref<Object> pressed = pressed_, dragged = dragged_;
    bool drag = wasDragged_ || dragged;
    pressed_ = dragged_ = nullptr;
    wasDragged_ = false;
    Tell(pressed, &Widget::OnUp);
    if (dragged)
      Tell(dragged, &Widget::OnDragEnd);
    else if (!drag && !isStray_)
      Tap(pressed);
    if (drag) place_.reset();
    SetEntered({});
  }

  // Whether a finger that comes down there now presses what it finds.
  bool Takes(Vector2 where) { return !GlidingBelow(Hit::First(where)) && !IsTooSoon(where); }

  // The mouse wheel pulls the list under it as a short drag would, whichever way that runs.
  void Wheel(Vector2 where, float notches) {
    constexpr float Notch = 90;
    if (down) return;
    hit_ = Hit::First(where);
    for (Vector2 way : {Vector2{0, -notches * Notch}, Vector2{notches * Notch, 0}}) {
      Ref<Object> list = Above(hit_.object, [way](const Widget& w) {
        return dynamic_cast<const ScrollArea*>(&w) && w.TakesDrag(way);
      });
      if (!list) continue;
      moved_ = way;
      place_.reset();
      Tell(list, &Widget::OnDrag);
      Tell(list, &Widget::OnDragBegin);  // catches it, so that it does not glide on
      Tell(list, &Widget::OnDragEnd);
      return;
    }
  }

  // What lies under a resting finger may change, too.
  void Rest() {
    if (!down) return;
    moved_ = {};
    if (dragged_) wasDragged_ = true;  // a card that is destroyed while it is dragged leaves no click behind
    Look();
  }

  bool down = false, wentDown = false, wentUp = false;
  Vector2 at, began, frameMoved, taken;
  Ref<Object> selected;

 private:
  static constexpr float DragFrom = 10;

  template <class F>
  static Object* Above(Object* object, F takes) {
    for (Object* o = object; o; o = o->Parent())
      for (Component* c : o->Components())
        if (auto* widget = dynamic_cast<Widget*>(c); widget && takes(*widget)) return o;
    return nullptr;
  }

  static Object* PressedBy(const Hit& hit) {
    return Above(hit.object, [](const Widget& w) { return w.TakesPress(); });
  }

  static ScrollArea* GlidingBelow(const Hit& hit) {
    const Object* list = Above(hit.object, [](const Widget& w) {
      auto* area = dynamic_cast<const ScrollArea*>(&w);
      return area && area->Glides();
    });
    return list ? list->Get<ScrollArea>() : nullptr;
  }

  // What a player takes for one button: it is on the same sheet and says the same, whatever its figures.
  struct Face {
    unsigned sheet = 0;  // when it was made; none in the world, where things pass under the finger
    std::string words;
    bool operator==(const Face&) const = default;
  };
  static Face FaceAt(Vector2 where) {
    const Hit hit = Hit::First(where);
    const Canvas* sheet = hit ? Canvas::Of(hit.object) : nullptr;
    if (!sheet) return {};
    const Object* pressed = PressedBy(hit);
    const Text* text = pressed ? pressed->GetBelow<Text>() : nullptr;
    const bool passes = sheet->OuterKind() == Canvas::Kind::World;
    Face face{passes ? 0 : sheet->object()->Born(), text ? text->PlainText() : ""};
    std::erase_if(face.words, [](char c) { return static_cast<unsigned char>(c) < 128; });
    return face;
  }
  void Watch() {
    if (!place_) return;
    if (Face now = FaceAt(*place_); now != shown_) shown_ = std::move(now), seenFor_ = 0;
  }

  // Who taps on and on hasn't read the button that comes up under the finger meanwhile: it takes a press once
  // it could be seen and the finger has rested. One that says nothing new, such as the way out of the next
  // room, needs no rest, and what fills the screen not even to be seen: a story is tapped through quickly.
  bool IsTooSoon(Vector2 where) {
    constexpr float Seen = 0.33f, Rested = 0.45f, Near = 40;
    Watch();
    if (!place_ || Distance(where, *place_) >= Near) return false;
    if (const Object* pressed = PressedBy(Hit::First(where)); pressed && FillsScreen(*pressed)) return false;
    const bool saysNothingNew = shown_.words.empty() || shown_.words == tappedWords_;
    return seenFor_ < Seen || (sinceTouch_ < Rested && !saysNothingNew);
  }
  static bool FillsScreen(const Object& object) {
    const Vector2 middle = Window::Units() / 2, corner{Canvas::Width / 2 - 1, middle.y - 1};
    Vector2 low, high;
    if (!object.element() || !Pointer::OnElement(middle - corner, &object, low) ||
        !Pointer::OnElement(middle + corner, &object, high))
      return false;
    const Rect rect = object.element()->OwnRect();
    return rect.Contains(low) && rect.Contains(high);
  }

  Touch Now() const {
    Touch touch;
    touch.at = at, touch.moved = moved_, touch.began = began;
    touch.camera = camera_, touch.under = hit_.object;
    return touch;
  }

  void Tell(const Ref<Object>& object, void (Widget::*what)(const Touch&)) {
    if (!object) return;
    Touch touch = Now();
    for (Component* c : object->Components())
      if (auto* widget = dynamic_cast<Widget*>(c); widget && !widget->Gone())
        Loop::Guard([&] { (widget->*what)(touch); }, "touch");
  }

  void Look() {
    hit_ = Hit::First(at);
    std::vector<Ref<Object>> entered;
    for (Object* o = hit_.object; o; o = o->Parent())
      if (o->Get<Widget>()) entered.push_back(o);
    SetEntered(std::move(entered));
  }

  void SetEntered(std::vector<Ref<Object>> now) {
    auto before = std::exchange(entered_, now);
    auto in = [](const std::vector<Ref<Object>>& list, const Ref<Object>& o) {
      return std::find(list.begin(), list.end(), o) != list.end();
    };
    for (auto& o : before)
      if (!in(now, o)) Tell(o, &Widget::OnLeave);
    for (auto& o : now)
      if (!in(before, o)) Tell(o, &Widget::OnEnter);
  }

  void BeginDrag() {
    Vector2 way = at - began;
    Object* from = Hit::First(began).object;
    dragged_ = Above(from, [way](const Widget& w) { return w.TakesDrag(way); });
    if (!dragged_) return;
    Tell(dragged_, &Widget::OnDragBegin);
    Tell(dragged_, &Widget::OnDrag);
  }

  // Lists are made anew every second: a tap that began on a row that is gone counts on the one in its place.
  void Tap(const Ref<Object>& pressed) {
    auto takes = [](const Widget& w) { return w.TakesPress(); };
    Ref<Object> now = Above(hit_.object, takes);
    bool same = now == pressed && now;
    if (!same && now && !pressed && !pressedPath_.empty())
      same = now->Path() == pressedPath_ && now == Above(Hit::First(began).object, takes);
    if (!same || std::exchange(tapped_, true)) return;
    selected = now;
    // What it offers next has to be seen, too.
    if (const Button* button = now->Get<Button>(); button && button->IsSingle()) seenFor_ = 0;
    Tell(now, &Widget::OnTap);
  }

  Hit hit_;
  Vector2 moved_;
  Ref<Camera> camera_;
  Ref<Object> pressed_, dragged_;
  std::string pressedPath_;       // until the next press
  std::optional<Vector2> place_;  // where one taps
  std::string tappedWords_;       // what the last button there said
  Face shown_;                    // what lies there now
  float seenFor_ = 0, sinceTouch_ = 0;
  bool isStray_ = false;  // presses nothing
  bool wasDragged_ = false;
  bool tapped_ = false;  // two taps within one frame are one
  std::vector<Ref<Object>> entered_;
};

namespace {
Finger finger;
}  // namespace

namespace passes {

// A rectangle leaves out its top and right edge; a touch there would pass through a panel that fills the
// screen.
static Vector2 OnScreen(Vector2 at) {
  constexpr float Inside = 0.5f;
  const Vector2 screen = Window::Units();
  return {std::clamp(at.x, 0.0f, screen.x - Inside), std::clamp(at.y, 0.0f, screen.y - Inside)};
}

void OpenInput() {
  finger = {};  // an earlier run may have ended under it
}

void Input(const std::vector<RawInput>& events) {
  finger.NewFrame();
  for (size_t i = 0; i < events.size(); ++i) {
    const RawInput& e = events[i];
    switch (e.kind) {
      case RawInput::Down:
        finger.Down(OnScreen(e.at));
        break;
      case RawInput::Move:
        if (i + 1 == events.size() || events[i + 1].kind != RawInput::Move) finger.Move(OnScreen(e.at));
        break;
      case RawInput::Up:
        finger.Up(OnScreen(e.at));
        break;
      case RawInput::Wheel:
        finger.Wheel(OnScreen(e.at), e.notches);
        break;
      case RawInput::Char:
        if (InputField* field = InputField::Focused()) field->Type(e.text);
        break;
      case RawInput::Key:
        if (InputField* field = InputField::Focused()) field->Key(e.text);
        break;
      case RawInput::Pause:
        Pause(true);
        break;
      case RawInput::Resume:
        Pause(false);
        break;
      case RawInput::Close:
        AskToClose();
        break;
      case RawInput::Quit:
        Loop::Quit();
        break;
    }
  }
  finger.Rest();
}

}  // namespace passes

// --- What scene code asks

bool Pointer::WentDown() {
  return finger.wentDown;
}
bool Pointer::WentUp() {
  return finger.wentUp;
}
bool Pointer::IsDown() {
  return finger.down;
}
Vector2 Pointer::At() {
  return finger.down || finger.wentUp ? finger.at : Vector2{};
}
Vector2 Pointer::TakeMovement() {
  return std::exchange(finger.taken, {});
}
Vector2 Pointer::FrameMovement() {
  return finger.frameMoved;
}
Object* Pointer::Selected() {
  return finger.selected.Get();
}
bool Pointer::Takes(Vector2 screen) {
  return finger.Takes(screen);
}
Object* Pointer::First() {
  return Hit::First(At()).object;
}

std::vector<Object*> Pointer::AllUnder(Vector2 screen) {
  std::vector<Object*> objects;
  for (const Hit& hit : Hit::All(screen)) objects.push_back(hit.object);
  return objects;
}

bool Pointer::OnUI() {
  if (!finger.down && !finger.wentUp) return false;
  for (const Hit& hit : Hit::All(finger.at))
    if (hit.object->element() && hit.object->Layer() == "UI") return true;
  return false;
}

Vector2 Pointer::ToWorld(Vector2 screen, const Camera* camera) {
  return camera ? camera->ScreenToWorld(screen) : screen;
}

bool Pointer::OnElement(Vector2 screen, const Object* element, Vector2& own) {
  if (!element || element->Gone()) return false;
  const Canvas* canvas = Canvas::Of(element);
  const Matrix& m = element->ToWorld();
  if (!canvas || m.a * m.d - m.b * m.c == 0) return false;
  own = element->LocalPoint(ToWorld(screen, canvas->GetCamera()));
  return true;
}

// --- TouchEvents

bool TouchEvents::TakesDrag(Vector2) const {
  return !passDrag && !(dragBegin.empty() && drag.empty() && dragEnd.empty());
}

void TouchEvents::Tell(std::vector<TouchCallback> listeners, const Touch& touch) {
  for (const TouchCallback& listener : listeners)
    if (!listener.Gone()) listener(touch);
}
