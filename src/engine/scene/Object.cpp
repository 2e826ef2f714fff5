#include "engine/scene/Object.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/scene/Delays.h"
#include "engine/scene/Loop.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Passes.h"
#include "engine/ui/Element.h"

namespace {
constexpr float Degree = 3.14159265f / 180;

float Angle(Vector2 direction) {
  return std::atan2(direction.y, direction.x) / Degree;
}

bool Finite(Vector2 v) {
  return std::isfinite(v.x) && std::isfinite(v.y);
}
}  // namespace

Matrix Matrix::operator*(const Matrix& m) const {
  return {a * m.a + c * m.b, b * m.a + d * m.b,     a * m.c + c * m.d,
          b * m.c + d * m.d, a * m.x + c * m.y + x, b * m.x + d * m.y + y};
}

// What was squeezed to nothing has no way back: everything is then at (0, 0).
Matrix Matrix::Inverse() const {
  float det = a * d - b * c;
  if (det == 0 || !std::isfinite(det)) return {0, 0, 0, 0, 0, 0};
  return {d / det, -b / det, -c / det, a / det, (c * y - d * x) / det, (b * x - a * y) / det};
}

Object* Object::Make(std::string_view name, Object* parent) {
  static unsigned made = 0;
  auto* object = new Object;
  object->name_ = name;
  object->born_ = ++made;
  object->parent_ = parent;
  if (parent) parent->Hold();
  object->visible_ = !parent || parent->visible_;
  if (parent && parent->gone_) {
    object->Destroy();
    return object;
  }
  object->Siblings().push_back(object);
  object->ChildrenChanged();
  return object;
}

Object::~Object() {
  if (parent_) parent_->Release();
  if (!life_) return;
  life_->alive = life_->readable = false;
  life_->Release();
}

Object* Object::StandIn() {
  static Object* const one = [] {
    auto* o = new Object;
    o->gone_ = o->buried_ = true;
    o->visible_ = false;
    return o;
  }();
  return one;
}

Life* Object::life() {
  if (!life_) life_ = new Life{!gone_};
  return life_;
}

void Object::SetName(std::string_view name) {
  if (!gone_) name_ = name;
}

void Object::SetTag(std::string_view tag) {
  if (!gone_) tag_ = tag;
}

void Object::SetLayer(std::string_view layer) {
  if (!gone_) layer_ = layer;
}

std::string Object::Path() const {
  return parent_ ? parent_->Path() + "/" + name_ : name_;
}

// --- The tree

std::vector<Object*>& Object::Siblings() {
  return parent_ ? parent_->children_ : ObjectAccess::Tops();
}

void Object::ChildrenChanged() {
  if (parent_ && parent_->element_) passes::ChildrenChanged(parent_);
}

void Object::SetParent(Object* parent, bool keepWorld) {
  if (gone_ || parent == parent_ || (parent && parent->gone_)) return;
  if (parent && parent->IsBelow(this))
    return LogFault(Path() + " cannot move below itself, to " + parent->Path());
  Vector2 place = Pos(), scale = MeasuredScale();
  float turn = Turn();
  std::erase(Siblings(), this);
  ChildrenChanged();
  if (parent) parent->Hold();
  if (parent_) parent_->Release();
  parent_ = parent;
  Siblings().push_back(this);
  PlaceChanged();
  if (keepWorld) {
    SetPos(place);
    SetTurn(turn);
    Vector2 now = MeasuredScale();
    SetLocalScale(
        {now.x ? scale_.x * scale.x / now.x : scale_.x, now.y ? scale_.y * scale.y / now.y : scale_.y});
  }
  ChildrenChanged();
  RefreshVisible();
}

std::vector<Object*> Object::Children() const {
  std::vector<Object*> living;
  living.reserve(children_.size());
  for (Object* child : children_)
    if (!child->gone_) living.push_back(child);
  return living;
}

int Object::ChildCount() const {
  return static_cast<int>(
      std::count_if(children_.begin(), children_.end(), [](Object* c) { return !c->gone_; }));
}

Object* Object::Child(int index) const {
  for (Object* child : children_)
    if (!child->gone_ && index-- == 0) return child;
  return nullptr;
}

