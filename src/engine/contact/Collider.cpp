#include "engine/contact/Collider.h"

#include <algorithm>
#include <cmath>

#include "engine/contact/Form.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Element.h"

Collider::Collider() : form_(std::make_unique<Form>()) {
  SetBox({1, 1});
}
Collider::~Collider() = default;

void Collider::Init() {
  AllColliders().push_back(this);
}
void Collider::OnDestroyed() {
  ForgetCollider(this);
}

void Collider::SetBox(Vector2 size, Vector2 offset) {
  Vector2 h = size / 2;
  SetPolygon({offset - h, offset + Vector2{h.x, -h.y}, offset + h, offset + Vector2{-h.x, h.y}});
}

void Collider::SetCircle(float radius, Vector2 offset) {
  Piece circle;
  circle.points[0] = offset;
  circle.count = 1;
  circle.radius = radius;
  form_->outline = {offset};
  form_->radius = radius;
  form_->own = {circle};
  form_->Changed();
}

void Collider::SetPolygon(std::vector<Vector2> points) {
  form_->own = CutConvex(points);
  form_->outline = std::move(points);
  form_->radius = 0;
  form_->Changed();
}

void Collider::FitSprite() {
  if (auto* picture = object()->Get<Picture>(); picture && picture->GetSprite()) {
    Vector2 size = picture->Size(), pivot = picture->GetSprite()->pivot;
    return SetBox(size, {size.x * (0.5f - pivot.x), size.y * (0.5f - pivot.y)});
  }
  if (const Element* element = object()->element()) {
    Rect own = element->OwnRect();
    SetBox({own.width, own.height}, own.Center());
  }
}

namespace {
Rect BoundsOf(const std::vector<Vector2>& points) {
  Vector2 low = points[0], high = points[0];
  for (Vector2 p : points) {
    low = {std::min(low.x, p.x), std::min(low.y, p.y)};
    high = {std::max(high.x, p.x), std::max(high.y, p.y)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}
}  // namespace

void Collider::SetSize(Vector2 size) {
  std::vector<Vector2> points = form_->outline;
  Rect now = BoundsOf(points);
  if (form_->radius > 0) return SetCircle(std::max(size.x, size.y) / 2, now.Center());
  if (Vector2{now.width, now.height} == size || now.width <= 0 || now.height <= 0) return;
  for (Vector2& p : points)
    p = now.Center() +
        Vector2{(p.x - now.Center().x) * size.x / now.width, (p.y - now.Center().y) * size.y / now.height};
  SetPolygon(std::move(points));
}

void Collider::SetMiddle(Vector2 offset) {
  std::vector<Vector2> points = form_->outline;
  Vector2 way = offset - BoundsOf(points).Center();
  if (way == Vector2{}) return;
  if (form_->radius > 0) return SetCircle(form_->radius, offset);
  for (Vector2& p : points) p += way;
  SetPolygon(std::move(points));
}

void Collider::Switch(bool on) {
  if (on && !Enabled()) unmet_ = true;
  offLater_ = !on && unmet_;
  if (!offLater_) SetEnabled(on);
}

bool Collider::Contains(Vector2 world) const {
  const Form& form = ContactAccess::FormNow(*this);
  return std::any_of(form.pieces.begin(), form.pieces.end(), [&](const Piece& p) { return Holds(p, world); });
}

// --- Form

void Form::Follow(const Matrix& m) {
  const Matrix& p = place_;
  if (!stale_ && p.a == m.a && p.b == m.b && p.c == m.c && p.d == m.d && p.x == m.x && p.y == m.y) return;
  place_ = m;
  stale_ = false;
  Place();
}

void Form::Place() {
  bool mirrored = place_.a * place_.d - place_.b * place_.c < 0;
  float growth = std::sqrt(
      std::max(place_.a * place_.a + place_.b * place_.b, place_.c * place_.c + place_.d * place_.d));
  pieces.resize(own.size());
  bounds = {};
  for (size_t i = 0; i < own.size(); ++i) {
    Piece& piece = pieces[i];
    piece.count = own[i].count;
    piece.radius = own[i].radius * growth;
    piece.bounds = {};
    for (int k = 0; k < piece.count; ++k) {
      piece.points[k] = place_.Point(own[i].points[mirrored ? piece.count - 1 - k : k]);
      piece.bounds.Add(piece.points[k], piece.radius);
    }
    bounds.Add(piece.bounds);
  }
}

std::vector<Vector2> Form::WorldOutline() const {
  std::vector<Vector2> corners;
  if (radius > 0 && !pieces.empty()) {
    constexpr int Corners = 24;
    for (int i = 0; i < Corners; ++i) {
      float angle = 6.2831853f * static_cast<float>(i) / Corners;
      corners.push_back(pieces[0].points[0] + pieces[0].radius * Vector2{std::cos(angle), std::sin(angle)});
    }
  } else {
    for (Vector2 p : outline) corners.push_back(place_.Point(p));
    if (TwiceArea(corners) < 0) std::reverse(corners.begin(), corners.end());
  }
  return corners;
}

Form& ContactAccess::FormNow(const Collider& collider) {
  Form& form = *collider.form_;
  form.Follow(collider.object()->ToWorld());
  return form;
}
