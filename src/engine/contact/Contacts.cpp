#include <algorithm>
#include <tuple>

#include "engine/contact/Form.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Passes.h"

namespace {

constexpr float Touching =
    5e-4f;  // so close counts as touching: a ship pushed off the coast still touches it
const char* const Land = "Terrain";

// Two objects that touch, with the first of their colliders that do. Objects are told apart by their age.
struct Pair {
  unsigned older, newer;
  Collider *a, *b;  // on the older, on the newer; nullptr once it is destroyed
  Vector2 at;
  friend auto operator<=>(const Pair& x, const Pair& y) {
    return std::tie(x.older, x.newer) <=> std::tie(y.older, y.newer);
  }
  friend bool operator==(const Pair& x, const Pair& y) { return x.older == y.older && x.newer == y.newer; }
};

struct Touches {
  std::vector<Collider*> all;
  std::vector<Collider*> across;  // those that take part, from left to right
  std::vector<Pair> pairs;        // of the step before, by age
  std::vector<std::string> silent;
};
Touches touches;

bool IsIn(const std::vector<std::string>& layers, const std::string& layer) {
  return std::find(layers.begin(), layers.end(), layer) != layers.end();
}
bool IsLand(const Collider* c) {
  return c->object()->Layer() == Land;
}

void FollowAll() {
  touches.across.clear();
  std::vector<Collider*> solid, land;
  for (Collider* c : touches.all) {
    if (!ContactAccess::On(*c) || IsIn(touches.silent, c->object()->Layer())) continue;
    ContactAccess::FormNow(*c);
    touches.across.push_back(c);
    if (IsLand(c))
      land.push_back(c);
    else if (!c->IsArea())
      solid.push_back(c);
  }
  PushOutOfLand(solid, land);
}

void AddIfTouching(Collider* a, Collider* b, std::vector<Pair>& found) {
  if (a->object() == b->object() || (IsLand(a) && IsLand(b))) return;
  if (a->object()->Born() > b->object()->Born()) std::swap(a, b);
  Vector2 at;
  for (const Piece& p : ContactAccess::FormOf(*a).pieces)
    for (const Piece& q : ContactAccess::FormOf(*b).pieces)
      if (p.bounds.Near(q.bounds, Touching) && Gap(p, q, &at) <= Touching) {
        found.push_back({a->object()->Born(), b->object()->Born(), a, b, at});
        return;
      }
}

std::vector<Pair> FindPairs() {
  auto bounds = [](const Collider* c) -> const Bounds& { return ContactAccess::FormOf(*c).bounds; };
  auto& across = touches.across;
  std::sort(across.begin(), across.end(), [&](auto* a, auto* b) { return bounds(a).left < bounds(b).left; });
  std::vector<Pair> found;
  for (size_t i = 0; i < across.size(); ++i) {
    const Bounds& left = bounds(across[i]);
    for (size_t k = i + 1; k < across.size() && bounds(across[k]).left <= left.right + Touching; ++k)
      if (left.Near(bounds(across[k]), Touching)) AddIfTouching(across[i], across[k], found);
  }
  std::stable_sort(found.begin(), found.end());
  found.erase(std::unique(found.begin(), found.end()), found.end());
  return found;
}

void TellBegin(const Pair& pair) {
  Object *a = pair.a->object(), *b = pair.b->object();
  bool solid = !pair.a->IsArea() && !pair.b->IsArea();
  auto tell = [&](Object* who, Collider& other) {
    if (a->Gone() || b->Gone()) return;
    if (solid)
      ObjectAccess::CollisionEnter(who, other, pair.at);
    else
      ObjectAccess::TriggerEnter(who, other);
  };
  tell(a, *pair.b);
  tell(b, *pair.a);
}

void TellEnd(const Pair& pair) {
  if (!pair.a || !pair.b || pair.a->Gone() || pair.b->Gone()) return;
  ObjectAccess::TriggerExit(pair.a->object(), *pair.b);
  ObjectAccess::TriggerExit(pair.b->object(), *pair.a);
}

}  // namespace

std::vector<Collider*>& AllColliders() {
  return touches.all;
}

void ForgetCollider(Collider* collider) {
  std::erase(touches.all, collider);
  for (Pair& pair : touches.pairs) {
    if (pair.a == collider) pair.a = nullptr;
    if (pair.b == collider) pair.b = nullptr;
  }
}

void passes::Contacts() {
  FollowAll();
  std::vector<Pair> now = FindPairs(), begun, ended;
  for (Collider* c : touches.across) ContactAccess::MetByStep(*c);
  const std::vector<Pair>& before = touches.pairs;
  std::set_difference(now.begin(), now.end(), before.begin(), before.end(), std::back_inserter(begun));
  std::set_difference(before.begin(), before.end(), now.begin(), now.end(), std::back_inserter(ended));
  touches.pairs = std::move(now);
  // Whatever is destroyed meanwhile stays readable until the frame ends.
  for (const Pair& pair : ended) TellEnd(pair);
  for (const Pair& pair : begun) TellBegin(pair);
}

// --- Questions

std::vector<Collider*> Contacts::AllAt(Vector2 world, const std::vector<std::string>& layers) {
  std::vector<Collider*> found;
  for (Collider* c : touches.all)
    if (ContactAccess::On(*c) && (layers.empty() || IsIn(layers, c->object()->Layer())) && c->Contains(world))
      found.push_back(c);
  return found;
}

std::vector<Collider*> Contacts::Of(const Object* who) {
  std::vector<Collider*> found;
  for (const Pair& pair : touches.pairs)
    if (pair.a && pair.b && (pair.a->object() == who || pair.b->object() == who))
      found.push_back(pair.a->object() == who ? pair.b : pair.a);
  return found;
}

Collider* Contacts::At(Vector2 world, const std::vector<std::string>& layers) {
  auto found = AllAt(world, layers);
  return found.empty() ? nullptr : found.front();
}

RayHit Contacts::Ray(Vector2 from, Vector2 direction, float length, const std::vector<std::string>& layers) {
  RayHit nearest;
  nearest.distance = length;
  Vector2 unit = direction.Unit();
  for (Collider* c : touches.all) {
    if (!ContactAccess::On(*c) || (!layers.empty() && !IsIn(layers, c->object()->Layer()))) continue;
    for (const Piece& piece : ContactAccess::FormNow(*c).pieces) {
      float distance = Holds(piece, from) ? 0 : Enter(piece, from, unit);
      if (distance < 0 || distance > nearest.distance || (nearest && distance == nearest.distance)) continue;
      nearest = {c, distance, from + unit * distance};
    }
  }
  return nearest;
}

void Contacts::AddSilentLayer(const std::string& layer) {
  if (!IsIn(touches.silent, layer)) touches.silent.push_back(layer);
}