int Object::SiblingIndex() const {
  int index = 0;
  for (const Object* o : const_cast<Object*>(this)->Siblings()) {
    if (o == this) return index;
    if (!o->gone_) ++index;
  }
  return 0;
}

void Object::SetSiblingIndex(int index) {
  if (gone_) return;
  auto& all = Siblings();
  std::erase(all, this);
  auto at = all.begin();
  while (at != all.end() && index != 0) {
    if (!(*at)->gone_) --index;
    ++at;
  }
  all.insert(at, this);
  ChildrenChanged();
}

bool Object::IsBelow(const Object* ancestor) const {
  for (const Object* o = this; o; o = o->parent_)
    if (o == ancestor) return true;
  return false;
}

Object* Object::FindOptional(std::string_view path) const {
  if (path.empty()) return const_cast<Object*>(this);
  size_t slash = path.find('/');
  std::string_view name = path.substr(0, slash);
  for (Object* child : children_) {
    if (child->gone_ || child->name_ != name) continue;
    if (slash == path.npos) return child;
    if (Object* found = child->FindOptional(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

Object* Object::Find(std::string_view path) const {
  Object* found = FindOptional(path);
  if (!found && !gone_) LogOnce("No child \"" + std::string(path) + "\" in " + Path());
  return found ? found : StandIn();
}

void Object::Lacks(std::string_view path, const char* type) const {
  if (!gone_) LogOnce("No " + TypeName(type) + " at \"" + std::string(path) + "\" in " + Path());
}

// --- Components

void Object::Attach(Component* component) {
  if (this != StandIn()) {
    component->object_ = this;
    Hold();  // a callback may keep the component, and the component its object's place
    if (auto* element = dynamic_cast<Element*>(component)) element_ = element;
  }
  components_.push_back(component);
  if (gone_) {
    component->gone_ = true;
    return ObjectAccess::BuryLater(component);
  }
  for (ChildBase* child = component->children_; child; child = child->next_) {
    Object* found = FindOptional(child->path_);
    if ((found && child->Bind(found)) || child->optional_) continue;
    LogOnce((template_ ? *template_ : Path()) + " has no \"" + child->path_ + "\" with " +
            TypeName(child->Kind()));
  }
  component->Init();
  ObjectAccess::Await(component);
}

std::vector<Component*> Object::Components() const {
  std::vector<Component*> living;
  for (Component* c : components_)
    if (gone_ || !c->gone_) living.push_back(c);
  return living;
}

void Object::Remove(Component* component) {
  if (!component || component->object_ != this || component->gone_) return;
  if (component == element_) element_ = nullptr;
  ObjectAccess::BuryLater(component);
}

// --- Seen or not

void Object::SetActive(bool on) {
  if (gone_ || active_ == on) return;
  active_ = on;
  RefreshVisible();
  ChildrenChanged();
}

void Object::RefreshVisible() {
  bool visible = active_ && (!parent_ || parent_->visible_);
  if (gone_ || visible == visible_) return;
  std::vector<Object*> changed;
  auto collect = [&](auto& self, Object* o) -> void {
    o->visible_ = visible;
    changed.push_back(o);
    for (Object* child : o->children_)
      if (!child->gone_ && child->active_) self(self, child);
  };
  collect(collect, this);
  if (!visible)
    for (Object* o : changed) o->StopAllDelays();
  for (Object* o : changed)
    for (Component* c : o->Components()) {
      if (c->gone_ || o->visible_ != visible) continue;  // an earlier hook changed its mind
      if (visible) ObjectAccess::Await(c);
      Loop::Guard([&] { visible ? c->OnShow() : c->OnHide(); }, "show or hide");
    }
}

// --- Place

void Object::PlaceChanged() {
  if (worldStale_) return;  // then everything below is, too
  worldStale_ = true;
  for (Object* child : children_) child->PlaceChanged();
}

const Matrix& Object::ToWorld() const {
  Vector2 place = LocalPos();  // of an element: may find that its row has moved it
  if (!worldStale_) return world_;
  worldStale_ = false;
  if (element_ && ElementToWorld(world_)) return world_;
  Vector2 scale = scale_ * Unit();
  float c = 1, s = 0;
  if (turn_ != 0) c = std::cos(turn_ * Degree), s = std::sin(turn_ * Degree);
  Matrix own{c * scale.x, s * scale.x, -s * scale.y, c * scale.y, place.x, place.y};
  world_ = parent_ ? parent_->ToWorld() * own : own;
  return world_;
}

const Object* Object::Carrier() const {
  Matrix fixed;
  return element_ && ElementToWorld(fixed) ? nullptr : parent_;
}

Vector2 Object::Pos() const {
  const Matrix& m = ToWorld();
  return {m.x, m.y};
}

void Object::SetPos(Vector2 world) {
  SetLocalPos(Carrier() && Finite(world) ? Carrier()->LocalPoint(world) : world);
}

void Object::SetLocalPos(Vector2 local) {
  if (gone_) return;
  if (!Finite(local)) return LogFault(Path() + " was sent to a place that is no number");
  if (element_) return SetElementPos(local);
  pos_ = local;
  PlaceChanged();
}

float Object::Turn() const {
  float turn = turn_;
  for (const Object* o = Carrier(); o; o = o->Carrier()) {
    if (o->scale_.x * o->scale_.y < 0) turn = -turn;  // a mirrored parent turns the other way
    turn += o->turn_;
  }
  return std::remainder(turn, 360.0f);
}

void Object::SetTurn(float degrees) {
  const Object* carrier = Carrier();
  if (!carrier) return SetLocalTurn(degrees);
  const Matrix& m = carrier->ToWorld();
  float turn = degrees - carrier->Turn();
  SetLocalTurn(m.a * m.d - m.b * m.c < 0 ? -turn : turn);
}

void Object::SetLocalTurn(float degrees) {
  if (gone_) return;
  if (!std::isfinite(degrees)) return LogFault(Path() + " was turned by what is no number");
  turn_ = degrees;
  PlaceChanged();
}

void Object::SetLocalScale(Vector2 scale) {
  if (gone_) return;
  if (!Finite(scale)) return LogFault(Path() + " was sized by what is no number");
  scale_ = scale;
  PlaceChanged();
}

Vector2 Object::WorldScale() const {
  float unit = 1;
  for (const Object* o = this; o; o = o->Carrier()) unit *= o->Unit();
  return MeasuredScale() / unit;
}

// Along its own axes, with their signs: a mirrored ship has a negative width.
Vector2 Object::MeasuredScale() const {
  const Matrix& m = ToWorld();
  float turn = Turn() * Degree, c = std::cos(turn), s = std::sin(turn);
  return {m.a * c + m.b * s, m.d * c - m.c * s};
}

void Object::Face(Vector2 to, Vector2 from) {
  SetTurn(Angle(to) - Angle(from));
}

void Object::TurnAround(Vector2 worldPoint, float degrees) {
  Vector2 arm = Pos() - worldPoint;
  float c = std::cos(degrees * Degree), s = std::sin(degrees * Degree);
  SetPos(worldPoint + Vector2{arm.x * c - arm.y * s, arm.x * s + arm.y * c});
  SetTurn(Turn() + degrees);
}

// --- Delays and the end

Delay Object::DelayDo(SimpleCallback action, float seconds, bool realTime) {
  if (gone_) return {};
  if (!visible_) {
    LogFault(Path() + " is hidden and cannot wait");
    return {};
  }
  return Delays::Start(this, std::move(action), seconds, realTime);
}

void Object::StopDelay(const Delay& delay) {
  if (delays_ > 0 && delay) Delays::Stop(this, delay);
}

void Object::StopAllDelays() {
  if (delays_ > 0) Delays::StopAll(this);
}

void Object::Destroy() {
  if (gone_) return;
  auto end = [](auto& self, Object* o) -> void {
    o->StopAllDelays();
    o->gone_ = true;
    o->visible_ = false;
    if (o->life_) o->life_->alive = false;
    for (Component* c : o->components_) {
      c->gone_ = true;
      if (c->life_) c->life_->alive = false;
    }
    for (Object* child : o->children_)
      if (!child->gone_) self(self, child);
  };
  end(end, this);
  ObjectAccess::BuryLater(this);
  ChildrenChanged();
}
